namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>This side is ready for the match.</summary>
public sealed class InitialSync(string matchID, MatchState state) : SyncRequest(matchID, state, 0)
{
    public override string URL => "match/start";

    public override RequestTypes RequestType => RequestTypes.InitialSync;

    public override double Timeout => 5;
}
