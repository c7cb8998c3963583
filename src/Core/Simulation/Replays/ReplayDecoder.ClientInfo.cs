/*
 * Carries the user name and id of one side's client; the decoder fills one each from the header's
 * homeInfo and awayInfo objects.
 */
namespace Zendria.Core.Simulation.Replays;

public sealed partial class ReplayDecoder
{
    /// <summary>One of the two who played.</summary>
    public sealed class ClientInfo
    {
        public ClientInfo()
        {
        }

        public ClientInfo(JObject node)
        {
            Username = node.StrOrEmpty("username");
            ID = node.StrOrEmpty("id");
        }

        public string Username { get; set; } = "";

        public string ID { get; set; } = "";
    }
}
