namespace Zendria.Client.Backend.Requests.Session;

/// <summary>The user wants to be asked who he is at the next start.</summary>
public sealed class LogOut : FarewellRequest
{
    public override string URL => "user/logout";

    public override RequestTypes RequestType => RequestTypes.LogOut;
}
