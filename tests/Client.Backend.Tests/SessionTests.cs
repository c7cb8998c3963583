/*
 * Runs whole sessions against the real backend: logging in and out, saved logins, token refresh,
 * polling and saves that are made up for later. The constructor routes the scripted server to the
 * backend, and a test swaps Answer to put a failure in between, often restoring it afterwards.
 * Most tests log in first, let time pass with Wait or Step, and then read the raised events and
 * the number of calls on a path. StartSession gives a new session for the same settings, which is
 * how a restart is played.
 */
using System.Buffers.Text;
using System.Text;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Time;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Backend.Tests;

/// <summary>Against the backend that the game delivers.</summary>
public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// Comes with HTTP code 429. The server has turned the request away without judging it, so the
    /// client may try again, unlike after a real refusal.
    /// </summary>
    private const string TooMany = """{"status":-1,"errors":{"error":"Too many requests. [9429]"}}""";

    private readonly RealBackend _backend = new();
    private readonly BackendFixture _fixture = new();

    public SessionTests() => _fixture.Server.Answer = _backend.Answer;

    private MasterClient Session => _fixture.Session;

    /// <summary>
    /// The session goes first, as it may still be talking to the backend.
    /// </summary>
    public void Dispose()
    {
        _fixture.Dispose();
        _backend.Dispose();
    }

    [Fact]
    public void A_guest_is_the_same_user_at_the_next_start()
    {
        LogIn();
        Assert.Equal([SaveLoginInfo, LoginOK], _fixture.EventTypes);
        Assert.Equal((8, 150), (Session.Team.PlayerCount, Session.Wallet.Soft));
        Assert.NotNull(Session.MyGroup);
        // Writes the login into the settings that the restarts below read. The refresh token must
        // not stand there in plain text, nor may either token appear in the log.
        UIManager.SaveLoginInfo(null);

        var (user, tokens) = (Session.UserID, Session.StoredLoginInfo);
        Assert.True(SettingsManager.Instance["login.saved-guest"].AsBool);
        Assert.DoesNotContain(tokens["refresh_token"], SettingsManager.Instance["login.saved-data"].AsString);
        Assert.DoesNotContain(_fixture.Lines, line => line.Contains(tokens["access_token"]) || line.Contains(tokens["refresh_token"]));

        ComeBack();
        // At another computer, to which he has copied his files.
        Session.LogoutMode = true;
        Session.Stop();
        _fixture.Await(() => !Session.IsRunning);
        ComeBack();
        _fixture.Wait(650);
        ComeBack();

        // There are two copies. With the first damaged the second still gives the tokens, and with
        // both damaged nothing is read and the mark for saved tokens is taken back.
        SettingsManager.Instance["login.saved-data"].AsString = "damaged";
        Assert.Equal(tokens["refresh_token"], SavedLogin.Read()?["refresh_token"]);
        SettingsManager.Instance["login.saved-copy"].AsString = "damaged";
        Assert.Null(SavedLogin.Read());
        Assert.False(SettingsManager.Instance["login.saved-tokens"].AsBool);

        // Plays a restart: a new session that has only the saved login must end up as the same
        // user.
        void ComeBack()
        {
            _fixture.StartSession();
            Session.ConnectWithSavedTokens(SavedLogin.Read() ?? throw new InvalidOperationException("Nothing was saved."));
            _fixture.Await(() => Session.IsConnected);
            Assert.Equal(user, Session.UserID);
        }
    }

    /// <summary>
    /// The rows differ in what is wrong: no refresh token, server data with no entry, server data
    /// with two, and an access token without its parts.
    /// </summary>
    [Theory]
    [InlineData("a.eyJleHAiOjF9.c", "", RealBackend.Server)]
    [InlineData("a.eyJleHAiOjF9.c", "refresh", "{}")]
    [InlineData("a.eyJleHAiOjF9.c", "refresh", """{"one":{},"two":{}}""")]
    [InlineData("no token", "refresh", RealBackend.Server)]
    public void Saved_tokens_that_can_not_be_used_are_refused_at_once(string access, string refresh, string server)
    {
        Session.ConnectWithSavedTokens(new Dictionary<string, string> { ["access_token"] = access, ["refresh_token"] = refresh, ["server_data"] = server });
        // No call was made, so the check happens before anything is sent, and the session is over
        // at once.
        Assert.Equal((LoginFail, "Saved tokens are invalid.", 0), (_fixture.Events[0].type, _fixture.Events[0].message, _fixture.Server.Calls.Count));
        Assert.Equal((MasterClient.State.ConnectionRefused, false), (Session.ConnectionState, Session.IsRunning));
    }

    [Fact]
    public void The_introduction_is_rewarded_once_here_and_there()
    {
        LogIn();
        var coins = Session.Wallet.Soft;
        var answers = 0;
        // The second round is answered too but must add nothing: one reward, one win, one pack.
        for (var i = 1; i <= 2; i++)
        {
            Session.MarkTutorialComplete(_ => answers++);
            _fixture.Await(() => answers == i);
        }
        var reward = (int)VorizaMoneyValue.GetCoinCount(Session.TutorialRewards?.RewardMoney);
        // With a reward of zero the sum below would hold even if nothing had been paid.
        Assert.True(reward > 0);
        Assert.Equal((coins + reward, 1), (Session.Wallet.Soft, Session.Users.GetUserGlobalScore(Session.UserID)?.Wins));
        Assert.Single(Session.CardSlots.SlotCardPacks);
    }

    [Fact]
    public void A_token_is_refreshed_once_a_minute_before_its_end()
    {
        LogIn();
        // Stops 65 seconds before the token ends. The refresh is due at 60, so there is none yet,
        // and after 10 more seconds, at 55, there has been exactly one.
        WaitForOldToken();
        Assert.Equal(0, Calls("token/refresh"));
        _fixture.Wait(10);
        Assert.Equal(1, Calls("token/refresh"));
        _fixture.Await(() => _fixture.EventTypes.Last() == SaveLoginInfo);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>The page of a proxy whose server is away</html>")]
    public void A_refresh_that_gets_lost_is_tried_again_and_ends_no_session(string? page)
    {
        LogIn();
        WaitForOldToken();
        var answer = _fixture.Server.Answer;
        // Both stand for a lost reply. A 404 with a web page is no answer of the backend, so it
        // must not be taken as a refusal of the token.
        _fixture.Server.Answer = _ => page is null ? ScriptedServer.NoConnection : ScriptedServer.Text(page, 404);
        _fixture.Wait(10);
        Assert.NotEqual(0, Calls("token/refresh"));
        // The log-in has raised SaveLoginInfo already, and the wait below would be content with
        // that one.
        _fixture.Events.Clear();
        _fixture.Server.Answer = answer;
        _fixture.Wait(10);
        _fixture.Await(() => _fixture.EventTypes.Contains(SaveLoginInfo));
        Assert.DoesNotContain(RuntimeAuthFailed, _fixture.EventTypes);
    }

    [Fact]
    public void A_request_that_is_refused_with_a_new_token_too_has_failed()
    {
        LogIn();
        _fixture.Server.Answer = static _ => ScriptedServer.Text("", 401);
        bool? isGranted = null;
        Session.RequestScoreboardReload(response => isGranted = response.success);
        _fixture.Await(() => isGranted != null);
        // Two calls mean one repeat after the first 401. A second 401 ends the request as failed
        // instead of going round again.
        Assert.Equal((false, 2), (isGranted, Calls("game/score")));
    }

    [Fact]
    public void A_season_that_has_not_begun_is_none_to_stay_in()
    {
        LogIn();
        _fixture.Step(3);
        // The season from the log-in is under way, so there is no reason to ask.
        Assert.Equal(0, Calls("user/group"));
        // The clock was ahead, and has been put right.
        Session.MyGroup!.OpeningTime = CoreClock.UtcNow.AddDays(1);
        // Several steps, yet one call: the group is not asked for again at each update.
        _fixture.Step(3);
        Assert.Equal(1, Calls("user/group"));
    }

    [Fact]
    public void Packs_are_asked_for_once_when_the_clock_was_put_back()
    {
        LogIn();
        _fixture.Step(3);
        var pack = Session.CardSlots.Packs[0];
        var start = pack.UnlockStartTime;
        // Makes the pack look as if it had been started while the clock was five hours ahead.
        // Putting the clock back by 30 seconds is too little to ask again, five hours are enough,
        // and the backend's reply restores the true start.
        pack.UnlockStartTime = start.AddHours(5);
        Correct(TimeSpan.FromSeconds(-30));
        Assert.Equal(0, Calls("user/get-packs"));
        Correct(TimeSpan.FromHours(-5));
        _fixture.Await(() => pack.UnlockStartTime == start);
        _fixture.Step(3);
        Assert.Equal(1, Calls("user/get-packs"));

        void Correct(TimeSpan by)
        {
            ((ManualTime)CoreClock.Provider).Correct(by);
            _fixture.Step(3);
        }
    }

    /// <summary>
    /// Status 0 is the sign for no connection here, while the other rows reply with their code and
    /// page.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(404, "<html>The page of a proxy whose server is away</html>")]
    [InlineData(429, TooMany)]
    public void A_team_that_was_changed_without_a_connection_is_saved_later(int status, string page)
    {
        LogIn();
        var answer = _fixture.Server.Answer;
        _fixture.Server.Answer = _ => status == 0 ? ScriptedServer.NoConnection : ScriptedServer.Text(page, status);
        Session.PushTeamUpdates();
        // The team is saved again between the fourth and the sixth second: one call at 4, two at
        // 6.
        _fixture.Wait(4);
        Assert.Equal(1, Calls("user/update-team"));
        _fixture.Server.Answer = answer;
        _fixture.Wait(2);
        Assert.Equal(2, Calls("user/update-team"));
        _fixture.Await(() => !Session.Requests.IsRequestPending(RequestTypes.SubmitTeamUpdate));
        // Once the save has succeeded no third one may follow, and the player is told nothing of
        // the trouble.
        _fixture.Wait(6);
        Assert.Equal(2, Calls("user/update-team"));
        Assert.DoesNotContain(News, _fixture.EventTypes);
    }

    [Fact]
    public void A_refused_change_of_the_team_is_told_once_and_not_tried_again()
    {
        LogIn();
        var answer = _fixture.Server.Answer;
        // Refuses only the team and passes the other calls on to the backend. A status of -1 with
        // a reason is a judgement, so repeating the same team would be of no use.
        _fixture.Server.Answer = call => call.Url.Contains("user/update-team") ? ScriptedServer.Reply(status: -1, error: "Too large.") : answer(call);
        Session.PushTeamUpdates();
        _fixture.Await(() => _fixture.EventTypes.Contains(News));
        _fixture.Wait(6);
        // The reason stands on a line of its own at the end of the message, and Single makes sure
        // it is told once.
        Assert.EndsWith("\nToo large.", Assert.Single(_fixture.Events, static args => args.type == News).message);
        Assert.Equal(1, Calls("user/update-team"));
    }

    [Theory]
    [InlineData(429, TooMany, true)]
    [InlineData(200, """{"status":-1,"errors":{"error":"He has gone."}}""", false)]
    public void Whoever_says_yes_to_a_waiting_friend_is_asked_again_unless_the_server_has_judged_it(int status, string reply, bool isAskedAgain)
    {
        LogIn();
        _fixture.Server.Answer = _ => ScriptedServer.Text(reply, status);
        Session.ConfirmMatch("friend");
        _fixture.Await(() => _fixture.EventTypes.Contains(RequestDenied));
        // RequestDenied comes in both cases. The question is raised again only after the 429,
        // since the friend may still be waiting, and not after the server has said that he has
        // gone.
        Assert.Equal(isAskedAgain, _fixture.EventTypes.Contains(ConfirmMatch));
    }

    [Fact]
    public void A_killed_backend_is_back_at_the_next_request()
    {
        LogIn();
        // The test does not start it again itself, so the next request has to bring it back.
        _backend.Kill();
        VorizaRequest.Response? reply = null;
        Session.GetAllMyItems(response => reply = response);
        _fixture.Await(() => reply != null);
        Assert.True(reply?.success);
    }

    [Fact]
    public void A_log_in_with_a_plain_reply_is_as_good_and_logging_out_ends_it()
    {
        // Takes the "compressed" field out of the form, which makes the backend answer in plain
        // JSON. A call without a form is passed on without one.
        _fixture.Server.Answer = call => _backend.Transport.Send(
            new(call.Url, call.Post, call.Form?.Where(static field => field.Key != "compressed").ToDictionary(), call.AccessToken), default);
        LogIn();
        Assert.Contains("[LMC] Login response is plain JSON", _fixture.Lines);
        // Has to be set before Stop, so that the session ends with one call to user/logout.
        Session.LogoutMode = true;
        Session.Stop();
        _fixture.Await(() => !Session.IsRunning);
        Assert.Equal((MasterClient.State.Disconnected, 1), (Session.ConnectionState, Calls("user/logout")));
    }

    [Fact]
    public void A_new_account_logs_in_with_its_password()
    {
        Session.RegisterNewUser("Marta_77", "m@example.org", "Marta", "", "Hat-Trick9");
        // Registering ends the session without logging in, and a failed log-in ends it too, so
        // each attempt below needs a new one.
        _fixture.Await(() => !Session.IsRunning);
        Assert.Equal([RegistrationOK], _fixture.EventTypes);

        _fixture.StartSession();
        Session.ConnectWithUsernamePassword("Marta_77", "wrong");
        _fixture.Await(() => Session.IsDead);
        Assert.Equal((LoginFail, "Unknown username or wrong password."), (_fixture.Events[0].type, _fixture.Events[0].message));

        _fixture.StartSession();
        Session.ConnectWithUsernamePassword("Marta_77", "Hat-Trick9");
        _fixture.Await(() => Session.IsConnected);
        Assert.Equal(("Marta_77", false), (Session.Username, Session.MyAccount?.Guest));
        // Covers the registration as well as the log-in, since both send the password.
        Assert.DoesNotContain(_fixture.Lines, static line => line.Contains("Hat-Trick9"));
    }

    [Fact]
    public void Messages_are_asked_for_in_peace_and_a_bad_one_costs_only_itself()
    {
        LogIn();
        var friend = Session.Friends[0].UserID;
        _fixture.Server.Answer = _ => ScriptedServer.Reply(new JObject
        {
            ["events"] = new JArray(
                Message("match-request", friend), Message("new-message", friend, "no record"), Message("chat-global", friend, """{"Message":"Hi"}"""),
                Message("friend-removed", friend)),
        });
        _fixture.Events.Clear();
        Session.EventPollingEnabled = true;
        _fixture.Step(3);
        Assert.Equal([MatchRequestReceived, ChatMessage, FriendsListReload], _fixture.EventTypes);
        // The friend is taken from the list by the message alone, as the scripted reply holds no
        // list.
        Assert.False(Session.Friends.ContainsFriend(friend));
        Assert.Contains($"[MC:{Session.Username}] CLIENT FAILSAFE", _fixture.Lines.Select(static line => line.Split(" :")[0]));

        // Messages are fetched some three seconds apart: one call by 2.8 seconds, two by 3.2.
        _fixture.Wait(2.8);
        Assert.Equal(1, Calls("user/events"));
        _fixture.Wait(0.4);
        Assert.Equal(2, Calls("user/events"));
    }

    /// <summary>
    /// The text is a string even where it holds JSON, so it has to be parsed a second time.
    /// </summary>
    private static JObject Message(string type, string sender, string text = "") =>
        new() { ["Type"] = type, ["Sender"] = new JObject { ["UserID"] = sender, ["Name"] = "Marta" }, ["Message"] = text };

    /// <summary>Until five seconds before it is to be refreshed. The backend dates it by the real clock, which goes on while the app's stands still.</summary>
    private void WaitForOldToken()
    {
        // The middle one of the token's three parts is JSON in Base64Url, and exp in it counts
        // seconds since 1970.
        var claims = JObject.Parse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(Session.StoredLoginInfo["access_token"].Split('.')[1])));
        // A token that ends in 900 seconds gives a wait of 835, which leaves 65: the 60 at which
        // it is refreshed, and 5 to spare.
        _fixture.Wait((DateTime.UnixEpoch.AddSeconds((long)claims["exp"]!) - CoreClock.UtcNow).TotalSeconds - 65);
    }

    private void LogIn()
    {
        Session.ConnectAsGuest();
        _fixture.Await(() => Session.IsConnected);
    }

    /// <summary>
    /// Counts by a part of the address, so a short path also counts longer ones that contain it.
    /// </summary>
    private int Calls(string path) => _fixture.Server.Calls.Count(call => call.Url.Contains(path));
}
