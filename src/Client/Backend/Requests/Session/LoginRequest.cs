using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>The ways into a session differ in their path and form only. The backend may take its time.</summary>
public abstract class LoginRequest : VorizaRequest
{
    private readonly string _path;

    protected LoginRequest(string path, Dictionary<string, string> form)
    {
        _path = path;
        RequestData = form;
    }

    public override string URL => $"auth/{_path}?client-v={MasterClient.PROTOCOL_VERSION}";

    public override RequestTypes RequestType => RequestTypes.InitialLogin;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => 0;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.ParseLoginData(reply.Data);

    protected override void HandleError(MasterClient client, ServerResponse reply) => client.LoginResponseError(reply.firstError);
}
