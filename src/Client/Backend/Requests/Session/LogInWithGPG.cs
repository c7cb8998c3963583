/*
 * Logs in by its own path and changes only the type LoginRequest gives.
 */
namespace Zendria.Client.Backend.Requests.Session;

/// <summary>By the phone's games service.</summary>
public sealed class LogInWithGPG(Dictionary<string, string> form) : LoginRequest("g-login", form)
{
    public override RequestTypes RequestType => RequestTypes.InitialGoogleLogin;
}
