/*
 * Plays bots against each other straight through TurnProcessor, without a referee, to check that
 * matches, penalties and shoot-outs come to an end. Join ties a bot to its side, LineUpPenalty
 * sets up a penalty, and PlayTurn lets both bots queue orders on the shared match before it is
 * processed. The loops rely on that processing to raise the turn number or finish the shoot-out.
 */
using Zendria.Core.Simulation.Bots;

namespace Zendria.Core.Tests.Simulation.Bots;

public sealed class BotMatchTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Bots_play_a_match_to_its_last_turn(int seed, bool simpleGuest)
    {
        var match = KickOff.ByHome();
        var home = Join(new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed)), match, UserSide.Home);
        var away = Join(simpleGuest ? new DumbAI(new Random(seed)) : new NormalAI(NormalAI.PlayMode.Losing, null, new Random(-seed)), match, UserSide.Away);
        while (match.TurnID < 60)
            PlayTurn(match, home, away);
        Assert.True(match.HomeStats.BallPossesion > 0 && match.AwayStats.BallPossesion > 0);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void After_a_penalty_the_game_goes_on(int attackers)
    {
        var match = KickOff.ByHome();
        var home = Join(new NormalAI(NormalAI.PlayMode.Normal, null, new Random(1)), match, UserSide.Home);
        var away = Join(new NormalAI(NormalAI.PlayMode.Normal, null, new Random(2)), match, UserSide.Away);
        LineUpPenalty(match, attackers);
        // One turn settles the penalty, and the next must run as normal play. Both count, hence
        // turn 2.
        PlayTurn(match, home, away);
        Assert.False(match.PenaltyMode);
        PlayTurn(match, home, away);
        Assert.Equal(2, match.TurnID);
    }

    [Fact]
    public void A_shoot_out_ends_with_a_winner()
    {
        var match = KickOff.ByHome();
        var home = Join(new NormalAI(NormalAI.PlayMode.Normal, null, new Random(5)), match, UserSide.Home);
        var away = Join(new NormalAI(NormalAI.PlayMode.Normal, null, new Random(6)), match, UserSide.Away);
        match.StartPenaltyShootout(false);
        LineUpPenalty(match, match.PenaltyShootoutSide);
        // Either sign ends the loop, a finished shoot-out or a side below 0, which is no team
        // index.
        while (!match.PenaltyShootoutDone && match.PenaltyShootoutSide >= 0)
            PlayTurn(match, home, away);
        Assert.NotEqual(match.HomeScore, match.AwayScore);
    }

    private static AIPlayer Join(AIPlayer bot, MatchSnapshot match, UserSide side)
    {
        bot.Initialize(side == UserSide.Home ? match.HomeTeam : match.AwayTeam, match, side);
        return bot;
    }

    private static void LineUpPenalty(MatchSnapshot match, int attackers)
    {
        (match.HomePenalty, match.AwayPenalty) = (attackers == 0, attackers == 1);
        // Takes the defending side, the opposite of attackers: 1 - 0 = 1 when home shoots.
        match.PrepareForPenalty(1 - attackers);
    }

    private static void PlayTurn(MatchSnapshot match, AIPlayer home, AIPlayer away)
    {
        // Blank orders tell neither bot what the other plans. NormalAI throws on null, so a list
        // has to be passed.
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        home.PlayTurn(unknown);
        away.PlayTurn(unknown);
        TurnProcessor.Process(match, null, true);
    }
}
