namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>What a player was told at one moment, to see later whether that has changed.</summary>
internal readonly record struct PlannedOrder(bool Moves, FPoint MoveTarget, bool Kicks, bool KicksHigh, FPoint KickTarget, int Powerup)
{
    public static PlannedOrder Of(PlayerInstance player) => new(
        player.IsMoving, player.MoveTarget, player.IsKicking, player.IsHighKicking, player.KickTarget, player.Action.PowerupID);

    public static bool IsGivenTo(PlayerInstance player) => !player.IsIdle || player.Action.PowerupID >= 1;
}
