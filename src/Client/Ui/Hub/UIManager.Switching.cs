/*
 * Takes requests for another screen and starts the change. SwitchTo notes a request that comes in
 * the middle of another switch, turns it down if the current screen refuses, or puts it into
 * _queuedPanel and sends the current screen away. The target appears at once if there is nothing
 * to leave, on the first change of screens or if the switch is simultaneous; after an animated
 * departure ShowNextPanelInTime brings it. Names can be found only after RegisterScreens has run.
 */
namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    private static readonly Dictionary<string, object?> s_emptyData = [];

    private readonly OrderedDictionary<string, ManagedPanel> _panels = [];
    private readonly List<PanelStackFrame> _panelStack = [];
    private readonly Queue<SwitchDelay> _switchQueue = new();

    private PanelStackFrame? _queuedPanel;
    private ManagedPanel.SwitchType _queuedSwitch = ManagedPanel.SwitchType.Undefined;
    private PanelStackFrame? _deniedSwitch;
    /// <summary>
    /// Stays true while the very first screen is shown; the switch after that one clears it, and it
    /// asks no permission and runs no animation.
    /// </summary>
    private bool _firstSwitch = true;

    // No lock between threads: it holds back a switch that a screen asks for in the middle of another one.
    private bool _switchingMutex;

    /// <summary>The screens by the names of their tabs, in the order of the hub's children.</summary>
    public IReadOnlyDictionary<string, ManagedPanel> panels => _panels;

    public ManagedPanel? CurrentPanel { get; private set; }

    public ManagedPanel? PreviousPanel { get; private set; }

    public static bool IsTransitioningPanels =>
        instance is { } hub && (hub._queuedPanel is not null || hub.CurrentPanel?.Tab.Animating == true);

    public static ManagedPanel? findPanel(SceneObject target) => target.GetComponent<ManagedPanel>();

    /// <summary>Switches to a screen by the name of its tab.</summary>
    public bool SwitchTo(
        string name,
        IReadOnlyDictionary<string, object?>? data = null,
        bool force = false,
        bool simultaneous = false,
        ManagedPanel.SwitchType switchType = ManagedPanel.SwitchType.Undefined) =>
        FindScreen(name) is { } screen && SwitchTo(screen, data, force, simultaneous, switchType);

    /// <summary>Returns false if the current screen refuses to leave. No next screen just fades the current one out.</summary>
    public bool SwitchTo(
        ManagedPanel? next,
        IReadOnlyDictionary<string, object?>? data = null,
        bool force = false,
        bool simultaneous = false,
        ManagedPanel.SwitchType switchType = ManagedPanel.SwitchType.Undefined)
    {
        if (_switchingMutex)
        {
            // True means only that the request was noted: a refusal can still come when
            // SwitchToWaiting repeats it, and that answer is dropped.
            _switchQueue.Enqueue(new SwitchDelay(next, data, force, simultaneous, switchType));
            return true;
        }
        if (!force && IsRefused())
        {
            EngineLog.Warning("Panel switch denied!");
            _deniedSwitch = next is null ? null : new PanelStackFrame(next, data);
            return false;
        }
        _queuedPanel = next is null ? null : new PanelStackFrame(next, data);
        _queuedSwitch = switchType;
        Hold(() => Switch(next, simultaneous));
        // Has to follow Hold, or the request would just be queued again. One that is carried out
        // takes the next from the queue in the same way; a refusal breaks this chain.
        SwitchToWaiting();
        return true;
    }

    private ManagedPanel? FindScreen(string name)
    {
        if (_panels.GetValueOrDefault(name) is { } screen) return screen;
        EngineLog.Error($"Can't find a panel named \"{name}\"");
        return null;
    }

    private void RegisterScreens()
    {
        foreach (var child in Object.Children.ToArray())
        {
            if (child.GetComponent<UITab>() is not { } tab) continue;
            if (findPanel(child) is { } screen)
            {
                // Throws if two screens have the same tab name.
                _panels.Add(tab.tabName, screen);
                if (screen.IsBackgroundListener) _backgroundListeners.Add(screen);
            }
            child.SetActive(false);
        }
    }

    /// <summary>
    /// A screen that is already on its way out isn't asked again, so the target can still be
    /// changed.
    /// </summary>
    private bool IsRefused() =>
        CurrentPanel is { } current && !_firstSwitch && !IsLeaving(current) && !current.AllowSwitch();

    private static bool IsLeaving(ManagedPanel screen) => screen.Tab.IsHiding || !screen.Object.ActiveSelf;

    private bool SwitchToWaiting()
    {
        if (!_switchQueue.TryDequeue(out var waiting)) return false;
        SwitchTo(waiting.NextPanel, waiting.Data, waiting.Force, waiting.Simultaneous, waiting.SwitchType);
        return true;
    }

    private void Switch(ManagedPanel? next, bool simultaneous)
    {
        if (CurrentPanel is not { } current)
        {
            EngineLog.Info("No previous panel, just show new one");
            ShowNextPanel(instant: true);
        }
        else if (_firstSwitch)
        {
            _firstSwitch = false;
            current.Tell(static screen => screen.PrepareToHide());
            current.Object.SetActive(false);
            current.Tell(static screen => screen.FullyHidden());
            ShowNextPanel(instant: true);
        }
        else
        {
            Leave(current, next);
            // Comes after Leave, which sets the directions that choose the entering animation. If
            // Leave has already shown the target, nothing waits any more and this has no effect.
            if (simultaneous) ShowNextPanel(instant: false);
        }
    }

    private void Hold(Action work)
    {
        // Calls nest, as Switch shows the next screen through Hold too. Clearing the flag in the
        // inner call would let requests through during the rest of the outer one.
        var outer = _switchingMutex;
        _switchingMutex = true;
        try
        {
            work();
        }
        finally
        {
            _switchingMutex = outer;
        }
    }
}
