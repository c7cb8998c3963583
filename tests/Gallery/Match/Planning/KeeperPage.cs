/*
 * Gives the ball to the home goalkeeper and shows his kicks.
 */
namespace Zendria.Gallery.Match.Planning;

/// <summary>The own goalkeeper has the ball and must kick it.</summary>
internal sealed class KeeperPage : PlanningPage
{
    public override string Name => "Match/The goalkeeper has the ball";

    private protected override void Plan(GalleryScript script)
    {
        // Each copy of the match is searched for its own goalkeeper, so no player object is shared
        // between them. First throws if there is none.
        script.Do("he has caught it", static () => MatchPosition.Arrange(static match =>
            match.PlayerWithBall = Enumerable.Range(0, match.Rules.PlayerCount).Select(player => match.GetPlayer(0, player)).First(static player => player is { IsGoalkeeper: true })));
        ChooseKicksOfHolder(script);
    }
}
