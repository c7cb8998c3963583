/*
 * Feeds random and impossible orders to the JSON reader of a match. Orders that are refused are
 * skipped, while those that are accepted must then play through without an exception. Both tests
 * install the same three power-ups through AddPowerups, and the random test builds its orders with
 * Order and Near.
 */
namespace Zendria.Core.Tests.Simulation;

/// <summary>What a player sends may be anything. Whatever of it is accepted must not end the match of both.</summary>
public sealed class HostileSubmissionTests
{
    private readonly Random _random = new(16);

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Accepted_orders_can_be_played(int powerupPoints)
    {
        var accepted = 0;
        for (var i = 0; i < 4000; i++)
        {
            var match = KickOff.ByHome(rules => AddPowerups(rules, powerupPoints));
            // With 100 points home gets 10, enough for the leap that costs 6; with 0 it gets none.
            match.HomePts = powerupPoints / 10;
            var holder = match.Player("H1");
            var orders = new JArray(Order("H1", holder), Order("H3", match.Player("H3")));
            if (!match.DeserializeActionsFromJSON(orders, true, false))
                continue;

            accepted++;
            var failure = Record.Exception(match.Play);
            Assert.True(failure is null, $"{orders}\n{failure}");
        }

        // The lower bound keeps the loop from passing merely because nearly everything was
        // refused; the upper one shows that refusals do happen.
        Assert.InRange(accepted, 40, 3000);
    }

    [Theory]
    [InlineData("""{"moveX":4,"moveY":8}""")]
    [InlineData("""{"highKick":false,"kickX":4,"kickY":8}""")]
    [InlineData("""{"highKick":true,"kickX":6,"kickY":10}""")]
    [InlineData("""{"powerup":2}""")]
    public void Impossible_orders_are_refused(string action)
    {
        // H1 stands on (4,8), so the first two cases aim at its own tile. The last asks for
        // power-up 2, the leap, while the maximum is 0 points.
        var match = KickOff.ByHome(rules => AddPowerups(rules, 0));
        Assert.False(match.DeserializeActionsFromJSON(JArray.Parse($$"""[{"mid":"H1","action":{{action}}}]"""), true, false));
    }

    private static void AddPowerups(GameRules rules, int points)
    {
        rules.PowerupPtsMax = points;
        rules.AddPowerup(new PowerupDefinition { Tag = "filler" }); // Takes id 0, which means none.
        rules.AddPowerup(new PowerupDefinition { Tag = "relay", RelayBall = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "leap", MoveFieldSkip = true, Cost = 6 });
        foreach (var type in rules.PlayerTypes)
            type.Powerup = rules.GetPowerup(1);
    }

    /// <summary>
    /// Move, kick and power-up are each present with a chance of one half, so the action may hold
    /// all three or be empty.
    /// </summary>
    private JObject Order(string code, PlayerInstance player)
    {
        var action = new JObject();
        if (_random.Next(2) == 0)
            (action["moveX"], action["moveY"]) = Near(player);
        if (_random.Next(2) == 0)
        {
            (action["kickX"], action["kickY"]) = Near(player);
            action["highKick"] = _random.Next(2) == 0;
        }

        if (_random.Next(2) == 0)
            action["powerup"] = _random.Next(3);
        return new JObject { ["mid"] = code, ["action"] = action };
    }

    /// <summary>
    /// Next(-1, 2) yields -1, 0 or 1, so the result is one of nine tiles, the player's own
    /// included.
    /// </summary>
    private (int X, int Y) Near(PlayerInstance player) =>
        (player.PosX + _random.Next(-1, 2), player.PosY + _random.Next(-1, 2));
}
