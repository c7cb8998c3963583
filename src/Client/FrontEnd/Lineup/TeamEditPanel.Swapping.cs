/*
 * Exchanges the active player with another of the squad. OnStartSwap marks the partners and sets
 * _swapMode, after which the next selection leads to TrySwapWith instead of the card; carrying
 * somebody uses the same marks and the same exchange without that mode. OnCancelSwap clears marks,
 * banner and mode, after a swap that worked as well.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Lineup;

// Two squad players change places. At least one of them plays.
public sealed partial class TeamEditPanel
{
    private bool _swapMode;
    /// <summary>
    /// While it is set, OnSelect ignores the change of selection.
    /// </summary>
    private bool _isRestoring;

    public void OnStartSwap()
    {
        if (activePlayer is null) return;
        if (!MarkPartners(activePlayer))
        {
            OnCancelSwap();
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LINEUP_NO_REPLACEMENTS"));
            return;
        }
        _swapMode = true;
        var plays = myFormation?.IsPlayerInFormation(activePlayer) == true;
        View.SwapQuestion.Text = LocMan.Get(plays ? "LINEUP_CHOOSE_PARTNER" : "LINEUP_CHOOSE_PLACE");
        View.SwapBanner.Show();
        View.InfoGroup.Interactable = false;
        FocusStrip();
    }

    /// <returns>Whether there are any.</returns>
    private bool MarkPartners(TeamPlayer player)
    {
        var hasPartner = false;
        foreach (var tile in Tiles.Cast<LineupItemController>())
        {
            var isPartner = tile.UpdateSelection(player, swapMode: true);
            // No early exit: the remaining tiles need their marks set or cleared too.
            hasPartner |= isPartner;
            if (tile.inLineup) playerWrangler.Get(tile.MyItem.teamPlayer!)?.Highlighted = isPartner;
        }
        return hasPartner;
    }

    public void OnCancelSwap()
    {
        _swapMode = false;
        UpdatePortraitSelections();
        foreach (var view in Views) view.Highlighted = false;
        View.SwapBanner.Hide();
        View.InfoGroup.Interactable = true;
    }

    /// <summary>The spot that the swap touches stays selected, with whoever stands there now.</summary>
    public void TrySwapWith(TeamPlayer otherPlayer)
    {
        var (a, b, formation) = (Need(activePlayer), otherPlayer, Need(myFormation));
        // Choosing himself changes nothing, and a swap in progress goes on.
        if (a == b) return;
        if (!formation.CanSwap(a, b))
        {
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LINEUP_CANT_SWAP"));
            // The swap mode is left on, so another partner can be tried. If he is on the bench the
            // view is null, which OnSelect would take for a deselection and so end the swap.
            SelectQuietly(FindView(a));
            return;
        }
        // Both are looked up before Put changes who stands where. If one is on the bench his spot
        // is null, and a single Put does it.
        var (spotA, spotB) = (FindView(a), FindView(b));
        if (spotA is not null) Put(b, spotA);
        if (spotB is not null) Put(a, spotB);
        MarkDirty();
        if (spotB is not null) UpdatePlayer(a, texture: true, model: true);
        if (spotA is not null) UpdatePlayer(b, texture: true, model: true);
        RefreshLineup();
        // Must come before the selection below, or Select would still be in swap mode and try to
        // swap again.
        OnCancelSwap();
        var touched = Need(spotA ?? spotB);
        playerSelection.SetSelection(touched);
        if (touched.PlayerInstance is not { } player) return;
        // Called directly, because OnSelect passes over a selection while the card is in
        // transition.
        ShowOnPitch(touched, player);
        tileManager.ShowAutoTilesFor(touched);
        FocusStrip();
        LineupActing.Greet(touched);
    }

    /// <summary>A tap on somebody who can't swap has selected him, but the card still shows the one who was chosen.</summary>
    private void SelectQuietly(PlayerManager? view)
    {
        _isRestoring = true;
        playerSelection.SetSelection(view);
        _isRestoring = false;
    }

    private PlayerManager? FindView(TeamPlayer player) => Array.Find(Views, view => view.BasePlayer?.TeamID == player.TeamID);

    private void Put(TeamPlayer player, PlayerManager view)
    {
        // The place belongs to the spot and stays as it is. The ID must change along with the
        // player, since RefreshPitch finds him by it.
        if (view.PlayerInstance is not { } instance || myFormation?.GetPlayerPosition(view.MatchPlayerID) is not { } spot) return;
        (spot.Player, spot.ID, instance.BasePlayer) = (player, player.TeamID, player);
    }
}
