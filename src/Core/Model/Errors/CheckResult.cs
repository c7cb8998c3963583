namespace Zendria.Core.Model;

/// <summary>The outcome of a check that reports a failure instead of throwing. Reads as a bool.</summary>
public sealed class CheckResult(bool ok, string message)
{
    public static readonly CheckResult OK = new();
    public static readonly CheckResult Fail = new(false);

    public CheckResult() : this(true)
    {
    }

    public CheckResult(string message) : this(false, message)
    {
    }

    public CheckResult(bool ok) : this(ok, "")
    {
    }

    public bool IsOK { get; } = ok;

    public string Message { get; } = message;

    public static implicit operator bool(CheckResult result) => result.IsOK;
}
