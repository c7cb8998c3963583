using System.Diagnostics;
using System.Globalization;
using Zendria.Bench.Backend;

namespace Zendria.Bench.Stress;

/// <summary>Somebody who plays in one visit after the other, each a process of its own, always with the same files.</summary>
internal sealed class StressUser(string name, string folder, string backendFolder, bool isCurious, MachineClock clock, Chronicle chronicle)
{
    public const string CameBack = "matches that somebody came back into";

    private Process? _visit;
    private string? _account;
    private bool _wasKilled;

    /// <summary>The id of the match in which his game was killed last. Those that run in the game itself have none.</summary>
    private string _diedIn = "";

    private DateTime? _lastRetry;

    public string Name => name;

    /// <summary>None between his visits.</summary>
    public string? Situation { get; private set; }

    /// <summary>Nobody kills or closes his game: it shows whether a long visit grows.</summary>
    public bool StaysLong { get; init; }

    public bool IsInMatch => Situation?.StartsWith("match ", StringComparison.Ordinal) == true;

    /// <summary>He plays another user in a league: the match for which all this is done.</summary>
    public bool IsInDerby => Situation?.Contains(Visitor.Derby) == true;

    public bool IsComparing => Situation == Visit.Comparing;

    /// <summary>Of those who have never bought anything: what they have comes from matches.</summary>
    public string? ModestAccount => isCurious ? null : _account;

    /// <summary>Megabytes of the present visit, one figure a minute.</summary>
    public List<long> Footprints { get; } = [];

    public async Task Live(DateTime end, double longestVisit)
    {
        while ((end - DateTime.UtcNow).TotalSeconds is > 20 and var rest)
        {
            var seconds = StaysLong ? rest : Math.Min(rest, longestVisit * (0.3 + 0.7 * Random.Shared.NextDouble()));
            string[] arguments = [typeof(StressUser).Assembly.Location, "visit", folder, backendFolder, $"{isCurious}", seconds.ToString(CultureInfo.InvariantCulture)];
            var start = new ProcessStartInfo("dotnet", arguments) { RedirectStandardInput = true, RedirectStandardOutput = true };
            // As the game in its window keeps pictures: pages of their own go back to the system.
            (start.Environment["MALLOC_MMAP_THRESHOLD_"], start.Environment["MALLOC_TRIM_THRESHOLD_"]) = ($"{256 << 10}", $"{16 << 20}");
            clock.GiveTo(start);
            using var process = Process.Start(start)!;
            (_visit, _wasKilled, _lastRetry) = (process, false, null);
            Footprints.Clear();
            using (new Timer(_ => Weigh(), null, TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(1)))
            {
                var output = Listen(process.StandardOutput);
                await process.WaitForExitAsync();
                // A backend that it has started keeps the output open.
                await Task.WhenAny(output, Task.Delay(500));
            }
            Situation = null;
            Tell(process.ExitCode == 0 || _wasKilled ? "visits" : $"{Chronicle.Fault}: a game has crashed, code {process.ExitCode}");
        }
    }

    public void Kill()
    {
        chronicle.TellHarm(name, Situation!, "killed");
        (_wasKilled, _diedIn) = (true, IsInMatch ? Situation!.Split(' ', ',')[2] : "");
        _visit!.Kill();
    }

    public Task Freeze(double seconds)
    {
        chronicle.TellHarm(name, Situation!, "frozen", seconds);
        return _visit!.Freeze(seconds);
    }

    public void Cut(double seconds)
    {
        chronicle.TellHarm(name, Situation!, "cut off", seconds);
        _visit!.StandardInput.WriteLine(seconds.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>As by the window's button.</summary>
    public void Close()
    {
        chronicle.TellHarm(name, Situation!, "closed");
        _visit!.StandardInput.WriteLine(Visit.Close);
    }

    private async Task Listen(StreamReader output)
    {
        while (await output.ReadLineAsync() is { } line)
            if (line.Split(Visit.Separator) is [var kind, var text]) Hear(kind, text);
    }

    private void Hear(string kind, string text)
    {
        switch (kind)
        {
            case Visit.Situation:
                Situation = text;
                if (text.StartsWith("play", StringComparison.Ordinal)) _lastRetry = null;
                if (_wasKilled || _diedIn.Length == 0 || !text.Contains(_diedIn)) break;
                _diedIn = "";
                Tell(CameBack);
                break;
            case Visit.Account:
                if (_account != null && _account != text) Tell($"{Chronicle.Fault}: his team is lost");
                chronicle.Name(_account = text, name);
                break;
            case Visit.Event:
                Tell(text);
                if (text != Visitor.PressedRetry) break;
                if (_lastRetry is { } last && !chronicle.IsHarmed(name, last)) Tell($"{Chronicle.Fault}: one Retry was not enough");
                _lastRetry = DateTime.UtcNow;
                break;
        }
    }

    private void Tell(string what) => chronicle.Tell(name, Situation ?? "away", what);

    private void Weigh()
    {
        if (_visit is not { HasExited: false } visit) return;
        visit.Refresh();
        Footprints.Add(visit.WorkingSet64 >> 20);
    }
}
