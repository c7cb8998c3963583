/*
 * Lets users list, create, join, leave and inspect leagues and collect their prizes. The handlers
 * find a league through the world's LeagueRegister, which also makes the changes; LeagueRecords,
 * LeagueTables and LeaguePrizes supply what is shown or paid. Joining takes the longest path, as a
 * passcode is checked between two steps.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Http;

/// <summary>Leagues of the house and of users.</summary>
internal static class LeagueRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("league/get-leagues", call => new() { ["leagues"] = call.World.LeagueRecords.Summaries(call.World.LeagueRegister.All(call.Account)) });
        routes.Post("league/create-league", Create, RequestCost.TakesLong);
        routes.Post("league/join", Join, RequestCost.TakesLong);
        routes.Get("league/leave", Leave);
        routes.Get("league/score/{id}", call => new() { ["scores"] = call.World.LeagueTables.Of(call.World.LeagueRegister.Get(call.Id("id"))) });
        routes.Get("league/{id}/collect-rewards", Collect);
        routes.Get("league/{id}", call => Show(call, call.World.LeagueRegister.Get(call.Id("id"))));
    }

    private static Reply Create(Call call) =>
        Show(call, call.World.LeagueRegister.Create(call.Account, call.Record<VorizaPrivateLeague>("privateLeague")));

    private static Reply Join(Call call)
    {
        var (leagues, passwords, wrongPasscodes) = (call.World.LeagueRegister, call.World.Passwords, call.World.WrongPasscodes);
        var league = leagues.Get(call.Text("leagueId"));
        // Wrong passcodes count per caller and league, so misses at one league don't block the
        // same caller at another.
        var guesser = $"{call.Caller} {league.Id}";
        if (league.Passcode == "") return Enter(true);
        if (wrongPasscodes.MinutesLeft(guesser) is > 0 and var minutes)
            throw new RefusedException($"Too many wrong passcodes. You can try again in {minutes} min.");
        // The comparison comes first, and its result goes to Enter. A league without a passcode
        // skips both this and the limit.
        return Reply.After(() => passwords.Matches(league.Passcode, call.Text("leagueToken")), Enter);

        Reply Enter(bool knowsPasscode)
        {
            // Noted before Join, so that the miss counts even if Join throws.
            if (!knowsPasscode) wrongPasscodes.Note(guesser);
            leagues.Join(call.Account, league.Id, knowsPasscode);
            return new();
        }
    }

    private static Reply Leave(Call call)
    {
        call.World.LeagueRegister.Leave(call.Account, call.Text("leagueId"), call.Flag("onlyIfOver"));
        return new();
    }

    private static Reply Collect(Call call)
    {
        // Both rewards go out as lists, here with one element each.
        var (stickers, coins) = call.World.LeaguePrizes.Collect(call.Account, call.Id("id"));
        return new() { ["rewards-items"] = new[] { stickers }, ["rewards-money"] = new[] { VorizaMoneyValue.MakeCoins(coins) } };
    }

    private static Reply Show(Call call, League league) => new() { ["league"] = call.World.LeagueRecords.Whole(league) };
}
