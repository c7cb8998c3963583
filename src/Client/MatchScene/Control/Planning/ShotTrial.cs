using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>What comes of sending the ball into the goal if the opponents stand still and all others do what they are told.</summary>
/// <param name="Scores">It gets there.</param>
/// <param name="Blocker">The team mate who takes it on its way.</param>
internal readonly record struct ShotTrial(bool Scores, PlayerInstance? Blocker)
{
    /// <param name="player">Has the ball.</param>
    /// <param name="tile">In the goal.</param>
    /// <param name="isKick">He doesn't run there himself.</param>
    /// <param name="mask">See <see cref="PlayerInstance.GetKickValueForField"/>: anything but -1 is his armed power-up's.</param>
    public static ShotTrial Run(PlayerInstance player, FPoint tile, bool isKick, int mask)
    {
        if (player.Match is not { PenaltyMode: false } match || MatchDirector.Instance == null) return new(true, null);
        var real = new PlayerAction(player.Action);
        if (mask >= 0) player.ActivatePowerup();
        var isTaken = isKick ? player.EnqueueKickTo(tile.X, tile.Y) : player.EnqueueMoveTo(tile.X, tile.Y);
        var result = isTaken ? TurnProcessor.Process(match, null, false) : null;
        player.ApplyAction(real);
        if (result == null) return default;
        if (result.Type == (player.MatchTeamID == 0 ? TurnResultType.HomeGoal : TurnResultType.AwayGoal)) return new(true, null);
        return new(false, result.BallLine.LastOwner is { } owner && owner != player && owner.MatchTeamID == player.MatchTeamID ? owner : null);
    }
}
