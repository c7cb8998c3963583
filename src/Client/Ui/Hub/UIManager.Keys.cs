/*
 * Checks the keyboard once per frame from OnFrame. Going back and the factory reset are kept out
 * of matches, while full screen and the debug console work there too. A step back is offered to
 * the dialogs first, then to the current panel, and ends in the exit question if neither takes it.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.Ui;

// The keys that work on every screen. Those of a match are in MatchKeys.
public sealed partial class UIManager
{
    private void ObeyKeys()
    {
        if (!gameplayMode && !tutorialRunner.IsBinding && EventSystem.Of(App).WantsBack) GoBack();
        if (App.Input.WasPressed(Key.F11)) App.Graphics.IsFullScreen = !App.Graphics.IsFullScreen;
        if (WasPressedWith(Key.C, Key.LeftControl, Key.LeftAlt)) ToggleDebugConsole();
        if (!gameplayMode && !fader.IsAnimating && WasPressedWith(Key.R, Key.LeftControl, Key.LeftShift, Key.LeftAlt)) AskForFactoryReset();
    }

    private void GoBack()
    {
        if (dlgMgr.GoBack() || CurrentPanel is not { } current) return;
        if (current.HandleBack()) tutorialRunner.StandBack();
        else ShowExitDialog();
    }

    private bool WasPressedWith(Key key, params ReadOnlySpan<Key> held)
    {
        // The main key must be newly pressed, so holding the whole combination acts once; further
        // held keys don't prevent it.
        if (!App.Input.WasPressed(key)) return false;
        foreach (var other in held)
            if (!App.Input.IsHeld(other)) return false;
        return true;
    }

    private void ToggleDebugConsole()
    {
        var shown = SettingsManager.Instance["debug.log-viewer"];
        shown.AsBool = !shown.AsBool;
        SettingsManager.Instance.Save();
        notificationMgr.ShowNotification("DEBUGGING", $"Debug console is now {(shown.AsBool ? "ON" : "OFF")}.");
    }
}
