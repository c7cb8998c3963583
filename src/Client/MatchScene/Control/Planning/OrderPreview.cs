using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>A mouse over an offered tile shows the order that a click would give.</summary>
internal sealed class OrderPreview(TileOrders orders, ActionPathsManager paths, TileManager tiles)
{
    private (PlayerInstance? Player, FPoint Tile, bool IsKick) _shown;

    /// <param name="player">Who would be told, or none.</param>
    /// <param name="tile">Under the pointer.</param>
    public void Show(PlayerInstance? player, FPoint tile)
    {
        if (player != null && (tile == player.Position || !orders.CanBeTold(player, tile.X, tile.Y))) player = null;
        var wanted = (player, tile, tiles.PlayerKickShown);
        if (wanted == _shown) return;
        if (_shown.Player is { } last) paths.UpdateActionFor(last);
        _shown = wanted;
        tiles.Aim(player == null ? null : tile);
        if (player == null) return;
        // Only the drawing hears of this order.
        var real = new PlayerAction(player.Action);
        if (orders.Enqueue(player, tile.X, tile.Y)) paths.UpdateActionFor(player);
        player.ApplyAction(real);
    }
}
