/*
 * Reacts to either Enter key, for a button or an input field on the same object unless others are
 * assigned. React passes the selected control to Enter, which clicks the button or moves the
 * selection on from the field.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>Lets Enter press a button that is selected, or go on from a field to the next one.</summary>
public sealed class EnterHandler : KeyNavigator
{
    /// <summary>
    /// Focus as of an earlier React: it is renewed only after Enter was handled, so the key is
    /// judged by the focus before it.
    /// </summary>
    private bool _wasFocused;

    public InputField? myInputField { get; set; }

    public Button? myButton { get; set; }

    protected override void OnFirstFrame()
    {
        myInputField ??= Object.GetComponent<InputField>();
        myButton ??= Object.GetComponent<Button>();
    }

    protected override void React(InputState input)
    {
        if (myInputField is null && myButton is null) return;
        if (input.WasPressed(Key.Enter) || input.WasPressed(Key.KeypadEnter))
        {
            if (Events.IsSelecting) return;
            Enter(Events.Selected);
        }
        _wasFocused = myInputField?.IsFocused == true;
    }

    private void Enter(Control? selected)
    {
        if (myButton is { } button && selected is not null)
        {
            // With a button set, a selection elsewhere ends it here, and the field is not
            // considered.
            if (selected != button) return;
            EngineLog.Info("Invoking button click...");
            button.Click();
        }
        else if (_wasFocused)
        {
            GoTo(selected?.FindNeighbour(Vector2.UnitX) ?? selected?.FindNeighbour(-Vector2.UnitY));
        }
        else
        {
            EngineLog.Info("Input field is NOT focused");
        }
    }
}
