using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private int _stateHash;

    /// <summary>A client confirms a state: he is ready for the next one.</summary>
    private JObject? Sync(ClientInfo sender, JObject message)
    {
        var text = message.StrOrEmpty("state");
        var parsed = Enum.TryParse<MatchState>(text, out var state) && Enum.IsDefined(state);
        log($"[SV] Sync from #{sender.clientID}, state = {state}, parsed = {parsed}");
        if (!parsed)
        {
            log($"ERROR parsing sync: '{text}' is no state");
        }

        var reply = parsed ? Confirm(sender, message, state) : Reply("submit-response", "error", "Invalid request");
        if (reply != null)
        {
            reply["sync-state"] = message["state"];
            if (parsed)
            {
                reply["submitted-state"] = state.ToString();
            }
        }

        return reply;
    }

    private JObject? Confirm(ClientInfo sender, JObject message, MatchState state) => State switch
    {
        MatchState.NotStarted => null,
        MatchState.MatchOver or MatchState.MatchAborted => AcceptSync(sender, state),
        _ when state != State => RefuseOutdated(sender, state),
        MatchState.PreIntroSync => CompareHash(sender, message.IntValue("hash")),
        MatchState.TurnStaging => SubmitTurn(sender, message),
        _ => AcceptAndNotify(sender),
    };

    private static JObject AcceptSync(ClientInfo sender, MatchState state)
    {
        sender.syncedState = state;
        return Reply("submit-response", "ok", "Sync accepted");
    }

    private JObject AcceptAndNotify(ClientInfo sender)
    {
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
        if (hash == _stateHash)
        {
            return AcceptSync(sender, State);
        }

        log($"[NETSV] Server hash: {_stateHash} != Client hash: {hash}, trying to correct client...");
        log($"[NETSV] Client #{sender.clientID} has the wrong state hash, trying to correct...");
        EngineLog.Error("SERVER HASH INFO: " + Match.GetStateInfoHash());
        resyncClientMatch(sender);
        return Reply("submit-response", "error", "Your state hash is invalid");
    }
}
