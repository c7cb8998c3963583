using Zendria.Client.Customization.Editing;
using Zendria.Engine.Input;

namespace Zendria.Client.Tutorial;

/// <summary>
/// Lies over the whole screen and takes every press; only those in one area go on to the tutorial's step. Where the
/// tutorial leaves the screen to the user, its controls stay in reach.
/// </summary>
public sealed class TutorialBlocker : Component, IPointerPress, IPointerSieve
{
    /// <summary>For how many seconds such a press counts.</summary>
    private const float Patience = 2;

    private readonly List<SceneObject> _hits = [];
    private SceneObject? _left;

    /// <summary>A press before its turn. It may have meant what the tutorial asks for next.</summary>
    private (Vector2 Point, float Time)? _early;

    public TutorialRunner runner { get => Need(field); set; }

    /// <summary>What the user is asked to press, in pixels: lower left, upper left, upper right, lower right. None for nothing.</summary>
    public IReadOnlyList<Vector2>? corners { get; set; }

    /// <summary>Takes the next press, and only that.</summary>
    public Action? clickCallback { get; set; }

    private bool AsksForPress => runner.MessagePanel is { IsFullyShown: true, IsNextOffered: false };

    internal static bool IsInside(IReadOnlyList<Vector2>? corners, Vector2 point) =>
        corners is [var lowerLeft, var upperLeft, var upperRight, _]
        && point.X > lowerLeft.X && point.X < upperRight.X && point.Y > lowerLeft.Y && point.Y < upperLeft.Y;

    public void OnPointerDown(PointerEvent press)
    {
        if (clickCallback is { } callback)
        {
            callback();
            clickCallback = null;
        }
        else if (runner.IsWayOut(press.Position)) runner.OnClose();
        else Press(press.Position);
    }

    public void OnPointerUp(PointerEvent release) { }

    internal void Press(Vector2 point)
    {
        if (IsTarget(point) && runner.MessagePanel.IsFullyShown)
        {
            runner.clickThrough(point);
            return;
        }
        if (!AsksForPress && (runner.MessagePanel is { IsNextOffered: false } or { IsPassing: true } || CoversControl(point))) _early = (point, App.Clock.RealTime);
        runner.Pulse();
    }

    public bool Catches(Vector2 point, SceneObject? below)
    {
        if (clickCallback == null && below != null && below == _left && IsReleasing) return false;
        if (runner.IsWayOut(point)) return true;
        if (clickCallback != null || below == null || !runner.LeavesAlone(IsTarget(point)) || !IsAlive(below)) return true;
        _left = below;
        return false;
    }

    protected override void OnFrame()
    {
        if (_early != null && AsksForPress) TakeEarly();
        // Whoever takes the press needs nothing from the tutorial; but the tutorial has to know.
        if (!App.Input.WasPressed(MouseButton.Left)) return;
        _left = null;
        EventSystem.Of(App).FindAll(App.Input.PointerPosition, _hits);
        if (_left != null && _hits[0] == _left) runner.OnPressBelow(IsTarget(App.Input.PointerPosition));
    }

    /// <summary>Whoever taps a button while he reads knows what he wants. A tap elsewhere only turns the page.</summary>
    private bool CoversControl(Vector2 point)
    {
        EventSystem.Of(App).FindAll(point, _hits);
        return _hits.Count > 1 && IsAlive(_hits[1]);
    }

    private void TakeEarly()
    {
        var (point, time) = _early!.Value;
        _early = null;
        if (App.Clock.RealTime - time < Patience && IsTarget(point)) runner.clickThrough(point);
    }

    // A click that has begun on a control ends there, even if the tutorial has gone on meanwhile.
    private bool IsReleasing => !App.Input.WasPressed(MouseButton.Left) && (App.Input.IsHeld(MouseButton.Left) || App.Input.WasReleased(MouseButton.Left));

    private static bool IsAlive(SceneObject target)
    {
        for (var node = target; node != null; node = node.Parent)
        {
            if (node.GetComponent<Control>() is { } control) return control.IsInteractable;
            if (node.GetComponent<RingColorPicker>() != null || node.GetComponent<ColorDragPanel>() != null) return true;
            if (node.GetComponent<IPointerPress>() != null || node.GetComponent<IPointerDrag>() != null) return false;
        }
        return false;
    }

    private bool IsTarget(Vector2 point) => IsInside(corners, point);
}
