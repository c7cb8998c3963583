namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    /// <summary>When a client submits on its own.</summary>
    public enum AutosyncMode
    {
        Manual = 0,
        AtStateEnd = 1,

        /// <summary>Once the other side has submitted, at the latest when the time is up.</summary>
        OnOtherSync = 2,
        AtStateStart = 3,

        /// <summary>At once, except for the turn: that is the user's.</summary>
        TransitionalStatesOnStart = 4,

        /// <summary>At once; the turn once the other side has submitted, at the latest when the time is up.</summary>
        AIMode = 5,
    }
}
