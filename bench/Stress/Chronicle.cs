/*
 * Keeps a log of what users report, together with the harm done shortly before, and counts the
 * reports by kind. TellHarm reports a harm through Tell and then remembers it, so later lines can
 * name it and IsHarmed can excuse a failure. Tell, TellHarm, IsHarmed and Count share the lock on
 * the file's writer, which guards the harm and the counts as well as the file.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Zendria.Bench.Stress;

/// <summary>What all users have seen, each line with what had been done to them before, so that one can tell whether it was true.</summary>
internal sealed partial class Chronicle(string file) : IDisposable
{
    public const string Fault = "FAULT", Backend = "backend";

    /// <summary>
    /// Seconds for which a harm is still mentioned after its end.
    /// </summary>
    private const int Memory = 60;

    /// <summary>
    /// Flushed with each line, so the file is complete up to the last one even if the process dies.
    /// </summary>
    private readonly StreamWriter _file = new(file) { AutoFlush = true };
    private readonly List<(DateTime Start, DateTime End, string Whom, string What)> _harm = [];
    private readonly SortedDictionary<string, int> _counts = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, string> _names = [];

    public bool HasFaults => _counts.Keys.Any(static what => what.StartsWith(Fault, StringComparison.Ordinal));

    /// <summary>From now on an account has its user's name.</summary>
    public void Name(string account, string user) => _names[account] = user;

    /// <summary>Counts it, and writes it down.</summary>
    public void Tell(string who, string situation, string what)
    {
        lock (_file)
        {
            what = Rename(what);
            // Reports that differ just in numbers are one kind: "lost 3 of 17" counts as "lost #
            // of #". Names are replaced before, while an account's digits can still be recognised.
            var kind = Number().Replace(what, "#");
            _counts[kind] = _counts.GetValueOrDefault(kind) + 1;
            var now = DateTime.UtcNow;
            // Measured from the end, which may lie ahead, so lasting harm is included. What began
            // 65 s ago and took 10 s is still listed, as "65 s ago".
            var harm = _harm.Where(harm => (now - harm.End).TotalSeconds < Memory).Select(harm => $"{harm.Whom} {harm.What} {(now - harm.Start).TotalSeconds:0} s ago");
            _file.WriteLine($"{now:HH:mm:ss} {who} [{Rename(situation)}] {what} <- {string.Join("; ", harm)}");
        }
    }

    public void TellHarm(string whom, string situation, string what, double seconds = 0)
    {
        // Told before it is remembered, or the line would name itself as its cause. "game" stands
        // in for the user, so that the counts aren't split by person.
        Tell(whom, situation, $"{(whom == Backend ? Backend : "game")} {what}{(situation.StartsWith("match ", StringComparison.Ordinal) ? " in a match" : "")}");
        lock (_file)
            _harm.Add((DateTime.UtcNow, DateTime.UtcNow.AddSeconds(seconds), whom, seconds > 0 ? string.Create(CultureInfo.InvariantCulture, $"{what} for {seconds:0} s") : what));
    }

    /// <summary>Whether somebody's game or its backend suffers, or has done so since then.</summary>
    public bool IsHarmed(string who, DateTime since)
    {
        lock (_file) return _harm.Exists(harm => harm.End > since && (harm.Whom == who || harm.Whom == Backend));
    }

    public int Count(string what)
    {
        // Takes the kind as it is counted, with # for numbers.
        lock (_file) return _counts.GetValueOrDefault(what);
    }

    public void Print()
    {
        foreach (var (what, count) in _counts) Console.WriteLine($"{count,6} {what}");
    }

    public void Dispose() => _file.Dispose();

    private string Rename(string text) => _names.Aggregate(text, static (text, name) => text.Replace(name.Key, name.Value));

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
