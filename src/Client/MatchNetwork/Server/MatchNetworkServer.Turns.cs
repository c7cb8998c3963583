/*
 * Takes each side's actions for the turn and plays the turn out. SubmitTurn parses the actions
 * into the match, marks the side as done and builds the reply; ProcessTurn clears those marks,
 * runs the TurnProcessor and enters playback for a time that depends on the result. The arrays are
 * indexed by team, 0 for home and 1 for away, so a sender's teamID must be one of these.
 */
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private readonly bool[] _submitted = new bool[2];
    /// <summary>
    /// Holds the outcome of a side's latest parse. ProcessTurn doesn't clear it; the side's next
    /// submission overwrites it.
    /// </summary>
    private readonly bool[] _invalidTurn = new bool[2];
    private TurnResult? _lastTurnResult;

    /// <summary>Set by a turn that couldn't be resolved, for the rest of the server's life.</summary>
    private bool _gameBroken;

    public bool HomeSubmittedThisTurn => _submitted[0];

    public bool AwaySubmittedThisTurn => _submitted[1];

    /// <summary>
    /// The range check comes first, so an id such as -1 or 2 gives false instead of an index error.
    /// </summary>
    public bool hasPlayerSubmitted(int id) => id is 0 or 1 && _submitted[id];

    private JObject SubmitTurn(ClientInfo sender, JObject message)
    {
        var team = sender.teamID;
        if (_submitted[team])
        {
            return Reply("submit-response", "error", "Already submitted");
        }

        var actions = message.ArrayValue("actions");
        // Runs before the parse, so a submission that turns out invalid has wiped the side's
        // previews as well.
        ForgetPreviews(team);
        _invalidTurn[team] = !Match.DeserializeActionsFromJSON(actions, team == 0, team == 1);
        if (_invalidTurn[team])
        {
            log($"Client #{sender.clientID} submitted an invalid turn.");
            Raise(ServerEventType.TurnRejected, sender.SideName);
            return Reply("submit-response", "error", "Invalid submit");
        }

        // Set only after a successful parse, so a side whose turn was rejected may submit again in
        // the same turn.
        _submitted[team] = true;
        Raise(ServerEventType.TurnSubmitted, sender.SideName);
        var reply = AcceptAndNotify(sender);
        RewardQuickTurn(team, reply);
        return reply;
    }

    // Previews were checked one by one. Only the submission, which is checked as a whole, may be played.
    private void ForgetPreviews(int team)
    {
        for (var i = 0; Match.GetPlayer(team, i) is { } player; i++)
        {
            player.ApplyAction(new PlayerAction());
        }
    }

    private void RewardQuickTurn(int team, JObject reply)
    {
        if (!_rules.PowerupsEnabled)
        {
            return;
        }

        if (team == 0)
        {
            // The last argument is the other side's mark: true means that home is the second to
            // submit.
            TurnProcessor.HandleHomeSubmit(Match, TurnTimeRemaining, AwaySubmittedThisTurn);
        }
        else
        {
            TurnProcessor.HandleAwaySubmit(Match, TurnTimeRemaining, HomeSubmittedThisTurn);
        }

        reply["homePts"] = Match.HomePts;
        reply["awayPts"] = Match.AwayPts;
    }

    private void ProcessTurn()
    {
        // Cleared ahead of the processing, so the marks are gone even when it throws.
        Array.Clear(_submitted);
        try
        {
            _lastTurnResult = TurnProcessor.Process(Match, this, true);
            Match.ResetQueues();
        }
        catch (Exception e)
        {
            log("Turn processing failed! " + e.Message);
            _gameBroken = true;
            Abort(AbortReason.InternalError);
            return;
        }

        log("Turn succesfully processed, sending new state to clients.");
        Raise(ServerEventType.TurnProcessed, Match.TurnID.ToString());
        // Taken after ResetQueues, so the hash describes the match with its queues already reset.
        _stateHash = Match.GetStateHash();
        _states.EnterPlayback(_lastTurnResult.Length);
        log($"Turn playback length = {_states.LongestMs / 1000f} s");
        announceStateChange();
    }
}
