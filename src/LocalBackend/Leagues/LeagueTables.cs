using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.Leagues;

/// <summary>Who has how many points.</summary>
public sealed class LeagueTables(GameWorld world)
{
    private const double Draws = 0.2;
    private const int WinPoints = 3;

    /// <summary>That a bot plays, however short the league is; some play one more.</summary>
    private const int LeastMatches = 2;

    /// <summary>Best first.</summary>
    public List<VorizaUserScore> Of(League league)
    {
        var table = Members(league).ConvertAll(member => Score(league, member));
        VorizaUserScore.Rank(table);
        return table;
    }

    public List<LeagueMember> Members(League league) => world.Store.List<LeagueMember>(
        "SELECT * FROM league_members WHERE league = @Id AND joined_at <= @Now", new { league.Id, world.Now });

    private VorizaUserScore Score(League league, LeagueMember member)
    {
        var account = world.Accounts.Get(member.Account);
        var (wins, draws, losses) = account.IsBot ? Simulate(league, account.BotNumber) : (0, 0, 0);
        var score = world.Accounts.Score(account);
        score.RatingOrigin = RatingOrigin.PrivateLeagueFootballScore;
        (score.Wins, score.Draws, score.Losses) = (member.Wins + wins, member.Draws + draws, member.Losses + losses);
        score.MatchesPlayed = score.Wins + score.Draws + score.Losses;
        score.Rating = score.Score = member.Points + (wins * WinPoints) + draws;
        return score;
    }

    /// <summary>A bot's matches against other bots, one after another until the league ends. Each bot has times of his own.</summary>
    private (int Wins, int Draws, int Losses) Simulate(League league, int bot)
    {
        var length = league.EndsAt - league.RegistrationTo;
        var usual = Math.Min(world.Data.League.BotPoints / WinPoints * length / (2 * Day), world.Data.League.MatchesAgainstOne * (league.Players - 1));
        var matches = (int)Math.Max(usual, LeastMatches + (int)(2 * world.Dice.Roll("league matches", league.Number, bot)));
        var gone = matches * Math.Clamp((world.Now - league.RegistrationTo) / (double)length, 0, 1);
        var skill = 0.2 + (0.5 * world.Dice.Roll("league skill", league.Number, bot));
        var results = Enumerable.Range(0, matches).Where(match => match + world.Dice.Roll("league time", league.Number, bot, match) < gone)
            .Select(match => world.Dice.Roll("league match", league.Number, bot, match)).ToList();
        var wins = results.Count(result => result < skill);
        var draws = results.Count(result => result >= skill && result < skill + Draws);
        return (wins, draws, results.Count - wins - draws);
    }
}
