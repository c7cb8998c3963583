/*
 * Checks what GameRules accepts, derives and looks up: validation messages, mask sizes, powerup
 * IDs, names, areas and experience. A typical test starts from the valid built-in rules, spoils
 * one thing and expects the exact message, either from the constructor that reads JSON or from a
 * direct call to validate. GameRules.DefaultRules is static and is changed by constructing rules,
 * so the tests that look at it work inside a DefaultRulesScope.
 */
namespace Zendria.Core.Tests.Model;

public class GameRulesTests
{
    [Fact]
    public void The_built_in_rules_are_valid()
    {
        var rules = new GameRules();

        Assert.True(rules.Valid);
        // The centre is the index of the middle cell, (7 - 1) / 2 = 3 and (9 - 1) / 2 = 4. The
        // area is 9 x 16 = 144, and half of the length 16 is 8.
        Assert.Equal(
            (7, 3, 9, 4, 8, 144),
            (rules.MovementSize, rules.MovementCenter, rules.KickSize, rules.KickCenter, rules.HalfLength, rules.FieldArea));
    }

    /// <summary>
    /// Nested repeats can split 60 letters in an exponential number of ways before a backtracking
    /// matcher gives up for want of a "b". The check has to answer false without walking through
    /// them all.
    /// </summary>
    [Fact]
    public void No_name_test_takes_for_ever() =>
        Assert.False(new RegexTest("^(a+)+b$", true, "").checkString(new string('a', 60)));

    /// <summary>
    /// Each case changes one key of otherwise valid rules. A team of 6, for example, is refused
    /// because the built-in formation has only 5 entries.
    /// </summary>
    [Theory]
    [InlineData("fieldWidth", 10, "Field width needs to be an odd number, got 10")]
    [InlineData("goalWidth", 11, "Goal needs to fit into field width, got 11 but the field width is 9")]
    [InlineData("playerCount", 1, "Team cannot consist only of one goalkeeper.")]
    [InlineData("playerCount", 6, "Initial formation has fewer entries than there are players on the team (5 vs 6)")]
    [InlineData("teamMaxSize", 300, "Maximum team size can't be over 100, got 300")]
    public void Validation_names_the_first_fault(string key, int value, string message)
    {
        var json = new GameRules().SerializeToJSON();
        json[key] = value;

        Assert.Equal(message, Assert.Throws<RulesValidationException>(() => new GameRules(json)).Message);
    }

    [Fact]
    public void Masks_grow_to_one_size()
    {
        var rules = new GameRules();
        var type = rules.PlayerTypes[0];
        // The type's other mask is 7 x 7, so validation has to enlarge this one around its centre
        // and also work out its steps.
        type.SetMovementMask(1, new MatrixMask(5, 5, 1));

        rules.validate();

        Assert.Equal((7, 7), (type.GetMovementMask(0)!.Width, type.GetMovementMask(1)!.Width));
        Assert.NotNull(type.GetMovementMask(1)!.steps);
    }

    [Fact]
    public void One_large_mask_cant_enlarge_hundreds_of_small_ones()
    {
        var rules = new GameRules();
        var type = rules.PlayerTypes[0];
        for (var i = 1; i < 200; i++)
            type.SetMovementMask(i, new MatrixMask(1, 1, 1));
        rules.validate();

        type.SetMovementMask(200, new MatrixMask(151, 151, 1));

        // Masks share one size, so the cost is the count times the largest. This type has 201
        // masks and the other two have one each, which makes 203 x 151 x 151, over 4.6 million
        // cells, although nearly all were set as single cells.
        Assert.Equal(
            "203 movement masks of 151 x 151 cells are too much",
            Assert.Throws<RulesValidationException>(rules.validate).Message);
    }

    [Fact]
    public void A_powerup_needs_the_masks_that_it_names()
    {
        var rules = new GameRules();
        rules.AddPowerup(new PowerupDefinition { Tag = "zero" });
        rules.AddPowerup(new PowerupDefinition { Tag = "far", KickMask = 1 });
        // Validation looks at the pairing: the powerup names kick mask 1, and this player type has
        // only mask 0.
        rules.PlayerTypes[1].Powerup = rules.GetPowerup("far");

        Assert.Equal(
            "Player type 'atk01' uses powerup 'far' which references kick mask #1, " +
            "but the player type has only 1 masks defined (0 is first)",
            Assert.Throws<RulesValidationException>(rules.validate).Message);
    }

    /// <summary>
    /// The last case guards the end of the pattern: in .NET a "$" also matches just before a final
    /// newline, so "Ab\n" could otherwise pass as a name.
    /// </summary>
    [Theory]
    [InlineData("Ana-Marija O'Neil", null)]
    [InlineData("A", "Player name is too short, minimum is 2, got 'A' (length 1)")]
    [InlineData(" Ab", "Player name regex failed : Name starts with spaces.")]
    [InlineData("Ab ", "Player name regex failed : Name ends with spaces.")]
    [InlineData("Ab\n", "Player name regex failed : Name contains invalid characters, only A-Z, a-z, space, dot and dash are allowed.")]
    public void Names_are_tested(string name, string? message)
    {
        var rules = new GameRules();

        var error = Record.Exception(() => rules.ValidatePlayerName(name));

        Assert.Equal(message, (error as NameValidationException)?.Message);
        // Team names must be accepted or refused exactly as player names are for these samples,
        // but the answer is a bool instead of an exception.
        Assert.Equal(message is null, rules.IsTeamNameValid(name));
    }

    [Fact]
    public void New_rules_replace_a_default_but_never_set_the_first()
    {
        using var scope = new DefaultRulesScope(null);
        Assert.Null(GameRules.DefaultRules);
        var first = new GameRules();
        // Construction replaces a default that exists but does not fill an empty place. Only after
        // SetAsDefault do the second rules take over by themselves.
        Assert.Null(GameRules.DefaultRules);

        first.SetAsDefault();
        var second = new GameRules();

        Assert.Same(second, GameRules.DefaultRules);
    }

    [Fact]
    public void Rules_that_fail_to_read_give_the_default_back()
    {
        var good = new GameRules();
        using var scope = new DefaultRulesScope(good);
        var bytes = good.SerializeToBinary(new ByteBuffer());
        var json = good.SerializeToJSON();
        json["fieldWidth"] = 10;

        // Constructing the rules already makes them the default, so a failed read has to undo
        // that. Here the data stops after 300 of 650 bytes; the JSON below is readable but has a
        // field width that validation refuses.
        Assert.ThrowsAny<Exception>(() => new GameRules().DeserializeFromBinary(new ByteBuffer(bytes.GetShrunken().AsSpan(0, 300).ToArray())));
        Assert.Same(good, GameRules.DefaultRules);
        Assert.ThrowsAny<Exception>(() => new GameRules().DeserializeFromJSON(json));
        Assert.Same(good, GameRules.DefaultRules);

        var read = new GameRules();
        read.DeserializeFromBinary(bytes.Rewind());
        Assert.Same(read, GameRules.DefaultRules);
    }

    [Fact]
    public void Powerups_get_free_ids()
    {
        var rules = new GameRules();
        var json = rules.SerializeToJSON();
        // The only powerup read has ID 1, so numbering by count would give the next one 1 again.
        // The added one must get 2.
        json["powerups"] = new Newtonsoft.Json.Linq.JArray(new PowerupDefinition { ID = 1, Tag = "a" }.SerializeToJSON());
        rules = new GameRules(json);
        var added = new PowerupDefinition { Tag = "b" };

        Assert.True(rules.AddPowerup(added));
        // Tags are unique within the rules: a second "b" is refused with false and does not raise
        // the count.
        Assert.False(rules.AddPowerup(new PowerupDefinition { Tag = "b" }));

        Assert.Equal((2, 2), (added.ID, rules.PowerupCount));
        Assert.Same(PowerupDefinition.NoPowerup, rules.GetPowerup(-1));
        Assert.Equal("There's no powerup with ID = 7", Assert.Throws<KeyNotFoundException>(() => rules.GetPowerup(7)).Message);
    }

    /// <summary>
    /// The field is 9 wide, so its middle column is 4. Side 0 has its areas at row 15 and side 1 at
    /// row 0. Column 2 is outside the goal area but inside the penalty area, row 13 is too far out
    /// for both, and side 2 has no areas.
    /// </summary>
    [Theory]
    [InlineData(4, 15, 0, true, true)]
    [InlineData(3, 0, 1, true, true)]
    [InlineData(2, 15, 0, false, true)]
    [InlineData(2, 14, 0, false, true)]
    [InlineData(1, 14, 0, false, false)]
    [InlineData(4, 13, 0, false, false)]
    [InlineData(4, 15, 2, false, false)]
    public void Areas_lie_before_the_goals(int x, int y, int side, bool goal, bool penalty)
    {
        var rules = new GameRules();

        Assert.Equal((goal, penalty), (rules.IsPositionInGoalArea(x, y, side), rules.IsPositionInPenaltyArea(x, y, side)));
    }

    /// <summary>
    /// Experience stops at MaxExperience, so 4000 of the 5000 added in the second case are lost. A
    /// loss lowers the experience but not the level: 5000 points keep level 4, although 12000 bring
    /// a beginner only to 3.
    /// </summary>
    [Theory]
    [InlineData(0, 12000, 1, 12000, 3)]
    [InlineData(GameRules.MaxExperience - 1000, 5000, 30, GameRules.MaxExperience, 30)]
    [InlineData(10000, -5000, 4, 5000, 4)]
    public void Experience_raises_the_level(long before, long added, int level, long after, int newLevel)
    {
        Assert.Equal((after, newLevel), GameRules.UpdateExperience(before, added, level));
    }
}
