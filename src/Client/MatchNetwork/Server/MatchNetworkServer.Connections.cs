/*
 * Takes in new connections, serves them and removes those that have ended. Serving a client first
 * writes out his queue and then reads at most one packet, which goes through Parse and Handle. A
 * direct answer is written to the socket at once and so overtakes whatever Handle has queued. A
 * client whose running flag is cleared stays in the list, and keeps his place, until
 * RemoveEndedClients takes him out.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>
    /// Raised in ConnectSpectator and lowered when such a client is removed; clients read it in
    /// each initial snapshot.
    /// </summary>
    private int _activeSpectators;

    private static JObject Reply(string kind, string status, string message) => new()
    {
        ["msg-type"] = kind,
        ["status"] = status,
        ["message"] = message,
    };

    private void AcceptNextClient()
    {
        if (_svSocket?.AcceptClient() is not { } socket) return;
        if (_clients.Count > _settings.MaxSpectators + 2 - _activeSpectators)
        {
            log("Server is full, too many clients");
            Raise(ServerEventType.ClientRejected, "server is full");
            // Written straight to the socket: a rejected connection gets no ClientInfo and so has
            // no queue.
            socket.SendPacket(new JObject { ["status"] = "error", ["message"] = "Server is full" }.ToString(Formatting.None));
            socket.Close();
            return;
        }

        _clients.Add(new ClientInfo(_clients.Count, socket, _referee));
    }

    /// <summary>Writes what is queued and handles one message: nobody can keep the server busy.</summary>
    private void UpdateClient(ClientInfo client)
    {
        client.SendQueue();
        if (client.Socket.RecvPacketAsString() is not { } packet) return;
        try
        {
            // Either step may give null, for a malformed packet or for a message without a direct
            // answer; then nothing is written back.
            if (Parse(packet) is { } message && Handle(client, message) is { } reply)
                client.Socket.SendPacket(reply.ToString(Formatting.None));
        }
        catch (Exception e)
        {
            // Whatever a client sends, it costs him his message and nobody else the match.
            log("EXCEPTION while serving client : " + e.Message);
            log(e.StackTrace ?? "");
        }
    }

    /// <summary>
    /// Only JSON errors end here, with null as the result. Other exceptions pass on to the catch in
    /// UpdateClient.
    /// </summary>
    private JObject? Parse(string packet)
    {
        try
        {
            return JsonText.ParseObject(packet);
        }
        catch (JsonException)
        {
            log("Malformed packet received (not valid JSON)");
            log(packet);
            return null;
        }
    }

    /// <returns>The direct answer, if there is one.</returns>
    private JObject? Handle(ClientInfo sender, JObject message)
    {
        var kind = message.StrOrEmpty("msg-type");
        // The arms are tried from the top, so their order decides who may send what: before
        // admission only connect gets through, then come the kinds open to spectators, and below
        // the spectator arm those for the two sides. Once the referee is broken, connect, emotes,
        // chat and previews are refused like unknown kinds, while resync, votes, sync and pause
        // still work.
        return kind switch
        {
            "connect" when !_referee.IsBroken => Connect(sender, message),
            _ when !sender.IsAdmitted => RefuseKind(kind),
            "request-resync" => Resync(sender),
            "penalty-response" => TakePenaltyVote(sender, message),
            "send-emote" when !_referee.IsBroken => RelayEmote(sender, message),
            "send-chat" when !_referee.IsBroken => RelayChat(sender, message),
            _ when sender.spectator => RefuseKind(kind),
            "turn-preview" when !_referee.IsBroken => PreviewTurn(sender, message),
            "sync" => Sync(sender, message),
            "pause-request" => ChangePause(message),
            _ => RefuseKind(kind),
        };
    }

    private JObject RefuseKind(string kind)
    {
        log($"Unknown msg-type '{kind}'");
        return Reply("submit-response", "error", "Unknown msg-type");
    }

    private void Broadcast(JObject message, Func<ClientInfo, bool>? isMeant = null)
    {
        // Written out once for all recipients; changes to the message after this call reach
        // nobody.
        var text = message.ToString(Formatting.None);
        foreach (var client in _clients)
        {
            if (client.IsAdmitted && (isMeant == null || isMeant(client))) client.EnqueueMessage(text);
        }
    }

    private void RemoveEndedClients()
    {
        // FindAll gives a list of its own, which is why the loop may remove clients from _clients.
        foreach (var client in _clients.FindAll(client => !client.running))
        {
            _clients.Remove(client);
            _activeSpectators -= client.spectator ? 1 : 0;
            FreeSide(client);
            client.Socket.Close();
            log("Client thread ended, socket closed");
            log("Client disconnected event");
            // FreeSide leaves teamID as it was, so the event still names the side that has just
            // become free.
            Raise(ServerEventType.ClientDisconnected, client.SideName);
        }
    }

    /// <summary>
    /// A client without a side, such as a spectator, matches neither branch, and the referee hears
    /// nothing of his leaving.
    /// </summary>
    private void FreeSide(ClientInfo client)
    {
        if (client == HomeClient)
        {
            HomeClient = null;
            log("Home client disconnected");
            _referee.Leave(0);
        }
        else if (client == AwayClient)
        {
            AwayClient = null;
            log("Away client disconnected");
            _referee.Leave(1);
        }
    }
}
