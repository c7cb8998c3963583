/*
 * Speaks to a match server as a bare socket with JSON messages, without the real client's logic. A
 * test sends a message, lets the server update and then reads the answers. Both forms of `Read`
 * empty the socket, so a message is seen by one call alone.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Sockets;

namespace Zendria.Client.Tests.MatchNetwork;

internal sealed class Peer
{
    public Peer(GenericIOSocket socket)
    {
        Socket = socket;
        socket.Connect();
    }

    public GenericIOSocket Socket { get; }

    public void Send(JObject message) => Socket.SendPacket(message.ToString(Formatting.None));

    /// <summary>
    /// Confirms a state with the hash of the given match and no actions.
    /// </summary>
    public void Sync(MatchState state, MatchSnapshot match) => Send(new JObject
    {
        ["msg-type"] = "sync", ["state"] = state.ToString(), ["hash"] = match.GetStateHash(), ["actions"] = new JArray(),
    });

    /// <summary>
    /// The action is inserted as raw JSON, so text values in it need their own quotes; the player
    /// is quoted here.
    /// </summary>
    public void Submit(string player, string action) => Send(JsonText.ParseObject(
        $$"""{"msg-type":"sync","state":"TurnStaging","actions":[{"mid":"{{player}}","action":{{action}}}]}"""));

    /// <summary>Everything that has arrived.</summary>
    public List<JObject> Read()
    {
        List<JObject> messages = [];
        while (Socket.RecvPacketAsString() is { } packet) messages.Add(JsonText.ParseObject(packet));
        return messages;
    }

    /// <summary>The last message of this kind among all that have arrived.</summary>
    public JObject Read(string kind)
    {
        // Messages of other kinds, and earlier ones of this kind, are dropped.
        var found = Read().FindLast(message => message.StrOrEmpty("msg-type") == kind);
        Assert.NotNull(found);
        return found;
    }
}
