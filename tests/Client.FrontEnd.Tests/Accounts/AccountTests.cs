/*
 * Walks through registering, logging in, playing as a guest and logging out, with a RealBackend
 * that lasts for the whole test. The game in _game can be replaced: NewMachine makes a fresh
 * EntryFixture on the same backend, which plays the part of another computer. It also sets the
 * flags OLD_LOGIN and NO_TUTORIAL, so that OpenForm finds the form and a log-in ends on the play
 * screen. Type fills the fields of the current panel by the names of their objects, so the right
 * screen has to be open before it is called.
 */
using Zendria.Client.FrontEnd.Accounts;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Input;

namespace Zendria.Client.FrontEnd.Tests.Accounts;

/// <summary>Those who say who they are, with the backend that the game delivers.</summary>
public sealed class AccountTests : IDisposable
{
    private readonly RealBackend _backend = new();
    private EntryFixture _game;

    public AccountTests() => _game = NewMachine();

    public void Dispose()
    {
        _game.Dispose();
        _backend.Dispose();
    }

    [Fact]
    public void A_registered_user_finds_everything_as_it_was_on_another_machine()
    {
        OpenForm();
        _game.Press("Register");
        _game.Await(static () => EntryFixture.Screen == "register");
        Type(("Username", "otter"), ("Mail", "otter@river.example"), ("Password", "goalgoal"), ("Repeated", "goalgoal"));
        _game.Press("Register");
        _game.Await(static () => EntryFixture.Texts.Contains("Welcome to the club!"));
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Await(static () => EntryFixture.Screen == "play");
        var session = StaticData.masterClient!;
        // Noted before the training is paid, so that the wait below can tell when the reward has
        // come in.
        var start = session.Wallet.Soft;
        session.Team.Name = "River Otters";
        var isSaved = false;
        // The other machine can only find what the backend has taken over, so the test waits for
        // the reply before it goes on.
        session.PushTeamUpdates(response => isSaved = response.success);
        _game.Await(() => isSaved);
        // The training's reward comes a moment later.
        _game.Await(() => session.Wallet.Soft > start);
        // Taken as plain values while this game still runs. The team is compared as JSON text,
        // which covers all that it serialises and not just the new name.
        var (user, coins, team) = (session.UserID, session.Wallet.Soft, session.Team.SerializeToJSON().ToString());

        // The old game has to go before the new one comes, because StaticData and UIManager are
        // static and both games would share them.
        _game.Dispose();
        _game = NewMachine();
        OpenForm();
        _game.Press("Have account");
        Type(("Username", "otter"), ("Password", "owngoal"));
        _game.Press("Log in");
        _game.Await(static () => UIManager.DialogMgr.DialogActive && EntryFixture.Texts.Contains("You couldn't log in: "));
        UIManager.DialogMgr.OnMessageBoxOK();
        // Only the password is typed anew: the failed attempt has to leave the username in its
        // field.
        Type(("Password", "goalgoal"));
        _game.Press("Log in");
        _game.Await(static () => EntryFixture.Screen == "play");
        session = StaticData.masterClient!;
        Assert.Equal((user, coins, team), (session.UserID, session.Wallet.Soft, session.Team.SerializeToJSON().ToString()));
        // One call for the wrong password and one for the right one. The count belongs to the new
        // _game, so nothing from the first machine is in it.
        Assert.Equal(2, _game.Calls("auth/login?"));
    }

    [Fact]
    public void A_guest_has_to_confirm_twice_that_he_leaves_his_team()
    {
        OpenForm();
        _game.Press("Guest");
        _game.Await(static () => EntryFixture.Screen == "play");
        var user = StaticData.masterClient!.UserID;
        // Yes to the first question and no to the second changes nothing.
        LogOut(false);
        Assert.Equal(user, StaticData.masterClient!.UserID);
        LogOut(true);
        _game.Await(static () => EntryFixture.Screen == "old-login");
        // There is one user/logout in all, so the attempt that was broken off has sent none.
        Assert.Equal(("", 1), (SettingsManager.Instance["login.saved-data"].AsString, _game.Calls("user/logout")));

        // Answers yes to the first question and isSure to the second. The steps between them give
        // the second question time to take the place of the first; without them the next answer
        // could meet the wrong dialog.
        void LogOut(bool isSure)
        {
            UIManager.FindPanel<SettingsPanel>("settings")!.NotifyClick("log-out");
            _game.Host.Step(40);
            UIManager.DialogMgr.OnQuestionBoxYes();
            _game.Host.Step(40);
            if (isSure) UIManager.DialogMgr.OnQuestionBoxYes();
            else UIManager.DialogMgr.OnQuestionBoxNo();
            _game.Host.Step(40);
        }
    }

    [Fact]
    public void Corners_pressed_one_after_the_other_open_the_form_and_end_the_guests_log_in()
    {
        // NewMachine has set this flag. Without it the start tries to log in a guest by itself,
        // and that is what the corners have to interrupt.
        BootPanel.KillFileFlag(BootPanel.DebugFlag.OLD_LOGIN);
        // Calls with auth/ in their address get no reply, so the guest's log-in is still under way
        // while the corners are pressed.
        _game.Server.Answer = call => call.Url.Contains("auth/") ? ScriptedServer.Silence : _backend.Answer(call);
        _game.Start();
        _game.Await(() => _game.Calls("register-guest") == 1);
        var corners = EntryFixture.Hub.CurrentPanel!.Object.GetComponentsInChildren<HiddenButton>();
        // A second press on corner 0 spoils the row and is not taken as a new beginning: 0, 0, 1,
        // 2, 3 ends with the right four and still opens nothing.
        Press(0, 0, 1, 2, 3);
        Assert.Equal("login", EntryFixture.Screen);
        Press(0, 1, 2, 3);
        _game.Await(static () => EntryFixture.Screen == "old-login");
        // The guest's session is dropped, so a late reply has none to complete.
        Assert.Null(StaticData.masterClient);

        void Press(params int[] order)
        {
            foreach (var corner in order) corners[corner].OnPointerClick(new() { Button = MouseButton.Left });
            _game.Host.Step(60);
        }
    }

    /// <summary>
    /// Names of 3 and 21 letters fail, those of 4 and 20 pass on to the next check. The line break
    /// after abcd has to be a fault too; a .NET pattern ending in $ would let it through. Only one
    /// fault is expected per case, in the order name, mail, password: with no name and the mail
    /// "a", the name is reported.
    /// </summary>
    [Theory]
    [InlineData("abc", "a@b.cd", "goalgoal", "A username has 4 to 20 letters")]
    [InlineData("abcdefghijklmnopqrstu", "a@b.cd", "goalgoal", "A username has 4 to 20 letters")]
    [InlineData("abcd\n", "a@b.cd", "goalgoal", "A username has 4 to 20 letters")]
    [InlineData("", "a", "goalgoal", "Type a username.")]
    [InlineData("abcd", "a@b", "goalgoal", "This isn't an e-mail address.")]
    [InlineData("abcdefghijklmnopqrst", "a@b.cd", "goals", "Your password needs at least 6 characters.")]
    [InlineData("abcd", "a@b.cd", "golazo", "The two passwords differ.")]
    public void Faults_are_found_before_anything_is_sent(string name, string mail, string password, string fault)
    {
        OpenForm();
        _game.Press("Register");
        _game.Await(static () => EntryFixture.Screen == "register");
        // The repeated password is the same in each case. So "goals" differs from it as well, yet
        // its 5 characters are reported first, while "golazo" with 6 is long enough and gets as
        // far as the comparison.
        Type(("Username", name), ("Mail", mail), ("Password", password), ("Repeated", "goalgoal"));
        UIManager.FindPanel<RegisterPanel>("register")!.OnRegisterClick();
        _game.Host.Step(40);
        Assert.Contains(fault, EntryFixture.Texts);
        Assert.Equal(0, _game.Calls("auth/register"));
    }

    [Fact]
    public void Five_quick_taps_show_the_servers_and_the_choice_is_kept()
    {
        SettingsManager.Instance["login.manual-login"].AsBool = true;
        _game.Server.Answer = static _ => ScriptedServer.NoConnection;
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "old-login");
        var form = UIManager.FindPanel<LoginPanel>("old-login")!;
        var servers = form.Object.GetComponentInChildren<Dropdown>(true)!;
        // The list shows short names, whereas the selected server and the saved setting carry the
        // full tag, such as develop-eu-central-1 for develop.
        Assert.Equal(["develop", "master", "staging"], servers.Options);
        Assert.Equal("develop-eu-central-1", StaticData.selectedServer?.tag);
        // Each tap is followed by 20 steps, and with the 40 below the pause grows to 60, which is
        // too long for one row. The fifth tap therefore does not show the list.
        Tap(4);
        _game.Host.Step(40);
        Tap(1);
        Assert.False(servers.Object.ActiveInHierarchy);
        // The single tap after the pause was the first of a new row, and these four make it five.
        Tap(4);
        Assert.True(servers.Object.ActiveInHierarchy);
        servers.Value = 2;
        Assert.Equal("staging-eu-west-1", SettingsManager.Instance["login.saved-server"].AsString);
        // Five taps while the list is shown save the server again that was selected at the start,
        // in place of staging.
        Tap(5);
        Assert.Equal("develop-eu-central-1", SettingsManager.Instance["login.saved-server"].AsString);

        void Tap(int count)
        {
            for (; count > 0; count--)
            {
                form.OnLogoTap();
                _game.Host.Step(20);
            }
        }
    }

    /// <summary>
    /// Looks only at fields that are active on the current panel. Single throws if a name is
    /// missing or appears twice, so a renamed field fails here and not at a later check. Fields
    /// that are not named keep their text.
    /// </summary>
    private static void Type(params (string Field, string Text)[] texts)
    {
        var fields = EntryFixture.Hub.CurrentPanel!.Object.GetComponentsInChildren<InputField>();
        foreach (var (name, text) in texts) fields.Single(field => field.Object.Name == name).Text = text;
    }

    private EntryFixture NewMachine()
    {
        var game = new EntryFixture();
        game.Server.Answer = _backend.Answer;
        foreach (var flag in new[] { BootPanel.DebugFlag.OLD_LOGIN, BootPanel.DebugFlag.NO_TUTORIAL }) BootPanel.EnableFileFlag(flag);
        return game;
    }

    private void OpenForm()
    {
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "old-login");
    }
}
