/*
 * Checks what the hub sends or copies when something goes wrong: the log report with its two logs,
 * and the text of a server error. The first test puts log files in the data folder, sends a report
 * and reads the form from the last call to the fake server.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.Tests.Ui;

public sealed class ReportTests
{
    [Fact]
    public void A_report_carries_the_newest_lines_and_the_end_of_the_last_run()
    {
        using var backend = new BackendFixture();
        var hub = new HubFixture(host: backend.Host);
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        var folder = backend.Host.App.Platform.DataFolder;
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "ZD_LOG_01_01_01_00_00_00.log"), new string('x', 20000) + $"{home}/end");
        File.WriteAllText(Path.Combine(folder, "ZD_LOG_99_01_01_00_00_00.log"), "this run");
        // The name sorts behind both logs, so picking the last file of the folder would be
        // noticed.
        File.WriteAllText(Path.Combine(folder, "zz-other.txt"), "no log");

        // The oldest line, of 12000 characters, is left out whole, while the newer two arrive
        // uncut. Line breaks within a line become [\N], and the home folder becomes ~.
        hub.Hub.SendLogReport("It broke", [Line('a', 12000), Line('b', 8000), Line('c', 8998) + "\n\n" + home], "m1", null);
        var form = backend.Server.Calls[^1].Form!;
        Assert.Equal("It broke", form["bugInfo"]);
        Assert.Equal($"m1\n{UIManager.BuildID}\n{UIManager.Platform}\n{Line('b', 8000)}\n{Line('c', 8998)}[\\N][\\N]~", form["currentLog"]);
        // The log is cut at its front: 14995 times x and the five characters of "~/end" make
        // 15000.
        Assert.Equal((15000, true), (form["previousLog"].Length, form["previousLog"].EndsWith("x~/end")));

        static string Line(char letter, int length) => new(letter, length);
    }

    [Fact]
    public void A_server_error_can_be_copied_whole()
    {
        using var hub = new HubFixture().Opened("play");
        StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.ServerError, "Out of balls"));
        hub.Host.Step(20);
        Assert.EndsWith(" | OFFLINE/DEBUG", hub.ReadDialog());
        hub.Hub.dlgMgr.OnMessageBoxOK();
        Assert.StartsWith("Server error: Out of balls\n", hub.Host.App.Platform.Clipboard.Text);
    }
}
