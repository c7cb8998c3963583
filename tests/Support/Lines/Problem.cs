namespace Zendria.Support.Lines;

/// <summary>Something that no line excuses.</summary>
/// <param name="Seconds">When it has come to light.</param>
/// <param name="Kind">What was broken.</param>
/// <param name="Details">Of this evening.</param>
public sealed record Problem(double Seconds, string Kind, string Details = "")
{
    public override string ToString() => $"{Kind} {Details}".TrimEnd();
}
