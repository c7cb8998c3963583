using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Zendria.Support.Lines;

/// <summary>The line between a game and the backend. What it does wrong, it does to each direction by itself.</summary>
/// <param name="backend">At its other end, with the clock of all.</param>
/// <param name="chance">Of a delay, each message has its own part.</param>
/// <param name="tell">Hears of each request and answer.</param>
internal sealed class EveningLine(TestBackend backend, Random chance, Action<string, string> tell)
{
    private const string Api = "/api/v1/";

    /// <summary>Seconds, there and back. Then polls are given up before they are answered.</summary>
    private const double LongestDelay = 5;

    /// <summary>Seconds. The backend waits for 15, of which a lost request takes 11. An answer that needs the rest is as good as lost, too.</summary>
    private const double LongestAnswer = 4;

    /// <summary>Then the game's own transport gives a request up.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(30);

    private readonly List<Exchange> _exchanges = [];
    private readonly List<(Fault Fault, DateTimeOffset End)> _faults = [];
    private int _count;
    private bool _hasLost;
    private bool _isOpen;

    private DateTimeOffset Now => backend.Clock.GetUtcNow();

    /// <summary>A game has started at this end.</summary>
    public void Open() => _isOpen = true;

    /// <summary>It has ended and says nothing more. But its system goes on sending what it has said.</summary>
    public void Close()
    {
        _isOpen = false;
        foreach (var exchange in _exchanges.ToList()) Forsake(exchange);
    }

    public bool IsWhole => _faults.Count == 0;

    /// <summary>What is sent now arrives, and so does the answer.</summary>
    public bool IsUsable => !_hasLost && _faults.Where(static entry => entry.Fault.Trouble == Trouble.Slow).Sum(static entry => entry.Fault.Amount * (entry.Fault.Way == Way.Both ? 2 : 1)) < LongestDelay
        && !_faults.Exists(static entry => entry.Fault.Trouble is Trouble.Stalls or Trouble.Drops or Trouble.Breaks);

    /// <summary>What is sent now takes its time.</summary>
    public bool IsSlow => _faults.Exists(static entry => entry.Fault.Trouble is Trouble.Slow or Trouble.Crawls);

    public void Begin(Fault fault)
    {
        _faults.Add((fault, Now.AddSeconds(fault.Seconds)));
        tell("line", fault.Effect);
        if (fault.Trouble != Trouble.Breaks) return;
        foreach (var exchange in _exchanges.ToList()) Fail(exchange, HttpRequestError.ResponseEnded);
    }

    public Task<(int Status, string Body)> Send(string url, bool isPost, IReadOnlyDictionary<string, string>? form, string token, CancellationToken aborted)
    {
        var exchange = new Exchange(++_count, url, isPost, form, token, Now);
        if (!_isOpen) return exchange.Answer.Task;
        tell("asks", $"{exchange.Number} {exchange.Path}{exchange.Note}");
        if (Has(Trouble.Breaks, Way.Both))
        {
            Fail(exchange, HttpRequestError.ConnectionError);
            return exchange.Answer.Task;
        }
        _exchanges.Add(exchange);
        exchange.Due = Leave(exchange, Way.Up, "");
        aborted.Register(() => Forsake(exchange));
        return exchange.Answer.Task;
    }

    public void Update()
    {
        _hasLost = false;
        EndFaults();
        foreach (var exchange in _exchanges.ToList())
        {
            // What has come may have broken the rest.
            if (!_exchanges.Contains(exchange)) continue;
            if (Now - exchange.Start > s_patience && !exchange.IsForsaken) GiveUp(exchange);
            else if (exchange.IsLost || exchange.Due > Now || Holds(exchange.Way)) continue;
            else if (exchange.Way == Way.Up) Arrive(exchange);
            else Return(exchange);
        }
    }

    private void EndFaults()
    {
        foreach (var (fault, end) in _faults.ToList())
        {
            if (end > Now) continue;
            _faults.Remove((fault, end));
            if (fault.Trouble is not (Trouble.Stalls or Trouble.Drops)) continue;
            foreach (var exchange in _exchanges.Where(exchange => fault.Way.HasFlag(exchange.Way)))
            {
                // Systems repeat what got no answer at ever longer distances, so a new connection may overtake an old one.
                if (exchange.IsForsaken) exchange.Due = Now + chance.NextDouble() * (Now - exchange.Start);
                else exchange.IsLost |= fault.Trouble == Trouble.Drops;
            }
        }
    }

    /// <summary>Nobody waits for its answer any more, but it still arrives.</summary>
    private void Forsake(Exchange exchange)
    {
        exchange.IsForsaken = true;
        if (exchange.Way == Way.Down) _exchanges.Remove(exchange);
    }

    private void GiveUp(Exchange exchange)
    {
        Fail(exchange, HttpRequestError.Unknown);
        if (exchange.Way == Way.Up) _exchanges.Add(exchange);
        Forsake(exchange);
    }

    private void Arrive(Exchange exchange)
    {
        exchange.Reply = exchange.Ask(backend);
        exchange.Way = Way.Down;
        if (exchange.IsForsaken)
        {
            tell("late", $"{exchange.Number} {exchange.Path}{exchange.Note} {exchange.Reply.HttpStatus}");
            _exchanges.Remove(exchange);
            exchange.Reply.Delivered?.Invoke();
            return;
        }
        exchange.Due = Leave(exchange, Way.Down, exchange.Reply.Body);
        // The backend only sees that all has left.
        exchange.Reply.Delivered?.Invoke();
        // On a good line it is there at once.
        if (!exchange.IsLost && exchange.Due <= Now && !Holds(Way.Down)) Return(exchange);
    }

    /// <summary>As servers send it.</summary>
    private static long Pack(string body)
    {
        using var packed = new MemoryStream();
        using (var stream = new BrotliStream(packed, CompressionLevel.Fastest, leaveOpen: true)) stream.Write(Encoding.UTF8.GetBytes(body));
        return packed.Length;
    }

    private void Return(Exchange exchange)
    {
        _exchanges.Remove(exchange);
        var reply = exchange.Reply!;
        tell("hears", $"{exchange.Number} {exchange.Path} {reply.HttpStatus}");
        exchange.Answer.SetResult((reply.HttpStatus, reply.Body));
    }

    private void Fail(Exchange exchange, HttpRequestError error)
    {
        _exchanges.Remove(exchange);
        tell("loses", $"{exchange.Number} {exchange.Path}: {error}");
        exchange.Answer.TrySetException(new HttpRequestException(error));
    }

    /// <returns>When it arrives, if nothing holds it.</returns>
    private DateTimeOffset Leave(Exchange exchange, Way way, string body)
    {
        var seconds = 0.0;
        foreach (var (fault, _) in _faults.Where(entry => entry.Fault.Way.HasFlag(way)).ToList())
        {
            if (fault.Trouble == Trouble.Slow) seconds += fault.Amount * (0.5 + chance.NextDouble() / 2);
            if (fault.Trouble == Trouble.Crawls) seconds += Pack(body) / fault.Amount;
            if (fault.Trouble == Trouble.Loses) exchange.IsLost = true;
        }
        if (exchange.IsLost) TakeLoss(way);
        _hasLost |= seconds >= LongestAnswer;
        return Now.AddSeconds(seconds);
    }

    private void TakeLoss(Way way)
    {
        _hasLost = true;
        var place = _faults.FindIndex(entry => entry.Fault.Trouble == Trouble.Loses && entry.Fault.Way.HasFlag(way));
        if (place < 0) return;
        var (fault, end) = _faults[place];
        if (fault.Amount <= 1) _faults.RemoveAt(place);
        else _faults[place] = (fault with { Amount = fault.Amount - 1 }, end);
    }

    private bool Holds(Way way) => Has(Trouble.Stalls, way) || Has(Trouble.Drops, way);

    private bool Has(Trouble trouble, Way way) => _faults.Exists(entry => entry.Fault.Trouble == trouble && (entry.Fault.Way & way) != 0);

    private sealed class Exchange(int number, string url, bool isPost, IReadOnlyDictionary<string, string>? form, string token, DateTimeOffset start)
    {
        private readonly string[] _parts = url[(url.IndexOf(Api, StringComparison.Ordinal) is >= 0 and var place ? place + Api.Length : 0)..].Split('?', '&');

        public int Number => number;

        public DateTimeOffset Start => start;

        public string Path => _parts[0];

        /// <summary>What tells one request from the next of its kind.</summary>
        public string Note => string.Concat((form ?? new Dictionary<string, string>())
            .Where(static pair => pair.Key is "stateName" or "turnId" or "activate" or "response" or "message").Select(static pair => $" {pair.Value}"));

        public TaskCompletionSource<(int Status, string Body)> Answer { get; } = new();

        public Way Way { get; set; } = Way.Up;

        public DateTimeOffset Due { get; set; }

        public bool IsLost { get; set; }

        /// <summary>Its game has ended, or has given it up.</summary>
        public bool IsForsaken { get; set; }

        public HttpAnswer? Reply { get; set; }

        public HttpAnswer Ask(TestBackend backend)
        {
            if (Path.EndsWith("server-list.json", StringComparison.Ordinal)) return new(200, RealBackend.Server);
            var values = _parts.Skip(1).Select(static part => part.Split('=')).ToDictionary(static pair => pair[0], static pair => Uri.UnescapeDataString(pair[1]));
            foreach (var (name, value) in form ?? new Dictionary<string, string>()) values[name] = value;
            return backend.Backend.Handle(new(isPost ? "POST" : "GET", Path, values, token));
        }
    }
}
