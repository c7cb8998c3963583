namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>A tap on the pitch: an order for whoever is selected and can get there, otherwise another selection.</summary>
internal sealed class PitchTaps(
    PlayerSelectionManager selection, OwnPlayers own, TileOrders orders, PitchPointer pointer, TurnPanelController turnPanel, VainPress vain)
{
    private static MatchSnapshot Match => MatchDirector.match;

    /// <param name="player">One of the user's, or none.</param>
    public void Take(PlayerInstance? player, bool tile, int x, int y)
    {
        var selected = selection.SelectedPlayerInstance;
        if (selected != null && tile && orders.CanBeTold(selected, x, y)) TellSelected(x, y);
        else if (!Match.PenaltyMode && (player == null || player != selected))
        {
            if (selected != null) vain.Explain(selected, player, new FPoint(x, y));
            SwitchTo(player);
        }
    }

    /// <summary>Sends the selected player, or his ball, to a tile. Where he can't, nobody is selected any more.</summary>
    public void TellSelected(int x, int y)
    {
        if (selection.SelectedPlayerInstance is not { } player || !orders.CanBeTold(player, x, y))
        {
            if (!Match.PenaltyMode) own.Select(null);
            return;
        }
        var armed = vain.Armed;
        if (!orders.Give(player, x, y)) return;
        vain.ExplainUnused(player, armed, new FPoint(x, y));
        own.Select(null);
        pointer.Rest();
        if (Match.PenaltyMode) turnPanel.OnSubmit();
    }

    private void SwitchTo(PlayerInstance? player)
    {
        if (player != null) UIManager.PlayClick();
        own.Select(player);
    }
}
