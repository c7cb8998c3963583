using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

public sealed partial class PitchPointer
{
    private const float Reach = 150;

    // Where everybody aims, whoever's head is before it: so far from a tile's middle.
    private const float Middle = 0.25f;

    private Selection Select(Vector2 pixel, SelectionPriorityMode mode) => Select(pixel, Hit(pixel), mode);

    private List<RayHit> Hit(Vector2 pixel)
    {
        raycastCamera ??= camController?.cameraComponent;
        return raycastCamera is { } camera ? Picking.RaycastAll(camera.ScreenRay(pixel), Reach) : [];
    }

    private Selection Select(Vector2 pixel, List<RayHit> hits, SelectionPriorityMode mode)
    {
        return mode switch
        {
            SelectionPriorityMode.HomePlayer_AwayPlayer_Ground => SelectNamed(0) ?? SelectPlayer(hits, 0) ?? SelectRest(),
            SelectionPriorityMode.AwayPlayer_HomePlayer_Ground => SelectNamed(1) ?? SelectPlayer(hits, 1) ?? SelectRest(),
            SelectionPriorityMode.MarkedGround_HomePlayer_AwayPlayer_Ground => SelectMarked(0),
            SelectionPriorityMode.MarkedGround_AwayPlayer_HomePlayer_Ground => SelectMarked(1),
            _ => SelectGround(hits) with { Player = FindPlayer(hits, -1) },
        };

        Selection SelectMarked(int firstTeam) =>
            SelectSeen(pixel, hits, firstTeam) ?? SelectMarkedGround(hits, isClose: true) ?? SelectGoal(hits) ?? SelectPlayer(hits, firstTeam) ?? SelectRest();

        // A name may lie on a mate, but nobody reads it as his.
        Selection? SelectNamed(int team) => findNamed?.Invoke(pixel) is { } named && (team < 0 || named.MatchTeamID == team) ? new Selection(named, false, named.Position) : null;

        // Names stand beside their players, and over the ground.
        Selection SelectRest() => SelectNamed(-1)
            ?? (mode >= SelectionPriorityMode.MarkedGround_HomePlayer_AwayPlayer_Ground ? SelectMarkedGround(hits, isClose: false) : null) ?? SelectGround(hits);
    }

    /// <summary>
    /// What is seen there: the badge of a hidden tile, the ball, the middle of a free tile, a player, or somebody's name. Each means its own tile if that
    /// is offered, and a player himself if it isn't. An opponent can't be told anything, so an offered tile behind him comes first.
    /// </summary>
    private Selection? SelectSeen(Vector2 pixel, List<RayHit> hits, int ownTeam)
    {
        var player = FindSeen(hits, -1);
        return SelectOffered(FindBadge(hits)) ?? SelectOffered(findBall?.Invoke(pixel, FindOffered(hits))) ?? SelectOffered(FindFreeMiddle(hits))
            ?? SelectOffered((player ?? findNamed?.Invoke(pixel))?.Position)
            ?? (player != null && player.MatchTeamID != ownTeam ? SelectMarkedGround(hits, isClose: true) : null)
            ?? (player != null && canChoose?.Invoke(player) == true ? new Selection(player, false, player.Position) : null);
    }

    private Selection? SelectOffered(FPoint? cell) => cell is { } tile && isOffered?.Invoke(tile) == true ? new Selection(null, true, tile) : null;

    private static FPoint? FindBadge(List<RayHit> hits)
    {
        foreach (var hit in hits)
            if (hit.Object.GetComponent<TileBadge>() is { } badge) return badge.Tile.Cell;
        return null;
    }

    // Whoever stands on a tile is seen there himself.
    private static FPoint? FindFreeMiddle(List<RayHit> hits)
    {
        foreach (var hit in hits)
            if (hit.Object.GetComponent<GroundTileData>() is { Occupant: TileOccupant.None } tile && DistanceTo(tile, hit) < Middle) return tile.Cell;
        return null;
    }

    private static float DistanceTo(GroundTileData tile, RayHit hit)
    {
        var way = Vector3.Abs(hit.Point - tile.position);
        return Math.Max(way.X, way.Z);
    }

    // Who is seen there, then who is missed by a hair.
    private static Selection? SelectPlayer(IReadOnlyList<RayHit> hits, int firstTeam) =>
        (FindSeen(hits, firstTeam) ?? FindSeen(hits, 1 - firstTeam) ?? FindPlayer(hits, firstTeam) ?? FindPlayer(hits, 1 - firstTeam)) is { } player
            ? new Selection(player, false, FindTile(hits, false)?.Cell ?? Nowhere)
            : null;

    // Tiles reach a little beyond their pictures: whoever misses one by a hair means it all the same.
    private static Selection? SelectMarkedGround(List<RayHit> hits, bool isClose) =>
        (isClose ? FindOffered(hits) : FindTile(hits, true)) is { } tile ? new Selection(null, true, tile.Cell) : null;

    // Whoever presses beside a team mate there misses nobody: he wants to score.
    private Selection? SelectGoal(List<RayHit> hits) => SelectGround(hits) is { IsTile: true } ground && isGoal?.Invoke(ground.Tile) == true ? ground : null;

    private static GroundTileData? FindOffered(List<RayHit> hits) => FindTile(hits, true) is { } tile && tile == FindTile(hits, false) ? tile : null;

    private static Selection SelectGround(IReadOnlyList<RayHit> hits) =>
        FindTile(hits, false) is { } tile ? new Selection(null, true, tile.Cell) : new Selection(null, false, Nowhere);

    /// <param name="team">-1 for any.</param>
    private static PlayerInstance? FindPlayer(IReadOnlyList<RayHit> hits, int team, bool onlySeen = false)
    {
        foreach (var hit in hits)
        {
            if (hit.Object.GetComponentInParent<PlayerManager>() is not { } view || onlySeen && hit.Object != view.shown) continue;
            if (team < 0 || view.MatchCode.T == team) return view.PlayerInstance;
        }
        return null;
    }

    private static PlayerInstance? FindSeen(IReadOnlyList<RayHit> hits, int team) => FindPlayer(hits, team, onlySeen: true);

    /// <summary>The one whose middle is nearest.</summary>
    private static GroundTileData? FindTile(IReadOnlyList<RayHit> hits, bool onlyMarked)
    {
        var (found, least) = ((GroundTileData?)null, float.MaxValue);
        foreach (var hit in hits)
        {
            if (hit.Object.GetComponent<GroundTileData>() is not { } tile || onlyMarked && tile.GetMainIcon() < 0) continue;
            var distance = DistanceTo(tile, hit);
            if (distance < least) (found, least) = (tile, distance);
        }
        return found;
    }
}
