namespace Zendria.Client.Tutorial;

// What a step can show. Points and areas are in pixels.
public sealed partial class TutorialRunner
{
    /// <summary>Half the side, in units, of the square that may be pressed around a point of the scene.</summary>
    private const float Reach = 50;

    private readonly Vector2[] _worldCorners = new Vector2[4];
    private float _silence;

    /// <param name="text">What to say.</param>
    /// <param name="allowClose">Counts only without a sequence, which decides itself.</param>
    /// <param name="allowNext">Offers the button that goes on.</param>
    /// <param name="blockClose">Never offers to close, whoever allows it.</param>
    /// <param name="buttonText">Of the button that goes on.</param>
    public void ShowMessage(string text, bool allowClose, bool allowNext, bool blockClose, string buttonText)
    {
        tutPanel.hideArrow();
        setBlocking(null);
        Prepare(text, allowNext, !blockClose && (Script?.allowCancel ?? allowClose), buttonText);
        tutPanel.Shutter.Show();
    }

    public void CenterMessage() => tutPanel.center();

    public void hideMessage() => tutPanel.Shutter.Hide();

    public void ShowButtonPrompt(string text, Button button, bool arrow = true) => ShowRectPrompt(text, button.Object.Rect, arrow, true, false);

    /// <param name="text">What to say.</param>
    /// <param name="rect">The target.</param>
    /// <param name="arrow">From the message to the target.</param>
    /// <param name="ring">Around the target.</param>
    /// <param name="allowNext">Offers the button that goes on.</param>
    public void ShowRectPrompt(string text, RectTransform rect, bool arrow, bool ring, bool allowNext)
    {
        Prepare(text, allowNext);
        UpdateRectPosition(rect, arrow, ring);
        tutPanel.Shutter.Show();
    }

    public void UpdateButtonPosition(Button button, bool arrow = true) => UpdateRectPosition(button.Object.Rect, arrow, true);

    /// <summary>To be called every frame, for elements that may move.</summary>
    public void UpdateRectPosition(RectTransform rect, bool arrow, bool ring)
    {
        var corners = CornersOf(rect);
        setBlocking(corners);
        tutPanel.completePointTo(MiddleOf(corners), arrow, ring, MarkAround(corners));
    }

    /// <summary>To be called every frame: the message stands right of something and points at it, whatever lies there.</summary>
    public void PointFromRight(RectTransform rect)
    {
        var corners = CornersOf(rect);
        tutPanel.StandRightOf(MiddleOf(corners), MarkAround(corners));
    }

    /// <param name="text">What to say.</param>
    /// <param name="worldPosition">The target.</param>
    /// <param name="camera">Of the scene.</param>
    /// <param name="arrow">From the message to the target.</param>
    /// <param name="ring">Around the target.</param>
    /// <param name="allowNext">Offers the button that goes on.</param>
    /// <param name="mark">Of a player, unless told otherwise.</param>
    public void ShowWorldPositionPrompt(string text, Vector3 worldPosition, Camera? camera, bool arrow, bool ring, bool allowNext, TargetMark? mark = null)
    {
        Prepare(text, allowNext);
        setBlocking(null);
        if (camera is null) EngineLog.Error("Camera not set!");
        else if (!camera.IsRunning) EngineLog.Error("Camera not enabled!");
        else PointInto(worldPosition, camera, arrow, ring, mark);
        tutPanel.Shutter.Show();
    }

    /// <summary>To be called every frame, for players and cameras that may move.</summary>
    public void UpdateWorldPositionPrompt(Vector3 worldPosition, Camera? camera, TargetMark? mark = null)
    {
        if (camera is { IsRunning: true }) PointInto(worldPosition, camera, tutPanel.imgArrow.Enabled, tutPanel.imgRing.Enabled, mark);
    }

    /// <summary>Rings a point of the scene, whatever the message says.</summary>
    internal void Encircle(Vector3 worldPosition, Camera camera) => tutPanel.Encircle(camera.WorldToScreen(worldPosition), TargetMark.Player);

    internal void Encircle(RectTransform rect)
    {
        var corners = CornersOf(rect);
        tutPanel.Encircle(MiddleOf(corners), MarkAround(corners));
    }

    private TargetMark MarkAround(Vector2[] corners) => TargetMark.Around((corners[2] - corners[0]) / myCanvas.ScaleFactor);

    internal void setBlocking(IReadOnlyList<Vector2>? corners)
    {
        blockerPanel?.corners = corners;
    }

    private static Vector2 MiddleOf(Vector2[] corners) => (corners[0] + corners[2]) / 2;

    private static Vector2[] CornersOf(RectTransform rect)
    {
        Span<Vector3> world = stackalloc Vector3[4];
        rect.GetCorners(world);
        var corners = new Vector2[4];
        for (var i = 0; i < corners.Length; i++) corners[i] = new Vector2(world[i].X, world[i].Y);
        return corners;
    }

    /// <summary>The more the user has to find the one thing that he may press, the darker is the rest.</summary>
    private void ShadeScreen()
    {
        const float reading = 0.08f, pause = 0.35f;
        var shade = tutPanel.Shade;
        if (tutPanel.Object.ActiveSelf) (_silence, shade.Strength) = (0, !IsBinding ? 0 : tutPanel.IsNextOffered ? reading : Script?.Darkness ?? 0);
        // From one message to the next it stays dark.
        else if ((_silence += App.Clock.Delta) > pause) shade.Strength = 0;
    }

    private void PointInto(Vector3 worldPosition, Camera camera, bool arrow, bool ring, TargetMark? mark)
    {
        var (point, reach) = (camera.WorldToScreen(worldPosition), Reach * myCanvas.ScaleFactor);
        tutPanel.completePointTo(point, arrow, ring, mark);
        _worldCorners[0] = point - new Vector2(reach);
        _worldCorners[1] = point + new Vector2(-reach, reach);
        _worldCorners[2] = point + new Vector2(reach);
        _worldCorners[3] = point + new Vector2(reach, -reach);
        // With a button to go on, no place has to be pressed.
        if (!tutPanel.IsNextOffered) setBlocking(_worldCorners);
    }

    private void Prepare(string text, bool allowNext, bool allowClose = false, string? buttonText = null)
    {
        var endsVisit = CurrentTour?.EndsBefore(StepID + 1) == true;
        tutPanel.IsFlat = App.Graphics.IsWide && Script is { IsFlat: true } || App.Graphics.IsBroad && _currentStep is { IsFlat: true };
        tutPanel.IsSlim = App.Graphics.IsBroad && _currentStep is { IsSlim: true };
        tutPanel.SetPicture(null);
        tutPanel.setMessage(text);
        // Whoever reads "next" waits for more.
        tutPanel.NextText = endsVisit ? LocMan.Get("TUT_GENERIC_DONE") : buttonText ?? LocMan.Get("TUT_GENERIC_NEXT");
        // To close the last word of a visit would spare the user nothing, and cost him the later ones.
        tutPanel.setAllowClose(allowClose && !endsVisit);
        tutPanel.IsPassing = allowNext && _currentStep is { IsPassing: true };
        tutPanel.setAllowNext(allowNext && !tutPanel.IsPassing);
    }
}
