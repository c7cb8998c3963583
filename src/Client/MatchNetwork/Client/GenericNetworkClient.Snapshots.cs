using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    private ByteBuffer? _nextSnapshotFull;
    private ByteBuffer? _nextSnapshotDynamic;

    /// <summary>The match as this side knows it. During a playback it still stands where the turn began.</summary>
    public MatchSnapshot? CurrentMatch { get; set; }

    public TurnResult? LatestTurnResult { get; private set; }

    /// <summary>Keeps a whole state for the next update.</summary>
    public void SetNextCompleteSnapshot(ByteBuffer? buffer) => _nextSnapshotFull = buffer?.Rewind();

    /// <summary>Keeps the dynamic part of a state for the next update.</summary>
    public void SetNextDynamicSnapshot(ByteBuffer? buffer) => _nextSnapshotDynamic = buffer?.Rewind();

    public void SetTurnResult(TurnResult? result) => LatestTurnResult = result;

    public void LoadLatestSnapshot() => UpdateSnapshot();

    /// <summary>Brings the match up to date from what was kept, unless that is older than the match.</summary>
    public void UpdateSnapshot()
    {
        if (CurrentMatch is not { } match) return;
        var replaced = LoadComplete(match) || LoadDynamic(match);
        if (replaced) match.ResetQueues();
        if (LatestTurnResult is { } result && result.TurnID == match.TurnID)
        {
            result.ApplyTo(match);
            match.ResetQueues();
            Raise(ClientEventType.MatchSnapshotUpdated);
        }

        if (replaced) Raise(ClientEventType.MatchSnapshotUpdated);
    }

    private bool LoadComplete(MatchSnapshot match)
    {
        if (_nextSnapshotFull is not { } buffer) return false;
        if (TurnOf(() => new MatchSnapshot(buffer.Rewind())) < match.TurnID)
        {
            _nextSnapshotFull = null;
            return false;
        }

        match.DeserializeCompleteStateFromBinary(buffer.Rewind());
        return true;
    }

    private bool LoadDynamic(MatchSnapshot match)
    {
        if (_nextSnapshotDynamic is not { } buffer) return false;
        var staticPart = match.SerializeStaticDataToBinary(new ByteBuffer(), true).Rewind();
        if (TurnOf(() => new MatchSnapshot(staticPart, buffer.Rewind())) < match.TurnID)
        {
            _nextSnapshotDynamic = null;
            return false;
        }

        match.DeserializeDynamicDataFromBinary(buffer.Rewind());
        return true;
    }

    private static int TurnOf(Func<MatchSnapshot> read)
    {
        // Only a look: the rules in it must not become everybody's.
        using var scope = new DefaultRulesScope();
        return read().TurnID;
    }
}
