using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

/// <summary>
/// Turns input into events. The nearest ancestor of what was hit that can handle an event takes it.
/// </summary>
public sealed partial class EventSystem : IFrameSystem
{
    private readonly GameApp _app;
    private readonly List<SceneObject> _hits = [];
    private readonly PointerEvent _hover = new();
    private readonly PointerPress[] _presses;

    private EventSystem(GameApp app)
    {
        _app = app;
        _presses = [new(MouseButton.Left, app.Graphics), new(MouseButton.Right, app.Graphics), new(MouseButton.Middle, app.Graphics)];
    }

    public static EventSystem Current => Of(GameApp.Current);

    public static EventSystem Of(GameApp app) => app.System(static app => new EventSystem(app));

    /// <summary>Lists everything that catches the pointer at a point, the topmost first.</summary>
    public void FindAll(Vector2 point, List<SceneObject> found)
    {
        found.Clear();
        foreach (var canvas in UiScreen.Of(_app).Canvases) HitTest.Collect(canvas.Object, point, found);
        found.Reverse();
    }

    /// <summary>Does what a click on the object would do.</summary>
    public static void Click(SceneObject target) =>
        Dispatch.ToNearest<IPointerClick, PointerEvent>(target, new PointerEvent { Hit = target }, static (handler, click) => handler.OnPointerClick(click));

    public void BeforeFrame()
    {
        foreach (var canvas in UiScreen.Of(_app).Canvases) canvas.Fit(_app.Graphics.Size);
        var input = _app.Input;
        FindAll(input.PointerPosition, _hits);
        var hit = _hits.Count > 0 && !ToolsTakePointer ? _hits[0] : null;
        (_hover.Position, _hover.Delta, _hover.Hit) = (input.PointerPosition, input.PointerDelta, hit);
        UpdateHover(hit);
        // Lists can be moved by either; a finger on a touchpad always strays a little.
        var wheel = Math.Abs(input.SideWheel) > Math.Abs(input.Wheel) ? input.SideWheel : input.Wheel;
        if (wheel != 0) TurnWheel(wheel / InputState.WheelNotch);
        foreach (var press in _presses) press.Update(input, hit, this);
        WantsBack = input.WasPressed(Key.Escape) && !_controls.Exists(static control => control.TakesEscape);
        if (SendsNavigation || Modal != null) Navigate(input);
    }

    public void AfterFrame() { }

    /// <summary>Everything under the pointer in this frame, the topmost first.</summary>
    internal IReadOnlyList<SceneObject> Hits => _hits;

    /// <summary>A press would mean a button or the like, not what lies behind it.</summary>
    public bool IsOverControl => Dispatch.FindHandler<Control>(_hover.Hit) != null;

    /// <summary>Something under the pointer turns with the wheel, which then means nothing else.</summary>
    public bool TakesWheel => Dispatch.FindHandler<IPointerWheel>(_hover.Hit) != null;

    private void TurnWheel(float notches)
    {
        _hover.Wheel = notches;
        Dispatch.ToNearest<IPointerWheel, PointerEvent>(_hover.Hit, _hover, static (handler, wheel) => handler.OnWheel(wheel));
    }
}
