using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

public sealed class SavedTokenLogin(Dictionary<string, string> form) : LoginRequest("login/tokens", form)
{
    /// <summary>His match may be waiting for him. But a slow line needs time for all that a game begins with.</summary>
    public override double Timeout => 15;

    public override int Retries => 1;

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        foreach (var (name, text) in reply.Errors) client.Log($"ERROR[{name}] = {text}");
        base.HandleError(client, reply);
    }
}
