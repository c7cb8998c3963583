using System.Collections;
using Zendria.Client.Backend;
using Zendria.Engine.Platform;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>The first screen. It finds the backend and logs the user in, without a question if it can be done so.</summary>
public sealed partial class BootPanel : ManagedPanel
{
    private const string LoginForm = "old-login";

    private Routine? _boot;
    private int _secretCount;

    public override bool UsesBackground => false;

    public override bool AllowNotifications => false;

    private static SettingsManager Settings => SettingsManager.Instance;

    private BootView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        View.Build.Text = BuildLabel.Text;
        // Only a failure leads back here.
        if (_boot is not null) View.ShowRetry();
    }

    public override bool HandleBack()
    {
        UIManager.instance?.ShowExitDialog();
        return true;
    }

    /// <summary>Fetches the list of servers anew, too.</summary>
    public void OnRetry()
    {
        ServerDirectory.Forget();
        StartBooting(null);
    }

    /// <param name="data">Not used; the curtain calls this when it is open.</param>
    public void StartBooting(object? data)
    {
        EngineLog.Info("Start booting...");
        View.ShowPreparing();
        _boot?.Stop();
        _boot = StartRoutine(BootRoutine());
    }

    protected override void InternalAwake()
    {
        View.Retry.Clicked += OnRetry;
        foreach (var (i, secret) in View.Secrets.Index()) secret.Clicked += () => OnSecret(i + 1);
    }

    protected override void OnFirstFrame()
    {
        if (App.Platform.IsPhone) (App.Graphics.TargetFrameRate, App.Platform.Orientation) = (60, DeviceOrientation.Portrait);
        ApplyFlags();
        OpenCurtain(StaticData.masterClient);
        if (StaticData.masterClient is { } session) ReturnToFrontEnd(session);
        else if (Settings["login.manual-login"].AsBool && UIManager.HasPanel(LoginForm)) UIManager.SwitchToPanel(LoginForm);
        else UIManager.Fader.SetOpenCallback(StartBooting, null);
    }

    private static void OpenCurtain(MasterClient? session)
    {
        var fader = UIManager.Fader;
        fader.Object.SetActive(true);
        fader.InstantClose(showLoading: session is not null);
        fader.SetColor(session is null ? Color.Black : Color.White);
        fader.Open();
    }

    private IEnumerator BootRoutine()
    {
        while (UIManager.Fader.IsAnimating) yield return null;
        if (App.Platform.IsPhone) yield return StartPushMessages();
        if (!ReadFiles()) yield break;
        yield return FindServers();
        if (_announcedServers is { } servers) yield return LogIn(servers);
        else
        {
            EngineLog.Error("Couldn't obtain any server info, failing");
            OnFailure(_listFault);
        }
    }

    private static IEnumerator StartPushMessages()
    {
        UIManager.StartMobileServicesInit();
        yield return Wait.Until(static () => UIManager.MobileServicesInitialized);
    }

    /// <summary>Pressed one after the other, the hidden buttons lead to the log-in form.</summary>
    private void OnSecret(int number)
    {
        if (number == 4 && _secretCount == 3) OpenLoginForm();
        else _secretCount = number == _secretCount + 1 && number < 4 ? number : 0;
    }

    // A log-in on its way would take the user from the form.
    private void OpenLoginForm()
    {
        _boot?.Stop();
        if (StaticData.masterClient is { } session)
        {
            session.ClientEvent -= StaticData.MasterClient_ClientEvent;
            session.Stop();
            StaticData.masterClient = null;
        }
        UIManager.SwitchToPanel(LoginForm);
    }
}
