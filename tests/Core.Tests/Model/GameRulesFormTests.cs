/*
 * Checks the binary and JSON forms of GameRules: the exact bytes of the built-in rules, round
 * trips, times written as text, and what a reader fills in when data is missing. Most tests
 * serialize rules, alter the result and build new rules from it, so reading and validation run
 * together in the GameRules constructor. CreateRich adds powerups for the round trip, and ToBytes
 * gives the form used for comparing two sets of rules.
 */
using System.Security.Cryptography;

namespace Zendria.Core.Tests.Model;

public class GameRulesFormTests
{
    [Fact]
    public void The_built_in_rules_have_the_bytes_that_peers_know()
    {
        var bytes = ToBytes(new GameRules());

        Assert.Equal(650, bytes.Length);
        // Numbers are little-endian: 8A02 is the length 650, then come the five times in seconds,
        // 20, 600, 10, 5 and 30, and the field size as 09 and 10, which is 9 by 16. Comparing the
        // head as text makes a change here readable, while the hash below covers all 650 bytes.
        Assert.Equal(
            "8A02140058020A0005001E00091003050205016401010101010101050001000100016302",
            Convert.ToHexString(bytes[..36]));
        Assert.Equal(
            "b11353596836e6888b4b2e5285084873b20db702b5e741036fcc4cabefe42547",
            Convert.ToHexStringLower(SHA256.HashData(bytes)));
    }

    [Fact]
    public void Both_forms_bring_everything_back()
    {
        var rules = CreateRich();

        var fromJson = new GameRules(rules.SerializeToJSON());
        var fromBinary = new GameRules(rules.SerializeToBinary(new ByteBuffer()).Rewind());

        Assert.Equal(ToBytes(rules), ToBytes(fromJson));
        Assert.Equal(ToBytes(rules), ToBytes(fromBinary));
        Assert.Equal(rules.SerializeToJSON(), fromJson.SerializeToJSON(), JToken.EqualityComparer);
        // The player type must point at the very object in the rules' own powerup list, not at an
        // equal copy.
        Assert.Same(fromBinary.GetPowerup("relay"), fromBinary.GetPlayerType("atk01")!.Powerup);
    }

    [Fact]
    public void Times_travel_as_texts()
    {
        var json = new GameRules().SerializeToJSON();

        // Whole minutes bring in a colon, so 600 seconds become "10:00" while 30 stays "30".
        Assert.Equal(
            ["20", "10:00", "10", "5", "30"],
            new[] { "turnTime", "gameTime", "introTime", "postGoalTime", "playerPause" }.Select(key => (string?)json[key]));
        json["turnTime"] = "1:30";
        Assert.Equal(90, new GameRules(json).TurnTime);
        // Text without a colon counts as seconds, and 90 is too many for that part. It is read as
        // -1, which the range check then reports.
        json["turnTime"] = "90";
        var error = Assert.Throws<RulesValidationException>(() => new GameRules(json));
        Assert.Equal("Turn time must be at least 5 seconds, got -1", error.Message);
    }

    [Fact]
    public void Optional_keys_have_defaults()
    {
        var json = new GameRules().SerializeToJSON();
        json["goalWidth"] = 5;
        json["xpEnabled"] = false;
        foreach (var key in new[] { "penaltyWidth", "xpEnabled", "powerupPtsDiv", "playerTypes" })
        {
            json.Remove(key);
        }

        var rules = new GameRules();
        rules.DeserializeFromJSON(json);

        // A missing penaltyWidth reads as 7 beside a goalWidth of 5, and missing player types
        // leave the three built-in ones.
        Assert.Equal((7, true, 1, 3), (rules.PenaltyWidth, rules.XPEnabled, rules.PowerupPtsDivisor, rules.PlayerTypes.Count));
    }

    [Fact]
    public void Older_binary_rules_end_before_the_experience_switch()
    {
        var bytes = ToBytes(new GameRules())[..^1];
        // The length in front must shrink with the data. Its low byte goes from 0x8A to 0x89, so
        // no borrow from the second byte is needed, and the reader meets the end of the block
        // where the switch would be.
        bytes[0]--;

        Assert.True(new GameRules(new ByteBuffer(bytes)).XPEnabled);
    }

    [Fact]
    public void An_empty_mask_slot_survives_until_validation_reports_it()
    {
        var rules = new GameRules();
        // Only slot 0 was filled, so writing slot 2 stretches the list to three and leaves slot 1
        // null. Both readers below keep that gap, and it takes the validation in GameRules to
        // refuse it.
        rules.PlayerTypes[0].SetKickMask(2, rules.PlayerTypes[0].GetKickMask(0));
        var json = rules.SerializeToJSON();

        var type = new PlayerType((JObject)json["playerTypes"]![0]!);
        var definition = new PlayerTypeDefinition((JObject)json["playerTypes"]![0]!);
        var error = Assert.Throws<RulesValidationException>(() => new GameRules(json));

        Assert.Equal((3, null), (type.KickMasksCount, type.GetKickMask(1)));
        Assert.Equal((3, null), (definition.KickMasksCount, definition.GetKickMask(1)));
        Assert.Equal("Kick mask paths [1] cannot be resolved for player type Defender [DEF]", error.Message);
    }

    private static GameRules CreateRich()
    {
        var rules = new GameRules();
        // Takes ID 0, so that the reference to "relay" has to carry the ID 1 through both forms.
        rules.AddPowerup(new PowerupDefinition { Tag = "unused" });
        rules.AddPowerup(new PowerupDefinition
        {
            Tag = "relay",
            FrontEndName = "One touch",
            FrontEndIcon = "relay",
            Description = "Passes on",
            Cost = 3,
            RelayBall = true,
            MustHaveBall = RequirementValue.MustNot,
            KickMask = 0,
        });
        rules.GetPlayerType("atk01")!.Powerup = rules.GetPowerup("relay");
        return rules;
    }

    private static byte[] ToBytes(GameRules rules) => rules.SerializeToBinary(new ByteBuffer()).GetShrunken();
}
