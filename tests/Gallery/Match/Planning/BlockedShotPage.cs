/*
 * Arranges a blocked shot at goal, then shows the kicks of whoever holds the ball.
 */
namespace Zendria.Gallery.Match.Planning;

/// <summary>A team mate stands before the only corner that the goalkeeper leaves free.</summary>
internal sealed class BlockedShotPage : PlanningPage
{
    public override string Name => "Match/A team mate before the goal";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("a team mate stands in the way", static () => MatchPosition.Arrange(static match =>
        {
            // The holder at (3, 3) has his team mate at (3, 2), the next cell in the same column,
            // while opponent 3 is put aside at (7, 4).
            match.GetPlayer(0, 1)?.Position = new FPoint(3, 3);
            match.GetPlayer(0, 2)?.Position = new FPoint(3, 2);
            match.GetPlayer(1, 3)?.Position = new FPoint(7, 4);
            match.PlayerWithBall = match.GetPlayer(0, 1);
        }));
        ChooseKicksOfHolder(script);
    }
}
