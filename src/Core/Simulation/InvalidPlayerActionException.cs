namespace Zendria.Core.Simulation;

/// <summary>A player was told to do what he cannot do.</summary>
public sealed class InvalidPlayerActionException(string message, PlayerInstance player, Exception? innerException)
    : TurnProcessingException(
        $"{message} (player {player.MatchCode}, action {player.Action})", player, innerException);
