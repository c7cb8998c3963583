/*
 * Slides the tab bar in and out and keeps its buttons in step with the current screen. Show and
 * Hide only set the fade flags; Advance, called from OnFrame, moves _phase between 0, hidden, and
 * 1, shown, and places the bar by it. Buttons report clicks through NotifyTabClick, which asks
 * UIManager to switch before RaiseOnly changes the lights. Buttons have to be added before Show
 * for the starting one to be raised.
 */
namespace Zendria.Client.Ui;

/// <summary>The bar of the front end's main screens. It slides away when the player goes deeper.</summary>
public sealed class TabSwitcher : Component
{
    private const float Speed = 12;

    private readonly List<TabButtonController> _myButtons = [];
    private bool _fadingIn;
    private bool _fadingOut;
    /// <summary>
    /// Set when a slide begins from rest: the next Advance then draws the present position without
    /// moving on.
    /// </summary>
    private bool _firstFrame;
    private float _phase;

    /// <summary>Where the buttons stand; left out, across the whole bar.</summary>
    public SceneObject? Room { get; set; }

    /// <summary>The button that is raised when none is.</summary>
    public int startingTab { get; set; }

    public BadgeController? inboxBadge { get; set; }

    public IReadOnlyList<TabButtonController> Buttons => _myButtons;

    public void Add(TabButtonController button)
    {
        _myButtons.Add(button);
        button.JoinBar(this);
    }

    public void Show()
    {
        Object.SetActive(true);
        _firstFrame = !_fadingIn && !_fadingOut;
        (_fadingIn, _fadingOut) = (true, false);
        // startingTab counts in the order of Add and isn't a tabIndex. If it lies past the last
        // button, none is raised.
        if (startingTab < _myButtons.Count && !_myButtons.Exists(static button => button.IsRaised)) _myButtons[startingTab].Raise();
    }

    public void Hide()
    {
        if (!Object.ActiveInHierarchy) return;
        _firstFrame = !_fadingIn && !_fadingOut;
        (_fadingIn, _fadingOut) = (false, true);
    }

    public void InstantShow()
    {
        // Show has set _fadingIn, so with the phase at 1 the Advance below ends the slide at once.
        Show();
        (_firstFrame, _phase) = (false, 1);
        Advance();
    }

    /// <summary>Hides from the shown position, over a few frames.</summary>
    public void InstantHide()
    {
        Hide();
        (_firstFrame, _phase) = (false, 1);
        Advance();
    }

    /// <summary>Raises the button of the current screen.</summary>
    public void UpdateLights() => RaiseOnly(UIManager.instance?.CurrentPanel?.Tab.tabIndex);

    public void NotifyTabClick(TabButtonController button, ManagedPanel panel)
    {
        // If the switch is refused, the lights stay as they are.
        if (UIManager.instance?.SwitchTo(panel) == true) RaiseOnly(button.myTab?.tabIndex);
    }

    /// <summary>Counts who waits for an answer of the user.</summary>
    public void UpdateBadges()
    {
        // A friend with both a match request and an unseen conversation counts once. While
        // disconnected, the badge keeps its last number.
        if (StaticData.masterClient is { IsConnected: true, Friends: var friends })
            inboxBadge?.Number = friends.IncomingFriendRequests.Count + friends.Count(static friend => friend.IncomingMatchRequest || !friend.ConversationSeen);
    }

    protected override void OnFrame() => Advance();

    private void Advance()
    {
        // Gameplay mode comes before any slide and leaves the fade flags alone.
        if (UIManager.instance?.gameplayMode == true) Object.SetActive(false);
        else if (_firstFrame) _firstFrame = false;
        else if (_fadingIn) Rise();
        else if (_fadingOut) Sink();
        var rest = 1 - _phase;
        // Squared, so the bar slows as it arrives: at phase 0.5 it is a quarter of its height
        // down, not half.
        Object.Rect.AnchoredPosition = new Vector2(0, -rest * rest * Object.Rect.GetHeight());
    }

    private void Rise()
    {
        _phase = Math.Min(1, _phase + Speed * App.Clock.Delta);
        _fadingIn = _phase < 1;
    }

    private void Sink()
    {
        _phase = Math.Max(0, _phase - Speed * App.Clock.Delta);
        _fadingOut = _phase > 0;
        // Switched off only at the end, since the slide needs its frames.
        if (!_fadingOut) Object.SetActive(false);
    }

    private void RaiseOnly(int? tabIndex)
    {
        foreach (var button in _myButtons)
        {
            // Without the null check, a null index would raise the buttons that have no tab.
            if (button.myTab?.tabIndex == tabIndex && tabIndex is not null) button.Raise();
            else button.Lower();
        }
    }
}
