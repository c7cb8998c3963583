/*
 * Asks the backend to let a bot answer one state of one turn, and on success tells the match's
 * client that the bot has done so.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Lets the backend's bot respond to a state.</summary>
public sealed class TriggerBot : MatchPlayRequest
{
    /// <summary>
    /// Kept for the reply: the match may be in another state by then, and the note must name the
    /// one that was asked for.
    /// </summary>
    private readonly MatchState _state;

    public TriggerBot(string matchID, MatchState state, int turnID, string botID) : base(matchID)
    {
        _state = state;
        RequestData = new()
        {
            ["matchId"] = matchID, ["stateNumber"] = $"{(int)state}", ["stateName"] = $"{state}", ["botId"] = botID, ["turnId"] = $"{turnID}",
        };
    }

    public override string URL => "match/bot-submit";

    public override RequestTypes RequestType => RequestTypes.TriggerBotTurn;

    public override double Timeout => PollTimeout;

    public override int Retries => 3;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply) => match.NoteBotSync(_state);

    /// <summary>
    /// The bot isn't noted here: a refusal is logged, a lost call raises the event for a bad
    /// connection.
    /// </summary>
    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply) => TellOfFailure(match, reply);
}
