using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.Leagues;

/// <summary>Who has how many points.</summary>
public sealed class LeagueTables(GameWorld world)
{
    private const double Draws = 0.2;

    /// <summary>That bots play, however short the league is. Of an odd number one rests in each.</summary>
    private const int LeastRounds = 3;

    /// <summary>Best first.</summary>
    public List<VorizaUserScore> Of(League league)
    {
        var (table, bots) = (new List<VorizaUserScore>(), new List<VorizaUserScore>());
        foreach (var member in Members(league))
        {
            var account = world.Accounts.Get(member.Account);
            table.Add(Score(member, account));
            if (account.IsBot) bots.Add(table[^1]);
        }
        Simulate(league, bots);
        VorizaUserScore.Rank(table);
        return table;
    }

    public List<LeagueMember> Members(League league) => world.Store.List<LeagueMember>(
        "SELECT * FROM league_members WHERE league = @Id AND joined_at <= @Now ORDER BY account", new { league.Id, world.Now });

    private VorizaUserScore Score(LeagueMember member, Account account)
    {
        var score = world.Accounts.Score(account);
        score.RatingOrigin = RatingOrigin.PrivateLeagueFootballScore;
        (score.Wins, score.Draws, score.Losses) = (member.Wins, member.Draws, member.Losses);
        score.MatchesPlayed = score.Wins + score.Draws + score.Losses;
        score.Rating = score.Score = member.Points;
        return score;
    }

    /// <summary>The matches of bots among themselves, round after round until the league ends. Each match has a time of its own.</summary>
    private void Simulate(League league, List<VorizaUserScore> bots)
    {
        var length = league.EndsAt - league.RegistrationTo;
        var usual = Math.Min(world.Data.League.BotPoints / LeagueMatches.Points(1) * length / (2 * Day), world.Data.League.MatchesAgainstOne * (bots.Count - 1));
        var rounds = Math.Max(usual, LeastRounds);
        var gone = rounds * Math.Clamp((world.Now - league.RegistrationTo) / (double)length, 0, 1);
        for (var round = 0; round < gone; round++)
        {
            foreach (var (one, other) in Pairs(bots.Count, round))
            {
                if (round + world.Dice.Roll("league time", league.Number, round, one) >= gone) continue;
                var result = world.Dice.Roll("league match", league.Number, round, one) - Draws;
                var outcome = result < 0 ? 0 : result < (1 - Draws) * (1 + Skill(one) - Skill(other)) / 2 ? 1 : -1;
                Count(bots[one], outcome);
                Count(bots[other], -outcome);
            }
        }

        double Skill(int bot) => world.Dice.Roll("league skill", league.Number, bot);
    }

    /// <summary>Who meets whom, so that everybody meets everybody else before two meet again.</summary>
    private static IEnumerable<(int One, int Other)> Pairs(int count, int round)
    {
        var circle = count % 2 == 0 ? count - 1 : count;
        for (var one = 0; one < circle; one++)
        {
            var other = (round + circle - one) % circle;
            // Whoever would meet himself rests, or meets the last one of an even number.
            if (other == one && circle < count) other = circle;
            if (one < other) yield return (one, other);
        }
    }

    private static void Count(VorizaUserScore score, int outcome)
    {
        score.MatchesPlayed++;
        (score.Wins, score.Draws, score.Losses) = outcome switch
        {
            > 0 => (score.Wins + 1, score.Draws, score.Losses),
            0 => (score.Wins, score.Draws + 1, score.Losses),
            _ => (score.Wins, score.Draws, score.Losses + 1),
        };
        score.Rating = score.Score += LeagueMatches.Points(outcome);
    }
}
