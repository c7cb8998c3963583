using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>Holds the matches that run. They live only as long as the program; what they cost and pay is in the store.</summary>
public sealed class MatchHost(GameWorld world)
{
    private static readonly TimeSpan s_afterlife = TimeSpan.FromMinutes(5);

    private readonly OrderedDictionary<string, HostedMatch> _matches = [];
    private readonly MatchBooking _booking = new(world);

    /// <summary>Also those that ended a moment ago. The newest comes last.</summary>
    public IEnumerable<HostedMatch> All => _matches.Values;

    public IEnumerable<HostedMatch> Running => All.Where(match => !match.Referee.IsEnded);

    private DateTime Now => world.Clock.GetUtcNow().UtcDateTime;

    public HostedMatch Get(string id) => _matches.GetValueOrDefault(id)
        ?? throw new RefusedException(HasCounted(id) ? "Match does not exist" : $"Match does not exist [{RefusalCode.VoidMatch}]");

    /// <summary>Everybody who plays now, for those who have to ask for many.</summary>
    public HashSet<string> Players => [.. Running.Where(match => match.IsPlaying).SelectMany(match => match.Seats).Select(seat => seat.Account)];

    public bool IsPlaying(string account) => Running.Any(match => match.IsPlaying && match.SideOf(account) >= 0);

    /// <summary>The match that was made for somebody who hasn't begun it yet.</summary>
    public HostedMatch? FindWaiting(string account, MatchTerms terms) => Running.FirstOrDefault(match =>
        match.IsPlaying && match.Terms.AreLike(terms) && match.SideOf(account) is >= 0 and var side && !match.Seats[side].HasStarted);

    /// <summary>Users play at home against bots.</summary>
    public HostedMatch Open(MatchTerms terms, Account home, Account away)
    {
        if (home.IsBot && !away.IsBot) (home, away) = (away, home);
        var match = new HostedMatch(world, terms, home, away);
        world.Store.Execute(
            "INSERT INTO matches (id, home, away, kind, origin_id, started_at) VALUES (@Id, @home, @away, @Kind, @OriginId, @Now)",
            new { match.Id, home = home.Id, away = away.Id, terms.Kind, terms.OriginId, world.Now });
        _matches.Add(match.Id, match);
        foreach (var bot in match.Seats.Where(seat => seat.IsBot)) world.Presence.Keep(bot.Account);
        world.Store.OnFailure(() => _matches.Remove(match.Id));
        return match;
    }

    /// <summary>Shows a side its match for the first time. That costs the fee, and ends whatever else the account plays.</summary>
    public void Enter(HostedMatch match, int side)
    {
        var seat = match.Seats[side];
        if (seat.HasEntered) return;
        if (!match.IsPlaying) throw new RefusedException($"Match does not exist [{RefusalCode.VoidMatch}]");
        LeaveAll(seat.Account, except: match);
        world.Accounts.Book(seat.Account, -match.Terms.Fee);
        world.Store.Execute(
            side == 0 ? "UPDATE matches SET home_paid = @Fee WHERE id = @Id" : "UPDATE matches SET away_paid = @Fee WHERE id = @Id",
            new { match.Terms.Fee, match.Id });
        seat.HasEntered = true;
        world.Store.OnFailure(() => seat.HasEntered = false);
    }

    /// <summary>The account has gone, or does something else now.</summary>
    public void LeaveAll(string account, HostedMatch? except = null) => Leave(account, match => match != except);

    /// <summary>One of the account's games has gone.</summary>
    /// <param name="condition">Whose seats it has held.</param>
    public void LeaveAll(string account, Func<Seat, bool> condition) => Leave(account, match => condition(match.Seats[match.SideOf(account)]));

    /// <summary>The account doesn't come to what was found for it. What it has agreed on with a friend is another matter.</summary>
    public void LeaveUnbegun(string account, HostedMatch? except = null) =>
        Leave(account, match => match != except && match.Terms.Kind != MatchTerms.FriendlyKind && match.IsPlaying && !match.Seats[match.SideOf(account)].HasStarted);

    /// <summary>The account has come to a match that goes on.</summary>
    public bool HasBegun(string account) => Running.Any(match => match.IsPlaying && match.SideOf(account) is >= 0 and var side && match.Seats[side].HasStarted);

    /// <summary>Friends who agree on a match again don't come to the one that they haven't begun.</summary>
    public void ForgetUnbegun(string one, string other) => Leave(one, match => IsUnbegun(match, one, other));

    /// <summary>What two friends have agreed on, and at least one of them hasn't come to yet.</summary>
    public HostedMatch? FindUnbegun(string one, string other) => Running.LastOrDefault(match => IsUnbegun(match, one, other));

    private static bool IsUnbegun(HostedMatch match, string one, string other) =>
        match.Terms.Kind == MatchTerms.FriendlyKind && match.Referee.State == MatchState.NotStarted && match.SideOf(one) >= 0 && match.SideOf(other) >= 0;

    private void Leave(string account, Func<HostedMatch, bool> condition)
    {
        foreach (var match in Running.Where(match => match.SideOf(account) >= 0 && condition(match)).ToList())
        {
            match.Leave(match.SideOf(account));
            Update(match);
        }
    }

    /// <summary>When both sides want a rematch it is made at once. Each pays when it comes to see it.</summary>
    public void AnswerRematch(HostedMatch match, int side, bool wanted)
    {
        // Who asks before he has heard that it was their last meeting hears it next. And a yes may arrive after the no that has taken it back.
        if (match.NewMatchId != "" || match.IsLastMeeting || match.Seats[side].Rematch == Answer.No) return;
        if (wanted) CheckRematch(match, match.Seats[side]);
        match.Seats[side].Rematch = wanted ? Answer.Yes : Answer.No;
        Update(match);
        if (match.Seats.All(seat => seat.Rematch == Answer.Yes))
        {
            var (home, away) = (world.Accounts.Get(match.Seats[0].Account), world.Accounts.Get(match.Seats[1].Account));
            match.NewMatchId = Open(world.Fixtures.Again(match.Terms, home), home, away).Id;
            world.Store.OnFailure(() => match.NewMatchId = "");
        }
    }

    private void CheckRematch(HostedMatch match, Seat seat)
    {
        if (match.Referee is not { State: MatchState.MatchOver, IsEnded: false }) throw new RefusedException("It's too late for a rematch.");
        // Bots pay nothing.
        if (!seat.IsBot && world.Accounts.Get(seat.Account).Coins < match.Terms.Fee) throw new RefusedException("You don't have enough money.");
        if (match.Terms.League is { } league) world.LeagueMatches.Check(seat.Account, league.Id);
    }

    private bool HasCounted(string id) => world.Store.Find<string>("SELECT state FROM matches WHERE id = @id", new { id }) == "settled";

    /// <summary>Lets a match go on, and books it as soon as it is decided.</summary>
    public void Update(HostedMatch match)
    {
        match.Update(Now);
        if (match.IsBooked || match.Outcome is not { } outcome) return;
        _booking.Book(match, outcome);
        if (!world.Pairings.MayMeetAgain(match)) match.ForbidRematch();
    }

    /// <summary>Lets all matches go on.</summary>
    public void UpdateAll()
    {
        foreach (var match in _matches.Values.ToList())
        {
            try
            {
                if (!match.Referee.IsEnded || !match.IsBooked) world.Store.InTransaction(() => Step(match));
                else if (Now - match.EndTime > s_afterlife) _matches.Remove(match.Id);
            }
            catch (Exception failure) when (StoreFaults.Of(failure) == BackendFault.DiskFull)
            {
                // The next step tries again: the user may make room.
            }
            catch (Exception failure) when (StoreFaults.Of(failure) == BackendFault.StoreInUse)
            {
                // The next step tries again. The other matches would now wait as long, and everybody with them.
                return;
            }
            catch (Exception failure)
            {
                // The others go on.
                Log.Error($"The match {match.Id} is given up: {failure}");
                GiveUp(match);
            }
        }
    }

    private void Step(HostedMatch match)
    {
        match.LivelyBot?.Update();
        Update(match);
    }

    private void GiveUp(HostedMatch match)
    {
        _matches.Remove(match.Id);
        try
        {
            world.Store.InTransaction(() => _booking.Void(match.Id, match));
        }
        catch (Exception failure)
        {
            Log.Error($"Its fees go back at the next start: {failure.Message}");
        }
    }

    /// <summary>Nobody is here any more: all running matches are left.</summary>
    public void Close()
    {
        foreach (var match in Running.ToList())
        {
            match.Abandon();
            Update(match);
        }
    }

    /// <summary>Matches whose program was killed are void.</summary>
    public void VoidOpen()
    {
        foreach (var id in world.Store.List<string>("SELECT id FROM matches WHERE state = 'open'")) _booking.Void(id);
    }
}
