/*
 * Starts the game through EntryFixture with scripted server answers and checks what the user gets
 * to see and which calls go out. A test first prepares the answers, settings or files, then calls
 * Start, steps the host until a dialog, a match or a call appears, and reads the texts or presses
 * a button. That order matters, because the start is what acts on the prepared state. Settings,
 * dialogs and the chosen server are reached through static members, not through the fixture.
 */
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records;

namespace Zendria.Client.Boot.Tests;

public sealed class BootTests : IDisposable
{
    private readonly EntryFixture _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The number in brackets picks the text and the way on. With 9100 the user reads the server's
    /// own words. An unknown number such as 8999 and an error without a number both lead to the
    /// offer of a new team, and so does 2001, with a text of its own.
    /// </summary>
    [Theory]
    [InlineData("Network timeout [9002]", "The stadium isn't answering. Try again in a moment. [9002]", true)]
    [InlineData("Interrupted [9015]", "Something got in the way. Try again! [9015]", true)]
    [InlineData("Server error [9502]", "Something got in the way. Try again! [9502]", true)]
    [InlineData("Try again in 7 min. [9100]", "Try again in 7 min. [9100]", true)]
    [InlineData("Outdated [1001]", "There's a new version of the game. Update it and come back! [1001]", true)]
    [InlineData("Banned [1050]", "You can't play right now. [1050]", true)]
    [InlineData("Odd [8999]", "We couldn't find your team.\n[8999]", false)]
    [InlineData("Lost [2001]", "A file of the game was damaged, and your team is lost. We're sorry! [2001]", false)]
    [InlineData("Gone", "We couldn't find your team.", false)]
    public void A_refused_log_in_always_leads_on(string error, string message, bool canRetry)
    {
        // Keeps the fixture's answer in a local, so that calls other than the log-in still get it.
        // Reading the property inside the lambda would call the lambda itself without end.
        var answer = _game.Server.Answer;
        _game.Server.Answer = call => call.Url.Contains("auth/") ? ScriptedServer.Reply(error: error) : answer(call);
        _game.Start();
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains(message, EntryFixture.Texts);
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Host.Step(60);
        if (canRetry)
        {
            // Of the errors that allow another try, only 1050 closes the game after OK.
            Assert.Equal(error.Contains("[1050]"), _game.Host.App.IsQuitting);
            return;
        }
        Assert.Contains("Begin with a new team?", EntryFixture.Texts);
        // Forgets the refused attempts, so that the one registration counted below is the one that
        // Yes has caused.
        _game.Server.Calls.Clear();
        UIManager.DialogMgr.OnQuestionBoxYes();
        _game.Host.StepUntil(() => _game.Calls("register-guest") == 1);
    }

    [Fact]
    public void Developers_start_a_match_by_rules_of_their_own_or_a_recording()
    {
        _game.Start();
        var rules = GameRules.LoadShipped();
        // The changed time shows that the match took its rules from the file.
        rules.GameTime = 77;
        Assert.True(BootPanel.TryParametrizedLaunch(Write($"{rules.SerializeToJSON()}")));
        _game.Host.StepUntil(static () => MatchDirector.Instance is { Enabled: true });
        Assert.Equal(77, MatchDirector.rules.GameTime);

        _game.Start();
        // Takes whichever recording is listed first, so the folder must hold at least one.
        Assert.True(BootPanel.TryReplayLaunch(Directory.GetFiles(Path.Combine(AssetFolder.Find(), "Replays"))[0]));
        _game.Host.StepUntil(static () => MatchDirector.Instance is { Enabled: true });
        Assert.True(MatchDirector.SpectatorMode);
    }

    [Fact]
    public void Files_that_nobody_can_play_are_refused()
    {
        // These rules are well-formed and differ from the shipped ones only in the field width, so
        // they get past the parsing and fail the check of their values. The other texts fail
        // earlier: the empty one is no JSON, and the array is JSON but no set of rules.
        var unplayable = GameRules.LoadShipped().SerializeToJSON();
        unplayable["fieldWidth"] = "1";
        foreach (var (launch, text, message) in new (Func<string, bool>, string, string)[]
        {
            (BootPanel.TryParametrizedLaunch, "", "Error in JSON formatting"), (BootPanel.TryParametrizedLaunch, "[]", "Error parsing rules file : "),
            (BootPanel.TryParametrizedLaunch, $"{unplayable}", "Rules are invalid."), (BootPanel.TryReplayLaunch, "{}", "Error parsing replay file : "),
        })
        {
            _game.Start();
            Assert.False(launch(Write(text)));
            _game.Host.Step(30);
            Assert.Contains(message, EntryFixture.Texts);
        }
    }

    [Fact]
    public void Nobody_is_offered_a_new_team_because_the_game_can_not_read_his()
    {
        var answer = _game.Server.Answer;
        // The log-in is answered without an error, but the game can't make a user of it. That must
        // end in an invitation to try again, as a new team would cost the player the one he has.
        _game.Server.Answer = call => call.Url.Contains("auth/") ? ScriptedServer.Reply() : answer(call);
        _game.Start();
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains("Something got in the way. Try again! [9006]", EntryFixture.Texts);
    }

    [Fact]
    public void Who_brings_a_key_that_only_another_computer_can_use_learns_it()
    {
        var folder = _game.Host.App.Platform.DataFolder;
        Directory.CreateDirectory(folder);
        // The key and its copy get the same content, so the copy can't help out.
        foreach (var name in (string[])["seal.key", "seal.key.copy"]) File.WriteAllBytes(Path.Combine(folder, name), new byte[230]);
        SettingsManager.Instance["login.saved-data"].AsString = "sealed";
        _game.Start();
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains("it only opens on its old computer", EntryFixture.Texts);
        // The sealed log-in has to stay as it was, since the old computer can still open it.
        Assert.Equal("sealed", SettingsManager.Instance["login.saved-data"].AsString);
    }

    [Theory]
    [InlineData(BackendFault.DiskFull, "Your disk is full, so nothing can be saved. Make some room, then try again. [9010]")]
    [InlineData(BackendFault.StoreInUse, "backend/world.db\nIt may be a virus scanner or a backup.")]
    public void Without_a_backend_the_user_learns_what_he_can_do(BackendFault fault, string advice)
    {
        // The fault is the inner exception of a failed request, so the advice appears only if the
        // game looks inside.
        _game.Server.Answer = _ => Task.FromException<HttpReply>(new HttpRequestException("refused", new BackendFaultException(fault)));
        _game.Start();
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        // Paths are compared with forward slashes, so that the expected text fits on Windows too.
        Assert.Contains(advice, EntryFixture.Texts.Replace('\\', '/'));
    }

    [Fact]
    public void Nobody_begins_anew_while_another_program_has_his_key()
    {
        var key = Path.Combine(_game.Host.App.Platform.DataFolder, "seal.key");
        Directory.CreateDirectory(Path.GetDirectoryName(key)!);
        // FileShare.None keeps others from opening the key until the block ends. While it is held,
        // no call may reach the server, and only after it is released does Retry lead to a
        // registration.
        using (File.Open(key, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            _game.Start();
            _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
            _game.Host.Step(30);
            Assert.Contains("Another program is using the game's files", EntryFixture.Texts);
            UIManager.DialogMgr.OnMessageBoxOK();
            Assert.Empty(_game.Server.Calls);
        }
        _game.Press("Retry");
        _game.Host.StepUntil(() => _game.Calls("register-guest") == 1);
    }

    [Fact]
    public void Without_a_list_of_servers_the_user_can_try_again()
    {
        _game.Server.Answer = static _ => ScriptedServer.Silence;
        _game.Start();
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(30);
        Assert.Contains("[9001]", EntryFixture.Texts);
        UIManager.DialogMgr.OnMessageBoxOK();

        // This answer is valid JSON but names no server. It must fail like the silence before it,
        // and must not be kept in the cache for later starts.
        _game.Server.Answer = static _ => ScriptedServer.Text("{}");
        _game.Press("Retry");
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        Assert.Equal("", SettingsManager.Instance["login.servers-cache"].AsString);
    }

    /// <summary>
    /// The saved server counts only if its build is 1 here and the list still has it: "master-1"
    /// with build 1 stays, while build 0 or the missing "gone" leads to develop-1. Of the two flags
    /// given together, the one for master wins. The flag for a custom address takes the first entry
    /// of the custom file, "mine".
    /// </summary>
    [Theory]
    [InlineData("", 0, "", "develop-1")]
    [InlineData("master-1", 1, "", "master-1")]
    [InlineData("master-1", 0, "", "develop-1")]
    [InlineData("gone", 1, "", "develop-1")]
    [InlineData("", 0, "SERVER_OVERRIDE_LOCAL SERVER_OVERRIDE_MASTER", "master-1")]
    [InlineData("", 0, "SERVER_OVERRIDE_LOCAL", "staging-1")]
    [InlineData("", 0, "SERVER_OVERRIDE_CUSTOM_IP", "mine")]
    public void A_new_user_comes_to_the_server_of_his_build(string saved, long build, string flags, string expected)
    {
        SettingsManager.Instance["login.saved-server"].AsString = saved;
        SettingsManager.Instance["login.saved-server-build"].AsLong = build;
        foreach (var flag in flags.Split(' ', StringSplitOptions.RemoveEmptyEntries)) BootPanel.EnableFileFlag(Enum.Parse<BootPanel.DebugFlag>(flag));
        Directory.CreateDirectory(_game.Host.App.Platform.DataFolder);
        // The custom file is there in each case, so only the flag decides whether it is used.
        File.WriteAllText(Path.Combine(_game.Host.App.Platform.DataFolder, "custom-server.json"), List("mine", "other"));
        // The log-in needs no answer, because the test ends as soon as the registration goes out.
        _game.Server.Answer = static call => call.Url.Contains("auth/") ? ScriptedServer.Silence : ScriptedServer.Text(List("staging-1", "develop-1", "master-1"));
        _game.Start();
        _game.Host.StepUntil(() => _game.Calls("register-guest") == 1);
        Assert.Equal(expected, StaticData.selectedServer?.tag);
        // A custom server is saved under the fixed word "custom" and not under its own tag.
        Assert.Equal(expected == "mine" ? "custom" : expected, SettingsManager.Instance["login.saved-server"].AsString);
    }

    [Fact]
    public void A_flag_is_a_file_and_the_second_of_a_pair_wins()
    {
        var file = Path.Combine(_game.Host.App.Platform.DataFolder, "DISABLE_CONSOLE.txt");
        BootPanel.EnableFileFlag(BootPanel.DebugFlag.ENABLE_CONSOLE);
        // An empty file written by hand is enough, as the name alone makes the flag. The setting
        // is turned on first, so that finding it off proves that the disabling flag has won.
        File.WriteAllText(file, "");
        SettingsManager.Instance["debug.log-viewer"].AsBool = true;
        _game.Start();
        Assert.False(SettingsManager.Instance["debug.log-viewer"].AsBool);
        BootPanel.KillFileFlag(BootPanel.DebugFlag.DISABLE_CONSOLE);
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void All_jokes_are_told_before_one_comes_again()
    {
        _game.Start();
        var count = LocMan.Instance!.CountPrefixed("LOADINGLULZ_");
        // Draws twice as many jokes as there are. With three, the order a, b, c must come again as
        // a, b, c, and the first round must hold no joke twice.
        var jokes = Enumerable.Range(0, count * 2).Select(static _ => LoadingLulz.GetOne()).ToArray();
        Assert.Equal(jokes[..count], jokes[count..]);
        Assert.Equal(count, jokes.Distinct().Count());
        Assert.DoesNotContain(jokes, static joke => joke.Contains("!!!"));
    }

    /// <summary>
    /// Builds a server list with one entry per tag, in the given order. In these strings double
    /// braces insert a value and single ones are part of the JSON.
    /// </summary>
    private static string List(params string[] tags) =>
        $$"""{{{string.Join(',', tags.Select(static tag => $$"""  "{{tag}}": { "prefix": "", "url": "http://{{tag}}.example/", "region": "", "display-name": "{{tag}}" } """))}}}""";

    private static string Write(string text)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, text);
        return file;
    }
}
