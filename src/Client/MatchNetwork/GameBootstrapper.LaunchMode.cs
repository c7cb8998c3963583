namespace Zendria.Client.MatchNetwork;

public sealed partial class GameBootstrapper
{
    public enum LaunchMode
    {
        /// <summary>A match without a session, or a replay.</summary>
        LocalDebug = 0,

        /// <summary>A practice match, or the tutorial.</summary>
        LocalPractice = 1,

        /// <summary>A match on a server that runs elsewhere.</summary>
        AdhocNetwork = 2,

        /// <summary>A match through the backend.</summary>
        InfrastructureNetwork = 3,
    }
}
