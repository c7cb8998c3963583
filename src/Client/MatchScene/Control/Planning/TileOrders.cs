using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Tells a player to run or to kick to a tile, whichever the tiles offer now. Which are legal only he himself knows.</summary>
internal sealed class TileOrders(TileManager tiles, PlayerHUD panel, TeamOrders orders, GameSoundContainer sounds)
{
    public bool CanBeTold(PlayerInstance player, int x, int y) => tiles.PlayerKickShown
        ? player.GetKickValueForField(x, y, tiles.kickMaskOverride) >= 1
        : player.GetMoveValueForField(x, y, tiles.moveMaskOverride, true) >= 1;

    /// <returns>False when he can't take the order.</returns>
    public bool Give(PlayerInstance player, int x, int y)
    {
        var isKick = tiles.PlayerKickShown;
        var (isTaken, order) = (false, $"{(isKick ? "KICK" : "MOVE")} to tile {x}, {y}");
        orders.Change(player, () => isTaken = Enqueue(player, x, y));
        if (!isTaken)
        {
            EngineLog.Warning("Couldn't enqueue " + order);
            return false;
        }
        EngineLog.Info("Enqued " + order);
        panel.powerupPrimed = -1;
        TileHighlighter.FlashTile(x, y);
        UIManager.GUIAudio?.PlayOnce(SoundOf(player.Action, isKick));
        return true;
    }

    /// <summary>Writes the order down, and tells nobody.</summary>
    public bool Enqueue(PlayerInstance player, int x, int y)
    {
        var (isKick, isArmed) = (tiles.PlayerKickShown, panel.powerupPrimed >= 0);
        if (isArmed) player.ActivatePowerup();
        var isTaken = isKick ? player.EnqueueKickTo(x, y, -1) : player.EnqueueMoveTo(x, y, -1);
        if (!isTaken && isArmed) player.CancelPowerup();
        // Nobody pays for what he could do anyway, also when he paid for another tile before.
        var widened = isKick ? player.Action.Powerup.KickMask : player.Action.Powerup.MoveMask;
        if (!isTaken || widened < 1 || PowerupReach.HelpsTo(player, x, y)) return isTaken;
        player.Action.Powerup = PowerupDefinition.NoPowerup;
        player.CalculateActionSteps();
        return true;
    }

    private AudioClip? SoundOf(PlayerAction order, bool isKick) =>
        order.Powerup.IsPowerup ? sounds.powerupReady
        : !isKick ? sounds.move
        : order.IsHighKicking ? sounds.kickHigh
        : sounds.kickLow;
}
