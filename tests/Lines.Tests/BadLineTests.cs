/*
 * Plays whole matches between the client under test and a second user on a backend in the same
 * process, and disturbs the first one's line at a chosen moment. Meet brings the two together,
 * PlayToDraw leads them on to an undecided end. Then a test sets Holds, Cuts or Swallows on the
 * line, acts as the user would, and sets it back to null. Step runs a fixed number of frames, 60
 * to the second, while Until runs until a condition holds. What the client shows is finally
 * compared with what should have happened or with the backend's own books.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Support.Lines;

namespace Zendria.Lines.Tests;

/// <summary>Two users in one match, and a line that breaks, stands still or loses answers in the worst moment.</summary>
public sealed class BadLineTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no match, score or broken line is carried
    /// over to the next one; Dispose ends the game.
    /// </summary>
    private readonly OnlineGame _game = new();

    private static MasterClient Session => OnlineGame.Session;

    /// <summary>
    /// Empty while there is no tab or while it is still moving, so waiting for a name also waits
    /// for the end of the transition.
    /// </summary>
    private static string Shown => OnlineGame.Hub.CurrentPanel is { Tab: { Animating: false } tab } ? tab.tabName : "";

    private BackendLine Line => _game.World.Line;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Leaving_while_the_other_one_is_awaited_leads_home_at_once()
    {
        var friend = Meet();
        // Set before the match opens, so that the user is left waiting and the button for leaving
        // appears.
        friend.IsLoading = true;
        _game.Until(() => _game.IsInMatch && MatchDirector.Current.btnWaitingLeave.IsOpen);
        Line.Holds = "";
        MatchDirector.Current.OnWaitingLeave();
        // A fixed second instead of Until, and the line is still held: leaving may not depend on
        // an answer.
        _game.Step(60);
        Assert.False(_game.IsInMatch);
    }

    [Fact]
    public void Who_leaves_after_his_first_turn_reads_that_it_may_have_been_played_and_sees_the_result()
    {
        var friend = Meet();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        // The friend is held back before the turn is submitted, so his own turn can't end until
        // the line is cut.
        friend.IsLoading = true;
        MatchDirector.netClient!.Submit();
        _game.Step(60);
        // Both are fetched now, because the assertions need them after the match has been left.
        var (info, match) = (Session.CurrentMatchClient!.matchInfo!, _game.World.Backend.Backend.World.Matches.Get(MatchDirector.netClient.MatchID!));
        // He doesn't hear that the other one has ended his turn, too.
        Line.Cuts = "";
        friend.IsLoading = false;
        // Asks the backend's match directly, as the client is cut off and can't learn that the
        // turn has been played.
        _game.Until(() => match.Snapshot.TurnID == 1);
        MatchDirector.Current.OnAskToLeave();
        _game.Step(10);
        Assert.Contains("If the other team has ended its first turn as well, it wins.", UIManager.DialogMgr.Object.GetComponentsInChildren<Label>().Select(static label => label.Text).First(static text => text.StartsWith("Leave now?", StringComparison.Ordinal)));
        UIManager.DialogMgr.OnQuestionBoxYes();
        // Mended only after the yes, so the question was asked and answered without news from the
        // backend.
        Line.Cuts = null;
        _game.Until(() => !_game.IsInMatch);
        // A loss that counts once, and not a cancelled match.
        Assert.Equal((true, false, 1), (info.IsLoss(info.MySide), info.IsCanceled(), Session.MyGlobalScore!.Losses));
    }

    /// <summary>He has said yes to penalties, and the other one does so in the last second.</summary>
    [Theory]
    // His own time is up before he can hear it.
    [InlineData("match/check-state", false, 2)]
    [InlineData("", false, 12)]
    [InlineData("", true, 12)]
    public void Who_wants_penalties_gets_them_although_he_hears_of_it_too_late(string path, bool isSilent, int seconds)
    {
        var friend = PlayToDraw();
        MatchDirector.Current.OnShootoutYes();
        // The line fails after the user's yes has had time to get through, but before the friend's
        // yes is given below. So the backend knows of both while the client knows only its own.
        _game.Until(static () => MatchDirector.netClient!.StateTimeRemaining == 2);
        if (isSilent) Line.Holds = path;
        else Line.Cuts = path;
        friend.WantsShootout = true;
        friend.IsLoading = false;
        _game.Until(static () => MatchDirector.netClient!.StateTimeRemaining == 0);
        // Stays cut off beyond the deadline, for as long as the case demands.
        _game.Step(60 * seconds);
        (Line.Cuts, Line.Holds) = (null, null);
        _game.Until(static () => MatchDirector.State != MatchState.MatchOver);
        _game.Step(60);
        Assert.Equal((true, MatchState.TurnStaging, true), (_game.IsInMatch, MatchDirector.State, MatchDirector.match.PenaltyShootoutMode));
        // The friend's answer from the end of the match must not be left standing in the new
        // phase.
        Assert.False(MatchDirector.Current.othersAnswer.HasText);
        // A whole turn gives an old deadline the time to strike, if it were still running.
        _game.PlayTurn();
        // The first end's deadline is forgotten.
        Assert.Equal((true, 0), (_game.IsInMatch, Session.MyGlobalScore!.Losses));
    }

    /// <summary>By the menu, in which he waits three seconds for the backend, or until the time is up.</summary>
    [Theory]
    [InlineData(true, 3, false)]
    [InlineData(true, 3, true)]
    [InlineData(false, 3, false)]
    [InlineData(false, 0, true)]
    public void Who_leaves_a_decided_match_sees_what_it_has_brought_though_nobody_answers(bool isSilent, int goals, bool isPatient)
    {
        Meet();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        // With 0 goals the match ends in a draw, with 3 it is decided at once.
        _game.PlayToEnd(goals);
        // After a draw the other one goes home, and so decides it.
        _game.Until(static () => !Session.CurrentMatchClient!.IsUndecided);
        // He has looked at a profile meanwhile.
        Session.GetUserProfile(Session.UserID);
        // Together with the profile this loads the state before the reward, so the client holds
        // old numbers when the line fails.
        Session.RequestWalletReload();
        _game.Step(60);
        if (isSilent) Line.Holds = "";
        else Line.Cuts = "";
        // The patient one touches nothing and is led out when the time is up.
        if (!isPatient) MatchDirector.Current.OnAskToLeave();
        _game.Until(() => !_game.IsInMatch && Shown == "post-match");
        // Half a minute on the broken line, then as much on a mended one to catch up in.
        _game.Step(60 * 30);
        (Line.Holds, Line.Cuts) = (null, null);
        _game.Step(60 * 30);
        // Compares with the backend's books rather than with fixed numbers, so the check fits a
        // win as well as a draw that the other one has left.
        Assert.Equal(Books.StandingOf(_game.World.Backend.Backend.World, Session.UserID), Standing.Of(Session));
    }

    [Fact]
    public void What_a_left_match_has_changed_is_known_though_the_next_one_begins_before_anybody_hears_of_it()
    {
        var friend = Meet();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayTurn();
        // Kept to tell the next match from this one.
        var left = Session.CurrentMatchClient;
        // Set before leaving, so that the answer which would bring the new score is the one that
        // gets lost.
        Line.Swallows = "match/leave";
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => !_game.IsInMatch && Shown == "play" && friend.IsFree);
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(() => Session.CurrentMatchClient is { } next && next != left);
        // The line is mended only when the next match is there, so the loss has to be learned
        // while another match is running.
        Line.Swallows = null;
        _game.Step(60 * 20);
        Assert.Equal(1, Session.MyGlobalScore!.Losses);
        Assert.Equal(Books.StandingOf(_game.World.Backend.Backend.World, Session.UserID), Standing.Of(Session));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_goes_home_after_a_draw_before_he_knows_its_end_but_he_may(bool leaves)
    {
        var friend = PlayToDraw();
        Line.Holds = "";
        _game.Until(static () => MatchDirector.netClient!.StateTimeRemaining == 0);
        _game.Step(60 * 40);
        // The time was up 40 seconds ago, but without news of the result the client must neither
        // leave nor invent one.
        Assert.True(_game.IsInMatch);
        // Single fails if the label is missing or there twice; the next line checks that it can be
        // seen, too.
        var leave = MatchDirector.Current.Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<Label>()).Single(static label => label.Text.Contains("how the match goes on"));
        Assert.True(leave.Object.ActiveInHierarchy);
        // Leaving is tried on the held line and leads to the play tab. Otherwise the friend
        // answers, the line is mended, and the way leads over the result.
        if (leaves) MatchDirector.Current.OnAskToLeave();
        else
        {
            friend.IsLoading = false;
            Line.Holds = null;
        }
        _game.Until(() => !_game.IsInMatch);
        _game.Until(() => Shown == (leaves ? "play" : "post-match"));
    }

    /// <summary>His yes, its answer, or the match itself doesn't come through for a while. What has stood still arrives in the end.</summary>
    [Theory]
    [InlineData("game/responde", true)]
    [InlineData("game/responde", false)]
    [InlineData("match/start", true)]
    [InlineData("match/start", false)]
    [InlineData("", true)]
    public void Two_friends_who_have_agreed_on_a_match_meet(string path, bool isHeld)
    {
        var friend = _game.World.LogIn(2);
        // Made directly in the backend's world, so both clients have to reload their lists before
        // one can invite the other.
        _game.World.Backend.Backend.World.Friends.Connect(Session.UserID, friend.Session.UserID);
        foreach (var session in new[] { Session, friend.Session }) session.RequestFriendsListReload();
        _game.Step(60);
        Session.SendMatchRequest(friend.Session.UserID);
        _game.Step(60);
        friend.Session.AcceptMatchRequest(Session.UserID);
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
        // Broken between the question and the yes: the invitation has arrived, and what follows
        // the yes is disturbed.
        BreakLine(path, isHeld);
        UIManager.DialogMgr.OnQuestionBoxYes();
        _game.Step(60 * 12);
        MendLine();
        // Being in some match isn't enough; both must have the same one.
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging } match && match.MatchID == friend.Match.MatchID);
        Assert.False(UIManager.DialogMgr.HasDialogs);
    }

    [Theory]
    [InlineData("match/rematch", true)]
    [InlineData("match/rematch", false)]
    [InlineData("match/m", false)]
    [InlineData("", true)]
    public void A_rematch_that_both_want_begins(string path, bool isHeld)
    {
        var friend = PlayToDraw();
        // Kept because the friend still has the old match for a while, and its ID would match the
        // user's as well.
        var last = friend.Match;
        (friend.IsLoading, friend.WantsRematch) = (false, true);
        _game.Until(static () => MatchDirector.Current.rematchConfirmation.IsOpen);
        // The friend's wish has already arrived when the line breaks, so only the user's part of
        // the agreement is at stake.
        BreakLine(path, isHeld);
        MatchDirector.Current.OnRematchYes();
        _game.Step(60 * 12);
        MendLine();
        _game.Until(() => friend.Match != last && _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging } match && match.MatchID == friend.Match.MatchID);
        Assert.False(UIManager.DialogMgr.HasDialogs);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_stopped_searching_is_not_found_by_a_late_poll(bool closesGame)
    {
        // Read first, since the last assertion needs it even after the game has been closed.
        var account = Session.UserID;
        (Line.Victim, Line.Holds) = (Session, "game/find-match");
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        // Half a second for the poll to set out and be caught by the line.
        _game.Step(30);
        if (closesGame) OnlineGame.Hub.QuitUnasked();
        else UIManager.CancelMatchmaking();
        _game.Step(60);
        // Another user searches now, so anybody still waiting could be paired with him.
        _game.World.Backend.LogIn().Get("game/find-match?arenaId=0").Data();
        // Only now does the held poll arrive, after the search was given up and with a possible
        // opponent about.
        Line.Release();
        Assert.DoesNotContain(_game.World.Backend.Backend.World.Matches.All, match => match.SideOf(account) >= 0);
    }

    /// <summary>
    /// Disturbs only the user's line, not the friend's. Holds keeps the traffic for a later
    /// Release, Swallows loses the answer for good.
    /// </summary>
    private void BreakLine(string path, bool isHeld)
    {
        Line.Victim = Session;
        if (isHeld) Line.Holds = path;
        else Line.Swallows = path;
    }

    /// <summary>
    /// The order matters: with the filters gone, new requests get half a second to run normally,
    /// and only then does Release deliver what was held. So late messages meet a client that has
    /// already moved on.
    /// </summary>
    private void MendLine()
    {
        (Line.Holds, Line.Swallows) = (null, null);
        _game.Step(30);
        Line.Release();
    }

    /// <returns>An opponent who hasn't answered yet.</returns>
    private OnlineUser PlayToDraw()
    {
        // Plays one ordinary turn and then sets the backend's match to 0:0 with no time left, so
        // that the following turn is the last and ends in a draw.
        var friend = Meet();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayTurn();
        _game.Until(() => friend.Match.State == MatchState.TurnStaging);
        // Nobody moves, so nobody scores.
        MatchDirector.netClient!.AIEnabled = friend.Match.AIEnabled = false;
        var match = _game.World.Backend.Backend.World.Matches.Get(friend.Match.MatchID!);
        (match.Snapshot.HomeScore, match.Snapshot.AwayScore, match.Referee.GameClock.RemainingTime) = (0, 0, 0);
        // As soon as the friend hears of the end he counts as loading and so gives no answer,
        // until a test sets IsLoading to false. The |= leaves the flag alone on other events.
        friend.Match.ClientEvent += (_, args) => friend.IsLoading |= args is { type: GenericNetworkClient.ClientEventType.StateChanged, data: MatchState.MatchOver };
        _game.Until(static () => MatchDirector.State == MatchState.TurnPlayback);
        // From here on he answers himself.
        MatchDirector.netClient!.SyncMode = GenericNetworkClient.AutosyncMode.Manual;
        _game.Until(static () => MatchDirector.State == MatchState.MatchOver);
        return friend;
    }

    private OnlineUser Meet()
    {
        var friend = _game.World.LogIn(2);
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        _game.Until(static () => Session.HasActiveMatchClient);
        // From here on a fault hits only the user's requests; the friend and the search itself
        // have gone undisturbed.
        Line.Victim = Session;
        return friend;
    }
}
