using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.Tutorial;
using Zendria.Core.Customization;
using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

/// <summary>
/// The hub of the interface, one in every scene. In the front end its children are the screens; in a match it has
/// none, but still drives the session and offers dialogs, banners and the fader.
/// </summary>
public sealed partial class UIManager : Component, IPreferenceHost, NetEventListener
{
    private const int SessionDelay = 10;

    private static UIManager? s_instance;

    private int _masterUpdateDelay;

    public static UIManager? instance => s_instance.OrNone();

    public static DialogManager DialogMgr => Current.dlgMgr;

    public static NotificationManager Notifications => Current.notificationMgr;

    public static FaderPanelController Fader => Current.fader;

    public static TabSwitcher? TabSwitcher => instance?.tabSwitcher;

    /// <summary>This build is for everybody.</summary>
    public static bool isProduction => Branch == "master";

    /// <summary>Pixels per unit of the hub's canvas.</summary>
    public static float canvasScale { get; private set; } = 1;

    public DialogManager dlgMgr { get => field ?? throw Missing("dialogs"); set; }

    public NotificationManager notificationMgr { get => field ?? throw Missing("banners"); set; }

    public FaderPanelController fader { get => field ?? throw Missing("fader"); set; }

    /// <summary>True in the scene of a match.</summary>
    public bool gameplayMode { get; set; }

    public TabSwitcher? tabSwitcher { get; set; }

    public TutorialRunner tutorialRunner { get => field ?? throw Missing("tutorial"); set; }

    /// <summary>Shows the shared background for the screens that use it.</summary>
    public Shutter? backShutter { get; set; }

    /// <summary>A square of <see cref="BackgroundSize"/> units, scaled to cover the screen.</summary>
    public Graphic? backgroundImage { get; set; }

    /// <summary>Lies above the screens and carries what flies between them.</summary>
    public SceneObject? transitionBridge { get; set; }

    public AudioMixer MasterMixer => App.Audio;

    private Canvas? Canvas => field ??= Object.GetComponentInParent<Canvas>();

    string IPreferenceHost.Branch => Branch;

    public override int Order => -100;

    private static UIManager Current => instance ?? throw new InvalidOperationException("This scene has no hub.");

    protected override void OnCreated()
    {
        s_instance = this;
        StaticData.Invitations.ShowIn(this);
        SettingsManager.Host = this;
        MainThread.Claim();
        (MasterClient.PlatformNameGetter, MasterClient.BuildNumberGetter, MasterClient.BranchNameGetter) = (() => Platform, () => BuildID, () => Branch);
        _screenSize = App.Graphics.Size;
        App.Graphics.MayRest = !gameplayMode;
        EngineLog.Info("Using NATIVE ZLib");
        if (StaticData.netClient is { } client) client.LogGetter = GetLogMessages;
        // The curtain between front end and match is white on both sides of the change.
        fader.initialColor = StaticData.masterClient is null ? Color.Black : Color.White;
    }

    protected override void OnFirstFrame()
    {
        CaptureLog();
        GamePrefs.CheckSettings();
        // Later the mixer has the levels already, and the curtain has silenced it.
        if (StaticData.masterClient is null) GamePrefs.UpdateAudioMixer();
        _lastPanelTick = App.Clock.RealTime;
        _masterUpdateDelay = SessionDelay;
        GameBootstrapper.netClient = null;
        App.Platform.KeepScreenLit(gameplayMode);
        if (!gameplayMode) OpenFrontEnd();
        CustomizationManager.EnsureRegistered();
    }

    protected override void OnDestroyed()
    {
        ReleaseLog();
        if (StaticData.netClient is { } client && client.LogGetter == GetLogMessages) client.LogGetter = null;
        if (SettingsManager.Host == this) SettingsManager.Host = null;
        if (s_instance == this) s_instance = null;
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused) return;
        FinishTransitionalItems();
        EndUnseenSearch();
    }

    private static InvalidOperationException Missing(string part) => new($"The hub's scene has no {part}.");

    private void OpenFrontEnd()
    {
        RegisterScreens();
        SwitchTo("login");
        (App.Graphics.VerticalSync, App.Graphics.TargetFrameRate) = (true, 60);
    }
}
