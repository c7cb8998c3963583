/*
 * Finds what lies under a pixel. Select casts one ray and tries players, marked tiles and plain
 * ground in the order the mode asks for; each helper returns null when it finds nothing, so the
 * next one in the chain gets its turn. SelectGround comes last and always gives a result, with
 * Nowhere as the tile if no ground was hit.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

public sealed partial class DuRariRororado
{
    private const float Reach = 150;

    private Selection Select(Vector2 pixel, SelectionPriorityMode mode)
    {
        // Looked up again on each call until a camera exists, then kept.
        raycastCamera ??= camController?.cameraComponent;
        if (raycastCamera is not { } camera) return new Selection(null, false, Nowhere);
        var hits = Picking.RaycastAll(camera.ScreenRay(pixel), Reach);
        return mode switch
        {
            SelectionPriorityMode.HomePlayer_AwayPlayer_Ground => SelectPlayer(hits, 0) ?? SelectRest(),
            SelectionPriorityMode.AwayPlayer_HomePlayer_Ground => SelectPlayer(hits, 1) ?? SelectRest(),
            SelectionPriorityMode.MarkedGround_HomePlayer_AwayPlayer_Ground =>
                SelectMarkedGround(hits) ?? SelectPlayer(hits, 0) ?? SelectRest(),
            SelectionPriorityMode.MarkedGround_AwayPlayer_HomePlayer_Ground =>
                SelectMarkedGround(hits) ?? SelectPlayer(hits, 1) ?? SelectRest(),
            _ => SelectGround(hits) with { Player = FindPlayer(hits, -1) },
        };

        // Names stand beside their players, and over the ground.
        Selection SelectRest() => findNamed?.Invoke(pixel) is { } named ? new Selection(named, false, named.Position) : SelectGround(hits);
    }

    /// <summary>
    /// 1 - firstTeam is the other side: 1 tries team 1, then team 0. The tile behind the player is
    /// given as well, or Nowhere.
    /// </summary>
    private static Selection? SelectPlayer(IReadOnlyList<RayHit> hits, int firstTeam) =>
        (FindPlayer(hits, firstTeam) ?? FindPlayer(hits, 1 - firstTeam)) is { } player
            ? new Selection(player, false, FindTile(hits, false)?.Cell ?? Nowhere)
            : null;

    private static Selection? SelectMarkedGround(IReadOnlyList<RayHit> hits) =>
        FindTile(hits, true) is { } tile ? new Selection(null, true, tile.Cell) : null;

    private static Selection SelectGround(IReadOnlyList<RayHit> hits) =>
        FindTile(hits, false) is { } tile ? new Selection(null, true, tile.Cell) : new Selection(null, false, Nowhere);

    /// <param name="team">-1 for any.</param>
    private static PlayerInstance? FindPlayer(IReadOnlyList<RayHit> hits, int team)
    {
        // The first fitting hit wins, so the order of the hits decides between players who
        // overlap. A fitting view without a PlayerInstance also ends the search, with null.
        foreach (var hit in hits)
        {
            if (hit.Object.GetComponent<PlayerManager>() is { } view && (team < 0 || view.MatchCode.T == team)) return view.PlayerInstance;
        }
        return null;
    }

    private static GroundTileData? FindTile(IReadOnlyList<RayHit> hits, bool onlyMarked)
    {
        foreach (var hit in hits)
        {
            // A tile counts as marked when its main icon is 0 or higher.
            if (hit.Object.GetComponent<GroundTileData>() is { } tile && (!onlyMarked || tile.GetMainIcon() >= 0)) return tile;
        }
        return null;
    }
}
