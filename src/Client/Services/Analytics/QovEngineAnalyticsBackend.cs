using Newtonsoft.Json.Linq;

namespace Zendria.Client.Services.Analytics;

/// <summary>Takes reports as they are, and nobody's name.</summary>
public sealed class QovEngineAnalyticsBackend() : ReportCollector("Engine", "analytics-engine.jsonl")
{
    public override void SetUserID(string userID)
    {
    }

    protected override void Send(QAEv ev, IReadOnlyDictionary<string, object> data) => Write($"{ev}", JObject.FromObject(data));
}
