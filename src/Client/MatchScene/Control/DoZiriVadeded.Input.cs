/*
 * Turns taps and keys into selections, orders to the HUD, and menu moves. ReadKeys handles the
 * keyboard in layers: tutorial and typing first, then the Alt+B shortcuts, then the match keys if
 * nothing covers the pitch, and Escape last. Selecting by tap or Tab ends in SelectPlayer, which
 * refuses outside a turn that is still open for this user. Editing is tracked in debuggingEnabled,
 * which SetEditing changes together with the server's mode and which shuts the match keys off.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control;

// What the player's taps do.
public sealed partial class DoZiriVadeded : DuRariRororado.GameplaySelectionProcessor
{
    private const float DoubleTap = 0.6f;

    /// <summary>
    /// So far back that the first tap can't count as a second one.
    /// </summary>
    private float _lastHoverTap = float.MinValue;
    private MatchCode _lastHoverPlayer = new(-1, -1);

    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessHover(PlayerInstance? player) =>
        playerSelection.SetHover(tutRunner is { HidesPointer: true } ? null : playerWrangler.Get(player));

    public void ProcessRightClick()
    {
        if (playerSelection.SelectedPlayerInstance is { BallPossesion: true }) playerHUD.kickSwitch.OnSwitch();
    }

    /// <summary>Selects one of the user's players, or nobody.</summary>
    public void SelectPlayer(PlayerInstance? player)
    {
        if (SpectatorMode || State != MatchState.TurnStaging || SubmittedThisTurn) return;
        (tileManager.kickMaskOverride, tileManager.moveMaskOverride) = (-1, -1);
        // SelectNeighbour steps on from this player; null makes it start at an end of the list.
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
        // Taps at 10.0 and 10.5 seconds on the same opponent are 0.5 apart, under 0.6, and count
        // as double; with the second at 10.7 it is a first tap again. Off the phone one tap is
        // enough, and a type with no mask above 0 keeps its usual reach.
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
        // With 5 players, stepping on from index 4 gives (4 + 1 + 5) % 5 = 0, and back from 0
        // gives 4. With nobody selected last is -1: forward gives 0, but backward would give 3, so
        // that case is set to the last player by hand.
        var next = last < 0 && step < 0 ? myPlayers.Length - 1 : (last + step + myPlayers.Length) % myPlayers.Length;
        SelectPlayer(myPlayers[next]);
        cameraController.resetInterruption();
        MoveCameraToPlayer(myPlayers[next]);
    }

    /// <summary>The match is being edited.</summary>
    public bool debuggingEnabled { get; private set; }

    /// <summary>Keys and the wheel belong to whatever lies above the match.</summary>
    private bool IsCovered => menuShutter.IsOpen || chatBoxShutter.IsOpen || UIManager.DialogMgr.DialogActive;

    private void ReadKeys()
    {
        // Set before the returns below, so that it is also right during the tutorial and while
        // typing.
        EventSystem.Of(App).SendsNavigation = IsCovered;
        var input = App.Input;
        if (TutorialActive && input.WasPressed(Key.Escape)) AskToStopTutorial();
        if (TutorialActive || EventSystem.Of(App).IsTyping) return;
        if (input.IsHeld(Key.LeftAlt) && input.WasPressed(Key.B))
        {
            // With Control held but editing not allowed, the keys fall through to the debug info.
            if (input.IsHeld(Key.LeftControl) && CanToggleEditing) ToggleEditing();
            else OnToggleDebugInfo();
        }
        if (!debuggingEnabled && !IsCovered) ReadMatchKeys(input);
        if (input.WasPressed(Key.Escape)) GoBack();
    }

    private bool CanToggleEditing => State == MatchState.TurnStaging && Client.StateTimeRemaining >= 2;

    private void ReadMatchKeys(InputState input)
    {
        if (input.WasPressed(Key.Space) && ActivePlayerMode && State is >= MatchState.Intro and not MatchState.TurnPlayback && !turnPanel.submitShield.IsUp) turnPanel.OnSubmit();
        if (input.WasPressed(Key.Tab) && State == MatchState.TurnStaging && !input.IsHeld(Key.LeftControl))
        {
            if (input.Shift) OnPrevPlayer();
            else OnNextPlayer();
        }
        if (input.WasPressed(Key.Backspace) || input.WasPressed(Key.Delete)) playerHUD.OnCancelAction();
        if (_debuggingInfo) ReadDebugKeys(input);
    }

    /// <summary>
    /// A dialog that is already open is cancelled, so a second Escape does not call OnClose on top
    /// of it.
    /// </summary>
    private void AskToStopTutorial()
    {
        if (UIManager.DialogMgr.DialogActive) UIManager.DialogMgr.CancelDialog(UIManager.DialogMgr.ActiveDialogUID);
        else tutRunner?.OnClose();
    }

    // Closes what lies on top; with nothing open, opens the menu.
    private void GoBack()
    {
        // One press closes one layer: dialog, then chat, then whatever HideMenu finds on top.
        if (UIManager.DialogMgr.DialogActive) UIManager.DialogMgr.CancelDialog(UIManager.DialogMgr.ActiveDialogUID);
        else if (chatBoxShutter.IsOpen) chatBoxShutter.Hide();
        else if (!menuShutter.IsOpen) ShowMenu();
        else HideMenu();
    }

    private void ToggleEditing()
    {
        // SetEditing stands last because it acts: it runs only with a second client and a server
        // at hand, and its false keeps the notification away.
        if (GameBootstrapper.otherClient == null || GameBootstrapper.netServer == null || !SetEditing(!debuggingEnabled)) return;
        UIManager.Notifications.ShowNotification($"Editing is {(debuggingEnabled ? "ENABLED" : "DISABLED")}");
    }

    private bool SetEditing(bool enabled)
    {
        editorComponent.Active = enabled;
        // The editor may refuse the change, so the value is read back. On a refusal neither
        // debuggingEnabled nor the server's mode is touched.
        if (editorComponent.Active != enabled) return false;
        GameBootstrapper.netServer?.debugMode = debuggingEnabled = enabled;
        return true;
    }

    /// <summary>Ends the editing. The turn is planned as if it had just begun.</summary>
    public void ReturnToGameplay()
    {
        if (SetEditing(false)) Tell(gamestateChanged, MatchState.TurnStaging, MatchState.TurnStaging);
    }

    /// <summary>
    /// Without a choreography the state name is null, which differs from intro, so the menu opens.
    /// </summary>
    public void ShowMenu()
    {
        // The intro has no menu: its panels are still on their way.
        if (gameTimePanel.gameTimeChoreo?.CurrentStateName != "intro") menuShutter.Show();
    }

    /// <summary>Closes what lies on the menu first.</summary>
    public void HideMenu()
    {
        // An open panel is cancelled through its own component and ends the call, so the menu
        // below stays open until the next one.
        if (optionsShutter.IsOpen)
        {
            optionsShutter.Object.GetComponent<InGameOptions>()?.OnCancel();
            return;
        }
        if (reportShutter.IsOpen)
        {
            reportShutter.Object.GetComponent<ReportPanel>()?.OnCancel();
            return;
        }
        menuShutter.Hide();
        if (chatBoxShutter.IsOpen) FocusChat();
        else EventSystem.Of(App).Select(null);
    }

    /// <summary>Whoever would lose by leaving is asked first.</summary>
    public void OnAskToLeave()
    {
        if (!ActivePlayerMode || State >= MatchState.MatchOver)
        {
            OnManualLeave();
            return;
        }
        UIManager.DialogMgr.ShowQuestionBox(LocMan.Get("GAME_LEAVE_CONFIRM"), (_, answer, _, _) =>
        {
            // An answer other than Yes leaves the match running.
            if (answer == DialogManager.DialogResult.Yes) OnManualLeave();
        });
    }

    public void OnOptions() => optionsShutter.Show();

    public void onReport() => reportShutter.Show();
}
