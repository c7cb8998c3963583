using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

/// <summary>Short words for planning and describing turns.</summary>
internal static class Turns
{
    /// <summary>Gives the player a free power-up. Do this before his run or kick is planned.</summary>
    public static void Equip(this PlayerInstance player, Action<PowerupDefinition> effect)
    {
        var rules = player.BasePlayer.Rules!;
        if (!rules.HasPowerup("filler"))
            rules.AddPowerup(new PowerupDefinition { Tag = "filler" }); // Takes id 0, which means none.
        var powerup = new PowerupDefinition { Tag = $"test-{player.MatchCode}" };
        effect(powerup);
        rules.AddPowerup(powerup);
        player.Action.Powerup = powerup;
    }

    public static void Kick(this MatchSnapshot match, string code, int x, int y) =>
        Assert.True(match.Player(code).EnqueueKickTo(x, y), $"{code} can't kick to {x}, {y}");

    public static void Move(this MatchSnapshot match, string code, int x, int y) =>
        Assert.True(match.Player(code).EnqueueMoveTo(x, y), $"{code} can't run to {x}, {y}");

    public static void GiveBallTo(this MatchSnapshot match, string code, int x, int y)
    {
        var player = match.Player(code);
        player.Place(x, y);
        match.BallPosition = player.Position;
        match.PlayerWithBall = player;
    }

    /// <summary>Resolves the turn and applies it.</summary>
    public static TurnResult Play(this MatchSnapshot match) => TurnProcessor.Process(match, null, true);

    /// <summary>One line for each event: step, kind, player, tile, experience and multiplier.</summary>
    public static string Story(this TurnResult result) => string.Join('\n', result.Events.SelectMany((step, s) => step.Select(e =>
        $"{s} {e.EventType} {e.PlayerCode} ({e.Position.X},{e.Position.Y}) {e.XPAward} x{e.Multiplier}")));

    public static string BallPath(this TurnResult result) =>
        string.Join(' ', Enumerable.Range(0, result.BallLine.Length).Select(s => result.BallLine[s])
            .Select(slice => $"{slice.Position.X},{slice.Position.Y}{(slice.Owner is { } owner ? ":" + owner.MatchCode : "")}"));
}
