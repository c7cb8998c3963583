using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

// The main icons: what the selected player can be told to do.
public sealed partial class TileManager
{
    /// <summary>A new selection shows where the player can run.</summary>
    public bool autoShowMove { get; set; } = true;

    /// <summary>A new selection shows where the player can kick.</summary>
    public bool autoShowKick { get; set; }

    /// <summary>Number of the mask of the player's type to use in place of his present one, or -1.</summary>
    public int moveMaskOverride { get; set; } = -1;

    public int kickMaskOverride { get; set; } = -1;

    /// <summary>Runs stay out of the areas that the rules close.</summary>
    public bool useRuleExclusions { get; set; } = true;

    /// <summary>The tiles now show kicks.</summary>
    public bool PlayerKickShown { get; private set; }

    /// <summary>What can be tapped now.</summary>
    internal IEnumerable<GroundTileData> Offered => _tiles.SelectMany(static column => column).Where(static tile => tile.IsOffered);

    /// <summary>The one that stands out.</summary>
    internal GroundTileData? Tinted { get; private set; }

    private void ShowBadges(Camera camera)
    {
        // Only there can they be pressed.
        if (MatchDirector.Instance == null || playerWrangler is not { } players) return;
        foreach (var column in _tiles)
        foreach (var tile in column)
            tile.Badge?.Show(players.allMgrs, camera);
    }

    /// <param name="showCenter">Also offers to stay.</param>
    public void ShowPlayerMovementTiles(PlayerInstance? player, bool showCenter)
    {
        Offer(player, (candidate, x, y) => CanRunTo(candidate, x, y, showCenter) ? TileIcon.Move : TileIcon.None);
        PlayerKickShown = false;
    }

    public void ShowPlayerKickTiles(PlayerInstance? player)
    {
        Offer(player, (candidate, x, y) => IsOwnTile(candidate, x, y) ? TileIcon.None
            : TileIcon.Combine(0, candidate.GetKickValueForField(x, y, kickMaskOverride)));
        PlayerKickShown = player != null;
        if (player != null) viewScroller?.PreferTiles(mySide);
    }

    public void ShowPlayerMovementAndKickTiles(PlayerInstance? player)
    {
        Offer(player, (candidate, x, y) => IsOwnTile(candidate, x, y) ? TileIcon.None
            : TileIcon.Combine(
                candidate.GetMoveValueForField(x, y, moveMaskOverride, useRuleExclusions),
                candidate.GetKickValueForField(x, y, kickMaskOverride)));
        PlayerKickShown = false;
    }

    public void ShowAutoTilesFor(PlayerManager view)
    {
        var player = view.PlayerInstance;
        if (autoShowMove && autoShowKick) ShowPlayerMovementAndKickTiles(player);
        else if (autoShowMove) ShowPlayerMovementTiles(player, view.Match is { PenaltyMode: true });
        else if (autoShowKick) ShowPlayerKickTiles(player);
    }

    public void OnPlayerSelectionChange(PlayerManager? view)
    {
        (moveMaskOverride, kickMaskOverride) = (-1, -1);
        if (view == null) HideAllTiles();
        else ShowAutoTilesFor(view);
    }

    public bool IsOffered(FPoint cell) =>
        cell.X >= 0 && cell.Y >= 0 && cell.X < _tiles.Length && cell.Y < _tiles[cell.X].Length && _tiles[cell.X][cell.Y].IsOffered;

    /// <summary>Points at a single tile, which isn't offered.</summary>
    public void ShowTile(int x, int y, int icon, Color color)
    {
        if (x < 0 || y < 0 || x >= _tiles.Length || y >= _tiles[x].Length) return;
        var tile = _tiles[x][y];
        (tile.Occupant, tile.Meaning) = (TileOccupant.None, TileMeaning.Subject);
        tile.SetMainIcon(icon);
        tile.ShowAnim(0);
        tile.SetMainColor(color);
        ShowSmoothly();
    }

    /// <summary>Makes an offered tile stand out until the next offer.</summary>
    public void Tint(int x, int y, Color color)
    {
        Tinted = _tiles[x][y];
        Tinted.SetMainColor(color);
    }

    public void Deselect()
    {
        PlayerKickShown = false;
        HideAllTiles();
    }

    /// <summary>Whether kicks or runs were shown isn't forgotten.</summary>
    public void HideAllTiles() => Offer(null, static (_, _, _) => TileIcon.None);

    // The further a tile, the later it appears: the offer spreads out from the player.
    private void Offer(PlayerInstance? player, Func<PlayerInstance, int, int, int> chooseIcon)
    {
        Tinted = null;
        ForgetShots();
        Aim(null);
        foreach (var column in _tiles)
        foreach (var tile in column)
        {
            var icon = player == null ? TileIcon.None : chooseIcon(player, tile.posX, tile.posY);
            if (player == null || icon == TileIcon.None)
            {
                tile.HideAnim(0);
                continue;
            }
            tile.Occupant = FindOccupant(player, tile);
            // Gold promises a goal, and a team mate in the line would only get a pass.
            tile.Meaning = TryShot(player, tile, icon) is { Blocker: null } ? TileMeaning.Shot : FindMeaning(player, tile, icon);
            tile.SetMainIcon(icon);
            tile.ShowAnim(Vector2.Distance(new Vector2(tile.posX, tile.posY), new Vector2(player.PosX, player.PosY)));
        }
        if (BestShot != null) ShotBlocker = null;
        ShowSmoothly();
    }

    private bool CanRunTo(PlayerInstance player, int x, int y, bool showCenter)
    {
        var stays = IsOwnTile(player, x, y);
        return (showCenter || !stays)
            && player.GetMoveValueForField(x, y, moveMaskOverride, useRuleExclusions) != 0
            && (stays || myMatch?.IsTileQueued(mySide, x, y) != true);
    }

    private TileOccupant FindOccupant(PlayerInstance player, GroundTileData tile) =>
        player.Match is not { } match ? TileOccupant.None
        : match.getPlayerPosAt(1 - player.MatchTeamID, tile.posX, tile.posY) is { } opponent && IsSeen(opponent) ? TileOccupant.Opponent
        : IsOwnTile(player, tile.posX, tile.posY) ? TileOccupant.Himself
        : match.getPlayerPosAt(player.MatchTeamID, tile.posX, tile.posY) != null ? TileOccupant.Mate
        : TileOccupant.None;

    // Where only one side is shown, the other stands on the pitch all the same.
    private bool IsSeen(PlayerInstance player) => playerWrangler is not { } views || views.Get(player) != null;

    private static TileMeaning FindMeaning(PlayerInstance player, GroundTileData tile, int icon) =>
        icon == TileIcon.Move && player.Match is { PenaltyMode: true } ? TileMeaning.Dive
        : !GroundTileData.rainbow ? TileMeaning.Usual
        : PowerupReach.HelpsTo(player, tile.posX, tile.posY) ? TileMeaning.Added
        : TileMeaning.Armed;

    private static bool IsOwnTile(PlayerInstance player, int x, int y) => x == player.PosX && y == player.PosY;
}
