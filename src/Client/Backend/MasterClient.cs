using Zendria.Client.Backend.Http;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>
/// The session with the backend: every screen reaches it through here. It has no thread or timer of its own, the hub
/// drives it. Main thread only.
/// </summary>
public sealed partial class MasterClient
{
    private const string ApiVersion = "api/v1/";

    private bool _hasBroken;

    public MasterClient(VorizaServerInfo? server)
    {
        ServerInfo = server;
        Requests = new VorizaRequestManager(this);
    }

    public State ConnectionState { get; private set; }

    public bool IsConnected => ConnectionState == State.Connected;

    public bool IsDead => ConnectionState is State.ConnectionRefused or State.Disconnected or State.Crashed;

    /// <summary>The server doesn't answer. A single connection that breaks is no reason to worry the user.</summary>
    public bool IsCutOff { get; private set; }

    /// <summary>From the start of a log-in or registration to the end of the session.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Stopping ends the log-in, too: the next start asks for it again.</summary>
    public bool LogoutMode { get; set; }

    /// <summary>None until saved tokens name theirs.</summary>
    public VorizaServerInfo? ServerInfo { get; private set; }

    public VorizaRequestManager Requests { get; }

    /// <summary>The server knows a repeated request again. One of an earlier version does it once more.</summary>
    internal bool KeepsAnswers { get; set; }

    /// <summary>Where the path of a request begins.</summary>
    internal string ApiURL => (ServerInfo ?? throw new InvalidOperationException("No server was chosen.")).url + ApiVersion;

    /// <summary>The backend has heard the farewell.</summary>
    internal bool LeaveResponded { get; set; }

    private string LogPrefix => Username is { Length: > 0 } name ? $"[MC:{name}] " : "[LMC] ";

    public void Stop()
    {
        if (IsConnected)
        {
            ConnectionState = State.Disconnecting;
            Requests.Process(LogoutMode ? new LogOut(HeardQuery) : new LeaveGame(HeardQuery));
            return;
        }
        Log("Client is stopped.");
        IsRunning = false;
        if (!IsDead) ConnectionState = State.Disconnected;
    }

    internal void NoteLine(ServerResponse response) => (IsCutOff, _hasBroken) = (!response.Valid && (_hasBroken || response.timedOut), !response.Valid);

    public void Log(string text) => EngineLog.Info(LogPrefix + text);

    public void LogWarning(string text) => EngineLog.Warning(LogPrefix + text);

    public void LogError(string text) => EngineLog.Error(LogPrefix + text);
}
