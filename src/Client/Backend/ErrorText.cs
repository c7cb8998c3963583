using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>What the error of a request means to the player.</summary>
public static class ErrorText
{
    /// <summary>The text as it came, unless there are better words for its code.</summary>
    public static string Explain(string error) => Find(MasterClient.GetErrorCodeFrom(error)) ?? error;

    /// <summary>What has failed, and why. Of a request that was interrupted nobody knows whether it has failed.</summary>
    public static string Explain(string failure, string error) =>
        FaultOf(error) == BackendFault.Interrupted ? Explain(error) : $"{failure}\n{Explain(error)}";

    /// <summary>The words for the error's code, or else the screen's own.</summary>
    public static string ExplainOr(string usual, string error) => Find(MasterClient.GetErrorCodeFrom(error)) ?? usual;

    /// <summary>Why somebody isn't in, if there are words for it. A log-in can simply be repeated, whatever has become of the last one.</summary>
    /// <param name="code">The error's.</param>
    /// <param name="error">As it came: only the server knows when there will be room for a new team.</param>
    public static string? FindForLogin(int code, string error = "") => code switch
    {
        RefusalCode.ManyTeams => LocMan.Translate(error),
        _ when code == RefusalCode.Of(BackendFault.Interrupted) => $"{LocMan.Get("SV_ERROR_LOGIN_RECOVERABLE")} [{code:D4}]",
        _ => Find(code),
    };

    /// <summary>Nothing works until the user has made room, or lets the game write.</summary>
    public static bool IsUsersToMend(string error) => FaultOf(error) is BackendFault.DiskFull or BackendFault.NoAccess or BackendFault.StoreInUse;

    private static BackendFault FaultOf(string error) => FaultOf(MasterClient.GetErrorCodeFrom(error));

    private static BackendFault FaultOf(int code) => (BackendFault)(code - RefusalCode.Faults);

    /// <returns>None for a code that needs no words of its own.</returns>
    public static string? Find(int code)
    {
        // Some tell the player where to look.
        var (key, place) = ($"SV_ERROR_FAR_{code:D4}", NamedServer.Name);
        if (place.Length == 0 || !LocMan.Contains(key)) (key, place) = ($"SV_ERROR_CODE_{code:D4}", PlaceOf(code));
        return LocMan.Contains(key) ? $"{LocMan.Format(key, place)} [{code:D4}]" : null;
    }

    private static string PlaceOf(int code) => FaultOf(code) switch
    {
        BackendFault.NoRightToRun => LocalBackendProcess.Usual.Program,
        BackendFault.StoreInUse => LocalBackendProcess.Usual.Store,
        _ => LocalBackendProcess.UserFolder,
    };
}
