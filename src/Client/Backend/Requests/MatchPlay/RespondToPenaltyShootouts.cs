using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Answers whether a draw goes on with penalty kicks. A no decides the match.</summary>
public sealed class RespondToPenaltyShootouts : MatchPlayRequest
{
    private readonly bool _yes;

    /// <param name="isLate">The time to answer is over: nobody has said no.</param>
    public RespondToPenaltyShootouts(string matchID, bool yes, bool isLate = false) : base(matchID)
    {
        _yes = yes;
        RequestData = new() { ["matchId"] = matchID, ["activate"] = $"{yes}", ["late"] = $"{isLate}" };
    }

    public override string URL => "match/activate-penalty";

    public override RequestTypes RequestType => RequestTypes.PenaltyShootoutResponse;

    public override double Timeout => PollTimeout;

    /// <summary>A no doesn't wait for the yes before it, which may be lost.</summary>
    public override OverlapMode Overlapping => OverlapMode.Allow;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        if (reply.Data["match-state"] is { } json)
        {
            var state = RecordJson.Read<VorizaMatchState>(json);
            match.TakeRewards(state);
            if ((int)state.State != (int)match.State) match.PollFullState();
            // The match has gone on: this no came too late, and calls nobody home.
            if (!_yes && state.State != MState.MatchOver) return;
        }
        match.SetPenaltyAnswer(_yes);
        if (match.LeaveInitiated && !_yes) match.ConfirmLeave(reply.Timestamp);
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        if (!reply.IsJudged)
        {
            // The match's client says it again.
            TellOfFailure(match, reply);
            return;
        }
        if (match.LeaveInitiated) match.ConfirmLeave(reply.Timestamp);
        FailPoll(match, client, reply);
    }
}
