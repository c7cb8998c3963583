/*
 * Moves the client to the state that the server announces. MsgStateUpdate first takes the turn
 * result, then the data that belongs to the new state, and only then calls ChangeStateTo, so the
 * match is up to date when the change happens. If a required value is missing or unreadable, the
 * exception skips that change.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

public sealed partial class SocketNetworkClient
{
    private bool MsgStateUpdate(JObject message)
    {
        var state = ReadName<MatchState>(message, "state");
        // A repeated announcement is refused, so its data isn't loaded twice.
        if (state == State) return false;
        var length = message.IntValueOr("remainingTime", StateTimeRemaining);
        InternalLog("Got state update : " + state);
        // ReadTurn builds the result on CurrentMatch, so it comes before TakeStateData, which may
        // load newer data into that match.
        if (message.HasKey("turn-steps")) SetTurnResult(ReadTurn(message));
        TakeStateData(state, message);
        // The deadline lies one second before the state ends: with 30 seconds left, it is 29
        // seconds from now.
        if (state is MatchState.MatchOver or MatchState.MatchAborted) RematchDeadline = UtcNow.AddSeconds(length - 1);
        ChangeStateTo(state, message.IntValue("turnID"), length, false);
        return true;
    }

    private void TakeStateData(MatchState state, JObject message)
    {
        switch (state)
        {
            case MatchState.PreIntroSync:
                LoadStartingSnapshot(message);
                break;
            case MatchState.TurnStaging:
                LoadStagingSnapshot(message);
                break;
            case MatchState.MatchOver:
                SetMatchOver(ReadName<EndStateType>(message, "status"));
                break;
            case MatchState.MatchAborted:
                SetMatchAborted(ReadName<AbortReason>(message, "reason"));
                break;
        }
    }

    private void LoadStartingSnapshot(JObject message)
    {
        var buffer = ByteBuffer.DecompressBase64(message.StrValue("snapshot"))
            ?? throw new InvalidDataException("The start of the match brings no snapshot.");
        if (CurrentMatch is { } match)
        {
            // An existing match object is refilled rather than replaced, so references to it stay
            // valid.
            match.DeserializeCompleteStateFromBinary(buffer);
        }
        else
        {
            match = new MatchSnapshot(buffer);
            InitializeFromExisting(
                match.Rules, match, null, MatchState.PreIntroSync, StateStatus.WaitingForMyResponse, _wantedSide, Seed);
        }

        InternalLog("Got initial snapshot, my hash = " + match.GetStateHash());
        Raise(ClientEventType.MatchSnapshotUpdated);
    }

    private void LoadStagingSnapshot(JObject message)
    {
        // The snapshot is optional here; without a match or readable data, UpdateSnapshot steps
        // in. The queues are reset either way.
        if (CurrentMatch is { } match && ByteBuffer.FromBase64(message.StrOrEmpty("dynamic-snapshot")) is { } buffer)
        {
            match.DeserializeDynamicDataFromBinary(buffer);
            Raise(ClientEventType.MatchSnapshotUpdated);
        }
        else
        {
            UpdateSnapshot();
        }

        CurrentMatch?.ResetQueues();
    }

    private TurnResult ReadTurn(JObject message) =>
        new(CurrentMatch ?? throw new InvalidOperationException("A turn needs its match."), message.ObjectValue("turn-steps"));
}
