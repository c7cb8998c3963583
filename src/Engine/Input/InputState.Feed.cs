using System.Text;

namespace Zendria.Engine.Input;

/// <summary>The host's side: it reports what happened, and tests report what a player would do.</summary>
public sealed partial class InputState
{
    /// <summary>They lead from one text to the next.</summary>
    private static readonly Key[] s_leading = [Key.Tab, Key.Enter, Key.KeypadEnter];

    private readonly Queue<InputEvent> _events = new();

    public void Move(Vector2 position) => Add(InputKind.Move, 0, position);

    public void Press(MouseButton button) => Add(InputKind.ButtonDown, (int)button);

    public void Release(MouseButton button) => Add(InputKind.ButtonUp, (int)button);

    public void Press(Key key) => Add(InputKind.KeyDown, (int)key);

    public void Release(Key key) => Add(InputKind.KeyUp, (int)key);

    public void Repeat(Key key) => Add(InputKind.KeyRepeat, (int)key);

    /// <param name="notches">Away from the user.</param>
    /// <param name="sideways">To the left.</param>
    public void Scroll(float notches, float sideways = 0) => Add(InputKind.Wheel, 0, new Vector2(sideways, notches));

    public void Type(string text)
    {
        foreach (var rune in text.EnumerateRunes()) Add(InputKind.Character, rune.Value);
    }

    public void SetTouches(ReadOnlySpan<Touch> touches)
    {
        _touches.Clear();
        _touches.AddRange(touches);
    }

    /// <summary>
    /// Takes in what happened, but stops before a second change of the same key, before the pointer leaves the place of a
    /// press, and between a text and the key that leads on from it: the next step sees the rest.
    /// </summary>
    internal void BeginStep()
    {
        _keys.BeginStep();
        _buttons.BeginStep();
        _text.Clear();
        (Wheel, SideWheel) = (0, 0);
        var start = PointerPosition;
        var clicked = false;
        while (_events.TryPeek(out var next) && !MustWait(next, clicked))
        {
            Apply(_events.Dequeue());
            clicked |= next.Kind is InputKind.ButtonDown or InputKind.ButtonUp;
        }
        PointerDelta = PointerPosition - start;
    }

    private bool MustWait(InputEvent next, bool clicked) => next.Kind switch
    {
        InputKind.Move => clicked && next.Value != PointerPosition,
        InputKind.ButtonDown or InputKind.ButtonUp => _buttons.HasChanged(next.Code),
        InputKind.KeyDown or InputKind.KeyUp => _keys.HasChanged(next.Code) || _text.Count > 0 && s_leading.Contains((Key)next.Code),
        InputKind.Character => s_leading.Any(WasPressed),
        _ => false,
    };

    private void Apply(InputEvent next)
    {
        switch (next.Kind)
        {
            case InputKind.Move: PointerPosition = next.Value; break;
            case InputKind.ButtonDown: _buttons.Change(next.Code, true); break;
            case InputKind.ButtonUp: _buttons.Change(next.Code, false); break;
            case InputKind.KeyDown: _keys.Change(next.Code, true); break;
            case InputKind.KeyUp: _keys.Change(next.Code, false); break;
            case InputKind.KeyRepeat: _keys.Repeat(next.Code); break;
            case InputKind.Wheel:
                Wheel += next.Value.Y * WheelNotch;
                SideWheel += next.Value.X * WheelNotch;
                break;
            case InputKind.Character: AddCharacter(next.Code); break;
        }
    }

    private void AddCharacter(int code)
    {
        if (!Rune.TryCreate(code, out var rune) || Rune.IsControl(rune)) return;
        Span<char> chars = stackalloc char[2];
        foreach (var part in chars[..rune.EncodeToUtf16(chars)]) _text.Add(part);
    }

    private void Add(InputKind kind, int code, Vector2 value = default) => _events.Enqueue(new InputEvent(kind, code, value));
}
