/*
 * Starts the client against a backend in a given folder and gives a visitor eyes and hands for it.
 * The constructor connects the transport to the backend and loads the client's first scene; then a
 * caller reads Place and Buttons and answers with Press, which goes through the app's input. The
 * transport and the UI manager are static, so there can be only one running game in a process at a
 * time.
 */
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine;
using Zendria.Engine.Input;
using Zendria.Engine.Storage;
using Zendria.Engine.Time;

namespace Zendria.Bench.Stress;

/// <summary>The whole game with a backend of its own, as a user sees and operates it.</summary>
internal sealed class RunningGame : IDisposable
{
    private readonly List<SceneObject> _hits = [];
    /// <summary>
    /// Kept here because NetWrapper.Transport may be replaced, as Visit does by wrapping it, and
    /// Dispose still has to reach this one.
    /// </summary>
    private readonly HttpTransport _transport;

    public RunningGame(GameApp app, string backendFolder)
    {
        (App, Backend) = (app, new(backendFolder));
        // The transport is set and the scenes are registered before the first one is loaded, which
        // may need both.
        NetWrapper.Transport = _transport = new(TimeSpan.FromSeconds(30), Backend);
        GameScenes.Register(App.Scenes);
        App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    }

    /// <summary>Runs it as in its window, but without one.</summary>
    public static GameApp WithoutWindow(string folder) => new(new GameClock(TimeProvider.System))
    {
        Prefs = new PrefStore(Path.Combine(folder, "prefs.json")),
        Platform = new() { DataFolder = folder },
    };

    public GameApp App { get; }

    public LocalBackendProcess Backend { get; }

    public static UIManager Hub => UIManager.instance!;

    /// <summary>
    /// Whatever scene is active other than the client's counts as a match.
    /// </summary>
    public bool IsInMatch => App.Scenes.ActiveIndex != StaticData.CLIENT_SCENE_ID;

    /// <summary>The screen's name, or the match's state.</summary>
    public string Place => IsInMatch ? $"match {MatchDirector.netClient?.State}" : Hub.CurrentPanel?.Tab.tabName ?? "nowhere";

    /// <summary>What the user could press now.</summary>
    public List<Button> Buttons => [.. App.Scenes.Active.Roots.Where(static root => root.ActiveSelf).SelectMany(static root => root.GetComponentsInChildren<Button>()).Where(CanBePressed)];

    public void Press(Component target) => Press(MiddleOf(target));

    /// <summary>
    /// The pointer moves first, so that the press falls on the point and not where the last one
    /// was.
    /// </summary>
    public void Press(Vector2 point)
    {
        App.Input.Move(point);
        App.Input.Press(MouseButton.Left);
        App.Input.Release(MouseButton.Left);
    }

    public void Press(Key key)
    {
        App.Input.Press(key);
        App.Input.Release(key);
    }

    /// <summary>
    /// The first object hit decides. If it is the button's label, the walk up its parents reaches
    /// the button; if it is a dialog in front, the walk misses it and the answer is false, as it is
    /// when nothing is hit.
    /// </summary>
    public bool CanBePressed(Button button)
    {
        if (!button.IsInteractable) return false;
        EventSystem.Of(App).FindAll(MiddleOf(button), _hits);
        for (var hit = _hits.FirstOrDefault(); hit != null; hit = hit.Parent)
            if (hit == button.Object) return true;
        return false;
    }

    /// <summary>
    /// The app goes first and the backend last, as each uses what is disposed after it.
    /// </summary>
    public void Dispose()
    {
        App.Dispose();
        _transport.Dispose();
        Backend.Dispose();
    }

    private static Vector2 MiddleOf(Component target)
    {
        var middle = target.Transform.ToWorld(new Vector3(target.Object.Rect.Rect.Center, 0));
        return new(middle.X, middle.Y);
    }
}
