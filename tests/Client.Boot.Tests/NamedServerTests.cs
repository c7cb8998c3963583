/*
 * Checks how the game deals with a server that the player has named: reading its address, keeping
 * a team for each server, and asking before it goes on with one that has changed. Two real
 * backends stand behind one fixture, and the host in the address decides which of them answers.
 * Setting _hasOtherData sends "first" to the second backend, as if its host had taken other data.
 * Begin sets the address and starts the game, AwaitUser waits for the log-in and returns the
 * user's ID, and Play does both.
 */
using System.Text;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Client.Boot.Tests;

/// <summary>A player who sometimes plays at home, and sometimes on somebody's server.</summary>
public sealed class NamedServerTests : IDisposable
{
    private readonly RealBackend _first = new();
    private readonly RealBackend _second = new();
    private readonly EntryFixture _game = new();
    private bool _hasOtherData;

    /// <summary>
    /// The list for a named server is made up here, and only its key, "one" or "two", tells the
    /// backends apart. Other calls are readdressed to the local host with their path, query, form
    /// and token unchanged. The backend is chosen by the address before that change, so playing at
    /// home reaches the first one whatever _hasOtherData says.
    /// </summary>
    public NamedServerTests() => _game.Server.Answer = call =>
    {
        var address = new Uri(call.Url);
        if (address.AbsolutePath == "/server-list.json" && address.Host != LocalBackendProcess.Host)
            return ScriptedServer.Text($$"""{ "{{(IsFirst(address) ? "one" : "two")}}": { "prefix": "", "url": "http://inside/", "region": "", "display-name": "Anna's" } }""");
        var here = new HttpCall($"http://{LocalBackendProcess.Host}{address.PathAndQuery}", call.Post, call.Form, call.AccessToken);
        return (IsFirst(address) || address.Host == LocalBackendProcess.Host ? _first : _second).Answer(here);
    };

    public void Dispose()
    {
        _game.Dispose();
        _first.Dispose();
        _second.Dispose();
    }

    /// <summary>
    /// A bare host gets port 24365, while an address with a scheme keeps the default of that
    /// scheme. Port 80 vanishes from "host:80" because it is the default of HTTP. An IPv6 address
    /// needs brackets only if a port follows, since its own colons would be ambiguous. Other
    /// schemes and names with spaces give null.
    /// </summary>
    [Theory]
    [InlineData("192.168.1.5", "http://192.168.1.5:24365/")]
    [InlineData(" Host.Name/ ", "http://host.name:24365/")]
    [InlineData("host:80", "http://host/")]
    [InlineData("fd00::5", "http://[fd00::5]:24365/")]
    [InlineData("[fd00::5]:99", "http://[fd00::5]:99/")]
    [InlineData("http://host", "http://host/")]
    [InlineData("https://host:5000/zendria", "https://host:5000/zendria/")]
    [InlineData("ftp://host", null)]
    [InlineData("my server", null)]
    public void An_address_is_understood_as_people_write_it(string text, string? address) =>
        Assert.Equal(address, NamedServer.Parse(text)?.AbsoluteUri);

    [Theory]
    [InlineData("server.txt", "utf-8")]
    [InlineData("server.txt.txt", "utf-16")]
    public void A_host_may_write_his_file_with_any_editor(string written, string encoding)
    {
        Directory.CreateDirectory(_game.Host.App.Platform.DataFolder);
        var folder = _game.Host.App.Platform.DataFolder;
        File.WriteAllText(Path.Combine(folder, written), "\r\n 192.168.1.5\t\r\n", Encoding.GetEncoding(encoding));
        // The game asks for server.txt in both cases, so Read must also find the file with the
        // doubled ending and recognise its encoding. The blank line and the spaces around the
        // address must do no harm.
        Assert.Equal("http://192.168.1.5:24365/", NamedServer.Parse(NamedServer.Read(Path.Combine(folder, "server.txt"))!)?.AbsoluteUri);
    }

    [Fact]
    public void On_each_server_the_player_has_his_own_team()
    {
        var home = Play(null);
        var (first, second) = (Play("first"), Play("second"));
        // Home and "first" share a backend, so three different users show that log-ins are kept by
        // server address too.
        Assert.Equal(3, new[] { home, first, second }.Distinct().Count());
        Assert.Equal([first, second, home], [Play("first"), Play("second"), Play(null)]);

        // It says that it is the second server, and anybody can say so.
        Begin("moved");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains("the one that was at second", EntryFixture.Texts);
        UIManager.DialogMgr.OnQuestionBoxNo();
        _game.Host.Step(60);
        // Until the player agrees, only the list has been fetched, and no log-in has gone to the
        // new address.
        Assert.Equal(["http://moved:24365/server-list.json"], _game.Server.Calls.Select(static call => call.Url));
        // The first No denied that this is the known server, and this one declines a new team, so
        // Retry begins with the first question again.
        UIManager.DialogMgr.OnQuestionBoxNo();

        _game.Press("Retry");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        UIManager.DialogMgr.OnQuestionBoxYes();
        Assert.Equal(second, AwaitUser());
        // After the Yes, both addresses lead to the same user, and the other log-ins are
        // unchanged.
        Assert.Equal([second, second, first, home], [Play("moved"), Play("second"), Play("first"), Play(null)]);

        Begin("stranger");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        UIManager.DialogMgr.OnQuestionBoxNo();
        _game.Host.Step(60);
        UIManager.DialogMgr.OnQuestionBoxYes();
        var begun = AwaitUser();
        Assert.NotEqual(second, begun);
        Assert.Equal([second, begun], [Play("second"), Play("stranger")]);

        Play("first");
        // The reset concerns the server played last, which is why "first" comes right before it.
        // The log-in for "second" survives.
        SavedLogin.FactoryReset();
        // The next log-in still names the games before it: one may have a log-out on its way.
        Assert.NotEqual("", SettingsManager.Instance[$"login.starts-{Environment.MachineName}"].AsString);
        Assert.Equal(second, Play("second"));
        Assert.NotEqual(first, Play("first"));
    }

    [Fact]
    public void Nobody_gets_a_new_team_unasked_because_the_host_has_taken_another_folder()
    {
        var team = Play("first");
        _hasOtherData = true;
        Begin("first");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains("Another server answers at first now.", EntryFixture.Texts);
        Assert.Equal(["http://first:24365/server-list.json"], _game.Server.Calls.Select(static call => call.Url));
        UIManager.DialogMgr.OnQuestionBoxNo();

        // The old data is back, and the No has left the saved log-in as it was, so no question
        // comes up.
        _hasOtherData = false;
        _game.Press("Retry");
        Assert.Equal(team, AwaitUser());

        _hasOtherData = true;
        Begin("first");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        UIManager.DialogMgr.OnQuestionBoxYes();
        var begun = AwaitUser();
        Assert.NotEqual(team, begun);
        Assert.Equal(begun, Play("first"));
        _hasOtherData = false;
        // Both teams begun at this address are kept, and the key in the server's list decides
        // which one is used.
        Assert.Equal(team, Play("first"));

        // This one has forgotten him, and he has agreed to begin anew.
        _hasOtherData = true;
        Play("first");
        SavedLogin.Forget();
        Assert.NotEqual(begun, Play("first"));
    }

    [Fact]
    public void Whoever_logs_in_by_the_form_reaches_it_also_where_another_server_was()
    {
        Play("first");
        _hasOtherData = true;
        BootPanel.EnableFileFlag(BootPanel.DebugFlag.OLD_LOGIN);
        Begin("first");
        // The form must appear without a question, although the list now carries another key.
        _game.Await(static () => EntryFixture.Screen == "old-login");
    }

    /// <summary>
    /// Tag and name may each have up to 100 characters. One more in either and the game doesn't try
    /// to register, so the count of calls tells the cases apart, while a dialog appears in all of
    /// them.
    /// </summary>
    [Theory]
    [InlineData(100, 100, true)]
    [InlineData(101, 1, false)]
    [InlineData(1, 101, false)]
    public void A_server_cannot_fill_the_disk_with_its_name(int tag, int name, bool isKnown)
    {
        _game.Server.Answer = call => call.Url.EndsWith("server-list.json", StringComparison.Ordinal)
            ? ScriptedServer.Text($$"""{ "{{new string('t', tag)}}": { "prefix": "", "url": "", "region": "", "display-name": "{{new string('n', name)}}" } }""")
            : ScriptedServer.Reply(error: "No.");
        Begin("first");
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        Assert.Equal(isKnown ? 1 : 0, _game.Calls("auth/register-guest"));
    }

    private bool IsFirst(Uri address) => address.Host == "first" && !_hasOtherData;

    private string Play(string? server)
    {
        Begin(server);
        return AwaitUser();
    }

    private void Begin(string? server)
    {
        // Null means playing at home, and the address must be set before the start.
        NamedServer.Address = server is null ? null : NamedServer.Parse(server);
        _game.Start();
    }

    private string AwaitUser()
    {
        // The ID is read only once this screen shows, when the log-in is done.
        _game.Await(static () => EntryFixture.Screen == "first-time");
        Assert.DoesNotContain(_game.Lines, static line => line.Contains("should add this to defaults"));
        return StaticData.masterClient!.UserID;
    }
}
