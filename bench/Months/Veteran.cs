using Zendria.Bench.Economy;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;
using Zendria.LocalBackend.Matches;

namespace Zendria.Bench.Months;

/// <summary>Comes every evening for months, wins more than he loses, makes friends, and looks at what the world has for him.</summary>
internal sealed class Veteran : EconomyPlayer
{
    private readonly TestBackend _backend;
    private readonly Regular _regular;

    public Veteran(TestBackend backend) : base(backend.Backend.World, Habit.All[1], seed: 1)
    {
        _backend = backend;
        _regular = new(backend, LogIn());
    }

    public IReadOnlyList<string> Opponents => _regular.Opponents;

    public int Friends => _regular.Player.Get("user/friends").Data().ObjectValue("friends").Count;

    /// <summary>How many friends asked him for a match when he came back, each day.</summary>
    public List<int> Challenges { get; } = [];

    /// <summary>How many things the store had picked for him.</summary>
    public List<int> Picks { get; } = [];

    /// <summary>His place in the world when he came.</summary>
    public List<int> Mornings { get; } = [];

    /// <summary>And when he went.</summary>
    public List<int> Evenings { get; } = [];

    public void LiveADay(int matches)
    {
        var start = _backend.Clock.GetUtcNow();
        _regular.Player = LogIn();
        Challenges.Add(_regular.Player.LoginData["requests"]!.Count());
        Picks.Add(_regular.Player.Get("market/all-market-items").Data()["featured-items"]!.Count());
        Mornings.Add(FindPlace());
        for (var match = 0; match < matches; match++)
        {
            _backend.Backend.World.Store.InTransaction(LookAround);
            Play();
            foreach (var news in _regular.Player.Events().Where(news => news.Type == "new-friend-request"))
                _regular.Player.Get($"user/friends/approve-request?senderId={news.Sender!.UserID}&receiverId={Account.Id}").Data();
        }
        Evenings.Add(FindPlace());
        _backend.Clock.Advance(start.AddDays(1) - _backend.Clock.GetUtcNow());
    }

    /// <summary>The trophies of the best one but for him.</summary>
    public int FindBestOther() => RecordJson.ReadList<VorizaUserScore>(_regular.Player.Get("game/score").Data()["top-scores"])
        .Where(score => score.UserId != Account.Id).Max(score => score.Rating);

    /// <returns>How many have come until it begins.</returns>
    public int OpenLeague(int places, int fee)
    {
        var wish = new VorizaPrivateLeague
        {
            LeagueName = "Veterans", Description = "", RegistrationToken = "", MaxPlayers = places, ParticipationFee = [VorizaMoneyValue.MakeCoins(fee)],
            RegistrationDurationMs = 3_600_000, LeagueDurationMs = 86_400_000,
        };
        var league = _regular.Player.Post("league/create-league", ("privateLeague", RecordJson.Write(wish))).Data()["league"]!["Id"]!.StrValue();
        _backend.Wait(3600);
        return _regular.Player.Get($"league/score/{league}").Data()["scores"]!.Count();
    }

    protected override ArenaOdds OddsIn(int arena) => new(Wins: 65, Draws: 15);

    protected override void Finish(int arena, int outcome) =>
        _regular.Play(arena, outcome switch { > 0 => MatchOutcome.HomeWin, 0 => MatchOutcome.Draw, _ => MatchOutcome.AwayWin });

    private TestPlayer LogIn() => new(_backend, _backend.LogIn(_backend.Backend.World.Tokens.Create(Account.Id), "").Data());

    private int FindPlace() => _regular.Player.Get("game/score").Data()["user-position"]!.IntValue();
}
