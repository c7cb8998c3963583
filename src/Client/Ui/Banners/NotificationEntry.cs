namespace Zendria.Client.Ui;

/// <summary>A banner that somebody asked for.</summary>
internal sealed record NotificationEntry(string Title, string Message)
{
    public int UID { get; init; }

    public Sprite? Icon { get; init; }

    /// <summary>In seconds, from the moment in which the banner appears.</summary>
    public float Duration { get; init; }

    /// <summary>The caller's tag.</summary>
    public int NotificationID { get; init; } = -1;

    public NotificationManager.NotificationActionHandler? ActionHandler { get; init; }

    public object? Data { get; init; }

    /// <summary>The user in whose conversation the same can be read.</summary>
    public string? Talk { get; init; }

    /// <summary>Beside a match's left board: what is said there comes from that side.</summary>
    public bool IsOnLeft { get; init; }

    /// <summary>Somebody waits for the answer. Where a lesson leaves no room for the banner, what its button opens comes at once, or else the same in a box.</summary>
    public bool IsUrgent { get; init; }

    /// <summary>Tells whether there is still something to answer.</summary>
    public Func<bool>? IsOpen { get; init; }

    public bool IsOver => IsOpen?.Invoke() == false || Talk is not null && UIManager.instance?.CurrentPanel?.IsTalkingTo(Talk) == true;
}
