/*
 * Taps home player 0, who has the ball, and switches to his kicks.
 */
namespace Zendria.Gallery.Match.Planning;

internal sealed class KickPage : PlanningPage
{
    public override string Name => "Match/Where to kick";

    private protected override void Plan(GalleryScript script)
    {
        Tap(script, "the player with the ball", static () => PlaceOf(0));
        ChooseKicks(script);
    }
}
