namespace Zendria.Support.Lines;

/// <summary>One of the two at a computer: his game, which may die and start again, his files, and his line.</summary>
internal sealed class EveningPlayer : IDisposable
{
    private readonly GameSeat _seat;
    private readonly TestBackend _backend;
    private readonly EveningLog _log;
    private readonly string _name;
    private readonly TempFolder _folder = new();
    private readonly int _seed;
    private readonly TestPlayer _account;

    /// <summary>If this is his second computer. What happens there isn't what he does and sees at his own.</summary>
    private readonly EveningPlayer? _own;
    private readonly List<double> _breaks = [], _delays = [];
    private bool _isEnding;
    private (Action Step, Func<string, string, string> Ask, Action End)? _game;

    public EveningPlayer(GameSeat seat, TestBackend backend, int seed, string name, EveningLog log) : this(seat, backend, seed, name, log, backend.LogIn())
    {
        _account.Post("user/finish-tutorial").Data();
        backend.Backend.World.Store.Execute("UPDATE accounts SET name = @name WHERE id = @Id", new { name = $"{EveningUser.Friend} {name}", Id });
        Start(Login);
    }

    /// <summary>Somebody's second computer, where his game doesn't run yet.</summary>
    public EveningPlayer(GameSeat seat, EveningPlayer own) : this(seat, own._backend, own._seed, own.Name, own._log, own._account) => _own = own;

    private EveningPlayer(GameSeat seat, TestBackend backend, int seed, string name, EveningLog log, TestPlayer account)
    {
        (_seat, _backend, _seed, _name, _log, _account) = (seat, backend, seed, name, log, account);
        Line = new(backend, new Random(seed), Tell);
    }

    /// <summary>
    /// What an earlier start has saved. The real refresh token is another one each time, and so would be the time that an answer with it takes
    /// over a slow line. Nobody asks for it before the access token is old.
    /// </summary>
    public IReadOnlyDictionary<string, string> Login => new Dictionary<string, string>
    {
        ["access_token"] = _account.AccessToken, ["refresh_token"] = "the same", ["server_data"] = RealBackend.Server,
    };

    /// <summary>How the log tells that he starts his game.</summary>
    public const string Beginning = "starts the game";

    /// <summary>How the log tells that he gives a match up at his second computer.</summary>
    public const string GivingUpElsewhere = "gives up elsewhere";

    /// <summary>His account.</summary>
    public string Id => _account.Id;

    public EveningLine Line { get; }

    /// <summary>The screen that he sees, or his match's state.</summary>
    public string Place { get; private set; } = "";

    /// <summary>When he has left a match, or closed the game.</summary>
    public List<double> GivesUp { get; } = [];

    public string Name => _name;

    public bool IsRunning => _game is not null;

    public void Start(IReadOnlyDictionary<string, string>? login = null)
    {
        Tell("does", Beginning);
        Line.Open();
        _game = _seat.Open(_backend.Clock, Line.Send, Tell, _folder.Path, login, _seed);
    }

    public void Step()
    {
        _game?.Step();
        if (!IsRunning || !Line.IsUsable || Place is "" or "nowhere" or "login" or "loading") _breaks.Add(_log.Seconds);
        else if (Line.IsSlow) _delays.Add(_log.Seconds);
        if (!_isEnding) return;
        _isEnding = false;
        End();
    }

    /// <summary>How long his game was there without a break, and his line, too.</summary>
    public double LongestWhole(double from, double to) =>
        _breaks.Where(time => time > from && time < to).Append(to).Prepend(from).Order().ToList() is var times ? times.Zip(times.Skip(1), static (one, next) => next - one).Max() : 0;

    /// <summary>Something was late or lost, or his game wasn't there.</summary>
    public bool HadTrouble(double from, double to) => _breaks.Concat(_delays).Any(time => time > from && time < to);

    /// <returns>False while the moment doesn't fit.</returns>
    public bool Does(Deed deed)
    {
        switch (deed.What)
        {
            case "die" when IsRunning: Kill(); return true;
            case "start" when !IsRunning: Start(); return true;
            case "die" or "start": return true;
        }
        if (Ask(deed.What, deed.Text).Length == 0) return false;
        if (deed.What is "leave" or "close" or "shut down") GivesUp.Add(_log.Seconds);
        return true;
    }

    /// <summary>At his second computer.</summary>
    public void GiveUpElsewhere()
    {
        _log.Add(_name, "does", GivingUpElsewhere);
        GivesUp.Add(_log.Seconds);
    }

    /// <summary>The evening is over.</summary>
    public void Rest()
    {
        if (IsRunning) Ask("tired");
        else Start();
    }

    public string Ask(string deed, string text = "") => _game?.Ask(deed, text) ?? "";

    /// <summary>Nobody hears of it, and only what was stored is there for the next start.</summary>
    public void Kill()
    {
        Tell("does", $"dies in {Place}");
        End();
    }

    public void Dispose()
    {
        End();
        _folder.Dispose();
    }

    private void End()
    {
        if (_game is not { } game) return;
        var files = Directory.GetFiles(_folder.Path).ToDictionary(static file => file, File.ReadAllBytes);
        _game = null;
        Line.Close();
        game.End();
        Place = "";
        Directory.CreateDirectory(_folder.Path);
        foreach (var file in Directory.GetFiles(_folder.Path)) File.Delete(file);
        foreach (var (file, content) in files) File.WriteAllBytes(file, content);
    }

    private void Tell(string kind, string text)
    {
        if (kind == "place") Place = text;
        // He has closed it. What it had to say has left by now.
        if (kind == "end") _isEnding = true;
        if (_own is null || kind is "reads" or "exception" or "waits" or "log")
        {
            _log.Add(_name, kind, text);
            return;
        }
        _log.Add(_name, "elsewhere", $"{kind} {text}");
        if (kind != "box" || !text.StartsWith("Leave now?", StringComparison.Ordinal)) return;
        // He has wanted to close the game, and agrees.
        _own.GiveUpElsewhere();
    }
}
