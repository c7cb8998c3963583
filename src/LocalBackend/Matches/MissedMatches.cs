using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

// A user's game has died...    Once he has started it again and is logged in
//
// in the search                he searches anew. If he was found in that very moment, he pays and is in the match
// in the intro, in a turn      he is in the match as it stands now
// after the last turn          he sees the result, and can still answer what follows: a shoot-out, a rematch
// once a rematch was made      he pays and is in that one
//
// Meanwhile...
//
// a state's time is up         the match has ended without him: he reads that he has lost, or that it's a draw if both were gone. After the last turn the score counts
// the other side has left      he reads that he has won
// the match is over            he reads the result
// no turn was played           whatever ended the match, he reads that it doesn't count, and has his fee back
// the backend has died, too    the same for every match that wasn't decided
// he has never come to it      he reads nothing, unless he has paid and is being led back
//
// Whoever has seen the end, or has given the match up himself, reads nothing: his game says so with each poll, and LEAVE does by itself.
// If the farewell of a game that he has closed got lost, his next log-in brings it, and he reads how it went. Of several matches the newest
// takes him back, and he leaves the others. Each poll tells him of it until his game asks for the match's state, since an answer may get
// lost; if the match ends before, he reads how it went. A backend that was started by a game goes on as long as somebody can return.

/// <summary>
/// Matches that go on or end while a user's game is gone. At his next log-in he returns into his match, or reads how it went.
/// Whoever is still there sees it himself.
/// </summary>
internal sealed class MissedMatches(GameWorld world)
{
    /// <summary>Of each account, the match that ended last.</summary>
    private readonly Dictionary<string, string> _last = [];

    /// <summary>A user has a match to return into, wherever he is now.</summary>
    public bool CanAnybodyReturn => world.Matches.Running.Any(static match => match.Seats.Any(seat => !seat.IsBot && CanReturn(seat.Account, match)));

    /// <summary>Whether somebody can go on with a match, be it only with the questions at its end.</summary>
    public static bool CanReturn(string account, HostedMatch match) =>
        match.Referee is { IsEnded: false, State: not MatchState.MatchAborted } && match.SideOf(account) is >= 0 and var side && !match.Seats[side].HasLeft;

    /// <param name="account">Who has played it.</param>
    /// <param name="match">Its number.</param>
    /// <param name="text">How it went.</param>
    public void Note(string account, string match, string text)
    {
        Forget(account);
        world.Events.Tell(account, Events.Held, text: text);
        _last[account] = match;
    }

    /// <summary>He has given a match up or seen its end, but his game may not hear any more that this has arrived.</summary>
    /// <param name="account">Who has played it.</param>
    /// <param name="match">Its number. Games of earlier versions don't say it.</param>
    public void Close(string account, string? match)
    {
        if (IsLast(account, match)) world.Events.Turn(account, Events.Held, Events.Known);
    }

    /// <summary>He is back.</summary>
    /// <param name="account">Who has closed his game, or hasn't.</param>
    /// <param name="isHeard">False when that has heard no answer to its farewell.</param>
    public void Reopen(string account, bool isHeard)
    {
        if (isHeard) world.Events.Forget(account, Events.Known);
        else world.Events.Turn(account, Events.Known, Events.Held);
    }

    /// <summary>He has logged in, and is to go on with the newest match that he hasn't left.</summary>
    public void BeginReturn(string account)
    {
        // Of a match that he can't go to any more.
        world.Events.Forget(account, MessageTypes.JoinMatch);
        var match = world.Matches.Running.LastOrDefault(match => CanReturn(account, match) && CanPay(account, match));
        world.Matches.LeaveAll(account, except: match);
        if (match is null)
        {
            Tell(account);
            return;
        }
        // One that was only just made for him costs its fee now: what he has is told with the log-in.
        world.Matches.Enter(match, match.SideOf(account));
        match.Seats[match.SideOf(account)].IsCalled = true;
    }

    /// <summary>He is about to hear what has happened.</summary>
    /// <param name="account">Whose game polls.</param>
    /// <param name="ended">The last match of which he knows how it has ended. Games of earlier versions don't say it.</param>
    public void FollowReturn(string account, string? ended)
    {
        var called = world.Matches.All.LastOrDefault(match => match.SideOf(account) is >= 0 and var side && match.Seats[side].IsCalled);
        if (ended is null ? called is null : IsLast(account, ended)) Forget(account);
        if (called is not { } match) return;
        // He may have heard it before, and not have come through.
        world.Events.Forget(account, MessageTypes.JoinMatch);
        var (seat, isOpen) = (match.Seats[match.SideOf(account)], CanReturn(account, match));
        // Who waits for a friend's match hears in vain of it once, and then asks why.
        if (isOpen || !seat.HasEntered) world.Events.Tell(account, MessageTypes.JoinMatch, text: match.Id);
        else Tell(account);
        seat.IsCalled = isOpen;
    }

    private bool IsLast(string account, string? match) => match is null || _last.GetValueOrDefault(account) == match;

    private bool CanPay(string account, HostedMatch match) =>
        match.Seats[match.SideOf(account)].HasEntered || world.Accounts.Get(account).Coins >= match.Terms.Fee;

    /// <summary>He knows, or doesn't want to.</summary>
    private void Forget(string account)
    {
        foreach (var type in new[] { Events.Held, Events.Known }) world.Events.Forget(account, type);
    }

    private void Tell(string account) => world.Events.Turn(account, Events.Held, MessageTypes.News);
}
