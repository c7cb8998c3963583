using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

public sealed partial class EventSystem
{
    private static readonly (Key Key, Vector2 Direction)[] s_arrows =
        [(Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY)];

    private readonly List<Control> _controls = [];
    private Control? _selected;
    private bool _takesKeys;

    /// <summary>The control that keys go to.</summary>
    public Control? Selected => _selected is { IsDestroyed: false, IsRunning: true } ? _selected : null;

    /// <summary>True while the selection moves from one control to another.</summary>
    public bool IsSelecting { get; private set; }

    /// <summary>Whether Tab and the arrow keys move the selection, and Enter presses the selected control.</summary>
    public bool SendsNavigation { get; set; } = true;

    /// <summary>True while keys write into a text field, and so mean nothing else.</summary>
    public bool IsTyping => ToolsTakeKeys || Selected is InputField { IsFocused: true };

    /// <summary>Escape was pressed, and not just to close what a control has opened.</summary>
    public bool WantsBack { get; private set; }

    /// <summary>A field of the developers' tools has the keys.</summary>
    internal bool ToolsTakeKeys { get; set; }

    /// <summary>The pointer is on one of them.</summary>
    internal bool ToolsTakePointer { get; set; }

    /// <summary>The selection was last moved by keys, so the player wants to see where it is.</summary>
    internal bool ShowsSelection { get; private set; }

    /// <param name="control">None clears the selection.</param>
    /// <param name="takesKeys">Enter and the arrows act on it at once, without a mark: for the button of a box that just opened.</param>
    public void Select(Control? control, bool takesKeys = false)
    {
        if (IsSelecting || control != null && !Reaches(control.Object)) return;
        _takesKeys = takesKeys;
        if (control == _selected) return;
        var before = _selected;
        IsSelecting = true;
        _selected = control;
        ShowsSelection = false;
        if (before != null) Dispatch.Call(before, 0, static (c, _) => c.OnDeselected());
        IsSelecting = false;
        if (control != null) Dispatch.Call(control, 0, static (c, _) => c.OnSelected());
    }

    internal void Add(Control control) => _controls.Add(control);

    internal void Remove(Control control)
    {
        _controls.Remove(control);
        if (_selected == control) Select(null);
    }

    /// <summary>The best control in a direction: near, and not far off the straight line.</summary>
    internal Control? FindNeighbour(Control from, Vector2 direction)
    {
        Control? best = null;
        var bestScore = 0f;
        var start = from.Center;
        foreach (var control in _controls)
        {
            if (control == from || !CanGoTo(control)) continue;
            var way = control.Center - start;
            var ahead = Vector2.Dot(way, direction);
            if (ahead <= 1) continue;
            var score = ahead / way.LengthSquared();
            if (score <= bestScore) continue;
            (best, bestScore) = (control, score);
        }
        return best;
    }

    private void Navigate(InputState input)
    {
        if (input.WasTyped(Key.Tab))
        {
            MoveTo(NextByTab(input.Shift));
            (Selected as InputField)?.Focus();
        }
        // A control that was only clicked leaves the keys to the game.
        if (Selected is not { } selected || !ShowsSelection && !_takesKeys && !selected.TakesText && Modal == null) return;
        if (!selected.TakesArrows)
            foreach (var (key, direction) in s_arrows)
                if (input.WasTyped(key)) MoveTo(selected.FindNeighbour(direction));
        if (input.WasPressed(Key.Enter) || input.WasPressed(Key.KeypadEnter) || input.WasPressed(Key.Space) && !selected.TakesText)
            selected.OnSubmit();
    }

    /// <summary>Tab goes through all controls in the order in which they were laid out, and begins again.</summary>
    private Control? NextByTab(bool back)
    {
        if ((Selected ?? _controls.Find(CanGoTo))?.Object is not { } top) return null;
        while (top.Parent is { } above) top = above;
        // Its last press may have switched the selected one off.
        var all = top.GetComponentsInChildren<Control>().FindAll(control => control == Selected || CanGoTo(control));
        var start = Selected is { } selected ? all.IndexOf(selected) : back ? 0 : -1;
        return all[(start + (back ? all.Count - 1 : 1)) % all.Count];
    }

    private void MoveTo(Control? control)
    {
        if (control == null) return;
        Select(control);
        ShowsSelection = true;
        control.Object.GetComponentInParent<ScrollView>()?.Reveal(control.Object.Rect);
    }
}
