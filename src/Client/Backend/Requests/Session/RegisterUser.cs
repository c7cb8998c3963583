/*
 * Posts a new account's details as a form and reports the outcome as a client event. On success
 * and on refusal alike the client is stopped, but only after the event has been raised.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Makes an account, which isn't logged in by that.</summary>
public sealed class RegisterUser : VorizaRequest
{
    public RegisterUser(
        string username, string email, string firstName, string lastName, string password, ResponseHandler? handler, object? fwData)
        : base(handler, fwData)
    {
        RequestData = new() { ["username"] = username, ["pass"] = password, ["email"] = email, ["name"] = firstName, ["lastName"] = lastName };
        // The form must exist before this call, which is handed the same dictionary.
        MasterClient.AddPlatform(RequestData);
    }

    public override string URL => $"auth/register?client-v={MasterClient.PROTOCOL_VERSION}";

    public override RequestTypes RequestType => RequestTypes.RegisterUser;

    /// <summary>
    /// Zero means no time limit and so no repeat: a slow answer doesn't make the form go out twice.
    /// </summary>
    public override double Timeout => 0;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log("User successfully registered!");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RegistrationOK));
        client.Stop();
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.LogError($"Registration unsuccessful: {reply.firstError}");
        // The event carries the whole error list, while the log line has the first one only.
        client.InvokeEvent(this, new(MasterClient.ClientEventType.RegistrationFail, data: reply.Errors));
        client.Stop();
    }
}
