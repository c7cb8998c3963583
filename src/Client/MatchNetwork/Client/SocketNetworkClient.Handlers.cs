/*
 * Turns each kind of message from the match server into changes of the match. CreateHandlers
 * builds the table from message type to handler; Dispatch looks the handler up and runs it after
 * the times, the seed and the spectator count have been taken from the same message. A handler
 * that returns false gets an error logged, and so does one that throws; neither ends the
 * connection here. Results reach the rest of the client through inherited methods such as
 * SetTurnResult and ConfirmSync, and through events given to Raise.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

// Every handler tells whether the message was good.
public sealed partial class SocketNetworkClient
{
    /// <summary>
    /// The keys must match "msg-type" exactly; a type without an entry is logged and dropped. Emote
    /// and chat share one handler and differ only in the key of their content and the event they
    /// raise.
    /// </summary>
    private Dictionary<string, Func<JObject, bool>> CreateHandlers() => new()
    {
        ["connection-response"] = MsgConnectionResponse,
        ["initial-snapshot"] = MsgInitialSnapshot,
        ["turn-playback"] = MsgTurnPlayback,
        ["state-update"] = MsgStateUpdate,
        ["preview-response"] = MsgPreviewResponse,
        ["submit-notify"] = MsgSubmitNotify,
        ["submit-response"] = MsgSubmitResponse,
        ["game-stop"] = MsgGameStop,
        ["turn-preview"] = MsgTurnPreview,
        ["emote"] = message => MsgSocial(message, "emote", ClientEventType.EmoteReceived),
        ["chat"] = message => MsgSocial(message, "message", ClientEventType.ChatReceived),
        ["pause-timers"] = MsgPauseTimers,
        ["timing-update"] = MsgTimingUpdate,
    };

    /// <summary>
    /// Upper and lower case count. Text that names no member makes Enum.Parse throw, which
    /// HandlePacket catches, so the handler stops there and what it did before stays done.
    /// </summary>
    private static TEnum ReadName<TEnum>(JObject message, string key)
        where TEnum : struct, Enum => Enum.Parse<TEnum>(message.StrValue(key));

    private bool MsgConnectionResponse(JObject message)
    {
        var text = message.StrOrEmpty("message");
        var status = message.StrOrEmpty("status");
        // Side is set only on acceptance; until then the wish from ConnectTo waits in _wantedSide.
        if (status == "ok")
        {
            Side = _wantedSide;
            InternalLog("All's good, we're accepted by the server! Server says : " + text);
            Accepted = true;
            return true;
        }

        var entity = message.StrOrEmpty("entity");
        InternalLog(status switch
        {
            "error" => "Server says there's an error : " + text,
            "invalid" when entity is "team" or "formation" => $"Server has an issue with our {entity} : {text}",
            "invalid" => $"Server has an issue with unknown entity ('{entity}') : {text}",
            _ => $"Invalid status type from server ('{status}')",
        });
        Rejected = true;
        // A known refusal passes on the server's explanation; for an unknown status the status
        // itself is the reason given.
        Raise(ClientEventType.ConnectionLost, status is "error" or "invalid" ? text : status);
        return false;
    }

    private bool MsgInitialSnapshot(JObject message)
    {
        InternalLog("Got initial snapshot");
        if (ByteBuffer.FromBase64(message.StrOrEmpty("snapshot")) is not { } buffer)
        {
            InternalLogError("Initial snapshot malformed! (no snapshot key)");
            return false;
        }

        var match = new MatchSnapshot(buffer);
        // State and seed are optional here: without them the match counts as not started, and the
        // client draws a random seed of its own.
        var state = message.HasKey("state") ? ReadName<MatchState>(message, "state") : MatchState.NotStarted;
        var seed = message.HasKey("seed") ? message.IntValue("seed") : Random.Shared.Next();
        InitializeFromExisting(match.Rules, match, null, state, StateStatus.WaitingForMyResponse, _wantedSide, seed);
        return true;
    }

    private bool MsgTurnPlayback(JObject message)
    {
        SetTurnResult(ReadTurn(message));
        return true;
    }

    /// <summary>
    /// A rejection leaves the match as it is; the false only adds Dispatch's error to the log line
    /// written here.
    /// </summary>
    private bool MsgPreviewResponse(JObject message)
    {
        var accepted = message.StrOrEmpty("status") == "ok";
        InternalLog(accepted
            ? "Server accepted our turn preview."
            : "Server REJECTED our turn preview : " + message.StrOrEmpty("message"));
        return accepted;
    }

    private bool MsgSubmitNotify(JObject message)
    {
        var team = message.IntValue("team");
        // The event carries the side twice: as the number in text form, so 1 gives "1", and cast
        // to UserSide.
        Raise(ClientEventType.PlayerSubmissionNotify, team.ToString(), (UserSide)team);
        return true;
    }

    private bool MsgSubmitResponse(JObject message)
    {
        if (message.StrOrEmpty("status") != "ok")
        {
            InternalLog("Server REJECTED our turn submission : " + message.StrOrEmpty("message"));
            return false;
        }

        InternalLog("Server accepted our turn submission.");
        if (!message.HasKey("sync-state"))
        {
            // A vote or a pause was taken: no state waits for it.
            return true;
        }

        // Only an answer for the state that was synced last may confirm it. If TurnStaging was
        // sent last and the answer names PreIntroSync, nothing is confirmed and the message counts
        // as bad.
        if (ReadName<MatchState>(message, "sync-state") != LastSyncingState) return false;
        ConfirmSync(LastSyncingState);
        return true;
    }

    private bool MsgGameStop(JObject message)
    {
        // Here "sync-state" holds the name of an EndStateType, not of a MatchState as in a submit
        // response.
        SetMatchOver(ReadName<EndStateType>(message, "sync-state"));
        return true;
    }

    /// <summary>Shows a spectator what a side is planning.</summary>
    private bool MsgTurnPreview(JObject message)
    {
        if (message["payload"] is not JObject payload || CurrentMatch is not { } match)
        {
            InternalLogError("TURN PREVIEW: No match or no turn data");
            return false;
        }

        var code = message.StrOrEmpty("player");
        if (match.GetPlayerByMatchCode(code) is not { } player)
        {
            InternalLogError("TURN PREVIEW: No player for code '" + code);
            InternalLogError("TURN PREVIEW JSON: " + message.ToString(Formatting.None));
            return false;
        }

        var action = new PlayerAction(payload);
        // Validity is checked before ApplyAction changes the player in the current match, so a
        // refused preview leaves no trace there.
        if (!match.IsActionValid(player, action))
        {
            InternalLogError("TURN PREVIEW: Action isn't valid");
            return false;
        }

        player.ApplyAction(action);
        Raise(ClientEventType.TurnPreviewReceived, code);
        return true;
    }

    /// <summary>
    /// All four keys must be present, or no event is raised. Listeners get the whole message, as
    /// text and as an object, and pick out sender and content themselves.
    /// </summary>
    private bool MsgSocial(JObject message, string content, ClientEventType type)
    {
        string[] keys = ["sender-username", "sender-gid", "sender-type", content];
        if (!keys.All(key => message.HasKey(key))) return false;
        Raise(type, message.ToString(Formatting.None), message);
        return true;
    }

    private bool MsgPauseTimers(JObject message)
    {
        if (message.BoolValue("state"))
        {
            InternalLog("Server PAUSED timers");
            PauseTimers();
        }
        else
        {
            InternalLog("Server RESUMED timers");
            ResumeTimers();
        }

        return true;
    }

    /// <summary>
    /// A missing value falls back to the present one, so an update may bring just one of the two
    /// times. Its keys differ from those read by TakeCommonValues.
    /// </summary>
    private bool MsgTimingUpdate(JObject message)
    {
        SetStateTime(message.IntValueOr("stateTimeRemaining", StateTimeRemaining));
        SetGameTime(message.IntValueOr("matchTimeRemaining", GameTimeRemaining));
        return true;
    }
}
