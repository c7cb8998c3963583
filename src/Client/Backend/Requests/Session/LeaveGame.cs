/*
 * Tells the backend that the user leaves; FarewellRequest handles the answer.
 */
namespace Zendria.Client.Backend.Requests.Session;

public sealed class LeaveGame(string heard) : FarewellRequest("leave", heard)
{
    public override RequestTypes RequestType => RequestTypes.LeaveGame;
}
