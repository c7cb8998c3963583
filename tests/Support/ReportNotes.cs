namespace Zendria.Support;

/// <summary>Notes all reports in place of those who usually collect them, until the game ends.</summary>
public sealed class ReportNotes : List<(QAEv Event, IReadOnlyDictionary<string, object> Data)>, Qovlytics.AnalyticsBackend
{
    private readonly Action<QAEv>? _heard;

    public ReportNotes(Action<QAEv>? heard = null) => (_heard, Qovlytics.Instance) = (heard, new(this));

    public string Name => "Notes";

    public bool Enabled { get; set; }

    public bool Initialize(string branch, string platform, string appVersionText, int appVersionInt) => true;

    public bool LogEvent(QAEv ev, IReadOnlyDictionary<string, object> data)
    {
        Add((ev, data));
        _heard?.Invoke(ev);
        return true;
    }

    public void SetUserID(string userID)
    {
    }
}
