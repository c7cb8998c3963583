using Zendria.Engine.Audio;
using Zendria.Engine.Input;
using Zendria.Engine.Platform;
using Zendria.Engine.Storage;
using Zendria.Engine.Time;

namespace Zendria.Engine;

/// <summary>The running game. A host makes it and drives it with <see cref="Step"/>, 60 times a second.</summary>
public sealed partial class GameApp : IDisposable
{
    public const float StepSeconds = 1f / 60;

    private static GameApp? s_current;
    private IFrameSystem[] _stepped = [];
    private readonly Dictionary<Type, object> _systems = [];
    private bool _disposed;

    public GameApp(GameClock clock)
    {
        s_current = this;
        Clock = clock;
        Lifecycle = new Lifecycle(clock);
        Scenes = new SceneManager(this);
    }

    public static GameApp Current => s_current ?? throw new InvalidOperationException("No app is running.");

    public static bool IsRunning => s_current != null;

    public GameClock Clock { get; }

    public SceneManager Scenes { get; }

    public InputState Input { get; } = new();

    public Display Graphics { get; } = new();

    public AudioMixer Audio { get; init; } = new();

    public PrefStore Prefs { get; init; } = new();

    public PlatformServices Platform { get; init; } = new();

    public bool IsPaused { get; private set; }

    /// <summary>The user works with this window, and not with another program's. The host keeps it up to date.</summary>
    public bool HasFocus { get; set; } = true;

    /// <summary>Set once every component has allowed to quit; the host then ends.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>While somebody waits for work that is spread over steps: they follow each other without a pause, and with fewer pictures.</summary>
    public bool IsHurried { get; set; }

    internal Lifecycle Lifecycle { get; }

    /// <summary>The app's one <typeparamref name="T"/>, made at first use. It is stepped if it is an <see cref="IFrameSystem"/>.</summary>
    public T System<T>(Func<GameApp, T> create) where T : class
    {
        if (_systems.TryGetValue(typeof(T), out var known)) return (T)known;
        var system = create(this);
        _systems.Add(typeof(T), system);
        // A new list, because the old one may be running. The order of equals stays.
        if (system is IFrameSystem stepped) _stepped = [.. _stepped.Append(stepped).OrderBy(static known => known.Order)];
        return system;
    }

    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        Scenes.Clear();
        foreach (var system in _systems.Values) (system as IDisposable)?.Dispose();
        Audio.Dispose();
        Prefs.Flush();
        if (s_current == this) s_current = null;
    }
}
