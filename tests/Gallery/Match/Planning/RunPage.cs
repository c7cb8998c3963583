/*
 * Taps the cell of player 1 of team 0 in turn staging.
 */
namespace Zendria.Gallery.Match.Planning;

internal sealed class RunPage : PlanningPage
{
    public override string Name => "Match/Where to run";

    private protected override void Plan(GalleryScript script) => Tap(script, "an attacker", static () => PlaceOf(1));
}
