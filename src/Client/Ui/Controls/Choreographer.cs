/*
 * Places an element by named states and blends between two of them over time. LocalInit reads the
 * states once and puts the element at the initial one; TransitionTo then sets a start and a goal,
 * and OnFrame moves it until the goal becomes the current state. Every layout goes through Fit,
 * which picks the values for a wide window, and Apply, which computes the position. States and
 * initial state must be set before LocalInit runs.
 */
namespace Zendria.Client.Ui;

/// <summary>Moves an element between named places on the screen.</summary>
public sealed partial class Choreographer : Component
{
    /// <summary>
    /// Filled by LocalInit and emptied by OnDestroyed, so that RefreshAll can reach the elements.
    /// </summary>
    private static readonly List<Choreographer> s_allInstances = [];

    private readonly Dictionary<string, CState> _stateMap = [];
    private CState? _currentState;
    private CState? _fromState;
    private CState? _toState;
    private bool _initDone;
    private bool _firstFrame;
    private bool _animating;
    private float _phase;
    private float _speed = 1;
    /// <summary>
    /// The parent's size at the last Apply; OnAfterFrame compares it with the present one.
    /// </summary>
    private Vector2 _room;

    public IReadOnlyList<CState> states { get; set; } = [];

    public string initialState { get; set; } = "";

    /// <summary>What is moved; this object's own rectangle if none is given.</summary>
    public RectTransform? myTransform { get; set; }

    /// <summary>Shown and hidden at the same pace, as the states say.</summary>
    public Shutter? myShutter { get; set; }

    public float defaultTransitionLength { get; set; } = 1;

    /// <summary>The last state that was reached.</summary>
    public string CurrentStateName => _currentState?.name ?? "";

    /// <summary>Lays all elements out anew, after the screen has changed its size.</summary>
    public static void RefreshAll()
    {
        s_allInstances.RemoveAll(static choreographer => choreographer.IsDestroyed);
        foreach (var choreographer in s_allInstances)
            if (choreographer._currentState is { } state) choreographer.Apply(choreographer.Fit(state));
    }

    public void TransitionTo(string stateName) => TransitionTo(stateName, defaultTransitionLength);

    public void TransitionTo(string stateName, float length)
    {
        // Needed here too, as the first transition may be asked for before OnCreated has run.
        LocalInit();
        if (!_stateMap.TryGetValue(stateName, out var state))
        {
            EngineLog.Error($"State \"{stateName}\" does not exist (transition to), object '{Object.Name}', states: {KnownNames}");
            return;
        }
        // Phase per second: a length of 0.5 gives 2. A length of zero or less ends the move at the
        // first step of time that counts.
        _speed = length > 0 ? 1 / length : float.MaxValue;
        (_phase, _firstFrame) = (0, !_animating);
        (_fromState, _toState, _animating) = (_currentState ?? state, state, true);
        if (myShutter is { } shutter) MoveShutter(shutter, state.visible);
    }

    protected override void OnCreated() => LocalInit();

    protected override void OnDestroyed() => s_allInstances.Remove(this);

    protected override void OnFrame()
    {
        if (!_animating || _fromState is not { } from || _toState is not { } to) return;
        // A move that starts from rest spends its first frame at phase 0, so the time before it
        // isn't counted.
        if (_firstFrame) _firstFrame = false;
        else _phase += App.Clock.Delta * _speed;
        if (_phase >= 1) (_phase, _currentState, _animating) = (1, to, false);
        // Both ends are fitted anew in each frame, so a window that turns wide during a move is
        // followed at once.
        Apply(Fit(from).BlendWith(Fit(to), Theme.Motions.Smooth(_phase)));
    }

    // The parent may get its new size later than the window.
    protected override void OnAfterFrame()
    {
        // During a move OnFrame lays the element out anyway, with the parent's size of that frame.
        if (_room != Room && _currentState is { } state && !_animating) Apply(Fit(state));
    }

    private Vector2 Room => Object.Parent?.Rect.Rect.Size ?? Vector2.Zero;

    private string KnownNames => string.Join(", ", _stateMap.Keys);

    private void LocalInit()
    {
        if (_initDone) return;
        _initDone = true;
        s_allInstances.Add(this);
        // Names must be unique, as Add throws on a second one.
        foreach (var state in states) _stateMap.Add(state.name, state);
        if (initialState.Length == 0)
            EngineLog.Error($"Initial state not specified, object '{Object.Name}', states: {KnownNames}");
        else if (!_stateMap.TryGetValue(initialState, out _currentState))
            EngineLog.Error($"State \"{initialState}\" does not exist. (initial state), object '{Object.Name}', states: {KnownNames}");
        else
            Apply(Fit(_currentState));
    }

    private CState Fit(CState state) =>
        App.Graphics.IsWide && state.wide is var (align, delta) ? state with { canvasAlign = align, delta = delta } : state;

    private void Apply(CState state)
    {
        var rect = myTransform ?? Object.Rect;
        var scale = rect.LocalScale;
        // The size as scaled: a width of 300 at scale 0.5 counts as 150.
        var size = new Vector2(rect.GetWidth() * scale.X, rect.GetHeight() * scale.Y);
        _room = Room;
        // For X, an offset of -20, half of a parent 1600 wide and half of an own width of 200 give
        // -20 + 800 + 100 = 880.
        rect.AnchoredPosition = state.delta + state.canvasAlign * _room + state.sizeAlign * size;
    }

    private void MoveShutter(Shutter shutter, bool visible)
    {
        shutter.speed = _speed;
        if (visible) shutter.Show();
        else shutter.Hide();
    }
}
