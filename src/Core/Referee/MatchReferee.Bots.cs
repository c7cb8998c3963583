using Zendria.Core.Simulation;

namespace Zendria.Core.Referee;

// A bot's side answers like any other, but plans only when the turn is resolved: some look at the opponents' orders.
public sealed partial class MatchReferee
{
    /// <summary>Makes a bot's side ready to leave the current state.</summary>
    public void AnswerForBot(int side)
    {
        if (State != MatchState.TurnStaging) Confirm(side, State);
        else if (!_parties[side].HasSubmitted) AcceptTurn(side);
    }

    private void AnswerForLateBots()
    {
        if (Clock.MsLeft > 0 || Match == null) return;
        for (var side = 0; side < 2; side++)
            if (_parties[side].Bot != null && !IsReady(side)) AnswerForBot(side);
    }

    private void PlanForBots()
    {
        for (var side = 0; side < 2; side++)
            if (_parties[side].Bot is { } bot) Plan(bot, side);
    }

    private void Plan(Simulation.Bots.AIPlayer bot, int side)
    {
        try
        {
            if (!bot.IsInitialized) bot.Initialize(side == 0 ? Played.HomeTeam : Played.AwayTeam, Played, (UserSide)side);
            bot.TurnsToCome = (int)Math.Ceiling(GameClock.RemainingTime / Math.Max(_rules.TurnTime, 1.0));
            bot.PlayTurn([.. Enumerable.Range(0, Played.Rules.PlayerCount)
                .Select(i => Played.GetPlayer(1 - side, i)?.Action ?? new PlayerAction())]);
        }
        catch (Exception e)
        {
            // The user shouldn't lose his match to it.
            _log.log($"The bot failed: {e.Message}\n{e.StackTrace}");
            ForgetOrders(side);
        }
    }
}
