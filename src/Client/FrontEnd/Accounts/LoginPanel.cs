/*
 * Ties the login form to the rest of the front end. InternalAwake binds the buttons and prepares
 * the server list, PrepareToShow resets the form for a showing, and FullyShown sets the focus or
 * logs in. OnFrame then polls what finishes in its own time: the curtain, the social sign-in and
 * the server download. The other parts of the class hold those steps and share the fields and the
 * view with this one.
 */
using Zendria.Client.FrontEnd.Boot;
using Zendria.Engine.Platform;

namespace Zendria.Client.FrontEnd.Accounts;

/// <summary>Asks who is playing, for those who don't want the game to find out by itself.</summary>
public sealed partial class LoginPanel : ManagedPanel
{
    private const float CurtainDelay = 0.5f;

    private bool _waitingToOpen = true;
    private float _waitTime;
    private bool _loggedIn;
    /// <summary>
    /// Set by LogInSoon while the panel is still on its way, and used up by FullyShown.
    /// </summary>
    private bool _logsInWhenShown;

    public override bool UsesBackground => false;

    private static SettingsManager Settings => SettingsManager.Instance;

    /// <summary>
    /// Built at the first use, which is BindButtons if nothing asks for it earlier.
    /// </summary>
    private LoginView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Both are needed to open the second page filled in. OnLogin empties them again, so they
        // serve until the first success.
        if (StaticData.registeredUsername.Length > 0 && StaticData.registeredPassword.Length > 0)
        {
            View.Username.SetText(StaticData.registeredUsername, sound: false);
            View.Password.SetText(StaticData.registeredPassword, sound: false);
            View.OpenCredentials();
        }
        // An earlier attempt may have left the form locked and the spinner with its welcome text.
        Unlock();
        View.Spinner.buttonText?.Text = LocMan.Get("LOGIN_LOG_IN");
        // While a session still exists, _loggedIn stays as it is, and a finished login keeps
        // blocking new ones.
        if (StaticData.masterClient is null)
        {
            _loggedIn = false;
            EngineLog.Info("There's no saved auth data, proceeding to regular login...");
        }
        View.Build.Text = BuildLabel.Text;
    }

    public override void FullyShown()
    {
        if (_logsInWhenShown) OnLoginClick();
        else if (!App.Platform.IsPhone && View.AsksCredentials) View.FocusCredentials();
        // Cleared whichever way was taken, so that the next showing does not log in by itself.
        _logsInWhenShown = false;
    }

    /// <summary>With the fields as they are, which may still be on their way.</summary>
    public void LogInSoon()
    {
        // At once only if the panel is current and at rest; otherwise FullyShown does it.
        if (UIManager.instance?.CurrentPanel == this && !UIManager.IsTransitioningPanels) OnLoginClick();
        else _logsInWhenShown = true;
    }

    public override bool HandleBack()
    {
        UIManager.instance?.ShowExitDialog();
        return true;
    }

    public void OnSwitchToLogin()
    {
        View.ShowCredentials(true);
        if (!App.Platform.IsPhone) View.FocusCredentials();
    }

    public void OnSwitchToRegistration() => View.ShowCredentials(false);

    public static void OnRegisterClick() => UIManager.SwitchToPanel("register");

    protected override void InternalAwake()
    {
        // Comes before the early return, so the buttons work however the panel is reached later.
        BindButtons();
        // Whoever is logged in already never comes here: the boot screen leads him home.
        if (!Settings["login.manual-login"].AsBool) return;
        EngineLog.Info("Login panel start");
        App.Platform.Orientation = DeviceOrientation.Portrait;
        UIManager.Fader.Object.SetActive(true);
        StaticData.initSocial();
        View.Username.SetText(Settings["login.saved-username"].AsString, sound: false);
        // Before any list is chosen from, since this may empty the saved tag.
        ForgetOutdatedServer();
        LoadServers();
    }

    protected override void OnFrame()
    {
        OpenCurtain();
        FollowSignIn();
        // Before FollowDownload, so a list that arrives in this frame reaches the dropdown in the
        // next.
        if (_listChanged) ChooseServer();
        FollowDownload();
    }

    private void OpenCurtain()
    {
        if (!_waitingToOpen) return;
        // Adds up frame times: at 60 frames a second the fader opens after about 30 frames.
        _waitTime += App.Clock.Delta;
        if (_waitTime < CurtainDelay) return;
        UIManager.Fader.Open();
        _waitingToOpen = false;
    }

    private void BindButtons()
    {
        View.ToCredentials.Clicked += OnSwitchToLogin;
        View.FromCredentials.Clicked += OnSwitchToRegistration;
        View.Guest.Clicked += OnGuestLogin;
        View.Register.Clicked += OnRegisterClick;
        View.Google.Clicked += OnGoogleLoginClick;
        View.Facebook.Clicked += OnFacebookLoginClick;
        View.Login.Clicked += OnLoginClick;
        View.Password.EditEnded += (_, end) =>
        {
            // Only Enter logs in. Leaving the field in another way also ends the edit.
            if (end == EditEnd.Submitted) OnLoginClick();
        };
        View.Servers.ValueChanged += _ => OnChangeServer();
        View.Logo.Clicked += OnLogoTap;
        // Index counts from 0, while OnSecret expects 1 to 4.
        foreach (var (i, secret) in View.Secrets.Index()) secret.Clicked += () => OnSecret(i + 1);
    }
}
