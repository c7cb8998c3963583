/*
 * Plays matches against the server from the first sync to the shootout, with peers that answer
 * correctly, wrongly or not at all. StartPlanning brings both sides to TurnStaging, SyncBoth
 * answers for both, and PlayIdleTurn goes on through the playback to whatever state follows. Wait
 * moves the clock by seconds, so the timeouts are checked without real waiting. The tests read the
 * messages sent to a peer as well as the server's own state, and Read takes the messages out of
 * the queue.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork.Server;
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class ServerMatchTests
{
    [Fact]
    public void A_wrong_hash_brings_the_match_again()
    {
        using var fixture = new ServerFixture();
        var (home, _) = (fixture.Join(0), fixture.Join(1));
        fixture.Update();
        // The hash 1 stands for a client whose match has drifted apart. The server complains and
        // sends the match again, marked as a resync, and the side may then sync as if nothing had
        // happened.
        home.Send(new JObject { ["msg-type"] = "sync", ["state"] = "PreIntroSync", ["hash"] = 1 });
        fixture.Update(2);
        var messages = home.Read();
        Assert.Contains(messages, message => message.StrOrEmpty("message") == "Your state hash is invalid");
        Assert.Contains(messages, message => message.StrOrEmpty("msg-type") == "initial-snapshot" && message.BoolValue("resync"));
        home.Sync(MatchState.PreIntroSync, fixture.Match);
        fixture.Update();
        Assert.True(fixture.Server.HomeSynced);
    }

    [Theory]
    [InlineData(true, "HomeTimedOut")]
    [InlineData(false, "BothTimedOut")]
    public void A_silent_side_is_reminded_once_and_then_ends_the_match(bool awaySyncs, string reason)
    {
        using var fixture = new ServerFixture();
        var (home, away) = (fixture.Join(0), fixture.Join(1));
        fixture.Update();
        if (awaySyncs)
        {
            away.Sync(MatchState.PreIntroSync, fixture.Match);
        }

        // Nothing comes by second 53, one reminder has come by second 74, and at 75 the match
        // ends. By second 101 the server has stopped as well.
        fixture.Wait(53);
        // The match itself came inside the state-update, so an initial-snapshot in this queue can
        // be nothing but the reminder.
        Assert.DoesNotContain(home.Read(), message => message.StrOrEmpty("msg-type") == "initial-snapshot");
        fixture.Wait(21);
        Assert.Single(home.Read(), message => message.StrOrEmpty("msg-type") == "initial-snapshot");
        Assert.Equal(MatchState.PreIntroSync, fixture.Server.State);
        fixture.Wait(1);
        // If the away side has synced, the reason blames home alone; if neither has, it blames
        // both.
        Assert.Equal(reason, home.Read("state-update").StrValue("reason"));
        fixture.Wait(26);
        Assert.False(fixture.Server.Running);
    }

    [Fact]
    public void Both_submissions_start_the_playback()
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        fixture.SyncBoth(home, away, MatchState.TurnStaging);
        var messages = home.Read();
        Assert.Contains(messages, message => message.StrOrEmpty("message") == "Sync accepted" && message.HasKey("homePts"));
        var update = messages.FindLast(message => message.StrOrEmpty("msg-type") == "state-update");
        Assert.Equal("TurnPlayback", update?.StrValue("state"));
        // The match has already moved on to turn 1, while the update still carries the number of
        // the turn to be shown, 0.
        Assert.Equal((1, 0), (fixture.Match.TurnID, update?.IntValue("turnID")));
        // Playback is given 500 ms a step and 5000 ms on top, announced in whole seconds, rounded
        // up. With 9 steps that is 9500 ms, and (9500 + 999) / 1000 gives 10.
        var longest = (update?.ObjectValue("turn-steps").IntValue("length") * 500) + 5000;
        Assert.Equal((longest + 999) / 1000, update?.IntValue("stateTime"));

        // Clients that never report the end of the playback get some grace. With 9500 ms the
        // server still waits at 9 + 14 = 23 seconds and has given up at 25.
        fixture.Wait((int)longest! / 1000 + 14);
        Assert.Equal(MatchState.TurnPlayback, fixture.Server.State);
        fixture.Wait(2);
        Assert.Equal(MatchState.MatchAborted, fixture.Server.State);
    }

    [Fact]
    public void A_pause_moves_the_timeout_and_only_planning_takes_game_time()
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        fixture.Wait(5);
        home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = true });
        fixture.Update();
        fixture.Wait(30);
        // Of 20 seconds for the turn and 300 for the match, the 5 before the pause are gone, and
        // the 30 during it have cost nothing.
        Assert.Equal((15, 295), (fixture.Server.StateTimeRemaining, fixture.Server.MatchTimeRemaining));
        home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = false });
        fixture.Wait(29);
        // By the clock planning has lasted 64 seconds, but 30 of them were paused. The timeout has
        // to count 34, or the match would have been aborted by now.
        Assert.Equal(MatchState.TurnStaging, fixture.Server.State);
        // The clocks are running again, so a second request to resume them must be answered with a
        // failure.
        home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = false });
        fixture.Update();
        Assert.Equal("fail", home.Read("submit-response").StrValue("status"));

        var left = fixture.Server.MatchTimeRemaining;
        fixture.SyncBoth(home, away, MatchState.TurnStaging);
        fixture.Wait(5);
        // Five seconds of playback leave the match time as it was, since that runs during planning
        // alone.
        Assert.Equal((MatchState.TurnPlayback, left), (fixture.Server.State, fixture.Server.MatchTimeRemaining));
        var ofPlayback = fixture.Server.StateTimeRemaining;
        home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = true });
        fixture.Update();
        fixture.Wait(30);
        // A pause holds the clock of the playback too, although no match time is at stake there.
        Assert.Equal((MatchState.TurnPlayback, ofPlayback), (fixture.Server.State, fixture.Server.StateTimeRemaining));
    }

    [Fact]
    public void A_pause_belongs_to_the_state_it_happens_in()
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        fixture.Server.pauseTimers();
        fixture.Wait(100);
        fixture.PlayIdleTurn(home, away);
        fixture.Wait(3);
        fixture.Server.resumeTimers();
        // The pause outlasts the change of turn, but resuming may give back just the 3 seconds
        // spent in this state. Adding the 100 of the state before would leave far more than the 20
        // seconds a turn has.
        Assert.Equal((MatchState.TurnStaging, 20, 300), (fixture.Server.State, fixture.Server.StateTimeRemaining, fixture.Server.MatchTimeRemaining));
        fixture.Wait(1);
        Assert.Equal(299, fixture.Server.MatchTimeRemaining);
    }

    [Fact]
    public void Whoever_wakes_up_finds_the_clocks_as_others_have_left_them_meanwhile()
    {
        using var fixture = new ServerFixture();
        var (home, _) = fixture.StartPlanning();
        // The order of these two calls matters: the first leaves the server paused, and the second
        // starts from there. In the first the clocks are stopped while the client sleeps, so its
        // waking must not start them, and 20 stays 20. In the second they are resumed during the
        // sleep, so they run as soon as it wakes, and 20 becomes 10.
        Assert.Equal(20, WaitAsleep(() => fixture.Server.pauseTimers()));
        Assert.Equal(10, WaitAsleep(() => fixture.Server.resumeTimers()));

        int WaitAsleep(Action interfere)
        {
            home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = true });
            fixture.Update();
            interfere();
            fixture.Wait(10);
            // While the client sleeps the clocks stand still, even if somebody has resumed them in
            // the meantime.
            Assert.Equal(20, fixture.Server.StateTimeRemaining);
            home.Send(new JObject { ["msg-type"] = "pause-request", ["pause"] = false });
            fixture.Update();
            fixture.Wait(10);
            return fixture.Server.StateTimeRemaining;
        }
    }

    /// <summary>Nobody ever moves, so no kick decides anything.</summary>
    [Fact]
    public void A_shootout_needs_both_votes_and_ends_with_its_last_kick()
    {
        using var fixture = new ServerFixture(rules => rules.GameTime = 1);
        // Has to be set before StartPlanning, because the match is made from it when both sides
        // are there.
        fixture.Server.StartingState = new StartingState
        {
            Dynamic = JsonText.ParseObject(Util.loadDataAsset("DataFiles/tutorial-start")),
        };
        var (home, away) = fixture.StartPlanning();
        (fixture.Match.HomeScore, fixture.Match.AwayScore) = (2, 2);
        // Uses up the game time of 1, so the next turn is the last. At 2:2 it ends in a draw,
        // without which there would be no shootout to vote on.
        fixture.Wait(2);
        fixture.PlayIdleTurn(home, away);
        Assert.Equal((MatchState.MatchOver, EndStateType.Draw), (fixture.Server.State, fixture.Server.EndState));

        // One yes is not enough. The no isn't final either: the later yes of the same side
        // replaces it, and the shootout begins with side 0.
        Vote(home, false);
        Vote(away, true);
        fixture.Update();
        Assert.Equal(MatchState.MatchOver, fixture.Server.State);
        Vote(home, true);
        fixture.Update();
        Assert.Equal((MatchState.TurnStaging, 0), (fixture.Server.State, fixture.Match.PenaltyShootoutSide));

        var kicks = 0;
        // The limit of 100 makes a shootout that never ends fail the test instead of hanging it.
        // As nobody scores, it goes the whole way of 30 kicks.
        for (; fixture.Server.State == MatchState.TurnStaging && kicks < 100; kicks++)
        {
            fixture.PlayIdleTurn(home, away);
        }

        Assert.Equal((MatchState.MatchOver, 30), (fixture.Server.State, kicks));
        fixture.SyncBoth(home, away, MatchState.MatchOver);
        Assert.False(fixture.Server.Running);

        static void Vote(Peer peer, bool yes) => peer.Send(new JObject { ["msg-type"] = "penalty-response", ["response"] = yes });
    }

    [Fact]
    public void A_refused_turn_may_be_corrected()
    {
        using var fixture = new ServerFixture();
        var (home, _) = fixture.StartPlanning();
        // All four go through one peer in this order. A player of the other side and a move to a
        // cell out of reach are refused without using up the turn; an empty action is then
        // accepted, and from there on nothing more is.
        foreach (var (player, action, text) in new[]
        {
            ("A1", "{}", "Invalid submit"),
            ("H1", """{"moveX":0,"moveY":0}""", "Invalid submit"),
            ("H1", "{}", "Sync accepted"),
            ("H1", "{}", "Already submitted"),
        })
        {
            home.Submit(player, action);
            fixture.Update();
            Assert.Equal(text, home.Read("submit-response").StrValue("message"));
        }
    }

    [Fact]
    public void A_preview_is_neither_played_nor_made_for_the_others()
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        // Moves H4 one row ahead. Players count from 0 in GetPlayer and from 1 in their codes, so
        // index 3 is H4. In a string with two dollar signs the single braces are JSON and the
        // double ones insert a value.
        var run = $$"""{"moveX":{{fixture.Match.GetPlayer(0, 3)?.PosX}},"moveY":{{fixture.Match.GetPlayer(0, 3)?.PosY - 1}}}""";
        foreach (var (peer, text) in new[] { (away, "Invalid data"), (home, "Preview accepted") })
        {
            peer.Send(JsonText.ParseObject($$"""{"msg-type":"turn-preview","turnID":0,"player":"H4","payload":{{run}}}"""));
            fixture.Update();
            Assert.Equal(text, peer.Read("preview-response").StrValue("message"));
        }

        // A preview does enter the server's match, so the submission has to replace it: after a
        // sync without this run the player must stand still again.
        Assert.True(fixture.Match.GetPlayer(0, 3)?.IsMoving);
        home.Sync(MatchState.TurnStaging, fixture.Match);
        fixture.Update();
        Assert.False(fixture.Match.GetPlayer(0, 3)?.IsMoving);
    }

    /// <summary>From a player, from somebody who wasn't let in, and from a spectator.</summary>
    [Fact]
    public void A_broken_message_costs_only_its_sender()
    {
        // Among these are packets that are no JSON or nest 100,000 deep, fields that are missing
        // or of the wrong type, a player who gets two actions, and a number beyond the
        // 2,147,483,647 that an int can hold.
        string[] packets =
        [
            "", "no json", "[]", "null", "{}", new string('[', 100_000), """{"msg-type":{}}""", """{"msg-type":"connect"}""",
            """{"msg-type":"connect","side":[1],"team":3}""", """{"msg-type":"sync"}""",
            """{"msg-type":"sync","state":"TurnStaging"}""", """{"msg-type":"sync","state":"TurnStaging","actions":{}}""",
            """{"msg-type":"sync","state":"TurnStaging","actions":[1]}""",
            """{"msg-type":"sync","state":"TurnStaging","actions":[{"mid":"H1","action":{}},{"mid":"H1","action":{}}]}""",
            """{"msg-type":"sync","state":"TurnStaging","actions":[{"mid":"H1","action":{"moveX":99999999999,"moveY":0}}]}""",
            """{"msg-type":"sync","state":"TurnStaging","actions":[{"mid":"H1","action":{"powerup":77,"moveX":1,"moveY":1}}]}""",
            """{"msg-type":"sync","state":"MatchOver"}""", """{"msg-type":"sync","state":"12"}""",
            """{"msg-type":"turn-preview","turnID":0,"player":"H9","payload":{}}""",
            """{"msg-type":"turn-preview","turnID":0,"player":"H1","payload":[]}""", """{"msg-type":"turn-preview","turnID":"x"}""",
            """{"msg-type":"send-chat"}""", """{"msg-type":"send-emote","emote":{}}""", """{"msg-type":"pause-request","pause":{}}""",
            """{"msg-type":"penalty-response"}""", """{"msg-type":"request-resync"}""",
        ];
        using var fixture = new ServerFixture(settings: new MatchServerSettings { MaxSpectators = 1 });
        var (home, away) = fixture.StartPlanning();
        var hash = fixture.Match.GetStateHash();
        // All three are connected before the first packet goes out. AddPeer gives a connection
        // that has no side, and the spectator needs the one place granted in the settings.
        foreach (var sender in new[] { home, fixture.AddPeer(), fixture.Join(-1) })
        {
            foreach (var packet in packets)
            {
                sender.Socket.SendPacket(packet);
                // Every packet gets its own Update, so that none can hide what another one does.
                fixture.Update();
            }
        }

        Assert.Equal((MatchState.TurnStaging, hash, false), (fixture.Server.State, fixture.Match.GetStateHash(), fixture.Server.TimersPaused));
        // An unchanged state isn't enough: a broken sync might have been counted as home's
        // submission. A whole turn that can still be played rules that out.
        fixture.PlayIdleTurn(home, away);
        Assert.Equal((MatchState.TurnStaging, 1), (fixture.Server.State, fixture.Match.TurnID));
    }

    [Fact]
    public void Who_missed_a_turn_gets_it_and_everybody_hears_why_the_server_stops()
    {
        using var fixture = new ServerFixture();
        var (home, away) = fixture.StartPlanning();
        fixture.PlayIdleTurn(home, away);
        // Sends the last playback again to one client, although the server is already planning the
        // next turn.
        fixture.Server.resyncClientTurnPlayback(fixture.Server.AwayClient!);
        fixture.Update();
        Assert.NotNull(away.Read("turn-playback")["turn-steps"]);

        fixture.Server.shutdownServer("Rain");
        // The message goes out without another Update. Whoever stops the server gives just a
        // reason, so the sync state is reported as Unknown.
        Assert.Equal(("Rain", "Unknown"), ((string?)home.Read("game-stop")["reason"], (string?)away.Read("game-stop")["sync-state"]));
        Assert.False(fixture.Server.Running);
    }
}
