/*
 * Tests how GameRules validates a team, a single player and a formation. The constructor makes a
 * minimal valid team of five with its goalkeeper at index 4, each test spoils one thing in it, and
 * FailureOf turns the resulting ValidationException into its message. Messages count players from
 * 1, while formation positions count from 0.
 */
namespace Zendria.Core.Tests.Model;

public class SquadValidationTests
{
    private readonly GameRules _rules = new();
    private readonly UserTeam _team;
    private readonly TeamFormation _formation;

    public SquadValidationTests() => UserTeam.CreateMinimalTeam(_rules, "Team", out _team, out _formation);

    [Fact]
    public void A_new_team_passes()
    {
        _rules.ValidateTeam(_team);
        _rules.ValidateFormation(_formation);

        Assert.True(_team.Valid && _formation.Valid);
    }

    [Fact]
    public void Players_must_differ_in_name_and_number()
    {
        _team.Players[1].Name = "Twin";
        _team.Players[3].Name = "Twin";
        Assert.Equal("Players #2 and #4 are both named 'Twin'", FailureOf(() => _rules.ValidateTeam(_team)));

        // The name clash is removed first, so that only the number clash is left to report. Index
        // 0 already has number 1, hence players #1 and #5.
        _team.Players[1].Name = "Other";
        _team.Players[4].SquadNumber = 1;
        Assert.Equal("Squad number 1 overlap between players #1 and #5", FailureOf(() => _rules.ValidateTeam(_team)));
    }

    [Fact]
    public void A_team_needs_its_goalkeeper()
    {
        // Retyping the only goalkeeper breaks both checks: the team counts none, and the formation
        // finds a field player in the goal.
        _team.Players[4].Type = _rules.GetPlayerType("def01");

        Assert.Equal("Team needs to have 1 goalkeeper(s), got 0", FailureOf(() => _rules.ValidateTeam(_team)));
        Assert.Equal("Goalkeeper is required to stand at the center of the goal.", FailureOf(() => _rules.ValidateFormation(_formation)));
    }

    [Fact]
    public void Squad_numbers_have_limits()
    {
        _team.Players[0].SquadNumber = 100;

        Assert.Equal(
            "Player squad number is out of range, 1-99 is valid, got 100",
            FailureOf(() => _rules.ValidatePlayer(_team.Players[0])));
    }

    /// <summary>
    /// Each row moves one slot. Slot 2 stands on (6, 2), so moving slot 3 there overlaps; slot 0 is
    /// the one on (4, 0), which must stay filled. On row 7 column 5 belongs to the goal area and
    /// column 2 doesn't, so the last row passes.
    /// </summary>
    [Theory]
    [InlineData(3, 6, 2, "Player positions 2 and 3 overlap in formation.")]
    [InlineData(0, 3, 0, "Formation needs to have a player at the center (4, 0)")]
    [InlineData(3, 5, 7, "Only goalkeeper may be in his goal area.")]
    [InlineData(3, 9, 7, "Player position 3 is out of bounds [0-8, 0-7], got [9, 7]")]
    [InlineData(3, 2, 7, null)]
    public void Places_are_checked(int slot, int x, int y, string? message)
    {
        _formation.GetPlayerPosition(slot)!.Coordinate = new FPoint(x, y);

        Assert.Equal(message, FailureOf(() => _rules.ValidateFormation(_formation)));
    }

    [Fact]
    public void Goalkeepers_before_the_one_in_the_goal_are_counted()
    {
        // Slot 1 comes before the goalkeeper in slot 4, so the count must go through the whole
        // formation and not stop at the first one found.
        _team.Players[1].Type = _rules.GetPlayerType("glk01");

        Assert.Equal("Team needs to have 1 goalkeeper(s), got 2", FailureOf(() => _rules.ValidateFormation(_formation)));
    }

    /// <summary>
    /// Gives null when nothing is thrown, and also when the exception is of another type than
    /// ValidationException.
    /// </summary>
    private static string? FailureOf(Action check) => (Record.Exception(check) as ValidationException)?.Message;
}
