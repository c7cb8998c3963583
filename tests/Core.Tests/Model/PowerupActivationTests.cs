/*
 * Tests which requirement stops a player from using a power-up, and in what order they are
 * checked. The constructor builds a match in which the holder has the ball and home has exactly
 * the 3 points that the power-up costs. Each test then changes the shared _powerup or the match
 * and calls Try, which returns the message of the first unmet requirement, or an empty one. xUnit
 * makes a new instance for each case, so such changes don't carry over.
 */
namespace Zendria.Core.Tests.Model;

public sealed class PowerupActivationTests : IDisposable
{
    private readonly PowerupDefinition _powerup = new() { Tag = "test", Cost = 3 };
    private readonly DefaultRulesScope _defaultRules;
    private readonly MatchSnapshot _match;
    private readonly PlayerInstance _holder;

    public PowerupActivationTests()
    {
        var rules = new GameRules();
        rules.AddPowerup(new PowerupDefinition { Tag = "zero" });
        rules.AddPowerup(_powerup);
        _defaultRules = new DefaultRulesScope(rules);
        UserTeam.CreateMinimalTeam(rules, "Home", out var home, out var homeFormation);
        UserTeam.CreateMinimalTeam(rules, "Away", out var away, out var awayFormation);
        _match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        _match.ResetToFormations();
        _match.ResetBall(-1);
        _match.HomePts = 3;
        _holder = _match.GetPlayer(0, 0)!;
    }

    public void Dispose() => _defaultRules.Dispose();

    [Fact]
    public void Points_come_first_and_the_own_choice_is_not_paid_twice()
    {
        // The ball rule is broken too, yet the cost is what gets reported, so points are checked
        // first.
        _powerup.MustHaveBall = RequirementValue.MustNot;
        _match.HomePts = 2;
        Assert.Equal("Cost -> Must isn't satisfied", Try(true));

        _powerup.MustHaveBall = RequirementValue.Any;
        _match.HomePts = 3;
        // With the power-up already chosen its 3 points are spoken for; charging them again would
        // leave too few and fail the check.
        _holder.Action.Powerup = _powerup;
        Assert.Equal("", Try(true));
    }

    [Fact]
    public void Orders_are_asked_for_only_when_the_plan_is_final()
    {
        // The holder has no move queued. During preparation he can still add one, so the
        // requirement is passed over until prepPhase is false.
        _powerup.MustBeMoving = RequirementValue.Must;

        Assert.Equal("", Try(true));
        Assert.Equal("Moving -> Must isn't satisfied", Try(false));
    }

    [Fact]
    public void The_first_unmet_requirement_is_named()
    {
        _powerup.MustHaveBall = RequirementValue.MustNot;
        Assert.Equal("HaveBall -> MustNot isn't satisfied", Try(true));

        // The ball rule stays broken, so this shows that the goal area is checked before the ball.
        _powerup.MustBeInOwnGoalArea = RequirementValue.Must;
        Assert.Equal("OwnGoalArea -> Must isn't satisfied", Try(true));
    }

    [Theory]
    [InlineData(RequirementValue.Must, "TeamPossesion -> Must isn't satisfied")]
    [InlineData(RequirementValue.MustNot, "")]
    public void Nobody_possesses_a_loose_ball(RequirementValue value, string message)
    {
        _powerup.MustHaveTeamPossesion = value;
        _match.PlayerWithBall = null;

        Assert.Equal(message, Try(true));
    }

    private string Try(bool prepPhase)
    {
        var result = _powerup.CanPlayerActivate(prepPhase, _match, _holder, out var unmet);
        // The result and the out value must agree: a requirement is named exactly when activation
        // is refused.
        Assert.Equal(result.IsOK, unmet.Requirement == ActivationRequirement.None);
        return result.Message;
    }
}
