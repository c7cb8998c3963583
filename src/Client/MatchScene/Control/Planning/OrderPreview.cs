using Zendria.Client.MatchScene.Visuals.Paths;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>A mouse over an offered tile shows the order that a click would give.</summary>
internal sealed class OrderPreview(TileOrders orders, ActionPathsManager paths)
{
    private PlayerInstance? _player;
    private FPoint _tile;

    /// <param name="player">Who would be told, or none.</param>
    /// <param name="tile">Under the pointer.</param>
    public void Show(PlayerInstance? player, FPoint tile)
    {
        if (player != null && (tile == player.Position || !orders.CanBeTold(player, tile.X, tile.Y))) player = null;
        if (player == _player && tile == _tile) return;
        if (_player is { } last) paths.UpdateActionFor(last);
        (_player, _tile) = (player, tile);
        if (player == null) return;
        // Only the drawing hears of this order.
        var real = new PlayerAction(player.Action);
        if (orders.Enqueue(player, tile.X, tile.Y)) paths.UpdateActionFor(player);
        player.ApplyAction(real);
    }
}
