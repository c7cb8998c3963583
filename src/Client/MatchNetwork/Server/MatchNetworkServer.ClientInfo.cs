using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Sockets;
using Zendria.Core.Referee;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>One connection.</summary>
    public sealed class ClientInfo(int clientID, GenericIOSocket socket, MatchReferee referee)
    {
        // Texts: a message that goes to several connections can't be changed by any of them.
        private readonly Queue<string> _sendQueue = [];

        public enum ClientState
        {
            Connecting = 0,
            CatchingUp = 1,
            WaitingForOthers = 2,
            InSync = 3,
            Disconnected = 4,
        }

        public int clientID { get; } = clientID;

        /// <summary>0 home, 1 away, -1 for everybody else.</summary>
        public int teamID { get; internal set; } = -1;

        public bool spectator { get; internal set; }

        public string username { get; internal set; } = "";

        public string gid { get; internal set; } = "";

        /// <summary>Cleared when the connection is over.</summary>
        public bool running { get; internal set; } = true;

        public ClientState state => running ? ClientState.Connecting : ClientState.Disconnected;

        /// <summary>The last state that this client has confirmed.</summary>
        public MatchState syncedState => teamID < 0 ? MatchState.NotStarted : referee[teamID].ConfirmedState ?? MatchState.NotStarted;

        internal Squad? Squad { get; set; }

        internal bool PulseSent { get; set; }

        internal GenericIOSocket Socket { get; } = socket;

        /// <summary>Plays or watches. Whoever was not let in gets answers, but no part of the match.</summary>
        internal bool IsAdmitted => teamID >= 0 || spectator;

        /// <summary>A side sees its own plans only, a spectator all.</summary>
        internal bool SeesHomePlans => teamID != 1;

        internal bool SeesAwayPlans => teamID != 0;

        internal bool IsLost => !Socket.Connected && Socket.AvailablePackets == 0;

        internal string SideName => teamID switch
        {
            0 => "home",
            1 => "away",
            _ => "spectator",
        };

        internal void EnqueueMessage(JObject message) => EnqueueMessage(message.ToString(Formatting.None));

        internal void EnqueueMessage(string message) => _sendQueue.Enqueue(message);

        internal void SendQueue()
        {
            while (_sendQueue.TryDequeue(out var message)) Socket.SendPacket(message);
        }
    }
}
