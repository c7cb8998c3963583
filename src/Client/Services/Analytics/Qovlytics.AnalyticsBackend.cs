namespace Zendria.Client.Services.Analytics;

public sealed partial class Qovlytics
{
    /// <summary>Somebody who collects reports.</summary>
    public interface AnalyticsBackend
    {
        /// <summary>For log lines.</summary>
        string Name { get; }

        bool Enabled { get; set; }

        /// <returns>False when it can't be used at all.</returns>
        bool Initialize(string branch, string platform, string appVersionText, int appVersionInt);

        /// <returns>Whether there was nothing wrong with it; what a disabled one doesn't send is fine.</returns>
        bool LogEvent(QAEv ev, IReadOnlyDictionary<string, object> data);

        void SetUserID(string userID);
    }
}
