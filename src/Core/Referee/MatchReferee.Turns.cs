/*
 * Takes the sides' plans for a turn and turns them into a result to play back. StartStaging opens
 * the planning; Submit, or AnswerForBot for a bot, then leads through AcceptTurn, which marks the
 * plan as in and confirms the state. Once Advance leaves the state, EndStaging resolves the turn
 * or aborts the match.
 */
using Zendria.Core.Simulation;

namespace Zendria.Core.Referee;

public sealed partial class MatchReferee
{
    /// <summary>Takes a side's plan for the turn, as a whole or not at all.</summary>
    /// <returns>False for a plan that can't be played. The side may correct it.</returns>
    public bool Submit(int side, JArray orders)
    {
        var party = _parties[side];
        if (State != MatchState.TurnStaging || party.HasSubmitted) return false;
        using var defaultRules = new DefaultRulesScope(Played.Rules);
        ForgetOrders(side);
        party.HasInvalidTurn = !Played.DeserializeActionsFromJSON(orders, side == 0, side == 1);
        if (party.HasInvalidTurn) return false;
        AcceptTurn(side);
        return true;
    }

    private void StartStaging()
    {
        ForgetSubmissions();
        // Runs before the switch, because SwitchTo raises StateEntered and its handlers should
        // find the game clock going.
        RunGameClock(true);
        SwitchTo(MatchState.TurnStaging);
    }

    private void EndStaging()
    {
        // Plans decide here, not confirmations: a side that only confirmed TurnStaging without
        // submitting counts as timed out.
        switch (Home.HasSubmitted, Away.HasSubmitted)
        {
            case (true, true):
                ResolveTurn();
                break;
            case (true, false):
                Abort(AbortReason.AwayTimedOut);
                break;
            case (false, true):
                Abort(AbortReason.HomeTimedOut);
                break;
            default:
                Abort(AbortReason.BothTimedOut);
                break;
        }
    }

    private void AcceptTurn(int side)
    {
        _parties[side].HasSubmitted = true;
        // Makes IsReady true for this side, so that Update can go on before the time is up once
        // the other side is ready too.
        Confirm(side, MatchState.TurnStaging);
        if (!_rules.PowerupsEnabled) return;
        if (side == 0) TurnProcessor.HandleHomeSubmit(Played, Clock.SecondsLeft, Away.HasSubmitted);
        else TurnProcessor.HandleAwaySubmit(Played, Clock.SecondsLeft, Home.HasSubmitted);
    }

    private void ForgetSubmissions() => Home.HasSubmitted = Away.HasSubmitted = false;

    // Previews were checked one by one. Only the submission, which is checked as a whole, may be played.
    private void ForgetOrders(int side)
    {
        for (var i = 0; Played.GetPlayer(side, i) is { } player; i++) player.ApplyAction(new PlayerAction());
    }

    private void ResolveTurn()
    {
        ForgetSubmissions();
        try
        {
            using var defaultRules = new DefaultRulesScope(Played.Rules);
            PlanForBots();
            LastTurn = TurnProcessor.Process(Played, _log, true);
            Played.ResetQueues();
        }
        catch (Exception e)
        {
            // If Process threw, LastTurn still holds the turn before this one.
            _log.log("Turn processing failed! " + e.Message);
            IsBroken = true;
            Abort(AbortReason.InternalError);
            return;
        }
        _log.log("Turn succesfully processed, sending new state to clients.");
        // The time limit depends on this turn's length, so SwitchTo is bypassed and StateEntered
        // has to be raised by hand below, when LastTurn and the clock are already set.
        Clock.EnterPlayback(LastTurn.Length);
        _log.log($"Turn playback length = {Clock.LongestMs / 1000f} s");
        StateEntered?.Invoke();
    }
}
