namespace Zendria.Client.Backend.Requests.MatchPlay;

public sealed class TurnSubmission : SyncRequest
{
    /// <param name="turn">The orders of this side's players, as JSON.</param>
    public TurnSubmission(string matchID, MatchState state, string turn, int turnID) : base(matchID, state, turnID) => RequestData!["turn"] = turn;

    public override string URL => "match/submit-turn";

    public override RequestTypes RequestType => RequestTypes.TurnSubmissionSync;
}
