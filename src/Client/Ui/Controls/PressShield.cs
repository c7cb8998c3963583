using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Ui.Controls;

/// <summary>Lies over buttons that have just appeared: a press that comes so soon was meant for what was there before.</summary>
public sealed class PressShield : Component, IPointerSieve, IPointerPress
{
    /// <summary>Seconds. A finger that is on its way can't be called back; nobody reads and answers faster.</summary>
    public const float UsualLength = 0.4f;

    private float _start;

    public float Length { get; set; } = UsualLength;

    /// <summary>Gives way instead of what is covered.</summary>
    public Pokable? Answer { get; set; }

    public bool IsUp => App.Clock.RealTime - _start < Length;

    public void Raise() => _start = App.Clock.RealTime;

    public bool Catches(Vector2 point, SceneObject? below) => IsUp;

    public void OnPointerDown(PointerEvent press) => Answer?.Poke();

    public void OnPointerUp(PointerEvent release) { }

    protected override void OnRunningChanged(bool running)
    {
        if (running) Raise();
    }
}
