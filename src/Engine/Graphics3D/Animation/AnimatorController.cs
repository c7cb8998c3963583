namespace Zendria.Engine.Graphics3D;

/// <summary>
/// A graph of states that any number of animators follow. Transitions from any state go first, in the order in which
/// they were added; then those of the current state. The first state added is where figures start.
/// </summary>
public sealed class AnimatorController(string name)
{
    private readonly List<AnimatorParameter> _parameters = [];
    private readonly Dictionary<string, AnimatorParameter> _byName = [];
    private readonly List<AnimatorState> _states = [];
    private readonly List<AnimatorTransition> _fromAny = [];

    public string Name { get; } = name;

    public IReadOnlyList<AnimatorParameter> Parameters => _parameters;

    public IReadOnlyList<AnimatorState> States => _states;

    public IReadOnlyList<AnimatorTransition> FromAnyState => _fromAny;

    public AnimatorController Add(AnimatorParameterKind kind, params ReadOnlySpan<string> names)
    {
        foreach (var parameter in names)
        {
            _parameters.Add(new AnimatorParameter(parameter, kind, _parameters.Count));
            _byName.Add(parameter, _parameters[^1]);
        }

        return this;
    }

    public AnimatorState AddState(string state, Motion motion)
    {
        var added = new AnimatorState(this, state, motion);
        _states.Add(added);
        return added;
    }

    public AnimatorTransition FromAny(AnimatorState target, float fade = 0.1f)
    {
        var transition = new AnimatorTransition(this, target, fade);
        _fromAny.Add(transition);
        return transition;
    }

    public AnimatorParameter? Find(string parameter) => _byName.GetValueOrDefault(parameter);

    internal AnimatorParameter Require(string parameter) =>
        Find(parameter) ?? throw new ArgumentException($"Controller '{Name}' has no parameter '{parameter}'.");
}
