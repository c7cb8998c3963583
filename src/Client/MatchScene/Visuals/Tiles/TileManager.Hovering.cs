/*
 * Fills the tiles' hover icons for one player at a time. OnPlayerHoverChange decides between
 * KillHover and ShowHoverFor, which asks ChooseHover about each tile and records the player in
 * HoveredPlayer. KillHover relies on that record to reset the mark on his view.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

// The hover icons: what a player under the pointer could do. Taken tiles and his present masks don't matter.
public sealed partial class TileManager
{
    public bool respondToHovers { get; set; } = true;

    public PlayerInstance? HoveredPlayer { get; private set; }

    /// <param name="specialMasks">Shows the reach of his power-up.</param>
    public void ShowHoverFor(PlayerInstance? player, bool specialMasks)
    {
        var (moveMask, kickMask) = player != null && specialMasks ? MasksOf(player.BasePlayer.Type.Powerup) : (0, 0);
        foreach (var column in _tiles)
        foreach (var tile in column)
        {
            var icon = player == null ? TileIcon.None : ChooseHover(player, tile, moveMask, kickMask);
            // Must precede SetHoverIcon, which paints the plate with this colour at once.
            if (player != null) tile.hoverColor = ChooseHoverColor(player);
            tile.SetHoverIcon(icon);
        }
        HoveredPlayer = player;
        if (player != null) playerWrangler?.Get(player)?.Hovered = true;
    }

    public void KillHover()
    {
        foreach (var column in _tiles)
        foreach (var tile in column)
            tile.SetHoverIcon(TileIcon.None);
        if (HoveredPlayer is { } player) playerWrangler?.Get(player)?.Hovered = false;
        HoveredPlayer = null;
    }

    public void OnPlayerHoverChange(PlayerManager? view)
    {
        if (!respondToHovers) return;
        // Whoever aims a pass or a penalty would take what the other one can do for places to kick to.
        if (view is not { Match.PenaltyMode: false } || (PlayerKickShown && view.MatchTeamID == mySide))
        {
            // A null view fails the pattern as well, so this also clears the icons when no player
            // is hovered.
            KillHover();
            return;
        }
        ShowHoverFor(view.PlayerInstance, view.specialHoverMode);
        // Holds for one showing: the next hover uses the ordinary masks unless the mode is set
        // again.
        view.specialHoverMode = false;
    }

    /// <summary>
    /// A mask of -1 would mean the player's present one, so negatives become 0: masks of -1 and 2
    /// give (0, 2).
    /// </summary>
    private static (int Move, int Kick) MasksOf(PowerupDefinition powerup) =>
        powerup.IsPowerup ? (Math.Max(powerup.MoveMask, 0), Math.Max(powerup.KickMask, 0)) : (0, 0);

    private static int ChooseHover(PlayerInstance player, GroundTileData tile, int moveMask, int kickMask)
    {
        var (x, y) = (tile.posX, tile.posY);
        // His own tile stays empty. Elsewhere a move value of 1 with a kick value of 2 gives
        // MoveAndLob. Closed areas are left out whatever useRuleExclusions says.
        return x == player.VisX && y == player.VisY
            ? TileIcon.None
            : TileIcon.Combine(player.GetMoveValueForField(x, y, moveMask, true), player.GetKickValueForField(x, y, kickMask));
    }

    private Color ChooseHoverColor(PlayerInstance player) =>
        mySide == -1 ? neutralHoverColor
        : player.MatchTeamID == mySide ? GamePrefs.myHoverColor
        : GamePrefs.opponentHoverColor;
}
