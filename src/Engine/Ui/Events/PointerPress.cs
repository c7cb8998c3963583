using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

/// <summary>Follows one button from press to release.</summary>
internal sealed class PointerPress(MouseButton button, Display display)
{
    // In pixels; a smaller movement is still a click.
    private const float LeastThreshold = 8;

    // On a fine screen a hand that slips by a millimetre covers more of them.
    private const float ThresholdShare = 1 / 90f;

    private readonly PointerEvent _event = new() { Button = button };

    /// <summary>Everything that lay under the press.</summary>
    private readonly List<SceneObject> _under = [];

    private bool _held;
    private SceneObject? _pressed;
    private SceneObject? _clickable;
    private SceneObject? _draggable;

    private float DragThreshold => Math.Max(LeastThreshold, Math.Min(display.Width, display.Height) * ThresholdShare);

    private bool HasStayed => Vector2.Distance(_event.Position, _event.PressPosition) < DragThreshold;

    public void Update(InputState input, SceneObject? hit, EventSystem system)
    {
        (_event.Position, _event.Delta, _event.Hit) = (input.PointerPosition, input.PointerDelta, hit);
        if (input.WasPressed(button)) Press(hit, system);
        if (_held) Drag();
        if (_held && !input.IsHeld(button)) Release(hit);
    }

    private void Press(SceneObject? hit, EventSystem system)
    {
        _held = true;
        _event.PressPosition = _event.Position;
        _event.IsDragging = false;
        _under.Clear();
        _under.AddRange(system.Hits);
        _pressed = Dispatch.FindHandler<IPointerPress>(hit);
        _clickable = Dispatch.FindHandler<IPointerClick>(hit);
        _draggable = Dispatch.FindHandler<IPointerDrag>(hit);
        if (button == MouseButton.Left) system.Select(Dispatch.FindHandler<Control>(hit)?.GetComponent<Control>());
        Dispatch.Tell<IPointerPress, PointerEvent>(_pressed, _event, static (handler, e) => handler.OnPointerDown(e));
    }

    private void Drag()
    {
        if (_draggable == null) return;
        if (!_event.IsDragging)
        {
            if (HasStayed) return;
            _event.IsDragging = true;
            _event.Delta = _event.Position - _event.PressPosition;
            Dispatch.Tell<IPointerDrag, PointerEvent>(_draggable, _event, static (handler, e) => handler.OnBeginDrag(e));
            // A list that begins to scroll takes the press away from the button on which it began.
            if (_draggable != _clickable) _clickable = null;
        }
        if (_event.Delta != Vector2.Zero)
            Dispatch.Tell<IPointerDrag, PointerEvent>(_draggable, _event, static (handler, e) => handler.OnDrag(e));
    }

    // What gives way under the finger may no longer reach so far; then only what lay behind it is hit.
    private bool IsClearOf(SceneObject? hit) => _clickable!.ActiveInHierarchy && (hit == null || _under.Contains(hit));

    private void Release(SceneObject? hit)
    {
        _held = false;
        Dispatch.Tell<IPointerPress, PointerEvent>(_pressed, _event, static (handler, e) => handler.OnPointerUp(e));
        if (_clickable != null && (Dispatch.FindHandler<IPointerClick>(hit) == _clickable || HasStayed && IsClearOf(hit)))
            Dispatch.Tell<IPointerClick, PointerEvent>(_clickable, _event, static (handler, e) => handler.OnPointerClick(e));
        if (_event.IsDragging)
            Dispatch.Tell<IPointerDrag, PointerEvent>(_draggable, _event, static (handler, e) => handler.OnEndDrag(e));
        _event.IsDragging = false;
        (_pressed, _clickable, _draggable) = (null, null, null);
    }
}
