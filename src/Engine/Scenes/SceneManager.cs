namespace Zendria.Engine.Scenes;

public sealed class SceneManager
{
    private readonly GameApp _app;
    private readonly Dictionary<int, Action<Scene>> _builders = [];
    private Action? _pending;

    internal SceneManager(GameApp app)
    {
        _app = app;
        Active = new Scene(app);
        Lasting = new Scene(app);
    }

    public Scene Active { get; private set; }

    /// <summary>Index of the active scene; -1 if it was never registered.</summary>
    public int ActiveIndex { get; private set; } = -1;

    /// <summary>Objects that outlive the change of scenes. See <see cref="SceneObject.KeepAcrossScenes"/>.</summary>
    public Scene Lasting { get; }

    internal bool InStep { get; set; }

    public void Register(int index, Action<Scene> builder) => _builders[index] = builder;

    /// <summary>Replaces the active scene, once the current frame's work is done.</summary>
    public void Load(int index)
    {
        if (!_builders.TryGetValue(index, out var builder))
            throw new ArgumentOutOfRangeException(nameof(index), index, "No scene is registered with this index.");
        Request(index, builder);
    }

    public void Load(Action<Scene> builder) => Request(-1, builder);

    /// <summary>The first component of this type on an active object of any scene.</summary>
    public T? Find<T>() where T : class => Active.Find<T>() ?? Lasting.Find<T>();

    internal void LoadPending()
    {
        // A scene that loads another one while it is built gets its wish here as well.
        while (_pending is { } load)
        {
            _pending = null;
            load();
        }
    }

    internal void Clear()
    {
        Active.Clear();
        Lasting.Clear();
    }

    private void Request(int index, Action<Scene> builder)
    {
        if (InStep)
        {
            // Whoever asks isn't there any more to hear of a failure.
            _pending = () => Replace(index, scene => Guard.Run(scene, builder));
            return;
        }
        InStep = true;
        try
        {
            Replace(index, builder);
            LoadPending();
        }
        finally
        {
            InStep = false;
        }
    }

    private void Replace(int index, Action<Scene> builder)
    {
        var hadScene = Active.Roots.Count > 0;
        Active.Clear();
        Active = new Scene(_app);
        ActiveIndex = index;
        // Pictures and meshes lie where the collector doesn't see them grow, and nothing moves now that would stop.
        if (hadScene) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        _app.Lifecycle.Build(Active, builder);
    }
}
