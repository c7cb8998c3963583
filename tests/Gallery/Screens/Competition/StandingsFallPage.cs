/*
 * Shows the standings after a match that cost 150 points, and waits until the user's row has
 * settled.
 */
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>A loss costs the user some places.</summary>
internal sealed class StandingsFallPage : CompetitionPage
{
    public override string Name => "Screens/Standings after a loss";

    /// <summary>
    /// Done before the hub exists, so the table is built with 830. The user must be in the group,
    /// as Find gives null otherwise.
    /// </summary>
    protected override void Prepare(SampleSession session) => session.MyGroup!.UserScores!.Find(score => score.UserId == session.UserID)!.Rating = 830;

    protected override void Open() => FinishMatch(-150);

    protected override void Play(GalleryScript script) => script.Until("he has arrived", static () => UIManager.IsAt("group-scores") && IsFree);
}
