namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    private static GameRules? s_processDefault;

    /// <summary>
    /// For code that has no match at hand. Each thread has its own, so that matches on several threads don't disturb
    /// each other; one without takes the process's. Absent until <see cref="SetAsDefault"/> was called once.
    /// </summary>
    public static GameRules? DefaultRules => OwnDefault is { } own ? own.Rules : s_processDefault;

    /// <summary>For this thread, and for all that have no default of their own.</summary>
    public void SetAsDefault()
    {
        s_processDefault = this;
        ChangeDefault(this);
    }

    /// <summary>None as long as this thread goes by the process's default.</summary>
    [field: ThreadStatic]
    internal static ThreadDefault? OwnDefault { get; set; }

    /// <summary>For this thread only.</summary>
    internal static void ChangeDefault(GameRules? rules) => OwnDefault = new ThreadDefault(rules);

    private void ReplaceDefault()
    {
        if (DefaultRules is { } replaced) OwnDefault = new ThreadDefault(this, replaced);
    }

    /// <summary>
    /// New rules become the default before anything is read into them. When that reading fails,
    /// the earlier default comes back: nobody should be left with half-read rules.
    /// </summary>
    private void ReadOrRestoreDefault(Action read)
    {
        var completed = false;
        try
        {
            read();
            completed = true;
        }
        finally
        {
            if (OwnDefault is { Replaced: { } replaced } own && own.Rules == this) ChangeDefault(completed ? this : replaced);
        }
    }

    /// <param name="Replaced">What was the default until the newest rules object took its place.</param>
    internal sealed record ThreadDefault(GameRules? Rules, GameRules? Replaced = null);
}
