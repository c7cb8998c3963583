/*
 * Turns each report that the base class lets through into a line of its file: Send picks the
 * event's name, cleans the keys, narrows the values and leaves the writing to Write.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.Services.Analytics;

/// <summary>Knows texts, whole numbers and fractions only, under plain names, and has names of its own for what every app reports.</summary>
public sealed partial class QovCloudAnalyticsBackend() : ReportCollector("Cloud", "analytics-cloud.jsonl")
{
    private static readonly Dictionary<QAEv, string> s_translations = new()
    {
        [QAEv.LoginSuccess] = "login",
        [QAEv.TutorialCompleted] = "tutorial-completed",
        [QAEv.StoreItemView] = "item-view",
        [QAEv.StoreCategoryView] = "item-list-view",
    };

    public override void SetUserID(string userID)
    {
        base.SetUserID(userID);
        EngineLog.Info(userID.Length > 0 ? $"{Name} analytics user ID is '{userID}'" : $"{Name} analytics user ID is cleared");
    }

    /// <summary>
    /// Events without a translation keep their enum name. Keys must stay distinct once cleaned, as
    /// JObject refuses a second property of the same name: "client.userId" becomes "client_userId".
    /// </summary>
    protected override void Send(QAEv ev, IReadOnlyDictionary<string, object> data) => Write(
        s_translations.GetValueOrDefault(ev) ?? $"{ev}",
        new JObject(data.Select(static pair => new JProperty(ForeignLetter().Replace(pair.Key, "_"), Convert(pair.Value)))));

    /// <summary>
    /// Other types become text: true arrives as "True", null as "null".
    /// </summary>
    private static JValue Convert(object? value) => value switch
    {
        int or short or long => new(System.Convert.ToInt64(value)),
        float or double => new(System.Convert.ToDouble(value)),
        _ => new($"{value ?? "null"}"),
    };

    [GeneratedRegex("[^A-Za-z0-9_]")]
    private static partial Regex ForeignLetter();
}
