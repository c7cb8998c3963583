/*
 * Shows the end of a match with made-up statistics for both sides. Prepare fills them into the
 * snapshot, and Show adds a spectator count on the client.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class StatisticsPage() : HudPage("Statistics", MatchState.MatchOver)
{
    protected override (int Match, int State) Times => (0, 25);

    /// <summary>
    /// The two possession values add up to 100 (58 and 42); change them together.
    /// </summary>
    protected override void Prepare(MatchSnapshot match)
    {
        (match.HomeStats.BallPossesion, match.HomeStats.ShotsOnTarget, match.HomeStats.Passes) = (58, 5, 14);
        (match.HomeStats.PowerupsUsed, match.HomeStats.TurnTime, match.HomeStats.XPEarned) = (3, 64, 340);
        (match.AwayStats.BallPossesion, match.AwayStats.ShotsOnTarget, match.AwayStats.Passes) = (42, 3, 9);
        (match.AwayStats.PowerupsUsed, match.AwayStats.TurnTime, match.AwayStats.XPEarned) = (4, 92, 215);
    }

    protected override void Show(MatchDirector scene) => MatchDirector.netClient?.SetSpectatorsCount(12);
}
