/*
 * Drains the socket, parses each packet as a JSON object and passes it to the handler for its
 * type. CheckMessages then looks for a lost connection and finally sends what is queued. Errors
 * are logged per packet, so one bad message doesn't hold up the next.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Client;

public sealed partial class SocketNetworkClient
{
    protected override void CheckMessages()
    {
        while (_socket?.RecvPacketAsString() is { } packet) HandlePacket(packet);
        // Checked after the packets, so whatever arrived before the loss is still handled.
        // Clearing _socket makes the loss known once and keeps the flush below from sending.
        if (_socket is { Connected: false })
        {
            _socket.Close();
            _socket = null;
            Raise(ClientEventType.ConnectionLost, "Lost connection to server");
        }

        FlushMessageQueue();
    }

    private void HandlePacket(string packet)
    {
        JObject message;
        try
        {
            message = JsonText.ParseObject(packet);
        }
        catch (JsonException)
        {
            InternalLog("Malformed packet received (not valid JSON)");
            InternalLog(packet);
            return;
        }

        try
        {
            TakeCommonValues(message);
            Dispatch(message);
        }
        catch (Exception e)
        {
            InternalLogError($"Error handling message '{message["msg-type"]}' : {e.Message}\n{e.StackTrace}");
        }
    }

    /// <summary>
    /// Runs before the handler, which may use these values: LoadStartingSnapshot, for example,
    /// starts a match with Seed. Missing keys change nothing.
    /// </summary>
    private void TakeCommonValues(JObject message)
    {
        if (message.HasKey("gameTime")) SetGameTime(message.IntValue("gameTime"));
        if (message.HasKey("remainingTime")) SetStateTime(message.IntValue("remainingTime"));
        Seed = message.IntValueOr("startingSeed", Seed);
        SetSpectatorsCount(message.IntValueOr("spectators-count", SpectatorsCount));
    }

    private void Dispatch(JObject message)
    {
        var kind = message.StrOrEmpty("msg-type");
        if (!_messageHandlers.TryGetValue(kind, out var handle))
            InternalLogError($"Unknown message type from server : '{kind}'");
        else if (!handle(message)) InternalLogError($"Error handling message '{kind}'");
    }
}
