using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Referee;

// A draw goes on with penalty kicks when both sides want them.
public sealed partial class MatchReferee
{
    /// <summary>The sides may vote now.</summary>
    public bool IsShootoutOffered => State == MatchState.MatchOver && Match is { } match && match.HomeScore == match.AwayScore;

    private bool IsShootoutWanted => IsShootoutOffered && Home.WantsShootout == true && Away.WantsShootout == true;

    /// <summary>A later vote replaces an earlier one. The second yes starts the shoot-out at once.</summary>
    public void VoteForShootout(int side, bool wanted)
    {
        if (!IsShootoutOffered) return;
        _parties[side].WantsShootout = wanted;
        _log.log($"{(side == 0 ? "Home" : "Away")} player wants a penalty shootout : {wanted}");
        if (!IsShootoutWanted) return;
        _log.log("Both players want a penalty shootout, we should start one!");
        Advance(true);
    }

    private void StartShootout()
    {
        _log.log("Not over, starting penalty shootouts!");
        ForgetSubmissions();
        // Whoever has missed the last turn confirmed nothing since it was planned, and that isn't this one's.
        Home.ConfirmedState = Away.ConfirmedState = null;

        // A shoot-out may end level: the old votes must not start another one.
        Home.WantsShootout = Away.WantsShootout = null;
        EndState = EndStateType.StillRunning;
        Played.StartPenaltyShootout(false);
        SwitchTo(MatchState.TurnStaging);
    }
}
