/*
 * Plays a rise from division 0 to 1: the dialog is closed with Enter, and the script follows the
 * move to its end.
 */
namespace Zendria.Gallery.Screens.Competition;

/// <summary>A season has ended, and the user goes up.</summary>
internal sealed class DivisionsPage : CompetitionPage
{
    public override string Name => "Screens/Divisions";

    protected override void Open() => ChangeDivision(0, 1);

    protected override void Play(GalleryScript script)
    {
        script.Until("the season's news are told", static () => UIManager.DialogMgr.DialogActive);
        script.Press("fine", Zendria.Engine.Input.Key.Enter);
        // Without this step the next one could pass before the blocker has even come up.
        script.Until("he is on his way", static () => !IsFree);
        script.Until("he has arrived", static () => IsFree);
    }
}
