using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Replays;

public sealed partial class ReplayDecoder
{
    /// <summary>Puts a match into the state before a turn. The recorded plans always go to the own match.</summary>
    /// <param name="match">The own match when absent.</param>
    public bool SeekToTurnStart(int id, MatchSnapshot? match)
    {
        if (!HasTurn(id))
            return false;

        match ??= Match;
        if (id == 0)
        {
            Restore(match, _rawInitialDynamicState);
        }
        else
        {
            Restore(match, _turns[id - 1].RawProcessedState);
            match.ResetQueues();
        }

        SelectTurn(id);
        InsertActions(true, true, null);
        return true;
    }

    /// <summary>Puts a match into the state after a turn.</summary>
    /// <param name="match">The own match when absent.</param>
    public bool SeekToTurnEnd(int id, MatchSnapshot? match)
    {
        if (!HasTurn(id))
            return false;

        Restore(match ?? Match, _turns[id].RawProcessedState);
        SelectTurn(id);
        return true;
    }

    /// <summary>Gives the players the recorded plans of the current turn.</summary>
    /// <param name="match">The own match when absent.</param>
    public void InsertActions(bool home, bool away, MatchSnapshot? match)
    {
        match ??= Match;
        for (var i = 0; i < Match.Rules.PlayerCount; i++)
        {
            if (home)
                match.GetPlayer(0, i)?.Action.CopyFrom(CurrentTurn.HomeActions[i]);

            if (away)
                match.GetPlayer(1, i)?.Action.CopyFrom(CurrentTurn.AwayActions[i]);
        }
    }

    /// <summary>Plays the turn that stands planned on the own match, and moves on to the next.</summary>
    public void SimulateTurn()
    {
        if (HasTurn(CurrentTurnID))
            RestorePoints(Match);

        TurnProcessor.Process(Match, null, true);
        CurrentTurnID++;
        if (HasTurn(CurrentTurnID))
            CurrentTurn = _turns[CurrentTurnID];
    }

    /// <summary>Gives both sides the points that they could spend in the current turn.</summary>
    public void RestorePoints(MatchSnapshot match) => RestorePoints(match, new TurnResult(Match, CurrentTurn.RawResult.Rewind()));

    /// <summary>
    /// Quick planning earns points that can be spent in the same turn. They are not in the state before it,
    /// only in the result.
    /// </summary>
    private static void RestorePoints(MatchSnapshot match, TurnResult recorded)
    {
        match.HomePts = recorded.StartPowerupPts[0];
        match.AwayPts = recorded.StartPowerupPts[1];
    }

    private static void Restore(MatchSnapshot match, ByteBuffer dynamicState) =>
        match.DeserializeDynamicDataFromBinary(dynamicState.Rewind());

    /// <summary>The turns that were read count, not what the end record says.</summary>
    private bool HasTurn(int id) => id >= 0 && id < _turns.Count;

    private void SelectTurn(int id)
    {
        CurrentTurnID = id;
        CurrentTurn = _turns[id];
    }
}
