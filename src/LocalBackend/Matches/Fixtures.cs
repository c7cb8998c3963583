using System.Globalization;
using Zendria.Core.Records.Matches;

namespace Zendria.LocalBackend.Matches;

/// <summary>Sets matches up: those of the arenas, and those that cost nothing.</summary>
public sealed class Fixtures(GameWorld world)
{
    /// <summary>Refused in the one form that ends the client's search: with an empty text.</summary>
    public MatchTerms InArena(Account account, int id)
    {
        var arena = world.Data.Arenas.ElementAtOrDefault(id);
        if (arena is null || account.MaxRating < arena.Rating) throw EndOfSearch();
        // The first match of all, which was won against the game itself, teaches nobody how to win.
        var hasWon = account.Wins > (account.TutorialDone ? 1 : 0);
        return new(MatchTerms.ArenaKind, $"{id}", world.Ladder.Arenas[id].Stadium)
        {
            Arena = arena,
            Prize = arena.Prize,
            BotType = (BotType)(hasWon ? arena.Bot : arena.FirstBot),
        };
    }

    /// <summary>Once the league is over nobody needs to search on, whatever else speaks against him.</summary>
    public MatchTerms InLeague(Account account, string id)
    {
        if (world.Now >= world.LeagueRegister.Get(id).EndsAt) throw EndOfSearch();
        var league = world.LeagueMatches.Check(account.Id, id);
        return new(MatchTerms.LeagueKind, id, world.LeagueRecords.Stadium(league))
        {
            League = league,
            Prize = world.LeagueMatches.Prize(league, account.Id),
        };
    }

    /// <summary>Of another match between the same two: with his first win, a user's opponents and prizes may have changed.</summary>
    /// <param name="home">If there is a user, it is him.</param>
    public MatchTerms Again(MatchTerms last, Account home) => last switch
    {
        { Kind: MatchTerms.ArenaKind } => InArena(home, int.Parse(last.OriginId, CultureInfo.InvariantCulture)),
        { Kind: MatchTerms.LeagueKind } => InLeague(home, last.OriginId),
        _ => last,
    } with { IsRematch = true };

    public MatchTerms Friendly() => new(MatchTerms.FriendlyKind, "", DrawStadium());

    /// <summary>Two bots play each other, so that there is something to watch.</summary>
    public HostedMatch OpenExhibition()
    {
        var bots = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 ORDER BY random()")
            .OrderByDescending(world.Presence.IsOnline).Take(2).ToList();
        return world.Matches.Open(Friendly(), bots[0], bots[1]);
    }

    public static RefusedException EndOfSearch() => new(("error", "")) { Status = ReplyStatus.Success };

    private string DrawStadium() => world.Ladder.Arenas[Random.Shared.Next(world.Ladder.Arenas.Count)].Stadium;
}
