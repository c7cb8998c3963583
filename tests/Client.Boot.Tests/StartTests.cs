/*
 * Runs the whole start of the game against a RealBackend, from the loading picture to the first
 * screen on which the user can act. The constructor lets the backend answer the calls of the
 * game's server, and some tests swap that answer to kill the backend or to spoil its replies. A
 * test calls Start, awaits a screen by name and then checks the session in StaticData, the number
 * of calls and the logged lines. A second Start within one test meets the log-in that the first
 * one saved.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchNetwork;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Boot.Tests;

/// <summary>From the first start on, with the backend that the game delivers.</summary>
public sealed class StartTests : IDisposable
{
    private readonly RealBackend _backend = new();
    private readonly EntryFixture _game = new();

    public StartTests() => _game.Server.Answer = _backend.Answer;

    /// <summary>
    /// The game goes first, since its server still answers through the backend.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _backend.Dispose();
    }

    [Fact]
    public void A_new_user_is_greeted_and_an_old_one_recognised()
    {
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "first-time");
        var user = StaticData.masterClient!.UserID;
        Assert.True(StaticData.introMode);
        Assert.Equal((1, 1), (_game.Calls("server-list.json"), _game.Calls("register-guest")));

        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "first-time");
        // The count of server-list.json was 1 above and is 0 here, so it covers only what came
        // after the second start. The known user comes back with one login/tokens call and keeps
        // his UserID.
        Assert.Equal((user, 0, 1), (StaticData.masterClient!.UserID, _game.Calls("server-list.json"), _game.Calls("login/tokens")));
        Assert.DoesNotContain(_game.Lines, static line => line.Contains("target"));

        // Without a training and with a record that nobody can read.
        SettingsManager.Instance["login.saved-data"].AsString = SettingsManager.Instance["login.saved-copy"].AsString = "damaged";
        BootPanel.EnableFileFlag(BootPanel.DebugFlag.NO_TUTORIAL);
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "play");
        // It counts as the first of ten wins.
        _game.Await(static () => EntryFixture.Texts.Contains("1/10"));
        // The record and its copy are both damaged, so there is nothing to restore the old log-in
        // from. The start goes on with a new user, whose UserID therefore differs, and tells him
        // why.
        Assert.Contains("Saved auth token data is corrupt, resetting", _game.Lines);
        Assert.NotEqual(user, StaticData.masterClient!.UserID);
        Assert.Contains("Your saved log-in was damaged", EntryFixture.Texts);
    }

    [Fact]
    public void Whoever_presses_while_the_game_loads_presses_nothing_behind_the_picture()
    {
        _game.Start();
        _game.Await(static () => LoadingPanel.loadingInProgress);
        var (events, hits, reached) = (EventSystem.Of(_game.Host.App), new List<SceneObject>(), new HashSet<string>());
        // The condition is also the probe: it looks at the buttons each time Await evaluates it,
        // until loading ends, and reached gathers the names over the whole time.
        _game.Await(() =>
        {
            foreach (var button in EntryFixture.Hub.Object.GetComponentsInChildren<Button>())
            {
                events.FindAll(GalleryScript.MiddleOf(button.Object), hits);
                // Only the first hit counts. It may be a child of the button, such as its label,
                // hence the search through the parents; if the loading picture lies in front, the
                // first hit belongs to no such button and no name is added.
                if (hits is [var first, ..] && first.GetComponentInParent<Button>() == button) reached.Add(button.Object.Name);
            }
            return !LoadingPanel.loadingInProgress;
        });
        Assert.Empty(reached);
    }

    [Fact]
    public void The_first_match_is_remembered_like_one_in_an_arena()
    {
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "first-time");
        _game.Press("Play");
        _game.Await(static () => EntryFixture.Screen == "matchmaking" && !EntryFixture.Hub.CurrentPanel!.Tab.Animating);
        // A window that is put away ends the search, also for those who have chosen no arena.
        _game.Host.App.SetPaused(true);
        _game.Host.App.SetPaused(false);
        // Back on the first screen the user has to press Play again, which shows that the
        // interrupted search was ended and not merely halted.
        _game.Await(static () => EntryFixture.Screen == "first-time");
        _game.Press("Play");
        _game.Await(static () => GameBootstrapper.gameReady);
        _game.Host.Step(60);
        SceneFixture.Scene.OnManualLeave();
        _game.Await(() => _game.Host.App.Scenes.ActiveIndex == StaticData.CLIENT_SCENE_ID);
        _game.Await(static () => EntryFixture.Screen == "post-match" && !EntryFixture.Hub.CurrentPanel!.Tab.Animating);
        UIManager.FindPanel<PostMatchPanel>("post-match")!.OnFastForward();
        _game.Press("Continue");
        // The two screens come in this order. Their names alone are not enough to go on, since
        // Continue has to be in sight before it can be pressed.
        foreach (var climb in new[] { "group-scores", "divisions" })
        {
            _game.Await(() => EntryFixture.Screen == climb && EntryFixture.CanSee("Continue"));
            _game.Press("Continue");
        }
        _game.Await(static () => EntryFixture.Screen == "play");
        // The first match is set up without asking the backend for an opponent, which agrees with
        // FakeMatch below.
        Assert.Equal(0, _game.Calls("game/find-match"));

        Assert.True(EntryFixture.Hub.backgroundImage!.Object.ActiveInHierarchy);
        var match = StaticData.masterClient!.PlayedMatches.Last;
        Assert.Equal((EndStateType.Draw, MatchMakingOrigin.Arena, true), (match.EndState, match.Origin, match.FakeMatch));
        // The reward in slot 0 has to hold as many coins as the arena's own match money, although
        // no arena was chosen by the user.
        Assert.Equal(VorizaMoneyValue.GetCoinCount(match.Arena!.MatchMoneyRewards), VorizaMoneyValue.GetCoinCount(match.Rewards![0]!.RewardMoney));

        // The score is awaited because it may arrive later than the screen. Once it counts one
        // match, a new start has to lead to play and no longer to first-time.
        _game.Await(() => StaticData.masterClient!.MyGlobalScore!.MatchesPlayed == 1);
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "play");
    }

    [Fact]
    public void Whoever_closes_the_game_during_his_first_search_meets_nobody()
    {
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "first-time");
        _game.Press("Play");
        _game.Await(static () => EntryFixture.Screen == "matchmaking" && !EntryFixture.Hub.CurrentPanel!.Tab.Animating);
        _game.Host.Step(80);
        EntryFixture.Hub.QuitApplication();
        _game.Await(static () => StaticData.masterClient is null);
        // The session is already gone here. Sixty more steps give anything left over from the
        // search the time to run into that, and an exception would show up in the logged lines.
        _game.Host.Step(60);
        Assert.DoesNotContain(_game.Lines, static line => line.Contains("Exception"));
    }

    [Fact]
    public void A_backend_that_dies_while_the_game_starts_costs_one_press()
    {
        _game.Server.Answer = call =>
        {
            if (!call.Url.Contains("register-guest")) return _backend.Answer(call);
            // The usual answer is put back before the kill, so only the first register-guest call
            // brings the backend down and a retry is not hit again.
            _game.Server.Answer = _backend.Answer;
            var answer = _backend.Transport.Send(call, default);
            // The call has been handed over but not awaited, so either its reply or the loss of
            // the backend can come first.
            _backend.Kill();
            return answer;
        };
        _game.Start();
        _game.Await(() => EntryFixture.Screen == "first-time" || UIManager.DialogMgr.DialogActive);
        // If the reply won the race, the user is already greeted and there is nothing to retry.
        // Otherwise one message and one press of Retry have to be enough.
        if (EntryFixture.Screen == "first-time") return;
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Press("Retry");
        _game.Await(static () => EntryFixture.Screen == "first-time");
    }

    [Fact]
    public void A_session_that_stays_incomplete_is_given_up()
    {
        _game.Server.Answer = async call =>
        {
            // The items can reach the session neither by their own request, which stays
            // unanswered, nor within another reply, where the key is renamed below. So the session
            // stays incomplete without any call having failed.
            if (call.Url.Contains("user/items")) return await ScriptedServer.Silence;
            // The call is repeated without its compressed field, so that the body comes back as
            // text in which Replace can find the key.
            var plain = new HttpCall(call.Url, call.Post, call.Form?.Where(static field => field.Key != "compressed").ToDictionary(), call.AccessToken);
            var reply = await _backend.Answer(plain);
            return reply with { Body = reply.Body.Replace("\"items\":", "\"lost\":") };
        };
        _game.Start();
        _game.Await(static () => EntryFixture.Screen == "loading");
        // The loading screen must not wait forever: a dialog has to end it, and after that Retry
        // works with honest replies.
        _game.Host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Server.Answer = _backend.Answer;
        _game.Press("Retry");
        _game.Await(static () => EntryFixture.Screen == "first-time");
    }
}
