using Zendria.Client.MatchScene.Control;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Planning.Tests;

/// <summary>The arrow over the goal and the button for kicks promise a goal only where no team mate would get the ball.</summary>
public sealed class ShotTests : PlanningFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shot_is_promised_only_where_its_line_is_free(bool isAway)
    {
        if (isAway) MatchPosition.PlayAway();
        var (shooter, mate) = (Own(1), Own(2));
        for (var i = 0; i < Match.Rules.PlayerCount; i++)
            if (Match.GetPlayer(1 - MatchDirector.MyTeamID, i) is { } opponent) Place(opponent, opponent.IsGoalkeeper ? Ahead(4, 0) : Ahead(i, 9));
        Place(mate, Ahead(0, 5));
        Place(shooter, Ahead(3, 3));
        MatchPosition.Arrange(match => match.PlayerWithBall = match.GetPlayer(shooter.MatchCode));
        Choose();
        Assert.Equal((Ahead(3, 0), true), (Scene.tileManager.BestShot?.Cell, Panel.kickSwitch.isShotNear));

        // Before the only corner that the goalkeeper leaves free.
        Place(mate, Ahead(3, 2));
        Choose();
        Assert.Equal((null, false, mate), (Scene.tileManager.BestShot, Panel.kickSwitch.isShotNear, Scene.tileManager.ShotBlocker));

        Order(mate, static () => Ahead(2, 2));
        Choose();
        Assert.Equal((Ahead(3, 0), true, null), (Scene.tileManager.BestShot?.Cell, Panel.kickSwitch.isShotNear, Scene.tileManager.ShotBlocker));

        void Choose()
        {
            Scene.SelectPlayer(null);
            Scene.SelectPlayer(shooter);
            Panel.kickSwitch.Choose(true);
        }
    }

    // Rows are counted from the goal to attack.
    private static FPoint Ahead(int column, int row) => MatchDirector.IsAway
        ? new FPoint(Match.Rules.FieldWidth - 1 - column, Match.Rules.FieldLength - 1 - row) : new FPoint(column, row);
}
