using Zendria.Engine.Time;

namespace Zendria.Engine.Scenes;

/// <summary>Drives the components of all scenes through their moments. Allocates nothing per frame.</summary>
internal sealed class Lifecycle(GameClock clock)
{
    private readonly FrameList _running = new();
    private List<Component> _uncreated = [];
    private List<Component> _newcomers = [];
    private List<Component> _batch = [];
    private int _buildDepth;

    public RoutineList Routines { get; } = new(clock);

    /// <summary>Called for each new component: whoever has to look after something needn't wait until a whole scene is built.</summary>
    public Action? Building { get; set; }

    /// <summary>While anything is built, nothing in it is created: the parts of a tree find each other complete.</summary>
    public void Build<T>(T target, Action<T> build)
    {
        _buildDepth++;
        try
        {
            build(target);
        }
        finally
        {
            if (--_buildDepth == 0) CreateAll();
        }
    }

    /// <summary>Creates the component at once, or at the end of what is being built.</summary>
    public void Create(Component component)
    {
        Building?.Invoke();
        if (_buildDepth > 0) _uncreated.Add(component);
        else component.Create();
    }

    public void Join(Component component)
    {
        _running.Add(component);
        if (!component.HadFirstFrame) _newcomers.Add(component);
    }

    public void Leave(Component component) => _running.Remove(component);

    public void RunFrame()
    {
        RunFirstFrames();
        _running.Run(static component => component.CallFrame());
        Routines.ResumeAll();
        // What appeared during the frame still gets its after-frame step, so it is drawn as it should start.
        RunFirstFrames();
        _running.Run(static component => component.CallAfterFrame());
        _running.Compact();
    }

    public void TellPaused(bool paused) =>
        _running.Run(paused ? static component => component.CallAppPause(true) : static component => component.CallAppPause(false));

    public bool MayQuit()
    {
        var allowed = true;
        _running.Run(component => allowed &= component.CallQuitRequested());
        return allowed;
    }

    private void CreateAll()
    {
        var created = _uncreated;
        _uncreated = [];
        SortByOrder(created);
        foreach (var component in created) component.Create();
    }

    private void RunFirstFrames()
    {
        while (_newcomers.Count > 0)
        {
            (_newcomers, _batch) = (_batch, _newcomers);
            SortByOrder(_batch);
            foreach (var component in _batch)
            {
                if (!component.IsRunning || component.HadFirstFrame) continue;
                component.HadFirstFrame = true;
                Guard.Run(component, static c => c.CallFirstFrame());
            }
            _batch.Clear();
        }
    }

    // Keeps the order of equals, and is quick because nearly all are equal.
    private static void SortByOrder(List<Component> components)
    {
        for (var i = 1; i < components.Count; i++)
        {
            var moved = components[i];
            var at = i;
            for (; at > 0 && components[at - 1].Order > moved.Order; at--) components[at] = components[at - 1];
            components[at] = moved;
        }
    }
}
