/*
 * Logs in by its own path, but shares its request type with LogInWithGPG.
 */
namespace Zendria.Client.Backend.Requests.Session;

/// <summary>By the phone's game center.</summary>
public sealed class LogInWithAGC(Dictionary<string, string> form) : LoginRequest("a-login", form)
{
    public override RequestTypes RequestType => RequestTypes.InitialGoogleLogin;
}
