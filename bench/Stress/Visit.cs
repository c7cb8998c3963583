using Zendria.Bench.Backend;
using Zendria.Client.Backend;
using Zendria.Engine;
using Zendria.LocalBackend.Tests.Online;

namespace Zendria.Bench.Stress;

/// <summary>One run of the game, in a process of its own: a user comes, plays for a while and closes it.</summary>
internal sealed class Visit : IDisposable
{
    public const string Fault = "FAULT", LivesOnMatches = "lives on matches alone: ";

    private const double StepSeconds = 1.0 / 60, LongestFarewell = 480;

    private readonly RunningGame _game;
    private readonly Visitor _visitor;
    private readonly StreamWriter _log;
    private readonly Random _chance = new();
    private readonly bool _isCurious;
    private readonly double _secondsBetweenKills;
    private double _nextKill;

    private Visit(string folder, string backendFolder, bool isCurious, double secondsBetweenKills)
    {
        Directory.CreateDirectory(folder);
        _log = new(Path.Combine(folder, "visits.log"), append: true) { AutoFlush = true };
        EngineLog.Hook += Write;
        _game = new(RunningGame.WithoutWindow(folder), backendFolder);
        _visitor = new(_game, _chance, isCurious);
        (_isCurious, _secondsBetweenKills) = (isCurious, secondsBetweenKills);
        PlanKill();
    }

    /// <summary>What the process does. It tells in lines what the user has seen, and whether his account is right.</summary>
    public static void Run(string folder, string backendFolder, bool isCurious, double seconds, double secondsBetweenKills)
    {
        using var silence = new SilentLog();
        using var visit = new Visit(folder, backendFolder, isCurious, secondsBetweenKills);
        visit.Play(seconds);
        foreach (var (what, count) in visit._visitor.Diary) silence.Output.WriteLine($"{count} {what}");
    }

    public void Dispose()
    {
        // Else it would go on for the others, and none of them could kill it.
        _game.Backend.Kill();
        _game.Dispose();
        EngineLog.Hook -= Write;
        _log.Dispose();
    }

    private double Now => _game.App.Clock.RealTime;

    private void Play(double seconds)
    {
        while (Now < seconds && !IsOver()) Step();
        _visitor.IsTired = true;
        while (Now < seconds + LongestFarewell && !IsOver() && !_visitor.IsHome) Step();
        if (IsOver()) return;
        if (!_visitor.IsHome) Tell($"{Fault}: never came home from {_visitor.Situation}");
        else CompareAccount();
    }

    private bool IsOver()
    {
        if (_game.App.IsQuitting) Tell($"{Fault}: the game has ended itself at {_visitor.Situation}");
        else if (_visitor.IsStuck) Tell($"{Fault}: stuck at {_visitor.Situation}");
        else if (_visitor.Retries > 1) Tell($"{Fault}: one Retry was not enough");
        else return false;
        return true;
    }

    private void Step()
    {
        var due = _game.App.Clock.FrameCount * StepSeconds - Now;
        if (due > 0) Thread.Sleep(TimeSpan.FromSeconds(due));
        _game.App.Step();
        _visitor.Act();
        if (Now > _nextKill) KillBackend();
    }

    // Only the game that has started it can: one at a time.
    private void KillBackend()
    {
        PlanKill();
        if (!_game.Backend.Kill()) return;
        Tell("backend killed");
        Tell($"killed during: {_game.Place}");
        // Some die again while they begin.
        if (_chance.Next(4) == 0) _nextKill = Now + _chance.NextDouble() * 3;
    }

    private void PlanKill() => _nextKill = Now - Math.Log(1 - _chance.NextDouble()) * _secondsBetweenKills;

    // A new log-in brings all that the backend knows.
    private void CompareAccount()
    {
        _nextKill = double.MaxValue;
        var session = StaticData.masterClient!;
        for (var end = Now + 10; Now < end;) Step();
        var own = Standing.Of(session);
        var again = LogInAgain(session);
        // The next one that closes his game takes the backend along.
        if (!again.IsConnected) again = LogInAgain(session);
        if (!again.IsConnected) Tell($"{Fault}: no second log-in");
        else if (Standing.Of(again) != own) Tell($"{Fault}: the game shows {own}, the backend has {Standing.Of(again)}");
        else Tell("accounts compared");
        if (!_isCurious) Tell(LivesOnMatches + session.UserID);
    }

    private MasterClient LogInAgain(MasterClient session)
    {
        var again = new MasterClient(null);
        again.ConnectWithSavedTokens(session.StoredLoginInfo);
        for (var end = Now + 30; !again.IsConnected && !again.IsDead && Now < end; again.Update()) Step();
        return again;
    }

    private void Tell(string what)
    {
        _visitor.Diary[what] = _visitor.Diary.GetValueOrDefault(what) + 1;
        lock (_log) _log.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} === {what}");
    }

    private void Write(LogEntry entry)
    {
        lock (_log)
        {
            _log.WriteLine($"{DateTime.UtcNow:HH:mm:ss.fff} {entry.Kind} {entry.Text}");
            if (entry.Kind != LogKind.Exception) return;
            _log.WriteLine(entry.StackTrace);
            _visitor?.Diary.TryAdd($"{Fault}: {entry.Text.ReplaceLineEndings(" ")}", 1);
        }
    }
}
