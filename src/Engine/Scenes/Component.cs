using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Zendria.Engine.Scenes;

/// <summary>
/// Behaviour of a scene object. Every hook may fail: the failure is logged and nothing else stops.
/// </summary>
public abstract class Component
{
    private SceneObject? _object;
    private List<Routine>? _routines;

    public SceneObject Object => _object ?? throw new InvalidOperationException("This component isn't part of an object yet.");

    public Transform Transform => Object.Transform;

    public GameApp App => Object.Scene.App;

    public bool IsDestroyed { get; private set; }

    /// <summary>A disabled component gets no frames. It is still created, and its routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            if (_object != null) Refresh();
        }
    } = true;

    /// <summary>Lower numbers are created, started and stepped first.</summary>
    public virtual int Order => 0;

    /// <summary>True while the component gets frames: enabled, and its object active.</summary>
    public bool IsRunning { get; private set; }

    internal bool IsCreated { get; set; }

    internal bool HadFirstFrame { get; set; }

    /// <summary>Where the frame drive keeps this component.</summary>
    internal int Slot { get; set; }

    internal int JoinedPhase { get; set; }

    /// <summary>Runs the routine's first step at once, then one step each frame until it or its owner's activity ends.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(steps, App.Clock);
        if (IsDestroyed || !Object.ActiveInHierarchy)
        {
            EngineLog.Error($"{GetType().Name} on \"{Object.Name}\" can't start a routine: its object is inactive.");
            routine.Stop();
            return routine;
        }
        routine.Resume();
        if (!routine.IsRunning) return routine;
        // The first step may have ended the owner.
        if (IsDestroyed || !Object.ActiveInHierarchy)
        {
            routine.Stop();
            return routine;
        }
        (_routines ??= []).RemoveAll(static r => !r.IsRunning);
        _routines.Add(routine);
        App.Lifecycle.Routines.Add(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (_routines == null) return;
        var stopping = _routines.ToArray();
        _routines.Clear();
        foreach (var routine in stopping) routine.Stop();
    }

    /// <summary>Removes this component only. See <see cref="SceneObject.Destroy"/> for the whole object.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Object.Remove(this);
        End();
    }

    /// <summary>Once, when the object first becomes active, even if the component is disabled.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Once, before the first frame in which the component runs.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void OnFrame() { }

    /// <summary>After all components had their frame and all routines their step.</summary>
    protected virtual void OnAfterFrame() { }

    /// <summary>The component begins or ceases to run: enabled, disabled, its object activated or deactivated.</summary>
    protected virtual void OnRunningChanged(bool running) { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnAppPause(bool paused) { }

    /// <summary>Returns false to hold the end of the app back.</summary>
    protected virtual bool OnQuitRequested() => true;

    /// <summary>For what the builder of the object must have set: a forgotten part fails by its name.</summary>
    protected static T Need<T>([NotNull] T? part, [CallerMemberName] string name = "") where T : class =>
        part ?? throw new InvalidOperationException($"{name} is needed, but was never set.");

    internal void Attach(SceneObject owner) => _object = owner;

    internal void CallFirstFrame() => OnFirstFrame();

    internal void CallFrame() => OnFrame();

    internal void CallAfterFrame() => OnAfterFrame();

    internal void CallAppPause(bool paused) => OnAppPause(paused);

    internal bool CallQuitRequested() => OnQuitRequested();

    internal void Create()
    {
        if (IsCreated || IsDestroyed || !Object.ActiveInHierarchy) return;
        IsCreated = true;
        Guard.Run(this, static c => c.OnCreated());
        Refresh();
    }

    internal void Refresh()
    {
        var active = !IsDestroyed && Object.ActiveInHierarchy;
        if (!active) StopRoutines();
        var running = active && Enabled && IsCreated;
        if (running == IsRunning) return;
        IsRunning = running;
        if (running) App.Lifecycle.Join(this);
        else App.Lifecycle.Leave(this);
        Guard.Run(this, running, static (c, on) => c.OnRunningChanged(on));
    }

    internal void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        Refresh();
        if (IsCreated) Guard.Run(this, static c => c.OnDestroyed());
    }
}
