using System.Collections.Concurrent;
using System.Globalization;
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Engine;

namespace Zendria.Bench.Stress;

/// <summary>
/// One run of the game, in a process of its own: a user comes, plays for a while and closes it. It tells each thing that he sees
/// in a line, and obeys lines that come in: seconds without a connection, or <see cref="Close"/>.
/// </summary>
internal sealed class Visit : IDisposable
{
    /// <summary>Kinds of lines: where he is now, who he is, and what he sees or does.</summary>
    public const string Situation = "situation", Account = "account", Event = "event";

    /// <summary>Between a line's kind and its text. Libraries write lines of their own.</summary>
    public const char Separator = '\t';

    public const string Comparing = "comparing accounts", Close = "close";

    private const double StepSeconds = 1.0 / 60, LongestLag = 0.1, LongestFarewell = 480, LongestCut = 70;

    private readonly RunningGame _game;
    private readonly CutLine _line;
    private readonly Visitor _visitor;
    private readonly StreamWriter _log;
    private readonly TextWriter _output;
    private readonly ConcurrentQueue<string> _orders = [];
    private string _situation = "";
    private double _nextStep;
    private bool _wasClosed, _hasFailed;

    private Visit(string folder, string backendFolder, bool isCurious, TextWriter output)
    {
        Directory.CreateDirectory(folder);
        _output = output;
        _log = new(Path.Combine(folder, "visits.log"), append: true) { AutoFlush = true };
        EngineLog.Hook += Write;
        _game = new(RunningGame.WithoutWindow(folder), backendFolder);
        NetWrapper.Transport = _line = new(NetWrapper.Transport);
        _visitor = new(_game, new Random(), isCurious, Tell) { MeetsOthers = true };
    }

    private double Time => _game.App.Clock.RealTime;

    /// <summary>What the process does.</summary>
    public static void Run(string folder, string backendFolder, bool isCurious, double seconds)
    {
        using var silence = new SilentLog();
        using var visit = new Visit(folder, backendFolder, isCurious, silence.Output);
        new Thread(visit.Listen) { IsBackground = true }.Start();
        visit.Play(seconds);
    }

    public void Dispose()
    {
        _game.Dispose();
        EngineLog.Hook -= Write;
        _log.Dispose();
    }

    private void Listen()
    {
        while (Console.In.ReadLine() is { } order) _orders.Enqueue(order);
        // Whoever has started it is gone.
        Environment.Exit(1);
    }

    private void Play(double seconds)
    {
        // He finds his account as the last visit has left it, however that ended.
        if (!GoHome()) return;
        CompareAccount();
        _visitor.IsTired = false;
        while (Time < seconds && !IsOver()) Step();
        if (GoHome()) CompareAccount();
    }

    private bool GoHome()
    {
        _visitor.IsTired = true;
        for (var end = Time + LongestFarewell; Time < end && !IsOver(); Step())
            if (_visitor.IsHome && !_game.App.IsQuitting) return true;
        if (!IsOver()) Tell($"{Chronicle.Fault}: never came home from {_visitor.Situation}");
        return false;
    }

    private bool IsOver()
    {
        if (_hasFailed) return true;
        if (_game.App.IsQuitting && !_wasClosed) Tell($"{Chronicle.Fault}: the game has ended itself at {_visitor.Situation}");
        else if (_visitor.IsStuck) Tell($"{Chronicle.Fault}: stuck at {_visitor.Situation}");
        else return _game.App.IsQuitting;
        return _hasFailed = true;
    }

    private void Step()
    {
        // A game that was frozen doesn't make up for it.
        _nextStep = Math.Max(_nextStep + StepSeconds, Time - LongestLag);
        if (_nextStep - Time is > 0 and var rest) Thread.Sleep(TimeSpan.FromSeconds(rest));
        while (_orders.TryDequeue(out var order)) Obey(order);
        _game.App.Step();
        if (_game.App.IsQuitting) return;
        _visitor.Act();
        if (_visitor.Situation != _situation) Tell(Situation, _situation = _visitor.Situation);
    }

    private void Obey(string order)
    {
        if (double.TryParse(order, CultureInfo.InvariantCulture, out var seconds))
        {
            _line.Cut(seconds);
            return;
        }
        _wasClosed = true;
        _game.App.Quit();
    }

    // A new log-in brings all that the backend knows.
    private void CompareAccount()
    {
        var session = StaticData.masterClient!;
        Tell(Account, session.UserID);
        Tell(Situation, Comparing);
        // His line may just have been cut, and what got lost is asked for anew.
        string? fault;
        for (var end = Time + LongestCut; ;)
        {
            for (var next = Time + 10; Time < next;) Step();
            // He was told to close the game just before.
            if (_game.App.IsQuitting) return;
            fault = FindDifference(session);
            if (fault is null || Time > end) break;
        }
        Tell(fault is null ? "accounts compared" : $"{Chronicle.Fault}: {fault}");
        Tell(Situation, _situation);
    }

    private string? FindDifference(MasterClient session)
    {
        var again = LogInAgain(session);
        if (!again.IsConnected) return "no second log-in";
        var (own, right) = (Standing.Of(session), Standing.Of(again));
        return own == right ? null : $"the game shows {own}, the backend has {right}";
    }

    private MasterClient LogInAgain(MasterClient session)
    {
        var again = new MasterClient(null);
        again.ConnectWithSavedTokens(session.StoredLoginInfo);
        for (var end = Time + 30; !again.IsConnected && !again.IsDead && Time < end; again.Update()) Step();
        return again;
    }

    private void Tell(string kind, string text) => _output.WriteLine($"{kind}{Separator}{text.Replace(Separator, ' ')}");

    private void Tell(string what)
    {
        lock (_log)
        {
            Tell(Event, what);
            _log.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} === {what}");
        }
    }

    private void Write(LogEntry entry)
    {
        lock (_log)
        {
            _log.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} {entry.Kind} {entry.Text}");
            if (entry.Kind != LogKind.Exception) return;
            _log.WriteLine(entry.StackTrace);
            Tell($"{Chronicle.Fault}: {entry.Text.ReplaceLineEndings(" ")}");
        }
    }
}
