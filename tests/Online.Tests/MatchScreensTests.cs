/*
 * Plays the screens around a match against the local backend: search, opponent, result, rematch
 * and the way home. Most tests log in a friend, bring both together with StartMatch or PlayMatch,
 * and go on to the result with ShowResult, which needs a match scene to leave. What the user reads
 * is checked through Texts, where he is through Shown. Nothing moves unless the game is stepped,
 * so each action is followed by Until or Step before its effect is looked at. Standing is compared
 * with a second login to see that game and backend agree.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Records.Matches;
using Zendria.Engine;

namespace Zendria.Online.Tests;

/// <summary>From an arena's card to an opponent, into the match, to its result and to a rematch.</summary>
public sealed class MatchScreensTests : IDisposable
{
    private readonly OnlineGame _game = new();

    /// <summary>
    /// The tests press the arena's button or start a search right away, so the play panel must be
    /// still and ready first.
    /// </summary>
    public MatchScreensTests() => _game.Until(static () => Shown == "play" && PlayPanel.canStartArena);

    /// <summary>
    /// Empty while a panel is moving in, so waiting for a name also waits for the end of the
    /// animation.
    /// </summary>
    private static string Shown => OnlineGame.Hub.CurrentPanel is { Tab: { Animating: false } tab } ? tab.tabName : "";

    /// <summary>
    /// The labels of panels and dialogs alike, one below the other. A search in it doesn't tell
    /// where a text stands, and one that spans two labels needs a line break between them.
    /// </summary>
    private static string Texts => string.Join('\n', OnlineGame.Hub.Object.Parent!.GetComponentsInChildren<Label>().Select(static label => label.Text));

    private static PostMatchPanel Result => UIManager.FindPanel<PostMatchPanel>("post-match")!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Once as home and once as away side, since the prize and the rating have to find the right
    /// side in both.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_opponent_who_wants_a_rematch_gets_one(bool atHome)
    {
        var friend = _game.World.LogIn(2);
        friend.WantsRematch = true;
        StartMatch(friend, atHome);
        _game.PlayToEnd();
        ShowResult();
        // He began with 150 coins, paid 10 and won the pool of 20.
        Assert.Contains("160", Texts);
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
        _game.Step(30);
        Assert.Contains($"{friend.Session.MySimpleAccount!.Name} wants a rematch. Are you in?\n(10 coins)", Texts);
        UIManager.DialogMgr.OnQuestionBoxYes();

        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        // Or he would ask for yet another rematch after the second match.
        friend.WantsRematch = false;
        _game.PlayToEnd();
        ShowResult();
        var match = OnlineGame.Session.PlayedMatches.Last;
        // The rematch has a full pool of its own, and the 30 trophies from the first win are
        // already in the rating with which he enters it.
        Assert.Equal((20, 30), (match.StartingPrizePool, match.PreMatchRating![(int)match.MySide]));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void What_friends_say_and_ask_during_a_match_is_heard_after_it()
    {
        var friend = _game.World.LogIn(2);
        StartMatch(friend);
        friend.Session.SendChatMessage("", "Good luck!");
        // The event is raised by hand, as if the friend had just agreed to a match. It must wait
        // while this one is being played.
        OnlineGame.Session.InvokeEvent(this, new(MasterClient.ClientEventType.ConfirmMatch, data: friend.Session.MySimpleAccount));
        _game.PlayTurn();
        Assert.False(UIManager.DialogMgr.DialogActive);
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "post-match" && UIManager.DialogMgr.DialogActive);
        Assert.Contains($"{friend.Session.MySimpleAccount!.Name} is up for a match. Play now?", Texts);
        Assert.Contains("Good luck!", UIManager.FindPanel<ChatPanel>("chat")!.lblChatDisplay.Text);
    }

    /// <summary>
    /// Two friends call at different moments: one during the search, the other when an opponent is
    /// found but the scene isn't there yet. Neither may interrupt, and neither may get lost.
    /// </summary>
    [Fact]
    public void Who_is_called_while_he_looks_for_an_opponent_can_answer_after_the_match()
    {
        var (friend, other) = (_game.World.LogIn(2).Session.MySimpleAccount!, _game.World.LogIn(3).Session.MySimpleAccount!);
        Search();
        OnlineGame.Session.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestReceived, data: other));
        _game.Until(static () => OnlineGame.Session.HasActiveMatchClient);
        OnlineGame.Session.InvokeEvent(this, new(MasterClient.ClientEventType.ConfirmMatch, data: friend));
        // Long enough for a dialog to open, if one were coming.
        _game.Step(60);
        Assert.False(UIManager.DialogMgr.DialogActive);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayTurn();
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "post-match" && UIManager.DialogMgr.DialogActive);
        Assert.Contains($"{friend.Name} is up for a match. Play now?", Texts);
        // The friend who confirmed comes first. The other's invitation shows up only on the play
        // panel, after this question is out of the way.
        UIManager.DialogMgr.OnQuestionBoxNo();
        UIManager.SwitchToPanel("play");
        _game.Until(static () => Texts.Contains("invites you to a match"));
    }

    /// <summary>
    /// Only a real answer ends the question. Closing it from elsewhere or a yes that fails brings
    /// it back, while going back counts as a no and reaches the friend.
    /// </summary>
    [Fact]
    public void A_friends_question_that_something_else_has_closed_comes_again()
    {
        var friend = Befriend();
        // Nobody would see it behind this.
        OnlineGame.Hub.StartMatchmaking(OnlineGame.Session.Metagame.Arenas[0]);
        friend.AcceptMatchRequest(OnlineGame.Session.UserID);
        _game.Until(IsAsked);
        // The friend's yes has ended the search, so no opponent can come in between.
        Assert.False(OnlineGame.Session.MatchmakingActive);
        UIManager.DialogMgr.CancelAll();
        _game.Step(60);
        Assert.True(IsAsked());
        // Or a yes that didn't get through.
        _game.World.Line.Cuts = "game/responde";
        UIManager.DialogMgr.OnQuestionBoxYes();
        _game.Until(static () => Texts.Contains("We can't reach the stadium."));
        _game.World.Line.Cuts = null;
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Until(IsAsked);
        _game.Step(60);
        UIManager.DialogMgr.GoBack();
        // The friend's own list shows that the no has arrived. After that the question must stay
        // away.
        _game.Until(() => !friend.Friends[OnlineGame.Session.UserID].IncomingMatchRequest);
        _game.Step(60);
        Assert.False(UIManager.DialogMgr.HasDialogs);

        bool IsAsked() => UIManager.DialogMgr.DialogActive && Texts.Contains($"{friend.MySimpleAccount!.Name} is up for a match. Play now?");
    }

    /// <summary>
    /// While the friend's question is open the search may not find anybody, and a yes turns it into
    /// the match with him.
    /// </summary>
    [Fact]
    public void A_search_waits_for_the_answer_to_a_friend_and_then_brings_both_together()
    {
        var friend = Befriend();
        Search();
        friend.AcceptMatchRequest(OnlineGame.Session.UserID);
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
        // By then a bot would have come.
        _game.Step(1500);
        Assert.False(OnlineGame.Session.HasActiveMatchClient);
        UIManager.DialogMgr.OnQuestionBoxYes();
        _game.Until(static () => Texts.Contains("VS"));
        _game.Step(180);
        // They play for fun.
        Assert.DoesNotContain("Prize", Texts);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        // The user had asked first, so he plays at home and the friend is the away side.
        Assert.Equal(friend.UserID, OnlineGame.Session.CurrentMatchClient!.AwayGID);
    }

    /// <summary>
    /// Both have asked each other. The no to the friend's request must also take back the user's
    /// own, which the friend accepts in the meantime.
    /// </summary>
    [Fact]
    public void Whoever_says_no_to_a_friend_is_not_asked_for_the_match_that_he_had_proposed_himself()
    {
        var (user, friend) = (OnlineGame.Session, Befriend());
        friend.SendMatchRequest(user.UserID);
        _game.Until(() => user.Friends[friend.UserID].IncomingMatchRequest);
        UIManager.ShowMatchRequestDialog(friend.DisplayName, friend.UserID);
        friend.AcceptMatchRequest(user.UserID);
        _game.Step(300);
        UIManager.DialogMgr.OnRequestReject();
        _game.Step(300);
        Assert.False(UIManager.DialogMgr.HasDialogs);
        // Looked up at the backend, because an open challenge there could still lead to a match.
        Assert.Empty(_game.World.Backend.Backend.World.Challenges.From(user.UserID));
    }

    /// <summary>
    /// The same unknown match is started twice. Without anything on the screen it is passed over in
    /// silence; when a friend's request is open and a spinner is waiting, the user is told.
    /// </summary>
    [Fact]
    public void Nobody_waits_for_a_friend_who_has_left_the_match_already()
    {
        // Nor does a new start begin with a message about an old match.
        OnlineGame.Session.StartMatchFromConfirm("gone");
        _game.Step(60);
        Assert.False(UIManager.DialogMgr.HasDialogs);

        OnlineGame.Session.Friends[0].IncomingMatchRequest = true;
        UIManager.DialogMgr.ShowSpinnerBox("Waiting");
        OnlineGame.Session.StartMatchFromConfirm("gone");
        _game.Until(static () => Texts.Contains("The match was called off."));
        UIManager.DialogMgr.OnMessageBoxOK();
        _game.Step(60);
        Assert.False(UIManager.DialogMgr.HasDialogs);
    }

    /// <summary>
    /// Three ways to no rematch, one after the other with the same friend: a no to his question, a
    /// spinner that is cancelled, and a match that was broken off. Each has its text on the result.
    /// </summary>
    [Fact]
    public void Both_read_why_there_is_no_rematch()
    {
        var friend = _game.World.LogIn(2);
        (friend.StaysSilent, friend.WantsRematch) = (true, true);
        PlayMatch(friend);
        ShowResult();
        friend.Match.RespondToRematch(true);
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
        _game.Step(30);
        UIManager.DialogMgr.OnQuestionBoxNo();
        // Read from the friend's client, so the no has travelled through the backend. The user
        // searched first and is therefore the home side.
        _game.Until(() => friend.Match.HomeRematchResponse == Core.Simulation.Answer.No);
        Assert.Contains("You said no to a rematch.", Texts);
        Result.OnContinue();
        _game.Until(static () => Shown == "group-scores");

        UIManager.SwitchToPanel("play");
        _game.Until(static () => Shown == "play");
        friend.WantsRematch = false;
        PlayMatch(friend);
        ShowResult();
        Result.OnRematch();
        _game.Step(30);
        // Giving up the wait for the friend's answer counts as a no, and the text says so.
        UIManager.DialogMgr.OnSpinnerBoxCancel();
        _game.Step(30);
        Assert.Contains("You said no to a rematch.", Texts);
        Result.OnContinue();
        _game.Until(static () => Shown == "group-scores");

        UIManager.SwitchToPanel("play");
        _game.Until(static () => Shown == "play");
        StartMatch(friend);
        // With one turn played the match counts, and leaving it leads to the result instead of
        // straight home.
        _game.PlayTurn();
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "post-match");
        Result.OnFastForward();
        Assert.Contains("No rematch: this match was broken off.", Texts);
    }

    /// <summary>
    /// The dialog belongs to the result: it must close with it and not stay on top of the scores.
    /// </summary>
    [Fact]
    public void Whoever_goes_on_just_as_he_is_asked_for_a_rematch_leaves_the_question_behind()
    {
        var friend = _game.World.LogIn(2);
        friend.StaysSilent = true;
        PlayMatch(friend);
        ShowResult();
        friend.Match.RespondToRematch(true);
        _game.Until(static () => UIManager.DialogMgr.DialogActive);
        Result.OnContinue();
        _game.Until(static () => Shown == "group-scores");
        Assert.False(UIManager.DialogMgr.DialogActive);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// The no is given on the pitch, before there is a result. It must still hold there when the
    /// friend says yes afterwards.
    /// </summary>
    [Fact]
    public void Whoever_said_no_after_a_draw_is_not_asked_again()
    {
        var friend = _game.World.LogIn(2);
        friend.StaysSilent = true;
        StartMatch(friend);
        _game.PlayToEnd(goals: 0);
        _game.Until(static () => MatchDirector.Current.rematchConfirmation.IsOpen);
        MatchDirector.Current.OnRematchtNo();
        ShowResult();
        friend.Match.RespondToRematch(true);
        // Whichever side he is on, his yes must be known before the steps that follow can show
        // that no question comes.
        _game.Until(() => friend.Match.AwayRematchResponse == Answer.Yes || friend.Match.HomeRematchResponse == Answer.Yes);
        _game.Step(300);
        Assert.False(UIManager.DialogMgr.DialogActive);
        Assert.Contains("You said no to a rematch.", Texts);
    }

    [Fact]
    public void Whoever_stays_reads_that_the_other_has_left()
    {
        var friend = _game.World.LogIn(2);
        StartMatch(friend);
        _game.PlayTurn();
        friend.Match.InitiateLeave();
        _game.Until(static () => MatchDirector.netClient is { State: MatchState.MatchAborted });
        ShowResult();
        // A win by the other's leaving brings the usual 30 trophies.
        Assert.Contains($"{friend.Session.TeamManager.Team.Name} left the match.", Texts);
        // He had no trophies to lose.
        Assert.Contains("+30", Texts);
        Assert.DoesNotContain("-10", Texts);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// Five wins of this kind count in a day. With none used up the win counts; after five it is
    /// the sixth, and the text says that it doesn't.
    /// </summary>
    [Theory]
    [InlineData(0, "You win!")]
    [InlineData(5, "You win! But only five wins like that count in a day, and this one doesn't.")]
    public void Whoever_wins_a_league_match_because_the_other_has_left_reads_so_at_home(int before, string text)
    {
        var friend = _game.World.LogIn(2);
        for (var i = 0; i < before; i++) _game.World.Backend.Backend.World.Attendance.TakeGivenWin(OnlineGame.Session.UserID);
        StartMatch(friend);
        // Changed only in the user's game, after the start: the match was found as an arena match,
        // but is now treated as a league match on the way home, which leads to the play panel and
        // not to the result.
        OnlineGame.Session.PlayedMatches.Last.Origin = MatchMakingOrigin.PrivateLeague;
        _game.PlayTurn();
        friend.Match.InitiateLeave();
        _game.Until(static () => MatchDirector.netClient is { State: MatchState.MatchAborted });
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "play" && UIManager.DialogMgr.DialogActive);
        _game.Step(60);
        Assert.Contains($"{friend.Session.TeamManager.Team.Name} left the match.\n{text}\n", Texts);
    }

    /// <summary>
    /// With 0 the friend doesn't want penalties and goes at once. With 300 he first says yes, and
    /// changes his mind after that many steps.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void Whoever_leaves_after_a_draw_is_told_of_as_gone(int frames)
    {
        var friend = _game.World.LogIn(2);
        friend.WantsShootout = frames > 0;
        StartMatch(friend);
        _game.PlayToEnd(goals: 0);
        _game.Step(frames);
        friend.WantsShootout = false;
        // Free means that he is done with the match; the user's screen then gets 240 steps to
        // follow.
        _game.Until(() => friend.IsFree);
        _game.Step(240);
        Assert.Equal("Your opponent has gone home.", MatchDirector.Current.othersAnswer.titleText.Text);
        Assert.False(MatchDirector.Current.rematchConfirmation.IsOpen);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Nobody_waits_for_penalties_with_an_opponent_who_has_closed_the_game()
    {
        var friend = _game.World.LogIn(2);
        friend.WantsShootout = true;
        StartMatch(friend);
        _game.PlayToEnd(goals: 0);
        _game.Step(300);
        Assert.True(MatchDirector.Current.shootoutConfirmation.IsOpen);
        // His client just stops, without a word of leaving, so the user's game has to learn from
        // elsewhere that nobody is there.
        friend.Match.Stop();
        _game.Step(300);
        Assert.Equal("Your opponent has gone home.", MatchDirector.Current.othersAnswer.titleText.Text);
        // Neither question may stay open, as there is nobody left to answer it.
        Assert.False(MatchDirector.Current.shootoutConfirmation.IsOpen);
        Assert.False(MatchDirector.Current.rematchConfirmation.IsOpen);
        ShowResult();
        Assert.Contains("Your opponent has gone home.", Texts);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_match_that_ends_before_its_first_turn_costs_nothing_and_says_so()
    {
        var friend = _game.World.LogIn(2);
        StartMatch(friend);
        friend.Match.InitiateLeave();
        // Straight to the play panel: without a turn there is no result to show. The stake of 10
        // comes back, so he has his 150 again.
        _game.Until(static () => Shown == "play" && UIManager.DialogMgr.DialogActive);
        _game.Step(60);
        Assert.Contains($"{friend.Session.TeamManager.Team.Name} left the match.\nThe match doesn't count. Your 10 coins are back.", Texts);
        Assert.Equal(150, OnlineGame.Session.Wallet.Soft);
    }

    /// <summary>
    /// After a draw the yes is given on the pitch, otherwise on the result's button. The friend
    /// either stays silent until the deadline or refuses shortly before it, and the text at the end
    /// must tell these apart.
    /// </summary>
    [Theory]
    [InlineData(false, false, "didn't answer")]
    [InlineData(true, false, "didn't answer")]
    [InlineData(false, true, "doesn't want a rematch")]
    public void Whoever_waits_for_a_rematch_reads_at_the_end_why_there_is_none(bool afterDraw, bool refusesAtLast, string reason)
    {
        var friend = _game.World.LogIn(2);
        friend.StaysSilent = true;
        StartMatch(friend);
        _game.PlayToEnd(goals: afterDraw ? 0 : 3);
        if (afterDraw)
        {
            _game.Until(static () => MatchDirector.Current.rematchConfirmation.IsOpen);
            MatchDirector.Current.OnRematchYes();
        }
        ShowResult();
        // Still open to a click even after a yes on the pitch, as the time for a rematch hasn't
        // run out.
        Assert.True(Result.arenaItem.btnPlay.Interactable);
        if (!afterDraw) Result.arenaItem.btnPlay.Click();
        _game.Step(120);
        Assert.Contains("Just a moment", Texts);
        if (refusesAtLast)
        {
            // Less than 2.5 seconds before the deadline, so the refusal falls into the last
            // moments of the wait.
            _game.Until(static () => OnlineGame.Session.PlayedMatches.Last.RematchDeadline - CoreClock.UtcNow < TimeSpan.FromSeconds(2.5));
            friend.Match.RespondToRematch(false);
        }
        _game.Until(static () => !Result.arenaItem.btnPlay.Interactable);
        _game.Step(60);
        Assert.Contains(reason, Texts);
        UIManager.DialogMgr.OnMessageBoxOK();
        Result.OnContinue();
        _game.Until(static () => Shown == "group-scores");
        Assert.False(OnlineGame.Session.HasActiveMatchClient);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// Both say yes and the match is made, but the friend is gone before it begins. Whether the
    /// user tries once more or only waits, the offer must end.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_offered_a_rematch_for_ever_that_could_not_begin(bool insists)
    {
        var friend = _game.World.LogIn(2);
        friend.StaysSilent = true;
        PlayMatch(friend);
        ShowResult();
        Result.OnRematch();
        _game.Step(60);
        var matches = _game.World.Backend.Backend.World.Matches;
        // Counted before the friend's yes, so that one match more means that the rematch exists at
        // the backend.
        var count = matches.All.Count();
        friend.Match.RespondToRematch(true);
        // He closes his game just then.
        _game.Until(() => matches.All.Count() > count);
        matches.LeaveAll(friend.Session.UserID);
        _game.Until(static () => Texts.Contains("The match was called off.", StringComparison.Ordinal));
        UIManager.DialogMgr.OnMessageBoxOK();
        // He tries again, or waits.
        if (insists) Result.OnRematch();
        _game.Until(static () => !Result.arenaItem.btnPlay.Interactable);
        Assert.Contains("Too late for a rematch.", Texts);
        // The waiting text must be gone too, or the screen would claim both at once.
        Assert.DoesNotContain("Just a moment", Texts);
    }

    /// <summary>
    /// At 0.05 seconds before the deadline the yes and the end of the time all but coincide, and
    /// the match must win.
    /// </summary>
    [Fact]
    public void A_rematch_that_both_want_in_its_last_second_begins_without_another_word()
    {
        var friend = _game.World.LogIn(2);
        friend.StaysSilent = true;
        PlayMatch(friend);
        ShowResult();
        Result.OnRematch();
        _game.Until(static () => OnlineGame.Session.PlayedMatches.Last.RematchDeadline - CoreClock.UtcNow < TimeSpan.FromSeconds(0.05));
        friend.Match.RespondToRematch(true);
        var said = "";
        _game.Until(() =>
        {
            // Gathered at each step outside the match, since a message that flashes up for a
            // moment would be missed by a look at the end.
            if (!_game.IsInMatch) said += Texts;
            return _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging };
        });
        Assert.DoesNotContain("didn't answer", said);
        Assert.DoesNotContain("Too late", said);
        Assert.Empty(_game.Errors);
    }

    /// <summary>
    /// Three cancels: before anybody is found, while the news of a match is still on its way, and
    /// when the match is there but its requests are cut. After the first and the last the hub must
    /// also be ready to join the next match.
    /// </summary>
    [Fact]
    public void A_search_can_be_given_up_and_so_can_a_match_that_does_not_answer()
    {
        Search();
        UIManager.FindPanel<MatchmakingPanel>("matchmaking")!.OnCancel(true);
        Assert.Equal((false, true), (OnlineGame.Session.MatchmakingActive, OnlineGame.Hub.handleServerJoin));
        _game.Until(static () => Shown == "play");

        // Nobody waits for him whose answer was on its way.
        var friend = _game.World.LogIn(2);
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        _game.Step(60);
        _game.World.Line.Delay = TimeSpan.FromSeconds(1);
        Search();
        // The backend has paired them, but with a second's delay the user's game doesn't know it
        // yet. That is the moment to cancel.
        _game.Until(() => _game.World.Backend.Backend.World.Matches.IsPlaying(OnlineGame.Session.UserID));
        UIManager.FindPanel<MatchmakingPanel>("matchmaking")!.OnCancel(true);
        _game.World.Line.Delay = TimeSpan.Zero;
        _game.Until(static () => Shown == "play");
        // The friend is searching again instead of sitting in a match without an opponent.
        Assert.Equal((false, true), (OnlineGame.Session.HasActiveMatchClient, friend.Session.MatchmakingActive));
        // Both began with the same coins, so equal sums show that the cancelled match cost neither
        // side more than the other.
        Assert.Equal(_game.World.Ask(friend).Coins, LogInAgain().Coins);
        // Otherwise the next search would find him.
        friend.Session.LeaveMatchmaking();

        // However long he waits, only he gives it up.
        _game.World.Line.Cuts = "match/";
        Search();
        _game.Until(static () => OnlineGame.Session.HasActiveMatchClient);
        // Giving up on its own would have shown in these 1200 steps, and the button below would be
        // gone.
        _game.Step(60 * 20);
        UIManager.FindPanel<MatchmakingPanel>("matchmaking")!.Object.GetComponentsInChildren<Button>().Single(static button => button.Object.Name == "Cancel").Click();
        _game.Until(static () => Shown == "play");
        Assert.Equal((false, true), (OnlineGame.Session.HasActiveMatchClient, OnlineGame.Hub.handleServerJoin));
    }

    /// <summary>
    /// The silence is announced while the search goes on. Minimizing the window ends the search
    /// with its dialogs, and the reason is given only when the window is back.
    /// </summary>
    [Fact]
    public void A_league_search_says_when_the_server_is_silent_and_ends_with_the_window()
    {
        OnlineGame.Hub.StartLeagueMatchmaking("league");
        _game.Step(60);
        Assert.DoesNotContain("doesn't answer", Texts);
        _game.World.Line.Cuts = "";
        _game.Until(static () => Texts.Contains("doesn't answer"));
        _game.World.Line.Cuts = null;

        _game.Host.App.SetPaused(true);
        _game.Step(60);
        Assert.Equal((false, false), (OnlineGame.Session.MatchmakingActive, UIManager.DialogMgr.HasDialogs));
        _game.Host.App.SetPaused(false);
        _game.Until(static () => Texts.Contains("minimized"));
    }

    /// <summary>
    /// The join is interrupted right as it starts, which only the log tells. The second search
    /// shows that nothing left over from the broken join blocks the next one.
    /// </summary>
    [Fact]
    public void A_window_that_is_minimised_on_the_way_into_a_match_keeps_nobody_from_the_next()
    {
        var isJoining = false;
        EngineLog.Hook += Watch;
        Search();
        _game.Until(() => isJoining);
        // Taken off again before the second join, as the hook is shared by the whole engine.
        EngineLog.Hook -= Watch;
        _game.Host.App.SetPaused(true);
        _game.Host.App.SetPaused(false);
        _game.Until(static () => Shown == "play");
        Search();
        _game.Until(() => _game.IsInMatch);

        // Compared with the whole text of the entry: if the message is reworded, the wait above is
        // never fulfilled.
        void Watch(LogEntry entry) => isJoining |= entry.Text == "[JOIN] Start connecting to match...";
    }

    /// <summary>
    /// A restarted backend no longer has the match. The user is led home, and his stake is
    /// returned: 150 coins, as before.
    /// </summary>
    [Fact]
    public void Who_loses_his_match_with_the_backend_is_told_and_has_his_money_back()
    {
        Search();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.World.Backend.Restart();
        _game.Until(static () => Shown == "play" && UIManager.DialogMgr.DialogActive);
        _game.Step(60);
        Assert.Contains("Something went wrong. This match is over.\nThe match doesn't count. Your 10 coins are back.", Texts);
        Assert.Equal((150, false), (OnlineGame.Session.Wallet.Soft, OnlineGame.Session.HasActiveMatchClient));
    }

    [Fact]
    public void Whose_game_has_died_is_led_past_all_screens_to_the_pitch()
    {
        var friend = _game.World.LogIn(2);
        StartMatch(friend);
        var match = friend.Match.MatchID;
        LoadAnew();
        // Any of the three ends the wait, so a wrong way shows up in the assertion below instead
        // of in a wait that leads nowhere.
        _game.Until(() => _game.IsInMatch || Shown == "play" || UIManager.DialogMgr.HasDialogs);
        Assert.True(_game.IsInMatch);
        _game.Until(static () => MatchDirector.netClient is { State: MatchState.TurnStaging });
        // The same match, and paid for once: 150 less the stake of 10.
        Assert.Equal((match, 140), (MatchDirector.netClient!.MatchID, OnlineGame.Session.Wallet.Soft));
        _game.PlayToEnd();
        ShowResult();
        Assert.Equal(LogInAgain(), Standing.Of(OnlineGame.Session));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Who_comes_back_after_a_draw_when_the_time_to_answer_is_over_sees_the_result()
    {
        var friend = _game.World.LogIn(2);
        friend.WantsShootout = true;
        StartMatch(friend);
        _game.PlayToEnd(goals: 0);
        // Nobody has refused the shoot-out, and nobody is there to do so.
        _game.World.Kill(friend);
        // The backend's time runs out while the user hears nothing of it, so his game can't react
        // before it is started anew.
        _game.World.Line.Cuts = "";
        var match = _game.World.Backend.Backend.World.Matches.Get(friend.Match.MatchID!);
        _game.Until(() => match.Referee.Clock.MsLeft == 0);
        _game.World.Line.Cuts = null;
        LoadAnew();
        _game.Until(() => _game.IsInMatch);
        _game.Until(static () => Shown == "post-match");
        // The match is settled at the backend even though neither player has answered.
        Assert.True(match.IsBooked);
    }

    /// <summary>
    /// The friend leaves after the new client has the match but before the scene is up. Without a
    /// turn this leads home with the money back, with one to the result.
    /// </summary>
    [Theory]
    [InlineData(false, "play", "left the match.\nThe match doesn't count. Your 10 coins are back.")]
    [InlineData(true, "post-match", "left the match.")]
    public void A_match_that_ends_while_its_scene_is_loading_tells_why(bool hasPlayed, string screen, string news)
    {
        var friend = _game.World.LogIn(2);
        StartMatch(friend);
        if (hasPlayed) _game.PlayTurn();
        LoadAnew();
        _game.Until(static () => OnlineGame.Session.HasActiveMatchClient);
        friend.Match.InitiateLeave();
        _game.Until(() => Shown == screen);
        _game.Step(240);
        Assert.Contains(news, Texts);
        Assert.Equal(LogInAgain(), Standing.Of(OnlineGame.Session));
    }

    /// <summary>
    /// The backend restarts right after the last turn, before the user has left the pitch. The win
    /// must be there both for a fresh login and in the running game, without a message about a lost
    /// match.
    /// </summary>
    [Fact]
    public void A_win_counts_although_nobody_could_tell_of_it()
    {
        Search();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayToEnd();
        _game.World.Backend.Restart();
        _game.Until(static () => Shown == "post-match");
        _game.Step(120);
        Assert.False(UIManager.DialogMgr.HasDialogs);
        var standing = LogInAgain();
        Assert.Equal(1, standing.Wins);
        Assert.Equal(standing, Standing.Of(OnlineGame.Session));
    }

    /// <summary>
    /// The score is set to 3:0 with no time left while the turn is staged, and he leaves without a
    /// line during its playback. The backend plays it to the end, so he has won although he was
    /// gone.
    /// </summary>
    [Fact]
    public void Who_left_without_a_connection_sees_later_what_his_match_was_worth()
    {
        Search();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        _game.PlayTurn();
        var match = _game.World.Backend.Backend.World.Matches.Get(MatchDirector.netClient!.MatchID!);
        (match.Snapshot.HomeScore, match.Referee.GameClock.RemainingTime) = (3, 0);
        _game.Until(static () => MatchDirector.State == MatchState.TurnPlayback);
        _game.World.Line.Cuts = "";
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => Shown == "play" && match.IsBooked);
        _game.World.Line.Cuts = null;
        _game.Until(static () => Standing.Of(OnlineGame.Session).Wins == 1);
        var ribbon = UIManager.FindPanel<PlayPanel>("play")!.teamRibbonObject;
        // The ribbon has to be redrawn as well, not only the numbers behind it.
        _game.Until(() => ribbon.GetComponentsInChildren<Label>().Any(static label => label.Text == $"{OnlineGame.Session.MyGlobalScore!.Rating}"));
        Assert.Equal(LogInAgain(), Standing.Of(OnlineGame.Session));
    }

    /// <summary>
    /// Before the first turn leaving is free: 150 coins and no defeat. After one it costs the stake
    /// and the match: 140 and one defeat.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_leave_without_a_connection_counts_as_soon_as_there_is_one(bool hasPlayed)
    {
        Search();
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        if (hasPlayed) _game.PlayTurn();
        _game.World.Line.Cuts = "";
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "play");
        _game.Step(120);
        _game.World.Line.Cuts = null;
        // Nobody presses anything here, so the leave has to be sent again without the user's help.
        _game.Step(600);
        var standing = Standing.Of(OnlineGame.Session);
        Assert.Equal(hasPlayed ? (140, 1) : (150, 0), (standing.Coins, standing.Losses));
        Assert.Equal(LogInAgain(), standing);
    }

    [Fact]
    public void A_bot_is_about_as_good_as_the_user()
    {
        var arena = new Core.Records.Matches.Arena { MatchWinRating = 20, MatchLoseRating = 15 };
        var ratings = Enumerable.Range(0, 500).Select(_ => MatchmakingPanel.DrawRating(100, arena)).ToHashSet();
        // 55 is 100 less three defeats at 15, and 140 is 100 plus two wins at 20. None to two wins
        // combined with none to three defeats make 12 different sums, and 500 draws are enough to
        // meet them.
        Assert.Equal((55, 140, 12), (ratings.Min(), ratings.Max(), ratings.Count));
        // From 10, three defeats would lead to -35, but a rating doesn't fall below zero.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(MatchmakingPanel.DrawRating(10, arena) >= 0));
    }

    /// <summary>
    /// The difference in per cent of the pool, rounded to fives, with halves going to the even
    /// step: 5 of 40 is 12.5, or 2.5 steps, and gives 10, while 15 of 40 is 37.5, or 7.5 steps, and
    /// gives 40. An empty pool gives 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(100, 80, 20)]
    [InlineData(100, 125, -25)]
    [InlineData(40, 35, 10)]
    [InlineData(40, 25, 40)]
    [InlineData(20, 20, 0)]
    [InlineData(0, 20, 0)]
    public void The_pool_changes_in_steps_of_five_per_cent(int pool, int paid, int change) => Assert.Equal(change, PostMatchPanel.PoolChange(pool, paid));

    /// <returns>Somebody whom the user has asked for a match.</returns>
    private MasterClient Befriend()
    {
        var (user, friend) = (OnlineGame.Session, _game.World.LogIn(2).Session);
        // Connected directly at the backend, so both have to reload their lists before they know
        // each other. A request sent earlier would find no friend in the list.
        _game.World.Backend.Backend.World.Friends.Connect(user.UserID, friend.UserID);
        foreach (var session in new[] { user, friend }) session.RequestFriendsListReload();
        _game.Until(() => user.Friends.ContainsFriend(friend.UserID) && friend.Friends.ContainsFriend(user.UserID));
        user.SendMatchRequest(friend.UserID);
        _game.Until(() => friend.Friends[user.UserID].IncomingMatchRequest);
        return friend;
    }

    private void Search()
    {
        // A click before the arena can be started might go nowhere.
        _game.Until(static () => PlayPanel.canStartArena);
        ((ArenaItem)UIManager.FindPanel<PlayPanel>("play")!.arenaCarousel.ItemControllers[1]).OnPlayClick();
        _game.Until(static () => Shown == "matchmaking");
    }

    private Standing LogInAgain()
    {
        // A second client with the same tokens, which knows only what the backend tells it now.
        // The running session stays as it is, so the two can be compared.
        var again = new MasterClient(null);
        again.ConnectWithSavedTokens(OnlineGame.Session.StoredLoginInfo);
        _game.Until(() => again.IsConnected);
        return Standing.Of(again);
    }

    /// <summary>The game has died, and is just started again.</summary>
    private void LoadAnew()
    {
        // Read first, because the session is replaced by an empty one below.
        var tokens = OnlineGame.Session.StoredLoginInfo;
        // Nobody says goodbye.
        StaticData.masterClient = new(null);
        // The handlers belonged to the old client, and the new one needs them before it connects,
        // or the hub would miss its first events.
        StaticData.RegisterMasterClientEvents();
        OnlineGame.Session.ConnectWithSavedTokens(tokens);
        _game.Until(static () => Shown == "play");
        UIManager.SwitchToPanel("loading");
        _game.Until(static () => Shown == "loading");
    }

    // Whoever searches first plays at home.
    private void StartMatch(OnlineUser friend, bool atHome = true)
    {
        if (!atHome)
        {
            friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
            // Gives his search time to reach the backend before the user's.
            _game.Step(60);
            Search();
            _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging, IsAway: true });
            return;
        }
        Search();
        // A poll less than a second ago shows that the backend knows of the user's search. Only
        // then may the friend follow, or he might be first and play at home.
        _game.Until(static () => OnlineGame.Session.Requests.GetSecondsSinceLast(RequestTypes.MatchmakingPoll) < 1);
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
    }

    private void PlayMatch(OnlineUser friend)
    {
        StartMatch(friend);
        _game.PlayToEnd();
    }

    private void ShowResult()
    {
        _game.Step(60);
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => Shown == "post-match");
        // Skips the result's animation, so that Texts holds the final numbers and the reasons.
        Result.OnFastForward();
        _game.Step(30);
    }
}
