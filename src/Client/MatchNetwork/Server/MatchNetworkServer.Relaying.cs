/*
 * Passes on what clients send for others to see: emotes, chat and previews of planned actions.
 * Emotes and chat get no direct answer; the sender receives his own message through the broadcast.
 * A preview is checked for state, turn, player and action, then applied to the match and only
 * after that shown to the spectators.
 */
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private JObject? RelayEmote(ClientInfo sender, JObject message)
    {
        Broadcast(SocialMessage(sender, message, "emote", "emote"));
        return null;
    }

    private JObject? RelayChat(ClientInfo sender, JObject message)
    {
        // Spectators talk among themselves: they see both plans.
        Broadcast(SocialMessage(sender, message, "chat", "message"), client => client.spectator || !sender.spectator);
        return null;
    }

    /// <summary>
    /// The side comes from the connection, so a message can't claim another one. The content name
    /// serves as the key to read and as the key to write.
    /// </summary>
    private static JObject SocialMessage(ClientInfo sender, JObject message, string kind, string content) => new()
    {
        ["msg-type"] = kind,
        ["sender-username"] = message.StrOrEmpty("username"),
        ["sender-gid"] = message.StrOrEmpty("gid"),
        ["sender-type"] = sender.SideName,
        [content] = message.StrValue(content),
    };

    /// <summary>Shows spectators what a side is planning.</summary>
    private JObject? PreviewTurn(ClientInfo sender, JObject message)
    {
        if (State != MatchState.TurnStaging)
        {
            EngineLog.Error("Turn preview while in invalid state = " + State);
            return RefusePreview(sender, "Turn is done", "Too late, turn is done");
        }

        // A preview for another turn, or after the side has submitted, is dropped without answer
        // or event. A missing turnID reads as -1.
        if (hasPlayerSubmitted(sender.teamID) || message.IntValueOr("turnID", -1) != Match.TurnID)
        {
            log("Turn preview sent for the wrong turn");
            return null;
        }

        if (!message.HasKey("payload")) return RefusePreview(sender, "No data sent", "No data sent for turn preview");
        var code = message.StrOrEmpty("player");
        var payload = message.ObjectValue("payload");
        if (!TryPreview(sender, code, new PlayerAction(payload)))
            return RefusePreview(sender, "Invalid data", "Invalid data sent for turn preview");
        // Reached only when TryPreview has applied the action. The opponent gets nothing, and the
        // spectators get the payload as the client sent it.
        Broadcast(
            new JObject { ["msg-type"] = "turn-preview", ["payload"] = payload, ["player"] = code },
            client => client.spectator);
        return Reply("preview-response", "ok", "Preview accepted");
    }

    /// <summary>
    /// The match changes only in the last step, so a refused preview leaves the player's earlier
    /// action in place.
    /// </summary>
    private bool TryPreview(ClientInfo sender, string code, PlayerAction action)
    {
        // Nobody plans for the other side.
        if (Match.GetPlayerByMatchCode(code) is not { } player || player.MatchTeamID != sender.teamID) return false;
        if (!Match.IsActionValid(player, action))
        {
            log("Action isn't valid for player " + code);
            return false;
        }

        player.ApplyAction(action);
        log($"Turn preview applied for player {code} : {action}");
        return true;
    }

    private JObject RefusePreview(ClientInfo sender, string text, string logText)
    {
        log(logText);
        Raise(ServerEventType.TurnRejected, sender.SideName);
        return Reply("preview-response", "error", text);
    }
}
