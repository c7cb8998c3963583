using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match.Planning;

/// <summary>The same for whoever plays away: he sees the pitch from the other end.</summary>
internal sealed class AwayPage : PlanningPage
{
    public override string Name => "Match/Playing away";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("the user changes sides", static () =>
        {
            MatchPosition.PlayAway();
            MatchPosition.Arrange(static match => match.ResetBall(1));
        });
        Wait(script, 90);
        script.Do("the player with the ball is chosen", static () => Match.SelectPlayer(MatchDirector.match.PlayerWithBall));
    }
}
