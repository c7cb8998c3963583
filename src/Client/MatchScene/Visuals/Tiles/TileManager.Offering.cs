using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

// The main icons: what the selected player can be told to do.
public sealed partial class TileManager
{
    private const float HalfTile = 0.5f, ThroughPlayer = 0.4f, ThroughSelected = 0.2f;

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

    /// <summary>The selected player can make a goal.</summary>
    public bool OffersShot { get; private set; }

    /// <summary>Whatever is shown now: a kick of his would make a goal if nobody stopped it.</summary>
    public bool CanShoot(PlayerInstance player) => _tiles.SelectMany(static column => column).Any(tile => IsGoalOf(player, tile)
        && player.GetKickValueForField(tile.posX, tile.posY, kickMaskOverride) > 0 && ShotTrial.Run(player, tile.Cell, true, kickMaskOverride).Scores);

    /// <summary>What can be tapped now.</summary>
    internal IEnumerable<GroundTileData> Offered => _tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0);

    /// <summary>The one that stands out.</summary>
    internal GroundTileData? Tinted { get; private set; }

    /// <summary>A goal if nobody moves into the way. Rather one that nobody guards.</summary>
    public GroundTileData? BestShot { get; private set; }

    /// <summary>There is no <see cref="BestShot"/>, because this team mate would get the ball.</summary>
    public PlayerInstance? ShotBlocker { get; private set; }

    // Whoever's own tile isn't offered hides none that is: a press on him means the one behind him.
    private void ShineThroughPlayers(Vector3 eye)
    {
        if (playerWrangler is not { } players || !Offered.Any()) return;
        foreach (var tile in Offered)
        {
            if (tile == Tinted) continue;
            var before = players.allMgrs.Where(view => view is { PlayerInstance: not null } && view.StandsBetween(eye, tile.position, HalfTile)).ToList();
            var isHidden = before.Count > 0 && !before.Exists(view => IsOffered(view!.PlayerInstance!.Position));
            // Whoever gets the order should still be seen himself.
            tile.ShineThrough(!isHidden ? 0 : before is [{ Selected: true }] ? ThroughSelected : ThroughPlayer);
        }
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
        cell.X >= 0 && cell.Y >= 0 && cell.X < _tiles.Length && cell.Y < _tiles[cell.X].Length && _tiles[cell.X][cell.Y].GetMainIcon() >= 0;

    /// <summary>Points at a single tile.</summary>
    public void ShowTile(int x, int y, int icon, Color color)
    {
        if (x < 0 || y < 0 || x >= _tiles.Length || y >= _tiles[x].Length) return;
        var tile = _tiles[x][y];
        (tile.Occupant, tile.Meaning) = (TileOccupant.None, TileMeaning.Usual);
        tile.SetMainIcon(icon);
        tile.ShowAnim(0);
        tile.SetMainColor(color);
        ShowSmoothly();
    }

    /// <summary>Makes an offered tile stand out until the next offer, whoever stands before it.</summary>
    public void Tint(int x, int y, Color color)
    {
        Tinted = _tiles[x][y];
        Tinted.SetMainColor(color);
        Tinted.ShineThrough();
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
        (OffersShot, Tinted, BestShot, ShotBlocker) = (false, null, null, null);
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
            ShotTrial? shot = IsShot(player, tile, icon) ? Try(player, tile, icon) : null;
            tile.Occupant = FindOccupant(player, tile);
            // Gold promises a goal, and a team mate in the line would only get a pass.
            tile.Meaning = shot is { Blocker: null } ? TileMeaning.Shot : FindMeaning(player, tile, icon);
            OffersShot |= shot != null;
            ShotBlocker ??= shot?.Blocker;
            if (shot is { Scores: true } && !(BestShot?.Occupant <= tile.Occupant)) BestShot = tile;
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
        : match.getPlayerPosAt(player.MatchTeamID, tile.posX, tile.posY) != null ? TileOccupant.Mate
        : TileOccupant.None;

    // Where only one side is shown, the other stands on the pitch all the same.
    private bool IsSeen(PlayerInstance player) => playerWrangler is not { } views || views.Get(player) != null;

    private static TileMeaning FindMeaning(PlayerInstance player, GroundTileData tile, int icon) =>
        icon == TileIcon.Move && player.Match is { PenaltyMode: true } ? TileMeaning.Dive
        : !GroundTileData.rainbow ? TileMeaning.Usual
        : PowerupReach.HelpsTo(player, tile.posX, tile.posY) ? TileMeaning.Added
        : TileMeaning.Armed;

    private bool IsShot(PlayerInstance player, GroundTileData tile, int icon) => (icon != TileIcon.Move || player.BallPossesion) && IsGoalOf(player, tile);

    private bool IsGoalOf(PlayerInstance player, GroundTileData tile) => myRules?.IsPositionInGoalArea(tile.Cell, 1 - player.MatchTeamID) == true;

    private ShotTrial Try(PlayerInstance player, GroundTileData tile, int icon) =>
        icon == TileIcon.Move ? ShotTrial.Run(player, tile.Cell, false, moveMaskOverride) : ShotTrial.Run(player, tile.Cell, true, kickMaskOverride);

    private static bool IsOwnTile(PlayerInstance player, int x, int y) => x == player.PosX && y == player.PosY;
}
