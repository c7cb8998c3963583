/*
 * Crowds five players together, selects one as a runner and leaves the pointer on another.
 */
namespace Zendria.Gallery.Match.Planning;

/// <summary>A runner among others: the pointer rests on somebody who hides a tile that is offered.</summary>
internal sealed class CoveredPage : PlanningPage
{
    public override string Name => "Match/Who stands before a tile";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("a crowd gathers", static () => MatchPosition.Arrange(static match =>
        {
            match.GetPlayer(0, 1)?.Position = new FPoint(4, 7);
            match.GetPlayer(0, 2)?.Position = new FPoint(5, 6);
            match.GetPlayer(0, 3)?.Position = new FPoint(3, 7);
            match.GetPlayer(1, 1)?.Position = new FPoint(3, 5);
            match.GetPlayer(1, 2)?.Position = new FPoint(4, 5);
        }));
        // The figures get 60 frames to reach their new cells before the tap.
        Wait(script, 60);
        Tap(script, "a runner", static () => PlaceOf(1));
        // The figure's position is read when the step runs, and the pointer aims one unit above
        // it, not at the cell.
        script.Do("the pointer rests on a team mate's head", static () =>
            Match.App.Input.Move(MatchPosition.PixelOf(Match.playerWrangler.Get(0, 2).Transform.Position + Vector3.UnitY)));
    }
}
