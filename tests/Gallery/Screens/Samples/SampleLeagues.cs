/*
 * Fills a session with leagues from a small table whose times are relative to now, so that each
 * stays in its phase whenever the gallery runs. AddLeagues parses short descriptions, joins the
 * user's own leagues, and then adds scores and details to each. That order matters, as joining
 * needs the parsed leagues and the scores ask whether the user is in.
 */
using Zendria.Core.Foundation;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>A league in every phase, the user's own and others.</summary>
public static class SampleLeagues
{
    /// <summary>
    /// Ids are places in the table below, so moving a row changes which league these mean. l3
    /// started 120 hours ago and has ended; l4 started an hour ago and still takes players.
    /// </summary>
    public const string Over = "l3", Open = "l4";

    /// <summary>
    /// Start is in hours from now and opens the registration. That lasts 24 hours, and the matches
    /// fill the 72 after it: -27 means play began three hours ago, 30 that registration is yet to
    /// open.
    /// </summary>
    private static readonly (string Name, int Start, bool IsOwn, int Players, int Free, bool IsProtected)[] s_leagues =
    [
        ("Night Owls Trophy of the Northern Harbor", -2, true, 20, 8, true),
        ("Office League", -27, true, 12, 2, false),
        ("Sunday Ramblers", 30, true, 8, 7, false),
        ("Golden Boot Cup", -120, true, 16, 1, false),
        ("Welcome Cup", -1, false, 16, 7, false),
        ("<b>Full House</b>", -3, false, 10, 0, true),
        ("Rainy Sunday Cup", -26, false, 50, 13, false),
        ("Midsummer League", 3, false, 24, 24, false),
        ("Old Rivals", -130, false, 5, 0, false),
    ];

    /// <param name="session">Gets the leagues as if the backend had sent them.</param>
    /// <param name="own">Whether the user is in some.</param>
    public static SampleSession AddLeagues(this SampleSession session, bool own = true)
    {
        var leagues = session.PrivateLeagues;
        leagues.ParseLeagues(new() { ["leagues"] = RecordJson.ToToken(s_leagues.Select(static (_, i) => Describe(i))) }, CoreClock.UtcNow);
        // Without own nobody is joined, and the second place in the scores then stays with a
        // made-up player.
        for (var i = 0; i < s_leagues.Length; i++)
            if (own && s_leagues[i].IsOwn) leagues.JoinLeague($"l{i}");
        foreach (var league in leagues.PrivateLeagues)
        {
            // Comes after joining, because Scores puts the user into the table only if he is in
            // the league.
            leagues.LeagueScores.PutIfNewer(league.Id, Scores(session, league), CoreClock.UtcNow);
            leagues.PutPrivateLeague(Detail(league), CoreClock.UtcNow);
        }
        return session;
    }

    private static SimplePrivateLeague Describe(int i)
    {
        var (name, start, _, players, free, isProtected) = s_leagues[i];
        // Taken once, so that the four times below fit together exactly.
        var from = CoreClock.UtcNow.AddHours(start);
        return new()
        {
            Id = $"l{i}", LeagueName = name, LeagueLogoUrl = "", MaxPlayers = players, AvailablePlaces = free, Protected = isProtected,
            Description = "Everybody meets everybody. Three points for a win, one for a draw, and the loser brings the oranges. Be nice to each other!",
            RegistrationAvailableFrom = from, RegistrationAvailableTo = from.AddHours(24), OpenedFrom = from.AddHours(24), OpenedTo = from.AddHours(96),
        };
    }

    /// <summary>
    /// Repeats the short description and adds fee, prizes and creator. The league is finished once
    /// its last time has passed, and the three shares add up to 100 percent.
    /// </summary>
    private static VorizaPrivateLeague Detail(SimplePrivateLeague league) => new()
    {
        Id = league.Id, LeagueName = league.LeagueName, Description = league.Description, LeagueLogoUrl = "", MaxPlayers = league.MaxPlayers,
        AvailablePlaces = league.AvailablePlaces, RegistrationAvailableFrom = league.RegistrationAvailableFrom,
        RegistrationAvailableTo = league.RegistrationAvailableTo, OpenedFrom = league.OpenedFrom, OpenedTo = league.OpenedTo, IsFinished = league.OpenedTo < CoreClock.UtcNow,
        CreatedBy = new() { UserID = "p1", Name = "Bartholomew Featherstonehaugh III" }, ParticipationFee = [VorizaMoneyValue.MakeCoins(100)],
        WinnerMoneyRewards = [VorizaMoneyValue.MakeCoins(1000)], MatchMoneyRewards = [VorizaMoneyValue.MakeCoins(10)], MaxMatchRewardsPerUser = 5,
        FirstPlaceRewardsPercentage = 60, SecondPlaceRewardsPercentage = 25, ThirdPlaceRewardsPercentage = 15,
        FirstPlaceItemRewards = Stickers(5), SecondPlaceItemRewards = Stickers(3), ThirdPlaceItemRewards = Stickers(2),
    };

    private static List<IItemCount> Stickers(int count) => [new VorizaItemCount { Item = SampleStore.Sticker("hahaha"), Count = count }];

    /// <summary>The user is the second.</summary>
    private static List<VorizaUserScore> Scores(SampleSession session, SimplePrivateLeague league)
    {
        // Before the matches begin, wins, draws, losses and points all stay 0.
        var isPlayed = league.OpenedFrom < CoreClock.UtcNow;
        // Takes as many players as there are places filled, 20 - 8 = 12 for the first league. Best
        // has 21 entries, so a fuller league shows no more than those. The list is new on each
        // call, so the changes below touch no other league.
        List<VorizaUserScore> scores = [.. SampleGroup.Best(session).Take(league.MaxPlayers - league.AvailablePlaces)];
        for (var i = 0; i < scores.Count; i++)
        {
            // Wins fall by one from 13 and stop at 0.
            var (score, wins) = (scores[i], isPlayed ? Math.Max(0, 13 - i) : 0);
            score.Wins = wins;
            score.Draws = wins % 3;
            score.Losses = isPlayed ? i : 0;
            // Three points a win and one a draw: 13 wins and 1 draw make 40, then 12 and 0 make
            // 36, 11 and 2 make 35. The draws add 2 at most, so the order of the wins is kept.
            score.Rating = wins * 3 + wins % 3;
            // Replaces only the id and the person; the team name and the results remain those of
            // the player who was second.
            if (i == 1 && session.PrivateLeagues.IsUserIn(league.Id)) (score.UserId, score.User) = (session.UserID, new() { UserID = session.UserID, Name = "Robin" });
        }
        // Best has ranked them by their old ratings, so they are ranked again by points.
        VorizaUserScore.Rank(scores);
        return scores;
    }
}
