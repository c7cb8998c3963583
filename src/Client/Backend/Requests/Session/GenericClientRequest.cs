/*
 * Carries a call whose URL, method, type and form are chosen by whoever creates it. Success is
 * logged and accepted, and the reply's data isn't read here.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Any call whose reply says no more than whether it was done.</summary>
public sealed class GenericClientRequest : AwaitedRequest
{
    /// <summary>
    /// Without data RequestData is null, so whoever reads it must allow for that.
    /// </summary>
    public GenericClientRequest(string url, HttpMethod method, RequestTypes rtype, Dictionary<string, string>? data = null)
    {
        URL = url;
        Method = method;
        RequestType = rtype;
        RequestData = data;
    }

    public override string URL { get; }

    public override HttpMethod Method { get; }

    public override RequestTypes RequestType { get; }

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"{RequestType} request successful.");
        Accept(client, reply);
    }
}
