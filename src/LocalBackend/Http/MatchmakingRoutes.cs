/*
 * Leads accounts into matches by search, by challenge or as watchers. Searching is done by
 * polling: each request asks the Matchmaker once and gets either a match or ReplyStatus.Wait,
 * after which the client asks again. Challenges need two steps, the receiver's acceptance and then
 * the sender's confirmation, which yields the match.
 */
namespace Zendria.LocalBackend.Http;

/// <summary>Ways into a match: searching, challenging a friend, watching.</summary>
internal static class MatchmakingRoutes
{
    private const int MostShown = 20;

    public static void Add(RouteTable routes)
    {
        routes.Get("game/find-match", FindMatch);
        routes.Get("league/find-match/{id}", FindLeagueMatch);
        routes.Get("game/cancel-find-match", CancelFindMatch);
        routes.Get("game/active-matches", ActiveMatches);
        routes.Get("game/match-requests", MatchRequests);
        routes.Post("game/send-match-request", SendMatchRequest, RequestCost.ReachesOthers);
        routes.Post("game/responde-to-match-request", RespondToMatchRequest, RequestCost.ReachesOthers);
    }

    private static Reply FindMatch(Call call)
    {
        var account = call.World.Accounts.Get(call.Account);
        return Search(call, account, call.World.Fixtures.InArena(account, call.Number("arenaId")));
    }

    private static Reply FindLeagueMatch(Call call)
    {
        var account = call.World.Accounts.Get(call.Account);
        var terms = call.World.Fixtures.InLeague(account, call.Id("id"));
        // A league search names its possible opponents; the arena search passes none.
        return Search(call, account, terms, call.World.LeagueMatches.Opponents(terms.League!, account.Id));
    }

    private static Reply Search(Call call, Account account, MatchTerms terms, List<Account>? opponents = null)
    {
        // The end of the search may have come before its last poll.
        var match = call.World.KeptAnswers.Knows(account.Id, call.Text("until")) ? null : call.World.Matchmaker.Poll(account, terms, opponents);
        // Wait also answers a poll whose "until" is already known, and for that one the Matchmaker
        // isn't asked.
        return match is null ? new() { Status = ReplyStatus.Wait } : new() { ["match"] = match.Show(account.Id) };
    }

    private static Reply CancelFindMatch(Call call)
    {
        // Stopped first, so that the search can't find another match after the unbegun ones are
        // left.
        call.World.Matchmaker.Stop(call.Account);
        // It may just have found one, for which nobody comes now.
        call.World.Matches.LeaveUnbegun(call.Account);
        return new();
    }

    private static Reply ActiveMatches(Call call)
    {
        // With nothing to watch, an exhibition is opened and the list made once more, so that it
        // can be shown in the same reply.
        var matches = Others();
        if (matches.Count == 0)
        {
            call.World.Fixtures.OpenExhibition();
            matches = Others();
        }
        return new() { ["matches"] = matches.ConvertAll(match => match.Show(call.Account)) };

        // Evaluated at each call. The own matches are left out before counting, so they take none
        // of the 20 places.
        List<HostedMatch> Others() => [.. call.World.Matches.Running.Where(match => match.IsPlaying && match.SideOf(call.Account) < 0).Take(MostShown)];
    }

    private static Reply MatchRequests(Call call) => new()
    {
        ["requests"] = call.World.Challenges.To(call.Account),
        ["sent-requests"] = call.World.Challenges.From(call.Account),
    };

    private static Reply SendMatchRequest(Call call)
    {
        call.World.Challenges.Send(call.Account, call.Text("userId"));
        return new();
    }

    /// <summary>One request for three things: by the answer, and by who gives it.</summary>
    private static Reply RespondToMatchRequest(Call call)
    {
        var (sender, receiver, challenges) = (call.Text("senderId"), call.Text("receiverId"), call.World.Challenges);
        if (call.Account != sender && call.Account != receiver) throw new RefusedException("This request isn't yours.");
        var wait = new Reply { Status = ReplyStatus.Wait };
        // A missing or unreadable response counts as no. Either side can cancel.
        if (!call.Flag("response")) return challenges.Cancel(sender, receiver, call.Account) ? new() : wait;
        // With yes, the receiver accepts and gets the sender's id. The sender's own yes goes on to
        // Confirm below and gets the match id. Whatever has no effect is answered with Wait.
        if (call.Account == receiver) return challenges.Accept(sender, receiver, call.Start) ? new() { ["id"] = new JValue(sender) } : wait;
        return challenges.Confirm(sender, receiver) is { } match ? new() { ["matchId"] = new JValue(match.Id) } : wait;
    }
}
