using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>What the error of a request means to the player.</summary>
public static class ErrorText
{
    /// <summary>The text as it came, unless there are better words for its code.</summary>
    public static string Explain(string error) => Find(MasterClient.GetErrorCodeFrom(error)) ?? error;

    /// <summary>It may have worked all the same.</summary>
    public static bool IsUncertain(string error) => MasterClient.GetErrorCodeFrom(error) == 9000 + (int)BackendFault.Interrupted;

    /// <returns>None for a code that needs no words of its own.</returns>
    public static string? Find(int code)
    {
        var key = $"SV_ERROR_CODE_{code:D4}";
        // Some tell the player where to look.
        return LocMan.Contains(key) ? $"{LocMan.Format(key, LocalBackendProcess.UserFolder)} [{code:D4}]" : null;
    }
}
