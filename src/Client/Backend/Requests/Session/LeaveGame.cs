namespace Zendria.Client.Backend.Requests.Session;

public sealed class LeaveGame : FarewellRequest
{
    public override string URL => "user/leave";

    public override RequestTypes RequestType => RequestTypes.LeaveGame;
}
