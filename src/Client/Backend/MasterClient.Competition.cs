using Zendria.Client.Backend.Requests.Leagues;

namespace Zendria.Client.Backend;

// What screens ask of the backend about tables and leagues.
public sealed partial class MasterClient
{
    public void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new ScoreboardReload(handler, fwData));
}
