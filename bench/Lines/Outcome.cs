using Zendria.Support.Lines;

namespace Zendria.Bench.Lines;

/// <summary>What is left of an evening once it is over.</summary>
/// <param name="Seconds">That it has taken, in its own time and in ours.</param>
/// <param name="Hash">The same for evenings that went the same way.</param>
/// <param name="Happened">How often each thing was done, and has happened to a line or a match.</param>
/// <param name="Log">Its plan and its steps; without problems only if somebody wants to read them.</param>
internal sealed record Outcome(int Seed, (double Own, double Real) Seconds, long Hash, IReadOnlyList<Problem> Problems, IReadOnlyDictionary<string, int> Happened, IReadOnlyList<string> Log)
{
    public override string ToString() => FormattableString.Invariant(
        $"{Seed}: {(Problems.Count == 0 ? "well" : "BROKEN")}, {Seconds.Own:0} s in {Seconds.Real:0.0}, {Hash:x}");
}
