/*
 * Appends reports as JSON lines: while Enabled is set, LogEvent passes them to the subclass's
 * Send, which shapes them and calls Write. Lines carry the ID last stored by the base SetUserID,
 * empty if an override skips it.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.Services.Analytics;

/// <summary>Collects reports in a file beside the user's settings, a line for each. Only those of released builds count.</summary>
public abstract class ReportCollector(string name, string file) : Qovlytics.AnalyticsBackend
{
    public string Name => name;

    public bool Enabled { get; set; } = true;

    protected string UserID { get; private set; } = "";

    public bool Initialize(string branch, string platform, string appVersionText, int appVersionInt)
    {
        Enabled = branch == "master";
        EngineLog.Info($"{Name} analytics is {(Enabled ? "ENABLED" : "DISABLED")} (branch = {branch})");
        // True on other branches too, so Qovlytics keeps the collector and ForceEnable can reach
        // it.
        return true;
    }

    public bool LogEvent(QAEv ev, IReadOnlyDictionary<string, object> data)
    {
        if (Enabled) Send(ev, data);
        return true;
    }

    public virtual void SetUserID(string userID) => UserID = userID;

    protected abstract void Send(QAEv ev, IReadOnlyDictionary<string, object> data);

    protected void Write(string eventName, JObject parameters)
    {
        var folder = GameApp.Current.Platform.DataFolder;
        Directory.CreateDirectory(folder);
        // Without indentation, and with breaks inside texts escaped, a report stays on one line.
        var line = new JObject { ["time"] = CoreClock.UtcNow, ["event"] = eventName, ["user"] = UserID, ["data"] = parameters };
        File.AppendAllText(Path.Combine(folder, file), line.ToString(Formatting.None) + "\n");
    }
}
