using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

public sealed class SavedTokenLogin(Dictionary<string, string> form) : LoginRequest("login/tokens", form)
{
    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        foreach (var (name, text) in reply.Errors) client.Log($"ERROR[{name}] = {text}");
        base.HandleError(client, reply);
    }
}
