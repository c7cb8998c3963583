/*
 * Turns key presses into match commands. Read serves the menu first, stops while text is being
 * typed, and then either leaves the keys to a running lesson or goes on to the debug, play and
 * back keys. Both routes pass CanSubmit to the turn panel when Space ends a turn.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.Tutorial;
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control;

/// <summary>What the keys do in a match.</summary>
/// <param name="selectNeighbour">Selects the user's next player (1), or the one before (-1).</param>
internal sealed class MatchKeys(
    MatchMenu menu, TurnPanelController turnPanel, PlayerHUD playerHUD, EditSwitch editing, DebugOverlay overlay, Action<int> selectNeighbour)
{
    public void Read(GameApp app, TutorialRunner? lesson)
    {
        EventSystem.Of(app).SendsNavigation = menu.IsCovering;
        menu.TakeKeys();
        menu.KeepKeysInChat();
        // The menu has had its keys by now, so it still answers while the user types; without this
        // return, a space in a chat line would also press the turn panel.
        if (EventSystem.Of(app).IsTyping) return;
        var input = app.Input;
        if (lesson is { Running: true })
        {
            if (input.WasPressed(Key.Escape)) AskToStop(lesson);
            if (input.WasPressed(Key.Space)) EndTurnIn(lesson);
            return;
        }
        if (input.IsHeld(Key.LeftAlt) && input.WasPressed(Key.B))
        {
            // The else belongs to the whole condition: with Control held but editing not allowed,
            // the overlay is toggled instead.
            if (input.IsHeld(Key.LeftControl) && CanToggleEditing) editing.Toggle();
            else overlay.Toggle();
        }
        if (!editing.IsOn && !menu.IsCovering) ReadPlay(input);
        if (EventSystem.Of(app).WantsBack) menu.GoBack();
    }

    /// <summary>
    /// False without a client too, since a null does not match the pattern.
    /// </summary>
    private static bool CanToggleEditing => MatchDirector.netClient is { State: MatchState.TurnStaging, StateTimeRemaining: >= 2 };

    private void ReadPlay(InputState input)
    {
        if (input.WasPressed(Key.Space)) turnPanel.Press(CanSubmit);
        if (input.WasPressed(Key.Tab) && MatchDirector.State == MatchState.TurnStaging && !input.IsHeld(Key.LeftControl)) selectNeighbour(input.Shift ? -1 : 1);
        if (input.WasPressed(Key.Backspace) || input.WasPressed(Key.Delete)) playerHUD.OnCancelAction();
        if (overlay.IsShown) DebugOverlay.ReadKeys(input);
    }

    /// <summary>
    /// The comparison relies on the order of MatchState's values: a state declared below Intro
    /// blocks submitting.
    /// </summary>
    private static bool CanSubmit => MatchDirector.ActivePlayerMode && MatchDirector.State is >= MatchState.Intro and not MatchState.TurnPlayback;

    private void EndTurnIn(TutorialRunner lesson)
    {
        if (lesson.IsBinding) lesson.PressByKey(turnPanel.submitButton);
        // A replay may be skipped.
        else turnPanel.Press(CanSubmit);
    }

    private static void AskToStop(TutorialRunner lesson)
    {
        // Escape closes an open dialog first; the lesson is asked to close only when GoBack
        // returns false.
        if (!UIManager.DialogMgr.GoBack()) lesson.OnClose();
    }
}
