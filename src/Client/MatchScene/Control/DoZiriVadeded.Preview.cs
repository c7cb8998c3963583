using Zendria.Core.Model;

namespace Zendria.Client.MatchScene.Control;

// A mouse over an offered tile shows the order that a click would give.
public sealed partial class DoZiriVadeded
{
    private PlayerInstance? _previewed;
    private FPoint _previewTile;

    private void PreviewOrder()
    {
        var tile = viewScroller.Tile;
        var player = viewScroller.Enabled && viewScroller.HasTile && !SubmittedThisTurn ? playerSelection.SelectedPlayerInstance : null;
        if (player != null && (tile == player.Position || !CanBeTold(player, tile.X, tile.Y))) player = null;
        if (player == _previewed && tile == _previewTile) return;
        if (_previewed is { } last) actionPaths.UpdateActionFor(last);
        (_previewed, _previewTile) = (player, tile);
        if (player == null) return;
        // Only the drawing hears of this order.
        var real = new PlayerAction(player.Action);
        if (Enqueue(player, tileManager.PlayerKickShown, tile.X, tile.Y)) actionPaths.UpdateActionFor(player);
        player.ApplyAction(real);
    }
}
