namespace Zendria.Client.Tutorial;

/// <summary>Lies over the whole screen and takes every press; only those in one area go on to the tutorial's step.</summary>
public sealed class TutorialBlocker : Component, IPointerPress
{
    public TutorialRunner runner { get => Need(field); set; }

    /// <summary>What the user is asked to press, in pixels: lower left, upper left, upper right, lower right. None for nothing.</summary>
    public IReadOnlyList<Vector2>? corners { get; set; }

    /// <summary>Takes the next press, and only that.</summary>
    public Action? clickCallback { get; set; }

    public void OnPointerDown(PointerEvent press)
    {
        if (clickCallback is { } callback)
        {
            callback();
            clickCallback = null;
        }
        else if (IsInside(press.Position) && runner.MessagePanel.IsFullyShown) runner.clickThrough(press.Position);
        else runner.Pulse();
    }

    public void OnPointerUp(PointerEvent release) { }

    private bool IsInside(Vector2 point) =>
        corners is [var lowerLeft, var upperLeft, var upperRight, _]
        && point.X > lowerLeft.X && point.X < upperRight.X && point.Y > lowerLeft.Y && point.Y < upperLeft.Y;
}
