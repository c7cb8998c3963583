using Zendria.Core.Records.Competition;

namespace Zendria.LocalBackend.Leagues;

/// <summary>Who has how many points.</summary>
public sealed class LeagueTables(GameWorld world)
{
    private const double Draws = 0.2;
    private const int WinPoints = 3;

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

    /// <summary>A bot's matches against other bots, one after another until the league ends.</summary>
    private (int Wins, int Draws, int Losses) Simulate(League league, int bot)
    {
        var length = league.EndsAt - league.RegistrationTo;
        var possible = Math.Min(world.Data.League.BotPoints / WinPoints * length / (2.0 * Day), world.Data.League.MatchesAgainstOne * (league.Players - 1));
        var played = (int)(possible * Math.Clamp((world.Now - league.RegistrationTo) / (double)length, 0, 1));
        var skill = 0.2 + (0.5 * world.Dice.Roll("league skill", league.Number, bot));
        var results = Enumerable.Range(0, played).Select(match => world.Dice.Roll("league match", league.Number, bot, match)).ToList();
        var wins = results.Count(result => result < skill);
        var draws = results.Count(result => result >= skill && result < skill + Draws);
        return (wins, draws, played - wins - draws);
    }
}
