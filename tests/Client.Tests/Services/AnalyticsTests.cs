/*
 * Checks how Qovlytics passes a report on to its receivers. With the usual setup these write the
 * files "engine" and "cloud" in the host's data folder, which the tests read back as JSON; another
 * test swaps in receivers of its own.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Tests.Foundation;

namespace Zendria.Client.Tests.Services;

public sealed class AnalyticsTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();

    private IEnumerable<string> Files => new[] { "engine", "cloud" }.Select(FileOf);

    public void Dispose()
    {
        // The files go first, as their paths are asked of the host.
        foreach (var file in Files.Where(File.Exists)) File.Delete(file);
        _host.Dispose();
    }

    [Fact]
    public void Reports_are_collected_in_two_files_but_not_from_developers()
    {
        Qovlytics.SetUserID("u1");
        Qovlytics.Log(QAEv.AppClose);
        Assert.DoesNotContain(Files, File.Exists);

        Qovlytics.ForceEnable();
        Qovlytics.Log(QAEv.StoreItemView, new Dictionary<string, object> { ["store.item.specialOffer"] = true, ["a b-c"] = (short)3, ["share"] = 0.5f });
        Assert.Equal(("StoreItemView", """{"store.item.specialOffer":true,"a b-c":3,"share":0.5}"""), Read("engine"));
        // The cloud gets its own event name, underscores for the dots, spaces and hyphens in keys,
        // and true as the text "True"; numbers stay numbers.
        Assert.Equal(("item-view", """{"store_item_specialOffer":"True","a_b_c":3,"share":0.5}"""), Read("cloud"));
    }

    [Fact]
    public void One_who_fails_keeps_the_report_from_nobody()
    {
        using var lines = new LogLines();
        var notes = new ReportNotes();
        // The failing receiver stands first, so the second gets its report only if the exception
        // is caught in between.
        Qovlytics.Instance = new(new ReportNotes(static _ => throw new IOException("full")), notes);
        Qovlytics.DebugMode = true;
        Qovlytics.Log(QAEv.AppClose);
        Assert.Single(notes);
        Assert.Contains("QOV Analytics [Notes] is OK", lines.Lines);
    }

    private string FileOf(string name) => Path.Combine(_host.App.Platform.DataFolder, $"analytics-{name}.jsonl");

    private (string, string) Read(string name)
    {
        // Parsing the whole file as one object works only while it holds a single report.
        var report = JObject.Parse(File.ReadAllText(FileOf(name)));
        return ((string)report["event"]!, report["data"]!.ToString(Newtonsoft.Json.Formatting.None));
    }
}
