using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.Ui;
using Zendria.Core.Model;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control;

// What the player's taps do.
public sealed partial class DoZiriVadeded : DuRariRororado.GameplaySelectionProcessor
{
    private const float DoubleTap = 0.6f;

    private float _lastHoverTap = float.MinValue;
    private MatchCode _lastHoverPlayer = new(-1, -1);

    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y)
    {
        if (netClient?.State != MatchState.TurnStaging) return;
        if (player != null && ActivePlayerMode && player.MatchTeamID != MyTeamID)
        {
            ShowReach(player);
            if (App.Platform.IsPhone) return;
            player = null;
        }
        if (SpectatorMode || SubmittedThisTurn) return;
        var selected = playerSelection.SelectedPlayerInstance;
        if (selected != null && tile && CanBeTold(selected, x, y)) SelectGroundTile(x, y);
        else if (!match.PenaltyMode && (player == null || player != selected)) SwitchSelection(player);
    }

    public void ProcessHover(PlayerInstance? player) => playerSelection.SetHover(playerWrangler.Get(player));

    public void ProcessRightClick()
    {
        if (playerSelection.SelectedPlayerInstance is { BallPossesion: true }) playerHUD.kickSwitch.OnSwitch();
    }

    /// <summary>Selects one of the user's players, or nobody.</summary>
    public void SelectPlayer(PlayerInstance? player)
    {
        if (SpectatorMode || State != MatchState.TurnStaging || SubmittedThisTurn) return;
        (tileManager.kickMaskOverride, tileManager.moveMaskOverride) = (-1, -1);
        prevSelectedPlayer = player;
        playerSelection.SetSelection(playerWrangler.Get(player));
    }

    public void OnNextPlayer() => SelectNeighbour(1);

    public void OnPrevPlayer() => SelectNeighbour(-1);

    public void OnPlayerActionUpdated(PlayerManager? view) => Tell(playerActionUpdated, view);

    public void OnPlayerSelectionChange(PlayerManager? view) => Tell(playerSelectionChanged, view);

    public void OnPlayerHoverChange(PlayerManager? view) => Tell(playerHoverChanged, view);

    private void SwitchSelection(PlayerInstance? player)
    {
        if (player != null) UIManager.PlayClick();
        SelectPlayer(player);
        if (player == null) viewScroller.PreferPlayers(MyTeamID);
    }

    private void ShowReach(PlayerInstance opponent)
    {
        if (playerWrangler.Get(opponent) is not { } view) return;
        playerSelection.SetHover(null);
        // On a phone the first tap shows the usual reach, a second one that of the power-up.
        var isDoubleTap = _lastHoverPlayer == opponent.MatchCode && App.Clock.RealTime - _lastHoverTap < DoubleTap;
        var powerup = opponent.BasePlayer.Type.Powerup;
        if ((powerup.KickMask > 0 || powerup.MoveMask > 0) && (isDoubleTap || !App.Platform.IsPhone))
        {
            view.specialHoverMode = true;
            view.nameController?.FlashPulse();
        }
        (_lastHoverTap, _lastHoverPlayer) = (App.Clock.RealTime, opponent.MatchCode);
        ProcessHover(opponent);
        view.FlashOutline();
    }

    // The nearest to the ball comes first.
    private void SelectNeighbour(int step)
    {
        if (!ActivePlayerMode || SubmittedThisTurn || myPlayers.Length == 0) return;
        var last = Array.IndexOf(myPlayers, prevSelectedPlayer);
        var next = last < 0 && step < 0 ? myPlayers.Length - 1 : (last + step + myPlayers.Length) % myPlayers.Length;
        SelectPlayer(myPlayers[next]);
        cameraController.resetInterruption();
        MoveCameraToPlayer(myPlayers[next]);
    }
}
