/*
 * Tests LogCapture, which keeps recent log lines in memory and writes them to a file in a given
 * folder. xUnit creates a new instance for each test, so each has its own temporary folder and
 * capture, and Dispose deletes the folder with its contents. Entries go in through Add and are
 * then compared in the ring, in the file or in both.
 */
using Zendria.Engine;
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.Ui;

public sealed class LogCaptureTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("zendria-log").FullName;
    private readonly LogCapture _log;

    public LogCaptureTests() => _log = new LogCapture(_folder, new ManualTime(), static () => "build 12 @ desktop, main branch");

    /// <summary>
    /// Fails unless the folder holds exactly one log file, so it does not suit a test that puts
    /// older logs there.
    /// </summary>
    private string[] FileLines => File.ReadAllLines(Assert.Single(Directory.GetFiles(_folder, "ZD_LOG_*.log")));

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void The_ring_keeps_the_last_hundred_lines_and_the_file_all()
    {
        Assert.Empty(_log.GetMessages());
        for (var i = 1; i <= 150; i++) _log.Add(new LogEntry(LogKind.Info, $"line {i}", ""), i);
        var lines = _log.GetMessages();
        // Of 150 lines the first 50 drop out, and 150 seconds read as 2 minutes 30.
        Assert.Equal((100, "[000:51.000|L] line 51", "[002:30.000|L] line 150"), (lines.Count, lines[0], lines[^1]));
        Assert.Equal(151, FileLines.Length);
        Assert.StartsWith("=== Zendria, build 12 @ desktop, main branch, timestamp : ", FileLines[0]);
    }

    [Fact]
    public void Lines_carry_the_time_of_the_main_thread_and_their_level()
    {
        _log.Add(new LogEntry(LogKind.Info, "early", ""), null);
        _log.Add(new LogEntry(LogKind.Warning, "warning", ""), 75.5f);
        _log.Add(new LogEntry(LogKind.Error, "error", "stack"), null);
        _log.Add(new LogEntry(LogKind.Exception, "exception", "trace"), 3725.25f);
        // An entry without a time takes that of the last timed one, or zero before any. Minutes
        // run on past 60: 3725.25 seconds are 62 minutes and 5.25 seconds. The newest entry still
        // lacks its trace, which appears once another entry follows.
        Assert.Equal(
            ["[000:00.000|L] early", "[001:15.500|W] warning", "[001:15.500|E] error\nstack", "[062:05.250|X] exception"], _log.GetMessages());
        _log.Add(new LogEntry(LogKind.Error, "again", "stack"), null);
        Assert.Equal(["[001:15.500|E] error", "stack", "[062:05.250|X] exception", "trace", "[062:05.250|E] again"], FileLines[^5..]);
    }

    [Fact]
    public void Threads_do_not_tear_lines_and_the_file_has_the_order_of_the_ring()
    {
        // 80 lines fit into the ring of 100, so none drops out and both orders can be compared
        // whole.
        Parallel.For(0, 80, i => _log.Add(new LogEntry(LogKind.Info, $"line {i}", ""), null));
        Assert.Equal(_log.GetMessages(), FileLines[1..]);
    }

    [Fact]
    public void A_new_run_forgets_only_the_oldest_ones()
    {
        for (var i = 10; i < 40; i++) File.WriteAllText(Path.Combine(_folder, $"ZD_LOG_00_01_01_00_00_{i}.log"), "");
        File.WriteAllText(Path.Combine(_folder, "settings"), "");
        _log.Add(new LogEntry(LogKind.Info, "line", ""), 1);
        var names = Directory.GetFiles(_folder).Select(Path.GetFileName).Order(StringComparer.Ordinal).ToList();
        // Logs 10 to 20 are gone: 19 old ones and the new one make 20, and the unrelated file
        // survives.
        Assert.Equal((21, "ZD_LOG_00_01_01_00_00_21.log", "settings"), (names.Count, names[0], names[^1]));
    }

    [Fact]
    public void What_servers_send_does_not_fill_memory_or_disk()
    {
        EngineLog.Hook += Take;
        EngineLog.Info(new string('x', 3_000_000));
        EngineLog.Hook -= Take;
        Assert.InRange(_log.GetMessages()[^1].Length, 4000, 4050);
        // These are 52 million characters; the file closes with its last notice after roughly 48
        // to 50 million.
        for (var i = 0; i < 13_000; i++) _log.Add(new LogEntry(LogKind.Info, new string('x', 4000), ""), 1);
        Assert.Equal("=== This log is full ===", FileLines[^1]);
        Assert.InRange(FileLines.Length, 12_000, 12_500);

        void Take(LogEntry entry) => _log.Add(entry, 1);
    }

    [Fact]
    public void A_file_that_cannot_be_written_ends_only_the_file()
    {
        // A plain file stands where the folder should be, so no log can be created inside it.
        var file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        var log = new LogCapture(file, new ManualTime(), static () => "");
        log.Add(new LogEntry(LogKind.Info, "line", ""), 1);
        Assert.Single(log.GetMessages());
    }
}
