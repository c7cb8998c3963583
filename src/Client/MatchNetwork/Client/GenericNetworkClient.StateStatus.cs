namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    /// <summary>How far this side is with its response to the current state.</summary>
    public enum StateStatus
    {
        WaitingForMyResponse = 0,
        ResponseSent = 1,
        ResponseConfirmed = 2,
    }
}
