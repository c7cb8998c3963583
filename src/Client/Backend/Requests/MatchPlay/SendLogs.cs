/*
 * Posts a form of log data that the caller has already filled; the reply only leaves a line in the
 * match's log, and only if that match is still the current one when it comes.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Helps to find out why a match was aborted.</summary>
public sealed class SendLogs : MatchPlayRequest
{
    public SendLogs(string matchID, Dictionary<string, string> form) : base(matchID) => RequestData = form;

    public override string URL => "match/record-logs";

    public override RequestTypes RequestType => RequestTypes.SendLogs;

    public override double Timeout => 5;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply) => match.Log("Logs sent!");
}
