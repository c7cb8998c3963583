/*
 * Runs a windowless game against a backend in the same process, from matchmaking in the hub to a
 * match scene and back. A test starts a search through OnlineGame.Hub, steps the game with Until
 * until the statics of MatchDirector show the state it needs, and then plays, leaves or disturbs
 * the connection. Line.Cuts names the request path that is to fail, and null lets requests through
 * again. Some tests also reach past the client into the backend's own world, to set up a state or
 * to see what the client can't know yet.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Results;
using Zendria.Engine;
using static Zendria.Client.MatchNetwork.Client.GenericNetworkClient;

namespace Zendria.Online.Tests;

/// <summary>The whole game without a window, from the front end into an online match and back.</summary>
public sealed class OnlineSceneTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each one begins with its own game
    /// and world and Dispose ends them.
    /// </summary>
    private readonly OnlineGame _game = new(static scene => HubLayout.BuildFrontEnd(scene, static hub => hub.AddScreen<EmptyScreen>("login")));

    private static MasterClient Session => OnlineGame.Session;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Two_who_want_to_play_again_do()
    {
        var friend = _game.World.LogIn(2);
        friend.WantsRematch = true;
        // The friend queues first and in the same arena, so that the search from the hub finds him
        // waiting.
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayToEnd();
        MatchDirector.Current.OnRematchYes();
        // The first match has to be gone before the next wait, so that what is found then is the
        // rematch.
        _game.Until(() => !_game.IsInMatch);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        Assert.Equal((friend.Match.MatchID, 2), (MatchDirector.netClient!.MatchID, Session.PlayedMatches.Count));
        // Both wallets are added up, to 280, so the check needn't know which of the two has won.
        Assert.Equal(300 - 40 + 20, Session.Wallet.Soft + friend.Session.Wallet.Soft);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_match_is_found_shown_and_left_for_the_front_end()
    {
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch);
        // The scene is there before the first turn can be planned, hence a second wait for the
        // state.
        _game.Until(() => MatchDirector.netClient is { State: MatchState.TurnStaging });
        Assert.Equal(UserSide.Home, MatchDirector.MySide);
        _game.PlayToEnd();
        _game.Step(60);
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => !_game.IsInMatch);
        Assert.Equal((160, 1), (Session.Wallet.Soft, Session.MyGlobalScore!.Wins));
        // Another 60 steps after the return give a late error or an unwanted way back into the
        // match time to show.
        _game.Step(60);
        Assert.False(_game.IsInMatch);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_match_that_does_not_answer_is_waited_for_until_the_user_has_enough()
    {
        // Set before the search begins, so that the match can't answer even once.
        _game.World.Line.Cuts = "match/";
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Step(60 * 40);
        Assert.True(UIManager.DialogMgr.DialogActive);
        UIManager.DialogMgr.OnSpinnerBoxCancel();
        _game.World.Line.Cuts = null;
        // The cancelled match must have let go of the session before the second search, or the two
        // would mix.
        _game.Until(() => !Session.HasActiveMatchClient);

        // The second round has the same cut, but nobody cancels: after 2400 steps the match is
        // still not entered, and it opens once the line is back.
        _game.World.Line.Cuts = "match/";
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Step(60 * 40);
        Assert.False(_game.IsInMatch);
        _game.World.Line.Cuts = null;
        _game.Until(() => _game.IsInMatch);
    }

    [Fact]
    public void An_answer_that_gets_lost_costs_no_match()
    {
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        var client = MatchDirector.netClient!;
        // The order matters, as the second pass starts where the first ends: a submitted turn
        // leads to TurnPlayback, and skipping the playback leads back to TurnStaging.
        foreach (var (path, next) in new[] { ("match/submit-turn", MatchState.TurnPlayback), ("match/skip", MatchState.TurnStaging) })
        {
            _game.World.Line.Cuts = path;
            // Declared inside the loop, so each pass has its own flag. The handler of the first
            // pass stays subscribed but sets just its own.
            var isLost = false;
            client.ClientEvent += (_, args) => isLost |= args.type == ClientEventType.CriticalCommunicationFailed;
            _game.Until(() => isLost);
            // The screen doesn't ask for what he has done.
            Assert.True(client.SubmittedThisTurn);
            _game.World.Line.Cuts = null;
            // After its sleep a computer may put its clock right.
            _game.World.Backend.Clock.Correct(TimeSpan.FromHours(-1));
            // Also stops when the match is over, so that an unexpected end fails at the assertion
            // below and not by waiting on.
            _game.Until(() => client.State == next || client.State >= MatchState.MatchOver);
            Assert.Equal(next, client.State);
        }
    }

    [Fact]
    public void A_match_that_is_played_out_counts_although_the_line_breaks_during_its_last_turn()
    {
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayTurn();
        var client = MatchDirector.netClient!;
        // This is the match as the backend holds it, not the client's view. At 3 to 0 with no time
        // left, the turn under way becomes the last.
        var match = _game.World.Backend.Backend.World.Matches.Get(client.MatchID!);
        (match.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Referee.GameClock.RemainingTime) = (3, 0, 0);
        _game.Until(() => match.Referee.State == MatchState.TurnPlayback);
        _game.World.Line.Cuts = "";
        // Watches the referee, not the client, because the turn has to end while the client hears
        // nothing of it.
        _game.Until(() => match.Referee.State != MatchState.TurnPlayback);
        _game.Step(60 * 5);
        _game.World.Line.Cuts = null;
        _game.Until(() => MatchDirector.State >= MatchState.MatchOver);
        Assert.Equal((MatchState.MatchOver, EndStateType.HomeWon), (MatchDirector.State, client.EndState));
        _game.Step(60 * 10);
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => !_game.IsInMatch);
        // The same 160 and one win as after a match whose line held.
        Assert.Equal((160, 1), (Session.Wallet.Soft, Session.MyGlobalScore!.Wins));
    }

    [Fact]
    public void Orders_that_the_server_refuses_are_no_bad_connection()
    {
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        var client = MatchDirector.netClient!;
        // The turn number is one too high and the orders are no valid text, so the backend refuses
        // them.
        Session.Requests.Process(new TurnSubmission(client.MatchID!, client.State, "no orders", client.TurnID + 1));
        _game.Until(static () => !Session.Requests.IsRequestPending(RequestTypes.TurnSubmissionSync));
        // A few more steps after the answer let the error reach the log and would let the panel
        // appear.
        _game.Step(10);
        Assert.Contains(_game.Errors, static error => error.Contains("was refused: Invalid submit"));
        Assert.False(MatchDirector.Current.connectionProblemsPanel.IsShown);
        // The refusal must leave the match playable, so an ordinary turn follows.
        _game.PlayTurn();
    }

    [Fact]
    public void While_the_server_is_silent_a_match_says_so()
    {
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.World.Line.Cuts = "";
        _game.Until(static () => MatchDirector.Current.connectionProblemsPanel.IsShown);
        _game.World.Line.Cuts = null;
        _game.Until(static () => !MatchDirector.Current.connectionProblemsPanel.IsShown);
        Assert.Equal(MatchState.TurnStaging, MatchDirector.State);
    }

    [Fact]
    public void Whoever_has_joined_a_league_is_in_it_although_the_answer_got_lost()
    {
        var world = _game.World.Backend.Backend.World;
        // Takes a league whose registration is still open. First throws if the world has none.
        var league = world.LeagueRegister.All("").First(league => league.RegistrationTo > world.Now).Id;
        _game.World.Line.Cuts = "league/join";
        Session.JoinLeague(league, "");
        // Joining directly in the register gives the state the backend is in when the join has
        // worked but its answer was lost.
        world.LeagueRegister.Join(Session.UserID, league);
        // The cut is not lifted, so the session has to learn of its membership from something
        // other than the answer to league/join.
        _game.Until(() => Session.PrivateLeagues.IsUserIn(league));
    }

    [Fact]
    public void A_refused_reply_to_a_banner_is_told()
    {
        OnlineGame.Hub.ShowMessageReplyDialog("Mila", "nobody", "Hello?");
        _game.Step(30);
        var field = UIManager.DialogMgr.Object.GetComponentInChildren<InputField>()!;
        // 600 characters go in and the field keeps 500.
        field.Text = new string('x', 600);
        Assert.Equal(500, field.Text.Length);
        UIManager.DialogMgr.OnReplySend();
        Assert.False(UIManager.DialogMgr.DialogActive);
        // Sending closes the dialog at once, so the one that appears now comes from the refused
        // reply.
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
    }

    /// <summary>
    /// Has no content; it merely gives the hub a screen to hold under "login".
    /// </summary>
    private sealed class EmptyScreen : ManagedPanel;
}
