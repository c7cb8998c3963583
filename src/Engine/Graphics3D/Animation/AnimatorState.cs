/*
 * Pairs a motion with the ways out of it, which are tried in the order in which To added them, so
 * the first open one wins.
 */
namespace Zendria.Engine.Graphics3D;

public sealed class AnimatorState
{
    private readonly AnimatorController _controller;
    private readonly List<AnimatorTransition> _transitions = [];

    internal AnimatorState(AnimatorController controller, string name, Motion motion) =>
        (_controller, Name, Motion) = (controller, name, motion);

    public string Name { get; }

    public Motion Motion { get; }

    public IReadOnlyList<AnimatorTransition> Transitions => _transitions;

    /// <summary>
    /// The result takes conditions by chaining; left without any, it is open at once.
    /// </summary>
    public AnimatorTransition To(AnimatorState target, float fade = 0.15f)
    {
        var transition = new AnimatorTransition(_controller, target, fade);
        _transitions.Add(transition);
        return transition;
    }
}
