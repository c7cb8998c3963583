namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>
/// The banner that shows one message at a time. A new message waits until the shown one has gone; of several that wait,
/// only the last is shown.
/// </summary>
public sealed class AnnouncerController : Component
{
    private string _nextText = "";
    private bool _nextIndefinite;
    private bool _closing;
    private bool _indefinite;
    private float _countdown;

    public Label titleText { get => Need(field); set; }

    /// <summary>Must report to <see cref="OnNext"/> when it has fully hidden.</summary>
    public Shutter myShutter { get => Need(field); set; }

    /// <summary>Seconds that a message stays.</summary>
    public float length { get; set; } = 2;

    /// <summary>A message is shown, or is going.</summary>
    public bool HasText { get; private set; }

    /// <summary>The message stays until the next one comes: it tells how the match went.</summary>
    public bool IsLasting => _indefinite;

    /// <param name="text">The message.</param>
    /// <param name="indefiniteDuration">The message stays until the next one comes.</param>
    public void SetText(string text, bool indefiniteDuration)
    {
        if (HasText)
        {
            HideText();
            (_nextText, _nextIndefinite) = (text, indefiniteDuration);
            Close();
            return;
        }
        HasText = true;
        _closing = false;
        _indefinite = indefiniteDuration;
        _countdown = length;
        titleText.Text = text;
        myShutter.Show();
    }

    public void HideText() => (_indefinite, _countdown) = (false, 0);

    /// <summary>Hides the message, and forgets the one that waits.</summary>
    public void Clear()
    {
        _nextText = "";
        HideText();
    }

    public void OnNext()
    {
        (HasText, _closing) = (false, false);
        if (_nextText.Length == 0) return;
        var next = _nextText;
        _nextText = "";
        SetText(next, _nextIndefinite);
    }

    protected override void OnFrame()
    {
        if (!HasText || _closing || _indefinite) return;
        _countdown -= App.Clock.Delta;
        if (_countdown <= 0) Close();
    }

    private void Close()
    {
        _closing = true;
        myShutter.Hide();
    }
}
