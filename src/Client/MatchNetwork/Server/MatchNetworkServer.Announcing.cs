/*
 * Builds the messages that carry the match to the clients and puts them into their send queues. A
 * state change goes out as one broadcast whose extra data depends on the state, while snapshots
 * for a single client hold only the plans he may see. Serialization shares one scratch buffer, so
 * it has to be cleared before each use and turned into text before the next. SendPulse gives a
 * late client one more complete snapshot.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>
    /// A pulse goes out only once StateTimeRemaining has come down to this value.
    /// </summary>
    private const int LatestPulse = 5;

    private readonly ByteBuffer _scratchBuffer = new();
    /// <summary>
    /// Drawn once per server and repeated in each state update, so clients get the same seed
    /// however often the state changes.
    /// </summary>
    private readonly int _startingSeed = Random.Shared.Next();

    /// <summary>The number of the turn that a state belongs to: from the playback on, the one just played.</summary>
    public static int OffsetTurnID(int turnID, MatchState state) => state >= MatchState.TurnPlayback ? turnID - 1 : turnID;

    /// <summary>Sends everybody the whole match anew.</summary>
    public void PushState() => _clients.FindAll(client => client.IsAdmitted).ForEach(resyncClientComplete);

    public void resyncClientComplete(ClientInfo client)
    {
        var message = InitialSnapshot(client);
        // Tells this message apart from the snapshot for a joining spectator, which has the same
        // msg-type but no such mark.
        message["resync"] = true;
        AddStateAndTimes(message);
        client.EnqueueMessage(message);
    }

    /// <summary>For a client whose match differs from this one.</summary>
    public void resyncClientMatch(ClientInfo client)
    {
        var message = InitialSnapshot(client);
        message["resync"] = true;
        client.EnqueueMessage(message);
    }

    /// <summary>For a client that has missed the last turn.</summary>
    public void resyncClientTurnPlayback(ClientInfo client)
    {
        // Without a last turn there is nothing to play back, and the client gets no message.
        if (_referee.LastTurn is not { } turn) return;
        _scratchBuffer.Clear();
        Match.SerializeDynamicDataToBinary(_scratchBuffer, client.SeesHomePlans, client.SeesAwayPlans);
        client.EnqueueMessage(new JObject
        {
            ["msg-type"] = "turn-playback",
            ["turn-steps"] = turn.SerializeToJSON(),
            ["dynamic-snapshot"] = _scratchBuffer.GetBase64(),
        });
    }

    private void AnnounceStateChange()
    {
        var message = new JObject
        {
            ["msg-type"] = "state-update",
            ["turnID"] = OffsetTurnID(Match.TurnID, State),
            ["startingSeed"] = _startingSeed,
        };
        AddStateAndTimes(message);
        AddStateData(message);
        // Each announced state may bring a pulse again, so the marks of the previous one are
        // cleared.
        _clients.ForEach(client => client.PulseSent = false);
        Broadcast(message);
    }

    private void AddStateAndTimes(JObject message)
    {
        message["state"] = State.ToString();
        // Rounds up to whole seconds: 1 and 1000 ms both give 1, 1001 ms gives 2, so a rest of
        // less than a second doesn't show as 0.
        message["stateTime"] = (_referee.Clock.LongestMs + 999) / 1000;
        message["remainingTime"] = _referee.Clock.SecondsLeftUnpaused;
        message["gameTime"] = MatchTimeRemaining;
    }

    private void AddStateData(JObject message)
    {
        // States without a case add nothing; for them the state and its times are the whole news.
        // Staging adds data only during a penalty shootout.
        switch (State)
        {
            case MatchState.PreIntroSync:
                _scratchBuffer.Clear();
                message["snapshot"] =
                    Match.SerializeCompleteStateToBinary(_scratchBuffer, true, true, true).GetCompressedBase64();
                break;
            case MatchState.TurnStaging when Match.PenaltyShootoutMode:
                log($"Ball is at : {Match.BallX}, {Match.BallY}");
                message["dynamic-snapshot"] = DynamicSnapshot();
                break;
            case MatchState.TurnPlayback:
                message["turn-steps"] = _referee.LastTurn?.SerializeToJSON();
                message["dynamic-snapshot"] = DynamicSnapshot();
                break;
            case MatchState.MatchOver:
                message["status"] = EndState.ToString();
                break;
            case MatchState.MatchAborted:
                message["reason"] = _referee.AbortReason.ToString();
                EngineLog.Error("MATCH ABORTED: " + _referee.AbortReason);
                break;
        }
    }

    private string DynamicSnapshot()
    {
        // Resets the queues in the match itself, so building this snapshot is more than a read and
        // its place in the order of calls matters.
        Match.ResetQueues();
        _scratchBuffer.Clear();
        return Match.SerializeDynamicDataToBinary(_scratchBuffer, true, true).GetBase64();
    }

    /// <summary>The whole state, as far as the recipient may see it.</summary>
    private JObject InitialSnapshot(ClientInfo client)
    {
        _scratchBuffer.Clear();
        // The two flags follow from teamID: 0 gives true and false, 1 gives false and true, and a
        // spectator's -1 gives true twice.
        Match.SerializeCompleteStateToBinary(_scratchBuffer, client.SeesHomePlans, client.SeesAwayPlans, true);
        return new JObject
        {
            ["msg-type"] = "initial-snapshot",
            ["snapshot"] = _scratchBuffer.GetBase64(),
            ["spectators-count"] = _activeSpectators,
        };
    }

    private JObject SpectatorSnapshot(ClientInfo spectator)
    {
        var message = InitialSnapshot(spectator);
        AddStateAndTimes(message);
        if (_referee.LastTurn != null) message["turn-steps"] = _referee.LastTurn.SerializeToJSON();
        return message;
    }

    /// <summary>Helps a client that is late to confirm the start of the match, once.</summary>
    private void SendPulse(ClientInfo client)
    {
        // Only an admitted client who hasn't confirmed the start gets a pulse, and only late: with
        // 6 left nothing happens, with 5 it goes out. A spectator's syncedState stays at
        // NotStarted, so he passes this test too.
        if (State != MatchState.PreIntroSync
            || client.syncedState == State
            || client.PulseSent
            || !client.IsAdmitted
            || StateTimeRemaining > LatestPulse)
        {
            return;
        }

        log($"Client #{client.clientID} isn't syncing, sending pulse/resync...");
        client.PulseSent = true;
        resyncClientComplete(client);
    }

    /// <summary>
    /// The snapshot is only queued, while UpdateClient writes the reply at once, so the client
    /// reads the reply first.
    /// </summary>
    private JObject Resync(ClientInfo sender)
    {
        if (CurrentMatch != null) resyncClientComplete(sender);
        return Reply("submit-response", "ok", "Snapshot incoming");
    }
}
