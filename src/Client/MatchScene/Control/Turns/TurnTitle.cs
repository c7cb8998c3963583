namespace Zendria.Client.MatchScene.Control.Turns;

/// <summary>What the banner says as a turn begins. Sudden death is announced once.</summary>
internal sealed class TurnTitle
{
    private bool _toldSuddenDeath;
    private int _lastTurn = -1;

    public string Write(MatchSnapshot match) =>
        match.PenaltyMode ? LocMan.Get(FindPenalty(match)) : LocMan.Format("GAME_TURN_ID", match.TurnID + 1);

    /// <summary>The clock may run out long before the turn does.</summary>
    /// <returns>None when it was said before, or penalties follow.</returns>
    public string? WriteLast(MatchSnapshot match)
    {
        if (match.PenaltyMode || _lastTurn == match.TurnID) return null;
        _lastTurn = match.TurnID;
        return LocMan.Get("GAME_TURN_LAST");
    }

    private string FindPenalty(MatchSnapshot match)
    {
        if (!match.PenaltyShootoutMode) return "GAME_PENALTY_KICK";
        if (match.PenaltyShootoutSuddenDeathPhase && !_toldSuddenDeath)
        {
            _toldSuddenDeath = true;
            return "GAME_PENALTY_SUDDEN_DEATH";
        }
        if (MatchDirector.SpectatorMode) return "GAME_PENALTY_SHOOTOUT";
        return match.PenaltyShootoutSide == MatchDirector.MyTeamID ? "GAME_PENALTY_SHOOT" : "GAME_PENALTY_DEFEND";
    }
}
