namespace Zendria.Core.Model;

/// <summary>Puts this thread's default rules back at its end, for work that only looks into other rules.</summary>
public sealed class DefaultRulesScope : IDisposable
{
    private readonly GameRules.ThreadDefault? _previous = GameRules.OwnDefault;

    public DefaultRulesScope()
    {
    }

    /// <param name="rules">The default until the end of the scope.</param>
    public DefaultRulesScope(GameRules? rules) => GameRules.ChangeDefault(rules);

    public void Dispose() => GameRules.OwnDefault = _previous;
}
