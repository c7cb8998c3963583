using System.Diagnostics;
using System.Security.Cryptography;
using Zendria.LocalBackend.Service;

namespace Zendria.LocalBackend;

/// <summary>
/// Answers requests, one at a time. Knows no HTTP and no clock but the one it gets, so that a test can live through weeks.
/// </summary>
public sealed class Backend : IDisposable
{
    /// <summary>The code tells a log-in that nothing is wrong with it.</summary>
    public static readonly string TooMany = $"Too many requests. Please wait a moment. [{RefusalCode.Faults + 429}]";

    private readonly Lock _gate = new();
    private readonly Lock _timeGate = new();
    private readonly Lock _stepGate = new();
    private readonly SpareStore _spare;
    private readonly Database _store;
    private readonly GameWorld _world;
    private readonly RouteTable _routes = new();
    private readonly Envelope _envelope = new();
    private readonly TimeProvider _clock;

    // None at home, where all requests are one user's.
    private readonly TimeShares? _shares;
    private readonly ContactLimits? _contacts;
    private readonly NewAccountLimits? _newAccounts;

    /// <summary>Those that the copy has, of the store's <see cref="Database.Changes"/>.</summary>
    private long _copiedChanges = -1;

    private DateTime _lastTime;
    private readonly ClockWatch _clockWatch = new();

    public Backend(BackendOptions options, TimeProvider clock)
    {
        _clock = clock;
        if (options.IsOpen) (_shares, _contacts, _newAccounts) = (new(clock), new(), new(clock));
        var file = OwnFolder.StoreIn(options.Folder);
        _spare = new(file);
        var loss = _spare.Mend();
        new ShelvedStores(file).Sort(options.IsOpen);
        _store = new Database(file);
        _world = _store.InTransaction(() => new GameWorld(_store, options, clock));
        _store.InTransaction(() => _world.Begin(loss));
        Tag = "dev-" + Convert.ToHexStringLower(HMACSHA256.HashData(_store.TokenKey(), "server"u8).AsSpan(..8));
        LoginRoutes.Add(_routes);
        SessionRoutes.Add(_routes);
        PossessionRoutes.Add(_routes);
        PeopleRoutes.Add(_routes);
        ChatRoutes.Add(_routes);
        CompetitionRoutes.Add(_routes);
        LeagueRoutes.Add(_routes);
        MatchmakingRoutes.Add(_routes);
        MatchRoutes.Add(_routes);
    }

    /// <summary>Only a new start can mend the store.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>Tells this world's servers from all others, wherever they move. The key itself can't be learnt from it.</summary>
    public string Tag { get; }

    /// <summary>A match runs that a user hasn't left: his game may have died.</summary>
    public bool CanAnybodyReturn
    {
        get { lock (_gate) return _world.MissedMatches.CanAnybodyReturn; }
    }

    /// <summary>For tests, which may change what no request can.</summary>
    internal GameWorld World => _world;

    /// <summary>To be asked before the request is let in.</summary>
    public RequestCost CostOf(string method, string path) => _routes.Find(method, path, out _)?.Cost ?? RequestCost.Usual;

    public HttpAnswer Handle(ClientRequest request)
    {
        var start = Stopwatch.GetTimestamp();
        var route = _routes.Find(request.Method, request.Path, out var ids);
        var name = NameOf(route);
        var answer = Answer(request, route, ids, name);
        Log.Info($"{request.Method} {name} {answer.HttpStatus} {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F1} ms");
        return answer;
    }

    /// <summary>For a request that isn't let in.</summary>
    public HttpAnswer Refuse(string method, string path, string caller, int httpStatus, string text)
    {
        var name = NameOf(_routes.Find(method, path, out _));
        _world.HostLog?.TellRefusal(caller, name, text);
        return Fail(name, httpStatus, text);
    }

    /// <summary>Lets running matches go on. To be called often.</summary>
    public void Update()
    {
        // While one takes long, because another program has locked the store, the next ones would queue up and leave requests no turn.
        if (!_stepGate.TryEnter()) return;
        try
        {
            lock (_gate) Step();
        }
        finally
        {
            _stepGate.Exit();
        }
    }

    /// <summary>Keeps a copy of all that is saved. Requests go on meanwhile. To be called now and then.</summary>
    public void KeepCopy()
    {
        try
        {
            if (IsDamaged) return;
            long changes;
            lock (_gate)
            {
                // A server may run for weeks, and be alone most of the time: its disk shall rest.
                if (_store.Changes == _copiedChanges) return;
                // Whichever of the two has the higher number knows more.
                _store.InTransaction(_store.CountCopy);
                changes = _store.Changes;
            }
            _spare.Renew();
            _copiedChanges = changes;
        }
        catch (Exception failure)
        {
            // The next copy may succeed, so the game goes on without this one.
            Note(failure);
            Log.Error($"The store can't be copied: {Describe(failure)}");
        }
    }

    /// <summary>Nobody is here any more: whoever still plays has left.</summary>
    public void Close()
    {
        if (IsDamaged) return;
        lock (_gate)
        {
            using var rules = new DefaultRulesScope(_world.Rules);
            _store.InTransaction(_world.Matches.Close);
        }
        KeepCopy();
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _world.Dispose();
            _store.Dispose();
            _contacts?.Dispose();
        }
    }

    // The pattern, because a path may hold a secret.
    private static string NameOf(RequestRoute? route) => route?.Pattern ?? "unknown request";

    private HttpAnswer Fail(string name, int httpStatus, string text) =>
        new(httpStatus, _envelope.Write(name, NextTime(), ReplyStatus.Failure, errors: [("error", text)]));

    private void Step()
    {
        // While nobody plays only requests would look at the clock, so seldom that each pause between them seems to be a sleep.
        _clock.GetTimestamp();
        using var rules = new DefaultRulesScope(_world.Rules);
        _world.Matches.UpdateAll();
    }

    private HttpAnswer Answer(ClientRequest request, RequestRoute? route, IReadOnlyDictionary<string, string> ids, string name)
    {
        try
        {
            Call call;
            Reply reply;
            DateTime end;
            lock (_gate)
            {
                WatchClock();
                call = Admit(request, route, ids);
                (reply, end) = Take(call, route!, () => route!.Handle(call));
            }
            while (reply.Aside is { } work) (reply, end) = Take(call, route!, work());
            var data = reply.ToJson();
            if (reply.IsCompressed) data = Envelope.Compress(data);
            return new(200, _envelope.Write(name, end, reply.Status, data), Guard(reply.Delivered));
        }
        catch (RefusedException refusal)
        {
            // A token that has run out is renewed at once, and find-match ends a search without a word.
            if (refusal is { HttpStatus: not 401, Message: not "" }) _world.HostLog?.TellRefusal(request.Caller, name, refusal.Message);
            return new(refusal.HttpStatus, _envelope.Write(name, NextTime(), refusal.Status, errors: refusal.Errors));
        }
        catch (Exception failure)
        {
            // A trouble of this computer comes with every request until its user mends it. Its stack helps nobody.
            Log.Error($"{name}: {(StoreFaults.Of(failure) is null ? $"{failure}" : Describe(failure))}");
            return Fail(name, 500, Explain(failure));
        }
    }

    /// <summary>Finds out who asks, and whether he may.</summary>
    private Call Admit(ClientRequest request, RequestRoute? route, IReadOnlyDictionary<string, string> ids)
    {
        if (_shares?.MayTake(request.Caller) == false) throw new RefusedException(TooMany) { HttpStatus = 429 };
        if (route is null) throw new RefusedException("There is no such request.");
        var holder = route.IsLogin ? null : _world.Tokens.Read(request.Token);
        if (!route.IsLogin && holder is not { IsExpired: false }) throw new RefusedException("Please log in again.") { HttpStatus = 401 };
        var account = holder?.Account ?? "";
        if (route.IsLogin && request.Values.GetValueOrDefault("client-v") != $"{RecordJson.ProtocolVersion}")
        {
            // No update brings a friend the game that fits: only this server's host has it.
            throw new RefusedException(_world.Options.IsOpen
                ? $"The game is of another version than the server [{RefusalCode.OtherBuild}]"
                : $"This game is outdated [{RefusalCode.Outdated}]");
        }
        if (route.Cost == RequestCost.ReachesOthers && _contacts?.Allow(account) == false) throw new RefusedException(TooMany) { HttpStatus = 429 };
        if (route.Cost == RequestCost.MakesTeam) _newAccounts?.Check(request.Caller);
        if (holder != null && !_world.GameStarts.Hear(account, holder.Start)) throw new RefusedException("Please log in again.") { HttpStatus = 401 };
        return new(_world, request, account, holder?.Start ?? "", ids);
    }

    /// <summary>One request at a time has the world.</summary>
    private (Reply Reply, DateTime End) Take(Call call, RequestRoute route, Func<Reply> handle)
    {
        lock (_gate)
        {
            var start = _clock.GetTimestamp();
            try
            {
                // Each thread has its own, and reading a match changes them.
                using var rules = new DefaultRulesScope(_world.Rules);
                // Also if this request is refused.
                if (call.Account != "" && call.Text("without") is { Length: > 0 } names) _store.InTransaction(() => _world.KeptAnswers.GiveUp(call.Account, names));
                var answer = _store.InTransaction(() => _world.KeptAnswers.Once(call.Account, call.Text("once"), handle, NextTime));
                // Whoever was refused has no new team.
                if (route.Cost == RequestCost.MakesTeam && answer.Reply.Aside is null) _newAccounts?.Note(call.Caller);
                return answer;
            }
            finally
            {
                _shares?.Note(call.Caller, start);
            }
        }
    }

    private string Explain(Exception failure) => Note(failure) is { } fault && !_world.Options.IsOpen
        ? $"Nothing can be saved. [{RefusalCode.Of(fault)}]"
        : $"Something went wrong here. [{RefusalCode.Faults + 500}]";

    private string Describe(Exception failure) => StoreFaults.Describe(failure, _world.Options.Folder);

    /// <summary>Somebody may put the clock right while he plays.</summary>
    private void WatchClock()
    {
        _clockWatch.Look(_clock.GetUtcNow().UtcDateTime, () => _store.InTransaction(_world.FutureTimes.Correct));
    }

    private BackendFault? Note(Exception failure)
    {
        var fault = StoreFaults.Of(failure);
        IsDamaged |= fault == BackendFault.Damaged;
        return fault;
    }

    private Action? Guard(Action? delivered) => delivered is null ? null : () =>
    {
        lock (_gate) _store.InTransaction(delivered);
    };

    /// <summary>The client drops what isn't newer than what it has, so no two replies have one time.</summary>
    private DateTime NextTime()
    {
        lock (_timeGate)
        {
            var now = _clock.GetUtcNow().UtcDateTime;
            return _lastTime = now > _lastTime ? now : _lastTime.AddTicks(1);
        }
    }
}
