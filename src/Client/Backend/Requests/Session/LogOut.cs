namespace Zendria.Client.Backend.Requests.Session;

/// <summary>The user wants to be asked who he is at the next start.</summary>
public sealed class LogOut(string heard) : FarewellRequest("logout", heard)
{
    public override RequestTypes RequestType => RequestTypes.LogOut;
}
