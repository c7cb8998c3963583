/*
 * Plays a fall from division 2 to 1, the counterpart of a rise. The group is changed before the
 * hub is built, and the script then follows dialog and move to the end.
 */
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>A season has ended badly.</summary>
internal sealed class RelegationPage : CompetitionPage
{
    public override string Name => "Screens/Divisions after a relegation";

    protected override void Prepare(SampleSession session) => session.MyGroup!.LastPlace = 27;

    protected override void Open() => ChangeDivision(2, 1);

    protected override void Play(GalleryScript script)
    {
        script.Until("the season's news are told", static () => UIManager.DialogMgr.DialogActive);
        script.Press("fine", Zendria.Engine.Input.Key.Enter);
        // The blocker must be seen first, or the last step could pass too early.
        script.Until("he is on his way", static () => !IsFree);
        script.Until("he has arrived", static () => IsFree);
    }
}
