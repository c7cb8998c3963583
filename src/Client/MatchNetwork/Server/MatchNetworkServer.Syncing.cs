/*
 * Handles a client's word that he has reached a state. Sync reads the name of the state, Confirm
 * picks the check that the server's current state asks for, and AcceptSync reports a success to
 * the referee. A client in another state or with another hash gets a snapshot queued and an error
 * as the direct answer. During staging the confirmation also carries the turn's actions.
 */
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>A client confirms a state: he is ready for the next one.</summary>
    private JObject? Sync(ClientInfo sender, JObject message)
    {
        var text = message.StrOrEmpty("state");
        // TryParse accepts plain numbers too, so IsDefined is needed to refuse a number that
        // belongs to no state.
        var parsed = Enum.TryParse<MatchState>(text, out var state) && Enum.IsDefined(state);
        log($"[SV] Sync from #{sender.clientID}, state = {state}, parsed = {parsed}");
        if (!parsed) log($"ERROR parsing sync: '{text}' is no state");
        var reply = parsed ? Confirm(sender, message, state) : Reply("submit-response", "error", "Invalid request");
        if (reply != null)
        {
            // Echoes the client's own text, even when it names no state; submitted-state appears
            // only for one that was understood.
            reply["sync-state"] = message["state"];
            if (parsed) reply["submitted-state"] = state.ToString();
        }

        return reply;
    }

    /// <summary>
    /// Before the start there is no answer, and at the end whatever state the client names is
    /// accepted, because that arm stands above the comparison. Below the comparison both states are
    /// equal, so those arms need only the server's.
    /// </summary>
    private JObject? Confirm(ClientInfo sender, JObject message, MatchState state) => State switch
    {
        MatchState.NotStarted => null,
        MatchState.MatchOver or MatchState.MatchAborted => AcceptSync(sender, state),
        _ when state != State => RefuseOutdated(sender, state),
        MatchState.PreIntroSync => CompareHash(sender, message.IntValue("hash")),
        MatchState.TurnStaging => SubmitTurn(sender, message),
        _ => AcceptAndNotify(sender),
    };

    private JObject AcceptSync(ClientInfo sender, MatchState state)
    {
        _referee.Confirm(sender.teamID, state);
        return Reply("submit-response", "ok", "Sync accepted");
    }

    private JObject AcceptAndNotify(ClientInfo sender)
    {
        // Goes to everybody admitted, the sender included. It is only queued, so he reads his
        // direct answer first.
        Broadcast(new JObject { ["msg-type"] = "submit-notify", ["team"] = sender.teamID });
        return AcceptSync(sender, State);
    }

    private JObject RefuseOutdated(ClientInfo sender, MatchState state)
    {
        log($"[NETSV] Client #{sender.clientID} is in the wrong state (S:{State}, C:{state}), resyncing...");
        resyncClientComplete(sender);
        return Reply("submit-response", "error", $"Outdated submit (S:{State}; C:{state}");
    }

    private JObject CompareHash(ClientInfo sender, int hash)
    {
        var own = Match.GetStateHash();
        if (hash == own) return AcceptSync(sender, State);
        log($"[NETSV] Server hash: {own} != Client hash: {hash}, trying to correct client...");
        log($"[NETSV] Client #{sender.clientID} has the wrong state hash, trying to correct...");
        EngineLog.Error("SERVER HASH INFO: " + Match.GetStateInfoHash());
        // Sends the match without state and times, since Confirm has already found the client in
        // the right state. His side stays unconfirmed until he sends a matching hash.
        resyncClientMatch(sender);
        return Reply("submit-response", "error", "Your state hash is invalid");
    }

    private JObject SubmitTurn(ClientInfo sender, JObject message)
    {
        var team = sender.teamID;
        // Stops a second submit before it reaches the referee, so the first one stands.
        if (hasPlayerSubmitted(team)) return Reply("submit-response", "error", "Already submitted");
        if (!_referee.Submit(team, message.ArrayValue("actions")))
        {
            log($"Client #{sender.clientID} submitted an invalid turn.");
            Raise(ServerEventType.TurnRejected, sender.SideName);
            return Reply("submit-response", "error", "Invalid submit");
        }
        Raise(ServerEventType.TurnSubmitted, sender.SideName);
        var reply = AcceptAndNotify(sender);
        // Read after Submit has accepted the turn, and told to the sender alone: the notice to the
        // others carries only the team.
        if (_rules.PowerupsEnabled) (reply["homePts"], reply["awayPts"]) = (Match.HomePts, Match.AwayPts);
        return reply;
    }
}
