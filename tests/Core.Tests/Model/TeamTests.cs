/*
 * Tests how teams and formations are created, written, read back and changed. The constructor
 * makes fresh rules the default and registers an empty customization before any team is built.
 * Most tests start from CreateDefaultTeam, whose first five players fill the formation while the
 * other three are spares. JSON and byte forms are checked by reading them back and comparing the
 * bytes written again.
 */
namespace Zendria.Core.Tests.Model;

public sealed class TeamTests
{
    private readonly GameRules _rules = new();

    public TeamTests()
    {
        _rules.SetAsDefault();
        KickOff.RegisterEmptyCustomization();
    }

    [Fact]
    public void The_default_team_has_the_formation_and_a_spare_of_every_type()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out var formation);
        Assert.Equal(
            ["ATK", "ATK", "DEF", "DEF", "GLK", "DEF", "ATK", "GLK"],
            team.Players.Select(player => player.Type.SymbolicName));
        Assert.True(team.Valid && formation.Valid);
        // 1200 is the length 18, low byte first: 2 for itself, 1 for the count and 5 entries of 3
        // bytes. An entry is the position number, x and y, so 020602 puts position 2 on (6, 2).
        Assert.Equal(
            "1200" + "05" + "000400" + "010201" + "020602" + "030404" + "040407",
            Convert.ToHexString(formation.SerializeToBinary(new ByteBuffer()).GetShrunken()));
    }

    [Fact]
    public void Everybody_gets_a_number_that_goes_with_his_place_and_the_goalkeeper_the_first()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out _);
        team.GiveUsualNumbers(_rules);
        // The goalkeeper in the formation is at index 4 and gets 1; the spare one at the end gets
        // 12.
        Assert.Equal([9, 11, 4, 5, 1, 3, 7, 12], team.Players.Select(static player => player.SquadNumber));
    }

    [Fact]
    public void A_squad_player_has_the_shared_byte_form()
    {
        var ana = new TeamPlayer(_rules, "Ana", 7, _rules.GetPlayerType(1)!);
        ana.setTeamID(3);
        ana.CreateDefaultCustomizations();
        // The length 0F00 is 15 and includes its own two bytes. After it come the squad number 07,
        // the name with a two-byte length of 3, the type 01 and the team ID 03.
        Assert.Equal("0F00" + "07" + "0300416E61" + "01" + "03" + "0104000000",
            Convert.ToHexString(ana.SerializeToBinary(new ByteBuffer()).GetShrunken()));
    }

    [Fact]
    public void Both_forms_of_a_team_and_its_formation_read_back()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out var formation);
        var bytes = team.SerializeToBinary(new ByteBuffer());
        var placement = formation.SerializeToBinary(new ByteBuffer());

        var fromJson = new UserTeam(_rules, team.SerializeToJSON());
        Assert.True(fromJson.Valid);
        Assert.Equal(bytes, fromJson.SerializeToBinary(new ByteBuffer()));
        // The expected buffer is also the source here: it is rewound for reading, and the team
        // read from it must write the same bytes again.
        Assert.Equal(bytes, new UserTeam(_rules, bytes.Rewind()).SerializeToBinary(new ByteBuffer()));
        // The formation is read against the team that came from JSON, so its references must fit a
        // rebuilt team and not just the original objects.
        Assert.Equal(
            placement,
            new TeamFormation(_rules, fromJson, formation.SerializeToJSON()).SerializeToBinary(new ByteBuffer()));
    }

    [Fact]
    public void A_team_is_valid_once_it_is_complete_and_without_twins()
    {
        UserTeam.CreateMinimalTeam(_rules, "Reds", out var team, out _);
        Assert.True(team.Valid);
        // Number 1 is already taken. The player is still added, but validity is worked out again
        // and falls.
        Assert.True(team.AddPlayer(new TeamPlayer(_rules, "Twin", 1, _rules.GetPlayerType(0)!)));
        Assert.False(team.Valid);
        // Without rules a team takes no players at all.
        Assert.False(new UserTeam(null, "No rules").AddPlayer(team.Players[0]));
    }

    [Fact]
    public void A_team_that_lost_a_player_can_be_read_back()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out _);
        // Reading demands IDs that count up from 0, as the next test shows. Removing the first
        // player must therefore close the gap, or the JSON would be refused.
        Assert.True(team.RemovePlayer(team.Players[0]));
        Assert.Equal(7, new UserTeam(_rules, team.SerializeToJSON()).PlayerCount);
    }

    [Fact]
    public void Players_out_of_order_are_refused()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out _);
        var json = team.SerializeToJSON();
        // The second player should have ID 1, so 2 breaks the sequence.
        json["players"]![1]!["teamID"] = 2;
        var failure = Assert.Throws<DeserializationException>(() => new UserTeam(_rules, json));
        Assert.Equal("Player IDs aren't in order, got 2, should be 1", failure.Message);
    }

    /// <summary>
    /// The formation asks for two attackers, two defenders and a goalkeeper. Two attackers give 2 +
    /// 2 + 1 = 5 players, a third becomes a spare and makes 6, and with one the creation fails. The
    /// -1 for defenders sets no fixed number: as many are made as the formation needs.
    /// </summary>
    [Theory]
    [InlineData(2, 5, null)]
    [InlineData(3, 6, null)]
    [InlineData(1, 0, "There are no more players of type 'atk01' available, initial formation asks for too many.")]
    public void An_account_fields_what_it_owns(int attackers, int expected, string? failure)
    {
        var available = new OrderedDictionary<string, int> { ["atk01"] = attackers, ["def01"] = -1, ["glk01"] = 1 };
        if (failure is not null)
        {
            Assert.Equal(failure, Assert.Throws<InvalidOperationException>(Build).Message);
            return;
        }

        Assert.Equal(expected, Build().PlayerCount);
        // The dictionary passed in is used up: each count ends at 0, including the -1.
        Assert.All(available.Values, count => Assert.Equal(0, count));

        UserTeam Build()
        {
            var items = new Dictionary<string, OrderedDictionary<string, int>>();
            UserTeam.CreateConstrainedTeam(_rules, "Reds", available, items, out var team, out _);
            return team;
        }
    }

    [Fact]
    public void A_formation_keeps_players_apart_and_out_of_the_goal()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out var formation);
        var (attacker, defender, keeper) = (team.Players[0], team.Players[2], team.Players[4]);
        // The valid range is x 0-8 and y 0-7, so 9 and 8 are the first values outside it. The
        // third call fails because (4, 7) is the goalkeeper's place.
        Assert.False(formation.PutPlayer(attacker, 9, 0));
        Assert.False(formation.PutPlayer(attacker, 0, 8));
        Assert.False(formation.PutPlayer(attacker, 4, 7));
        Assert.True(formation.PutPlayer(attacker, 4, 0));
        Assert.Equal(0, formation.GetPlayerFormationID(attacker));

        // Column 3 of row 7 is in the goal area and open to the goalkeeper only.
        Assert.False(formation.IsPositionValidForPlayer(defender, 3, 7, true));
        Assert.True(formation.IsPositionValidForPlayer(keeper, 3, 7, true));
        Assert.False(formation.IsPositionValidForPlayer(attacker, 2, 7, true));
        Assert.True(formation.IsPositionValidForPlayer(defender, 2, 7, true));

        // A goalkeeper changes places only with another goalkeeper, here the spare at index 7;
        // field players of different types may swap.
        Assert.False(formation.CanSwap(keeper, defender));
        Assert.True(formation.CanSwap(keeper, team.Players[7]));
        Assert.True(formation.CanSwap(attacker, defender));
    }

    [Fact]
    public void A_formation_needs_a_spot_for_everybody()
    {
        UserTeam.CreateDefaultTeam(_rules, "Reds", out var team, out var formation);
        var json = formation.SerializeToJSON();
        ((JArray)json["positions"]!).RemoveAt(4);
        var failure = Assert.Throws<DeserializationException>(() => new TeamFormation(_rules, team, json));
        Assert.Equal("Formation has 4 player position, while team should have 5 players.", failure.Message);
        // Built without rules, the formation accepts four positions, which is the way to get such
        // bytes. Reading them with rules then fails, with another exception type than the JSON
        // form.
        var bytes = new TeamFormation(null, team, json).SerializeToBinary(new ByteBuffer()).Rewind();
        Assert.Throws<FormationValidationException>(() => new TeamFormation(_rules, team, bytes));
    }
}
