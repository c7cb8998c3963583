namespace Zendria.Support.Lines;

/// <summary>
/// Two people play with each other for some minutes, each with his whole game, and over a line of his own. One thread steps clock,
/// backend, lines and games by turns, so an evening repeats itself to the last request.
/// </summary>
public sealed class Evening : IDisposable
{
    private const double StepSeconds = 1.0 / 60;

    /// <summary>Steps between two of the backend's own.</summary>
    private const int BackendSteps = 15;

    /// <summary>Seconds that a deed waits for its moment.</summary>
    private const double Patience = 15;

    /// <summary>Seconds, if its parts don't end it earlier.</summary>
    private const double LongestEvening = 900;

    /// <summary>Seconds until everybody has to be at home, and then until his game shows what the backend has.</summary>
    private const double LongestWayHome = 240, Settling = 25, Reading = 5;

    private static readonly string[] s_names = ["A", "B"];

    private readonly EveningPlan _plan;
    private readonly TestBackend _backend;
    private readonly List<Part> _parts;
    private readonly Dictionary<Moment, List<double>> _moments = [];
    private int _steps;

    /// <summary>One of the two has started his game at another computer, too.</summary>
    private EveningPlayer? _visit;

    public Evening(EveningPlan plan)
    {
        _plan = plan;
        _backend = SeededBackend.Open(plan.Seed);
        _backend.Backend.World.Rules.GameTime = plan.GameTime;
        CoreClock.Provider = _backend.Clock;
        Log = new(_backend.Clock);
        _backendLog = new(Log);
        Players = [.. s_names.Select((name, i) =>
            new EveningPlayer(GameSeat.Usual[i], _backend, plan.Seed * 2 + i, name, Log))];
        World.Friends.Connect(Players[0].Id, Players[1].Id);
        Provide();
        _parts = [.. plan.Parts];
        Watch = new(World, Players, Log, Note);
        Note(Moment.Start);
    }

    private readonly BackendLog _backendLog;

    public EveningLog Log { get; }

    /// <summary>How the log tells that somebody starts his game at another computer.</summary>
    internal const string Visit = "visits another computer";

    /// <summary>That each has at the beginning.</summary>
    internal const int Coins = 1000, Stickers = 5;

    /// <summary>Of these, each use costs one.</summary>
    internal string Sticker => World.Data.MovingStickers[0];

    internal IReadOnlyList<EveningPlayer> Players { get; }

    internal MomentWatch Watch { get; }

    internal GameWorld World => _backend.Backend.World;

    private bool IsOver => Players.All(static player => player.Place == "play") && Watch.Match is null or { IsPlaying: false };

    /// <summary>Lets it go as it was planned, until both are at home again and all lines are whole.</summary>
    /// <returns>What was broken.</returns>
    public IReadOnlyList<Problem> Run()
    {
        while ((_parts.Exists(HasCome) || _parts.Count > 0 && !IsQuiet) && Log.Seconds < LongestEvening) Step();
        while (Players.Any(static player => !player.Line.IsWhole)) Step();
        Log.Add("", "all", "want to go home");
        _visit?.Kill();
        var end = Log.Seconds + LongestWayHome;
        double? home = null;
        while (Log.Seconds < end && !(Log.Seconds > home + Settling))
        {
            foreach (var player in Players) player.Rest();
            Step();
            home = IsOver ? home ?? Log.Seconds : null;
        }
        // Only who looks at a conversation knows all of it.
        for (var seconds = Log.Seconds; home is not null && Log.Seconds < seconds + Reading; Step())
            foreach (var player in Players) player.Ask("read");
        var verdict = new Verdict(this);
        List<Problem> problems = [.. verdict.Find(isOver: home is not null)];
        if (home is not null)
        {
            StartAnew();
            problems.AddRange(Players.SelectMany(player => new Tidings(this, player).Judge()));
        }
        return [.. problems, .. verdict.JudgeErrors()];
    }

    /// <summary>What has been told must not come again, and what wasn't has to come now.</summary>
    private void StartAnew()
    {
        foreach (var player in Players)
        {
            player.Kill();
            player.Start();
        }
        for (var end = Log.Seconds + Settling; Log.Seconds < end; Step())
            foreach (var player in Players) player.Rest();
    }

    public void Step()
    {
        _backend.Clock.Advance(TimeSpan.FromSeconds(StepSeconds));
        SeededChance.Begin(_plan.Seed, ++_steps);
        if (_steps % BackendSteps == 0) _backend.Backend.Update();
        foreach (var (i, player) in Players.Index())
        {
            player.Line.Update();
            SeededChance.Begin(_plan.Seed, _steps, i + 1);
            player.Step();
        }
        if (_visit is { IsRunning: true })
        {
            _visit.Line.Update();
            SeededChance.Begin(_plan.Seed, _steps, Players.Count + 1);
            _visit.Step();
        }
        Watch.Look();
        foreach (var part in _parts.ToList()) TryBegin(part);
    }

    public void Dispose()
    {
        foreach (var player in Players) player.Dispose();
        _visit?.Dispose();
        _backendLog.Dispose();
        _backend.Dispose();
        CoreClock.Provider = TimeProvider.System;
    }

    /// <summary>Gives both what they need, and a league in which they can play all the evening.</summary>
    private void Provide()
    {
        var league = World.LeagueRegister.All("").First(league => league.RegistrationTo > World.Now).Id;
        foreach (var player in Players)
        {
            World.LeagueRegister.Join(player.Id, league);
            World.Items.Give(player.Id, Goods.Sticker(Sticker, countable: true), Stickers);
        }
        World.Store.Execute("UPDATE leagues SET registration_to = @Now, ends_at = @end WHERE id = @league", new { World.Now, end = World.Now + 7_200_000, league });
        World.Store.Execute("UPDATE accounts SET coins = @Coins WHERE person = 0", new { Coins });
    }

    /// <summary>Nothing more will happen by itself.</summary>
    private bool IsQuiet => IsOver && _moments[Moment.Home][^1] + 2 * Patience < Log.Seconds;

    private bool HasCome(Part part) => _moments.TryGetValue(part.When.Moment, out var times) && times.Count >= part.When.Count;

    private void Note(Moment moment)
    {
        if (!_moments.TryGetValue(moment, out var times)) _moments[moment] = times = [];
        times.Add(Log.Seconds);
        Log.Add("", "moment", $"{moment} {times.Count}");
    }

    /// <summary>He starts his game at another computer, or closes it there: it has to be without harm for what he does at his own.</summary>
    private void GoElsewhere(EveningPlayer player, bool begins)
    {
        Log.Add(player.Name, "does", begins ? Visit : $"ends his visit, in {_visit?.Place}");
        if (begins)
        {
            _visit?.Dispose();
            _visit = new(GameSeat.Spare, player);
            _visit.Start(player.Login);
        }
        else if (_visit is { IsRunning: true } && _visit.Id == player.Id)
        {
            // Whoever closes the game in a match has left it, there as well.
            if (_visit.Place.StartsWith("match ", StringComparison.Ordinal)) player.GiveUpElsewhere();
            if (_visit.Ask("close").Length == 0) _visit.Kill();
        }
    }

    private void TryBegin(Part part)
    {
        if (!HasCome(part)) return;
        var late = Log.Seconds - (_moments[part.When.Moment][part.When.Count - 1] + part.When.Seconds);
        if (late < 0) return;
        var player = Players[part.Who];
        if (part is Fault fault) player.Line.Begin(fault);
        else if (part is Deed { What: "visit" or "end visit" } visit) GoElsewhere(player, visit.What == "visit");
        else if (part is Deed deed && !player.Does(deed))
        {
            if (late < Patience) return;
            Log.Add(s_names[part.Who], "skips", $"{deed.What} {deed.When}");
        }
        _parts.Remove(part);
    }
}
