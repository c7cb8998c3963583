namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    /// <summary>What was the default until the newest rules object took its place.</summary>
    private static GameRules? _replacedDefault;

    /// <summary>For code that has no match at hand. Absent until <see cref="SetAsDefault"/> was called once.</summary>
    public static GameRules? DefaultRules { get; private set; }

    public void SetAsDefault() => ChangeDefault(this);

    internal static void ChangeDefault(GameRules? rules)
    {
        DefaultRules = rules;
        _replacedDefault = null;
    }

    private void ReplaceDefault()
    {
        if (DefaultRules is not null)
        {
            _replacedDefault = DefaultRules;
            DefaultRules = this;
        }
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
            if (DefaultRules == this && _replacedDefault is not null)
                ChangeDefault(completed ? this : _replacedDefault);
        }
    }
}
