using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>Short messages that slide in from the upper edge, one at a time.</summary>
public sealed partial class NotificationManager : Component
{
    private const float FadeSpeed = 4;

    private readonly List<NotificationEntry> _notificationQueue = [];
    private NotificationEntry? _currentNotification;
    private bool _fadingIn;
    private bool _fadingOut;
    private bool _isDone;
    private float _phase;
    private float _openTime;

    /// <summary>What the banner's place was chosen for.</summary>
    private (Vector2 Window, ManagedPanel? Screen) _surroundings;

    /// <summary>Seconds.</summary>
    public float defaultDuration { get; set; } = 2.5f;

    /// <summary>1 for banners at the upper edge, -1 at the lower one.</summary>
    public float slideDirection { get; set; } = 1;

    /// <summary>How far inside the edge a banner rests.</summary>
    public float height { get; set; } = 20;

    /// <summary>Tells how far a match's boards reach from the middle of a wide window, if they are there: banners hang beside them.</summary>
    public Func<float?>? FindBoards { get; set; }

    public Sprite defaultIcon { get; set; } = IconSet.Ball.Sprite;

    public Sprite iconInfo { get; set; } = IconSet.Info.Sprite;

    public Sprite iconBall { get; set; } = IconSet.Ball.Sprite;

    public Sprite iconInvite { get; set; } = IconSet.Friends.Sprite;

    public Sprite iconMessage { get; set; } = IconSet.Chat.Sprite;

    public Sprite iconUser { get; set; } = IconSet.Team.Sprite;

    public Sprite iconWarning { get; set; } = IconSet.Info.Sprite;

    // It has a message of its own, maybe in the same place.
    private static bool IsLesson => UIManager.instance is { tutorialRunner.Running: true };

    // Its time would run out while nobody sees the window.
    private bool IsAllowed => !App.IsPaused && UIManager.instance is not { gameplayMode: false, CurrentPanel.AllowNotifications: false };

    private (Vector2 Window, ManagedPanel? Screen) Surroundings => (App.Graphics.Size, UIManager.instance?.CurrentPanel);

    private NotificationView View => field ??= new NotificationView(Object, OnActivateNotification);

    protected override void OnFrame()
    {
        _notificationQueue.RemoveAll(static entry => entry.IsOver);
        if (_fadingIn) Move(FadeSpeed);
        else if (_fadingOut) Move(-FadeSpeed);
        else if (_currentNotification is null && _notificationQueue.FindIndex(static entry => !IsLesson || entry.IsUrgent) is >= 0 and var next && IsAllowed) Tell(next);
        if (_currentNotification is not { } shown) return;
        if (_surroundings != Surroundings) Hang(shown);
        if (IsLesson && !_fadingOut) PutOff(shown);
        if (App.Clock.RealTime - _openTime >= shown.Duration || shown.IsOver) _fadingOut = true;
    }

    private void Tell(int place)
    {
        var next = _notificationQueue[place];
        _notificationQueue.RemoveAt(place);
        UIManager.PlayMessage();
        // Its banner would hide what the lesson shows.
        if (IsLesson)
        {
            if (next.ActionHandler is { } answer) answer(next.NotificationID, next.Data);
            else UIManager.DialogMgr.ShowMessageBox($"{next.Title}\n{next.Message}");
            return;
        }
        _currentNotification = next;
        _openTime = App.Clock.RealTime;
        _fadingIn = true;
        Hang(next);
    }

    private void Hang(NotificationEntry shown)
    {
        _surroundings = Surroundings;
        View.Open(shown, shown.Icon ?? defaultIcon, FindPlace(shown, _surroundings.Screen));
        Place();
    }

    private BannerPlace FindPlace(NotificationEntry shown, ManagedPanel? screen)
    {
        if (!App.Graphics.IsWide) return BannerPlace.InTallWindow(screen is PushedPanel);
        if (FindBoards?.Invoke() is not { } boards) return BannerPlace.InHeading(screen is { SendsBannersAside: true });
        return BannerPlace.Beside(boards, Object.Rect.Rect.Width / 2, shown.IsOnLeft);
    }

    private void PutOff(NotificationEntry shown)
    {
        _notificationQueue.Insert(0, shown);
        _fadingOut = _isDone = true;
    }

    private void Move(float speed)
    {
        _phase = Math.Clamp(_phase + speed * App.Clock.Delta, 0, 1);
        Place();
        if (_fadingIn) _fadingIn = _phase < 1;
        else if (_phase <= 0) End();
    }

    private void End()
    {
        if (_currentNotification is { ActionHandler: not null }) View.Shield.Raise();
        (_fadingOut, _isDone, _currentNotification) = (false, false, null);
        View.Box.SetActive(false);
    }

    private void Place()
    {
        var rest = 1 - _phase;
        View.Group.Alpha = Theme.Motions.Smooth(_phase);
        View.Box.Rect.AnchoredPosition =
            new Vector2(View.Box.Rect.AnchoredPosition.X, rest * rest * slideDirection * View.Box.Rect.GetHeight() / 2 - height * slideDirection);
    }
}
