using System.Diagnostics.CodeAnalysis;

namespace Zendria.Client.Services.Analytics;

/// <summary>Takes the reports of what users do to everybody who collects them. Whatever goes wrong there disturbs nobody.</summary>
public sealed partial class Qovlytics
{
    private readonly List<AnalyticsBackend> _backends = [];
    private string _userID = "";
    private bool _debugMode;

    public Qovlytics(params ReadOnlySpan<AnalyticsBackend> candidates)
    {
        foreach (var candidate in candidates) InitBackend(candidate);
    }

    /// <summary>Made when the first report comes.</summary>
    [AllowNull]
    public static Qovlytics Instance
    {
        get => field ??= new(new QovEngineAnalyticsBackend(), new QovCloudAnalyticsBackend());
        set;
    }

    /// <summary>Every report is logged, with what each collector says to it.</summary>
    public static bool DebugMode { get => Instance._debugMode; set => Instance._debugMode = value; }

    /// <param name="ev">What happened.</param>
    /// <param name="data">Texts and numbers by key.</param>
    public static void Log(QAEv ev, IReadOnlyDictionary<string, object>? data = null) => Instance.InternalLog(ev, data ?? new Dictionary<string, object>());

    /// <summary>Whose reports come from now on; empty for nobody's.</summary>
    public static void SetUserID(string userID)
    {
        EngineLog.Info(userID.Length > 0 ? $"Set user ID to '{userID}' for analytics." : "Cleared user ID for analytics.");
        Instance._userID = userID;
        foreach (var backend in Instance._backends) backend.SetUserID(userID);
    }

    /// <summary>Reports are collected from builds for developers, too.</summary>
    public static void ForceEnable()
    {
        foreach (var backend in Instance._backends) backend.Enabled = true;
    }

    private void InitBackend(AnalyticsBackend candidate)
    {
        var version = $"{typeof(Qovlytics).Assembly.GetName().Version}";
        if (!candidate.Initialize(BuildInfo.Current.Branch, BuildInfo.Current.Platform, version, 0)) return;
        if (_userID.Length > 0) candidate.SetUserID(_userID);
        _backends.Add(candidate);
    }

    private void InternalLog(QAEv ev, IReadOnlyDictionary<string, object> data)
    {
        if (_debugMode) EngineLog.Info($"QOV Analytics event: {ev} | {string.Join(';', data.Select(static pair => $"{pair.Key}={pair.Value}"))}");
        foreach (var backend in _backends)
        {
            try
            {
                var done = backend.LogEvent(ev, data);
                if (_debugMode) EngineLog.Info($"QOV Analytics [{backend.Name}] is {(done ? "OK" : "FAIL")}");
            }
            catch (Exception failure)
            {
                EngineLog.Warning($"Analytics backend {backend.Name} failed to log an event: {failure.Message}\n{failure.StackTrace}");
            }
        }
    }
}
