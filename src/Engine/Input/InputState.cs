using System.Runtime.InteropServices;

namespace Zendria.Engine.Input;

/// <summary>
/// Keyboard, pointer and touches as one step sees them. Positions are pixels from the lower left corner, y up.
/// A press, release or wheel notch reaches exactly one step.
/// </summary>
public sealed partial class InputState
{
    /// <summary>How far one notch moves <see cref="Wheel"/>.</summary>
    public const float WheelNotch = 0.1f;

    private readonly Switches _keys = new(512);
    private readonly Switches _buttons = new(3);
    private readonly List<char> _text = [];
    private readonly List<Touch> _touches = [];

    public Vector2 PointerPosition { get; private set; }

    /// <summary>Movement since the last step.</summary>
    public Vector2 PointerDelta { get; private set; }

    /// <summary>Turned away from the user is positive; see <see cref="WheelNotch"/>.</summary>
    public float Wheel { get; private set; }

    /// <summary>Tilted to the left is positive, or stroked to the left on a touchpad.</summary>
    public float SideWheel { get; private set; }

    /// <summary>What was typed since the last step, without control characters.</summary>
    public ReadOnlySpan<char> TypedText => CollectionsMarshal.AsSpan(_text);

    public IReadOnlyList<Touch> Touches => _touches;

    public bool Shift => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    public bool Control => IsHeld(Key.LeftControl) || IsHeld(Key.RightControl);

    public bool Alt => IsHeld(Key.LeftAlt) || IsHeld(Key.RightAlt);

    public bool IsHeld(Key key) => _keys.IsHeld((int)key);

    public bool WasPressed(Key key) => _keys.WasPressed((int)key);

    /// <summary>Pressed, or held long enough to repeat: for editing text.</summary>
    public bool WasTyped(Key key) => _keys.WasPressed((int)key) || _keys.WasRepeated((int)key);

    public bool IsHeld(MouseButton button) => _buttons.IsHeld((int)button);

    public bool WasPressed(MouseButton button) => _buttons.WasPressed((int)button);

    public bool WasReleased(MouseButton button) => _buttons.WasReleased((int)button);
}
