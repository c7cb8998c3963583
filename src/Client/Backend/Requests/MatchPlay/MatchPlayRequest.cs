using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>A call of a match's client. A reply that comes when another match is current changes nothing.</summary>
public abstract class MatchPlayRequest(string matchID) : VorizaRequest
{
    /// <summary>Polls wait for it.</summary>
    public override bool MatchRelated => true;

    /// <summary>Most of them are asked again by the match's client.</summary>
    public override int Retries => 0;

    public override bool IsPatient => true;

    protected string MatchID => matchID;

    protected sealed override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (Find(client) is { } match) Take(match, client, reply);
        else TakeLate(client, reply);
    }

    protected sealed override void HandleError(MasterClient client, ServerResponse reply)
    {
        if (Find(client) is { } match) Fail(match, client, reply);
        else TakeLate(client, reply);
    }

    protected abstract void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply);

    protected virtual void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply) => base.HandleError(client, reply);

    /// <summary>The match's client has gone.</summary>
    protected virtual void TakeLate(MasterClient client, ServerResponse reply)
    {
    }

    /// <summary>The user sees that the connection is bad. A refusal is no matter of it, and goes to the log.</summary>
    protected void TellOfFailure(VorizaNetworkClient match, ServerResponse reply)
    {
        if (reply.IsJudged) match.LogError($"{RequestType} was refused: {reply.firstError}");
        else match.InvokeEvent(new(GenericNetworkClient.ClientEventType.CriticalCommunicationFailed, $"{RequestType}"));
    }

    /// <summary>What a failed poll means: nothing, unless the backend has forgotten the match.</summary>
    protected void FailPoll(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        if (!reply.firstError.StartsWith("Match does not exist", StringComparison.Ordinal)) throw new ServerErrorException(this, reply.firstError);
        client.Log($"Match '{MatchID}' no longer exists, shutting down client");
        var isVoid = MasterClient.GetErrorCodeFrom(reply.firstError) == RefusalCode.VoidMatch;
        match.matchInfo?.IsVoid = isVoid;
        match.IsEndMissed = !isVoid;
        match.InvokeEvent(new(GenericNetworkClient.ClientEventType.MatchTerminated));
        match.ChangeStateTo(MatchState.MatchAborted, match.TurnID + 1, 3, force: false);
        match.Stop();
    }

    private VorizaNetworkClient? Find(MasterClient client) => client.CurrentMatchClient is { } match && match.MatchID == matchID ? match : null;
}
