/*
 * Runs a queue of weighted tasks in one routine, then hands over to the first screen for play.
 * FullyShown starts Load, which has PrepareTasks fill _tasks, drives each task step by step
 * through GoOn, and ends in Finish, or in GiveUp when a task takes too long. SingleFrameInit
 * initializes the screens without tasks, in one go. Both ways share s_coldBoot, which is true only
 * until the first pass of either, and loadingInProgress. AllowSwitch refuses to leave until Finish
 * has set _done.
 */
using System.Collections;
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>Gets all screens ready between the log-in and the first of them.</summary>
public sealed partial class LoadingPanel : ManagedPanel
{
    private const float SecondsPerJoke = 5;

    /// <summary>A task that takes longer has failed.</summary>
    private const float LongestTask = 30;

    private const int FramesAtTheEnd = 4;

    /// <summary>
    /// Holds for the task queue only: SingleFrameInit leaves out just the disabled screens and the
    /// current one.
    /// </summary>
    private static readonly HashSet<string> s_loadingBlacklist = ["login", "register", "loading", "post-match"];

    private static bool s_coldBoot = true;

    private readonly List<LoadingTask> _tasks = [];
    private bool _done;
    private float _lastJoke;

    /// <summary>Nothing may come between: no banner, no screen that a notification opens.</summary>
    public static bool loadingInProgress
    {
        get;
        private set
        {
            field = value;
            // OnDestroyed sets the flag too, when there may be no running app to tell.
            if (GameApp.IsRunning) GameApp.Current.IsHurried = value;
        }
    }

    public override bool UsesBackground => false;

    public override bool AllowNotifications => false;

    private LoadingView View => field ??= new(Object);

    private static UIManager Hub => Need(UIManager.instance);

    /// <summary>Gets all screens but the current one ready in this very frame, behind a closed curtain.</summary>
    public static void SingleFrameInit(bool initial)
    {
        loadingInProgress = true;
        foreach (var screen in Hub.panels.Values.Where(static screen => !screen.Tab.disabled && screen != Hub.CurrentPanel))
        {
            // Each screen is active only while it initializes. The current one is skipped above,
            // or this would leave it hidden.
            screen.Object.SetActive(true);
            screen.Tell(next => next.Initialize(initial, s_coldBoot));
            screen.Object.SetActive(false);
        }
        s_coldBoot = loadingInProgress = false;
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        View.Joke.Text = LoadingLulz.GetOne();
        View.ShowProgress(0);
        View.Build.Text = BuildLabel.Text;
        // A match that goes on has no time to wait for all screens.
        StaticData.masterClient?.AskForEvents();
    }

    public override void FullyShown() => StartRoutine(Load());

    public override bool AllowSwitch() => _done;

    /// <summary>
    /// Load can stop halfway, and the flag is static: it would stay set after the panel is gone.
    /// </summary>
    protected override void OnDestroyed() => loadingInProgress = false;

    private void PrepareTasks()
    {
        _tasks.Clear();
        _tasks.AddRange([new LoadingTasks.MatchesReady(), new LoadingTasks.InventoryReady(), new LoadingTasks.ClearNotifications()]);
        _tasks.AddRange(Hub.panels.Values
            .Where(static screen => !screen.Tab.disabled && !s_loadingBlacklist.Contains(screen.Tab.tabName))
            .Select(static screen => new LoadingTasks.PrepPanel(screen, s_coldBoot)));
        _tasks.Add(new LoadingTasks.MatchSought());
        // Only now, as AddRange has already run the query above and given each PrepPanel the old
        // value.
        s_coldBoot = false;
    }

    private IEnumerator Load()
    {
        EngineLog.Info("[LOAD] Starting...");
        loadingInProgress = true;
        // In front of the screens that get ready behind it.
        var background = Hub.backShutter?.Object;
        background?.SiblingIndex = int.MaxValue;
        // Moved after the background, to end up in front of it.
        Object.SiblingIndex = int.MaxValue;
        PrepareTasks();
        _lastJoke = App.Clock.RealTime;
        // The bar follows the weights, not the number of tasks: with weights 1, 1 and 2 it stands
        // at half after the second.
        var (whole, finished) = (_tasks.Sum(static task => task.Weight), 0f);
        foreach (var (i, task) in _tasks.Index())
        {
            if (StaticData.killingTime) yield break;
            EngineLog.Info($"[LOAD] ({i + 1}/{_tasks.Count}) - {task.Name}");
            var start = App.Clock.RealTime;
            var work = task.Execute();
            var isLate = false;
            // What a task yields isn't looked at: each step waits one frame, so a task has to wait
            // by yielding again and again.
            while (GoOn(work))
            {
                yield return null;
                isLate = App.Clock.RealTime - start > LongestTask;
                // Abort only sets a signal, so the loop goes on until the task heeds it and ends.
                // Even if it completes its work in that last step, isLate stays true and the whole
                // pass is given up.
                if (isLate) task.Abort();
            }
            if (isLate)
            {
                GiveUp(task, background);
                yield break;
            }
            EngineLog.Info($"[LOAD] {task.Name} done in {App.Clock.RealTime - start} seconds");
            finished += task.Weight;
            RefreshJoke();
            View.ShowProgress(finished / whole);
            // Back into his match the hub leads the user, and this scene ends. If that fails, he comes home.
            do yield return null;
            while (StaticData.masterClient is { HasActiveMatchClient: true });
        }
        // Back behind the screens, now that none is getting ready any more.
        background?.SiblingIndex = 0;
        for (var i = 0; i < FramesAtTheEnd; i++) yield return null;
        Finish();
    }

    /// <summary>A screen that fails to get ready doesn't keep the user from the others.</summary>
    private static bool GoOn(IEnumerator work)
    {
        try
        {
            return work.MoveNext();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            // Looks like a normal end to Load, which adds the task's weight and goes on with the
            // next.
            return false;
        }
    }

    private void RefreshJoke()
    {
        // Asked between tasks only, so a joke stays for at least these seconds, and longer while
        // one task is at work.
        if (App.Clock.RealTime - _lastJoke <= SecondsPerJoke) return;
        _lastJoke = App.Clock.RealTime;
        View.Joke.Text = LoadingLulz.GetOne();
    }

    private void Finish()
    {
        EngineLog.Info("[LOAD] Done.");
        (loadingInProgress, _done) = (false, true);
        var session = Need(StaticData.masterClient);
        session.EventPollingEnabled = true;
        var next = "play";
        // A new user goes to the greeting, unless the flag or a tutorial already played with a
        // named server marks his training as complete; then he goes to "play" like the others.
        if (FirstTimePanel.IsFor(session))
        {
            if (BootPanel.CheckFileFlag(BootPanel.DebugFlag.NO_TUTORIAL))
            {
                EngineLog.Info("NO_TUTORIAL override, going straight to play panel");
                session.MarkTutorialComplete();
            }
            // At home he has learned to play.
            else if (NamedServer.Address is not null && SettingsManager.Instance["tutorial.main-gameplay"].AsBool) session.MarkTutorialComplete();
            else next = "first-time";
        }
        UIManager.SwitchToPanel(next, simultaneous: true);
        Qovlytics.Log(QAEv.LoadingSuccess, ClientReport.OfUser(session));
    }

    private static void GiveUp(LoadingTask task, SceneObject? background)
    {
        EngineLog.Warning("Loading aborted!");
        loadingInProgress = false;
        background?.SiblingIndex = 0;
        if (StaticData.masterClient is { } session)
        {
            // Filled before the session is stopped and dropped, as it takes the user's name and ID
            // from there.
            var report = ClientReport.OfUser(session);
            report["loading.errorMsg"] = task.Name;
            session.Stop();
            StaticData.masterClient = null;
            Qovlytics.Log(QAEv.LoadingFail, report);
        }
        // Forced, since _done is still false and AllowSwitch would refuse.
        UIManager.SwitchToPanel("login", force: true);
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LOADING_ERROR_RETRY"));
    }
}
