/*
 * Reads the keyboard for the match. ReadKeys stops at the tutorial or a text field, handles the
 * Alt+B shortcuts, passes on to ReadMatchKeys if neither the editor nor a panel is in front, and
 * leaves Escape to GoBack. ToggleEditing switches _debuggingEnabled, the server's debugMode and
 * the editor together, and SwitchByTab reads the first of these to decide what Tab does.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Engine.Input;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// Differs from IsEditing, which asks the editor itself and blocks the match keys. Tab can thus
    /// swap sides only while this is true and the editor is missing or inactive.
    /// </summary>
    private bool _debuggingEnabled;

    private bool IsEditing => editorComponent is { Active: true };

    /// <summary>Tab and Space belong to whatever lies above the match.</summary>
    private bool IsCovered => menuShutter.IsOpen || chatBoxShutter.IsOpen || UIManager.DialogMgr.DialogActive;

    private void ReadKeys()
    {
        EventSystem.Of(App).SendsNavigation = IsCovered;
        if (TutorialActive || EventSystem.Of(App).IsTyping) return;
        var input = App.Input;
        if (input.IsHeld(Key.LeftAlt) && input.WasPressed(Key.B))
        {
            if (input.IsHeld(Key.LeftControl) && CanToggleEditing) ToggleEditing();
            else OnToggleDebugInfo();
        }
        if (!IsEditing && !IsCovered) ReadMatchKeys(input);
        if (input.WasPressed(Key.Escape)) GoBack();
    }

    private bool CanToggleEditing => State == MatchState.TurnStaging && Client.StateTimeRemaining >= 2;

    private void ReadMatchKeys(InputState input)
    {
        if (input.WasPressed(Key.Space) && ActivePlayerMode && State is >= MatchState.Intro and not MatchState.TurnPlayback) turnPanel.OnSubmit();
        if (input.WasPressed(Key.Tab)) SwitchByTab(input);
        if (input.WasPressed(Key.Backspace) || input.WasPressed(Key.Delete)) playerHUD.OnCancelAction();
        if (_debuggingInfo) ReadDebugKeys(input);
    }

    private void SwitchByTab(InputState input)
    {
        if (_debuggingEnabled)
        {
            SwapSides();
            // Read after the swap, so that the message names the side now played.
            var team = IsHome ? homeTeam : awayTeam;
            UIManager.Notifications.ShowNotification($"Now playing {(IsHome ? "HOME" : "AWAY")}\n({team.Name})");
        }
        else if (State == MatchState.TurnStaging && !input.IsHeld(Key.LeftControl))
        {
            if (input.Shift) OnPrevPlayer();
            else OnNextPlayer();
        }
    }

    // Closes what lies on top; with nothing open, opens the menu.
    private void GoBack()
    {
        if (chatBoxShutter.IsOpen) chatBoxShutter.Hide();
        else if (!menuShutter.IsOpen) ShowMenu();
        else HideMenu();
    }

    private void ToggleEditing()
    {
        // If the second client or the server is missing, the call ends before anything is
        // switched.
        if (GameBootstrapper.otherClient == null || GameBootstrapper.netServer is not { } server) return;
        server.debugMode = _debuggingEnabled = !_debuggingEnabled;
        editorComponent?.Active = _debuggingEnabled;
        UIManager.Notifications.ShowNotification($"Editing is {(_debuggingEnabled ? "ENABLED" : "DISABLED")}");
    }
}
