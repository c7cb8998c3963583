/*
 * Rearranges the running match so that player 1 of team 0 holds the ball at (3, 3), then continues
 * with the holder's kicks.
 */
namespace Zendria.Gallery.Match.Planning;

/// <summary>The goal is within reach.</summary>
internal sealed class ShotPage : PlanningPage
{
    public override string Name => "Match/A shot at goal";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("an attacker breaks through", static () => MatchPosition.Arrange(static match =>
        {
            match.GetPlayer(0, 1)?.Position = new FPoint(3, 3);
            match.GetPlayer(0, 2)?.Position = new FPoint(6, 4);
            match.GetPlayer(1, 3)?.Position = new FPoint(5, 2);
            // Looked up in the same copy, because Arrange runs this once for each copy of the
            // match.
            match.PlayerWithBall = match.GetPlayer(0, 1);
        }));
        ChooseKicksOfHolder(script);
    }
}
