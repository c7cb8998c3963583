using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Lineup;

// The active player: selected on the pitch, or shown from the bench.
public sealed partial class TeamEditPanel
{
    private float _selectionTime = float.MinValue;
    private PlayerManager? _shownView;

    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y)
    {
        // At once, so that the same press can become a drag, whoever was selected before.
        if (player is null || _swapMode) return;
        selectPlayer(player);
        // His card may still be busy with somebody else.
        AllowDrag(player);
    }

    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y)
    {
        if (_movingPlayer) return;
        if (player is not null) selectPlayer(player);
        else DeselectPlayer();
    }

    public void ProcessHover(PlayerInstance? player)
    {
        if (_movingPlayer || _isCarrying || _pitch is null) return;
        // The selected one can't be hovered: his tiles would begin to grow anew in every frame.
        playerSelection.SetHover(player == playerSelection.SelectedPlayerInstance ? null : playerWrangler.Get(player));
    }

    public void ProcessRightClick() { }

    // Whoever is under the pointer shows what he can do as if he were chosen. Of somebody who may change places it matters who he is.
    private void ShowReach(PlayerManager? hovered)
    {
        if (!_isCarrying) tileManager.ShowPlayerMovementAndKickTiles((hovered ?? playerSelection.SelectedPlayer)?.PlayerInstance);
    }

    public void selectPlayer(PlayerInstance? pinstance) => playerSelection.SetSelection(playerWrangler.Get(pinstance));

    /// <summary>Selects a player of the squad, wherever he is; none deselects.</summary>
    public void SetSelection(TeamPlayer? player)
    {
        if (player is not null && Views.FirstOrDefault(view => view.BasePlayer?.TeamID == player.TeamID) is { } onPitch)
        {
            if (_swapMode) TrySwapWith(player);
            else Approach(onPitch);
            return;
        }
        if (!_swapMode) playerSelection.SetSelection(null);
        if (player is not null && myTeam?.GetPlayer(player.TeamID) is not null)
        {
            if (_swapMode) TrySwapWith(player);
            else ShowFromBench(player);
            return;
        }
        if (_swapMode)
        {
            playerSelection.SetSelection(null);
            // Somebody from the bench wasn't selected there.
            OnCancelSwap();
        }
        activePlayer = null;
        UpdatePortraitSelections();
        infoController.Hide();
    }

    public void DeselectPlayer()
    {
        if (playerSelection.HasSelection) selectPlayer(null);
        else SetSelection(null);
    }

    private void Approach(PlayerManager view)
    {
        playerSelection.SetSelection(view);
        camController.resetInterruption();
        camController.MoveToTarget(view.Transform.LocalPosition, 0.5f);
    }

    private void ShowFromBench(TeamPlayer player)
    {
        infoController.SetPlayer(player, Need(myTeam), Need(myFormation));
        infoController.Show();
        Activate(player);
        FocusStrip();
    }

    private void OnSelect(PlayerManager? view)
    {
        if (_isRestoring) return;
        if (view is null) Deselect();
        // The card can't turn to somebody else in the middle of its way: see CatchUp.
        else if (!infoController.myShutter.IsTransitioning) Select(view);
    }

    private void CatchUp()
    {
        if (_pitch is not null && playerSelection.SelectedPlayer is { } view && view != _shownView) Select(view);
    }

    private void Select(PlayerManager view)
    {
        if (view.PlayerInstance is not { } player) return;
        UIManager.PlayClick();
        if (_swapMode)
        {
            TrySwapWith(player.BasePlayer);
            return;
        }
        _selectionTime = App.Clock.RealTime;
        LineupActing.Greet(view);
        ShowOnPitch(view, player);
        UIManager.PlayPopupOpen();
        FocusStrip();
    }

    private void ShowOnPitch(PlayerManager view, PlayerInstance player)
    {
        _shownView = view;
        AllowDrag(player);
        _marker?.Follow(view);
        infoController.SetPlayer(player, Need(myTeam), Need(myFormation));
        infoController.Show();
        Activate(player.BasePlayer);
    }

    private void AllowDrag(PlayerInstance player)
    {
        (View.Scroller.specDragStartX, View.Scroller.specDragStartY) = (player.PosX, player.PosY);
        // The one who kicks off and the goalkeeper have fixed places.
        View.Scroller.specialDragEnabled = player.MatchPlayerID != 0 && !player.IsGoalkeeper;
    }

    private void Deselect()
    {
        _shownView = null;
        tileManager.Deselect();
        View.Scroller.PreferPlayers(0);
        View.Scroller.specialDragEnabled = false;
        _marker?.Hide();
        if (_swapMode) OnCancelSwap();
        if (infoController.Object.ActiveSelf) UIManager.PlayPopupClose();
        infoController.Hide();
        Activate(null);
    }

    /// <summary>How far he runs and kicks, and what his power-up does.</summary>
    public void ShowDetails(TeamPlayer? player)
    {
        if (player is null) return;
        View.Details.SetPlayer(player, Session.Inventory.TeamPlayerItems.ElementAtOrDefault(player.TeamID)?.Item);
        View.DetailsShutter.Show();
        UIManager.PlayPopupOpen();
    }

    private void Activate(TeamPlayer? player)
    {
        if (player != activePlayer) View.DetailsShutter.Hide();
        activePlayer = player;
        UpdatePortraitSelections();
    }
}
