using System.Text.RegularExpressions;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    public delegate void ClientEventHandler(object? sender, ClientEventArgs args);

    /// <summary>Raised inside the session's own work: a handler that needs more than a note should queue it.</summary>
    public event ClientEventHandler? ClientEvent;

    /// <summary>The four-digit code in an error text, or -1.</summary>
    public static int GetErrorCodeFrom(string text) => ErrorCode().Match(text) is { Success: true } match ? int.Parse(match.Groups[1].Value) : -1;

    /// <summary>Nobody hears of a session that has ended or is about to.</summary>
    public void InvokeEvent(object sender, ClientEventArgs args)
    {
        if (IsRunning && ConnectionState is not (State.Disconnecting or State.Disconnected)) ClientEvent?.Invoke(sender, args);
    }

    /// <summary>Older backends say it in words only.</summary>
    internal static string MarkOutdated(string error) =>
        error.Contains("outdated") && !error.Contains($"[{RefusalCode.Outdated}]") ? $"{error} [{RefusalCode.Outdated}]" : error;

    [GeneratedRegex(@"\[([0-9]{4})\]")]
    private static partial Regex ErrorCode();
}
