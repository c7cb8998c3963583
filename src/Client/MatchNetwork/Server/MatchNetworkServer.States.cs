/*
 * Reads the progress of both sides from the referee and turns his state changes into events,
 * announcements and automatic pauses. Whether a side is ready or has submitted is asked of him
 * each time and not stored here, so the two can't drift apart. EndMatch closes the server after
 * the last state.
 */
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

// The referee leads the match; this tells everybody.
public sealed partial class MatchNetworkServer
{
    public bool autoPauseInStaging { get; set; }

    public bool autoPauseInPlayback { get; set; }

    public bool HomeSynced => _referee.IsReady(0);

    public bool AwaySynced => _referee.IsReady(1);

    public bool BothSynced => HomeSynced && AwaySynced;

    public bool HomeSubmittedThisTurn => _referee.Home.HasSubmitted;

    public bool AwaySubmittedThisTurn => _referee.Away.HasSubmitted;

    /// <summary>
    /// The range test comes first because a spectator's -1 is no side of the referee; for him the
    /// answer is false.
    /// </summary>
    public bool hasPlayerSubmitted(int id) => id is 0 or 1 && _referee[id].HasSubmitted;

    /// <summary>Leaves the current state: all have confirmed it, or its time is up.</summary>
    public void advanceState(bool synced, bool timedOut) => _referee.Advance(synced);

    private void FollowReferee()
    {
        if (State == MatchState.TurnPlayback) Raise(ServerEventType.TurnProcessed, Match.TurnID.ToString());
        AnnounceStateChange();
        // Pausing comes after the announcement, so the times that clients receive were read before
        // this pause.
        if ((autoPauseInStaging && State == MatchState.TurnStaging) || (autoPauseInPlayback && State == MatchState.TurnPlayback))
            pauseTimers();
    }

    private void EndMatch()
    {
        log(State == MatchState.MatchOver ? "Match is over, shutting down server." : "Match is aborted, shutting down server.");
        stopServer();
    }

    private JObject? TakePenaltyVote(ClientInfo sender, JObject message)
    {
        if (!_referee.IsShootoutOffered)
        {
            log("Match is not over in a draw, can't accept penalty shootout votes.");
            return null;
        }
        // A spectator gets the same ok, but only the votes of the two sides reach the referee.
        if (sender.teamID >= 0) _referee.VoteForShootout(sender.teamID, message.BoolValue("response"));
        return new JObject { ["msg-type"] = "submit-response", ["status"] = "ok" };
    }
}
