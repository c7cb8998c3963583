using Zendria.Client.Ui.Effects;
using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>Lies over what has just appeared: a press that comes so soon was meant for what was there before.</summary>
public sealed class PressShield : Component, IPointerSieve, IPointerPress
{
    /// <summary>Seconds. A finger that is on its way can't be called back; nobody reads and answers faster.</summary>
    public const float UsualLength = 0.4f;

    private PressTime _start;

    // However long it lasts, a press belongs to what was there when it began.
    private bool _isPressed;

    public float Length { get; set; } = UsualLength;

    /// <summary>Gives way instead of what is covered.</summary>
    public Pokable? Answer { get; set; }

    public bool IsUp => Length > 0 && _start.IsYounger(App.Clock, Length);

    public void Raise() => (_start, _isPressed) = (PressTime.Now(App.Clock), App.Input.IsHeld(MouseButton.Left));

    public bool Catches(Vector2 point, SceneObject? below) => IsUp || _isPressed;

    public void OnPointerDown(PointerEvent press) => Answer?.Poke();

    public void OnPointerUp(PointerEvent release) { }

    protected override void OnFrame() => _isPressed &= App.Input.IsHeld(MouseButton.Left);

    protected override void OnRunningChanged(bool running)
    {
        if (running) Raise();
    }
}
