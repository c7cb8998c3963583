using Zendria.Core.Customization;

namespace Zendria.LocalBackend.Matches;

/// <summary>Brings together who looks for a match. Bots step in when nobody else does.</summary>
public sealed class Matchmaker(GameWorld world)
{
    private const long LongestSilence = 10_000;

    /// <summary>Games ask every second. One that doesn't may have gone, so nobody is sent to meet it.</summary>
    private const long LongestBetweenPolls = 2_000;

    private const long PatienceAlone = 3_000;
    private const long PatienceWithOthers = 12_000;

    /// <summary>Opponents who don't come again so soon.</summary>
    private const int LastMet = 10;

    /// <summary>The training, and three more. Who hardly knows the game yet shall find out what can follow a match.</summary>
    private const int FirstMatches = 4;

    private readonly Dictionary<string, Seeker> _seekers = [];

    /// <summary>Each call keeps the search alive; the first one begins it.</summary>
    /// <param name="account">Who looks.</param>
    /// <param name="terms">What for.</param>
    /// <param name="opponents">None when it may be anybody; else the best first.</param>
    /// <returns>None while nobody is found.</returns>
    public HostedMatch? Poll(Account account, MatchTerms terms, List<Account>? opponents = null)
    {
        var match = world.Matches.FindWaiting(account.Id, terms);
        // A reply that got lost is given again, for nothing.
        if (match?.Seats[match.SideOf(account.Id)].HasEntered == true) return match;
        // A poll of his last search may come when he plays already. Who has left a match says so himself.
        world.Matches.LeaveUnbegun(account.Id, except: match);
        if (match is null && world.Matches.HasBegun(account.Id)) return null;
        if (world.Accounts.Get(account.Id).Coins < terms.Fee) throw Fixtures.EndOfSearch();
        match ??= Search(account, terms, opponents);
        if (match != null) world.Matches.Enter(match, match.SideOf(account.Id));
        return match;
    }

    public void Stop(string account) => _seekers.Remove(account);

    private HostedMatch? Search(Account account, MatchTerms terms, List<Account>? opponents)
    {
        if (opponents is []) throw Fixtures.EndOfSearch();
        foreach (var (id, gone) in _seekers)
            if (world.Elapsed - gone.LastPoll > LongestSilence) _seekers.Remove(id);
        if (!_seekers.TryGetValue(account.Id, out var seeker) || !seeker.Terms.AreLike(terms))
            _seekers[account.Id] = seeker = new(terms, world.Elapsed);
        seeker.LastPoll = world.Elapsed;

        var other = _seekers.Keys
            .Where(id => id != account.Id && world.Elapsed - _seekers[id].LastPoll <= LongestBetweenPolls)
            .Where(id => _seekers[id].Terms.AreLike(terms) && opponents?.Exists(opponent => opponent.Id == id) != false)
            .OrderBy(id => _seekers[id].Since)
            .FirstOrDefault(id => world.Pairings.MayMeet(id, account.Id, terms));
        if (other != null) return Open(terms, world.Accounts.Get(other), account);
        var players = world.Matches.Players;
        var isAlone = world.Presence.Users.All(id => id == account.Id || players.Contains(id));
        if (world.Elapsed - seeker.Since < (isAlone ? PatienceAlone : PatienceWithOthers)) return null;
        return (opponents is null ? FindBot(account) : opponents.Find(static opponent => opponent.IsBot)) is { } bot ? Open(terms, account, bot) : null;
    }

    private HostedMatch Open(MatchTerms terms, Account home, Account away)
    {
        Stop(home.Id);
        Stop(away.Id);
        return world.Matches.Open(terms, home, away);
    }

    /// <summary>Anybody of about the account's strength whom it hasn't just met, and whose shirts nobody takes for its own.</summary>
    private Account? FindBot(Account account)
    {
        var (data, isNewcomer) = (world.Data.Bots, account.MaxRating < world.Data.Arenas[1].Rating);
        var bots = world.Store.List<Account>(
            """
            SELECT * FROM (SELECT * FROM accounts WHERE person > 0 ORDER BY abs(rating - @Rating), random() LIMIT @near)
            WHERE id NOT IN (
                SELECT CASE home WHEN @Id THEN away ELSE home END FROM matches WHERE home = @Id OR away = @Id ORDER BY rowid DESC LIMIT @LastMet)
            ORDER BY random()
            """,
            new { account.Id, account.Rating, near = isNewcomer ? data.NearNewcomers : data.Near, LastMet });
        if (account.Matches < FirstMatches) bots = [.. bots.OrderByDescending(LivelyBot.Is)];
        var own = ReadLook(account);
        // In a kit that looks like everybody's one still finds somebody.
        return bots.Find(bot => KitLook.Compare(own, ReadLook(bot)) > 0) ?? bots.FirstOrDefault();

        static CustomizationInstance? ReadLook(Account account) => CustomizationInstance.TeamFromCompactText(account.Look, CustomizationManager.Instance!);
    }

    private sealed class Seeker(MatchTerms terms, long since)
    {
        public MatchTerms Terms => terms;
        public long Since => since;
        public long LastPoll { get; set; }
    }
}
