/*
 * Queues lines of text and fades them in and out one at a time. SendNotification only enqueues;
 * OnFrame begins the next line once the last one has faded to nothing. _alpha drives both opacity
 * and height, and _isShown tells a line that rises or rests from one that leaves.
 */
namespace Zendria.Client.Ui;

/// <summary>Short lines that rise into place one after the other. Simpler than <see cref="NotificationManager"/>: nobody can answer them.</summary>
public sealed class NotificationController : Component
{
    private const float FadeSpeed = 3;

    private readonly Queue<(string Text, Sprite? Icon)> _waiting = [];
    private Vector2 _place;
    private float _alpha;
    private float _timeLeft;
    private bool _isShown;

    public Label? notificationText { get; set; }

    public Image? notificationIcon { get; set; }

    public Sprite? defaultIcon { get; set; }

    /// <summary>Seconds at full strength.</summary>
    public float displayLength { get; set; } = 2;

    private CanvasGroup Group =>
        field ??= Object.GetComponent<CanvasGroup>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has no canvas group.");

    public void SendNotification(string text) => SendNotification(text, null);

    public void SendNotification(string text, Sprite? icon) => _waiting.Enqueue((text, icon ?? defaultIcon));

    protected override void OnFirstFrame()
    {
        // Must be read before Show moves the rect, since Show reckons each position from it.
        _place = Object.Rect.AnchoredPosition;
        (Group.Interactable, Group.CatchesPointer) = (false, false);
        Show(0);
    }

    protected override void OnFrame()
    {
        var seconds = App.Clock.Delta;
        // One branch runs per frame: rise for about a third of a second, rest, leave, then take
        // the next line.
        if (_isShown && _alpha < 1) Show(_alpha + FadeSpeed * seconds);
        else if (_isShown && _timeLeft > 0) _timeLeft -= seconds;
        else if (_alpha > 0) Leave(seconds);
        else if (_waiting.TryDequeue(out var next)) Begin(next.Text, next.Icon);
    }

    private void Begin(string text, Sprite? icon)
    {
        notificationText?.Text = text;
        notificationIcon?.Sprite = icon;
        (_isShown, _timeLeft) = (true, displayLength);
    }

    private void Leave(float seconds)
    {
        // Keeps OnFrame out of its first two branches until Begin, or the line would rise again.
        _isShown = false;
        Show(_alpha - FadeSpeed * seconds);
    }

    private void Show(float alpha)
    {
        _alpha = Group.Alpha = Math.Clamp(alpha, 0, 1);
        var rest = 1 - _alpha;
        // With alpha 0 the line lies at -2 times _place.Y, with 0.5 at a quarter of it, with 1 in
        // place.
        Object.Rect.AnchoredPosition = _place + new Vector2(0, rest * rest * -3 * _place.Y);
    }
}
