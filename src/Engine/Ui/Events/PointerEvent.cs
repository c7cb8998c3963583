using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

/// <summary>One button's life from press to release, or the wheel. Positions are in pixels from the lower left corner.</summary>
public sealed class PointerEvent
{
    public MouseButton Button { get; init; }

    public Vector2 Position { get; internal set; }

    /// <summary>Movement since the last event of this press.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>What lies topmost under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Notches, away from the user positive.</summary>
    public float Wheel { get; internal set; }
}
