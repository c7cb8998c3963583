/*
 * Closes the window in the middle of a match, an edit or a result, and checks what is asked, what
 * is saved and what the match has cost. Play leads into the first turn's staging, and Close asks
 * the app to quit and expects a question instead of an end. Quitting takes some steps, so the
 * tests step on until IsClosed, with a limit that turns a hanging game into a failed assertion.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchScene.Control;
using Zendria.LocalBackend.Matches;
using Zendria.LocalBackend.World;

namespace Zendria.Online.Tests;

/// <summary>The window's close button.</summary>
public sealed class ClosingTests : IDisposable
{
    private readonly OnlineGame _game = new();

    private static DialogManager Dialogs => UIManager.DialogMgr;

    /// <summary>
    /// Takes the first label called Message and throws if no dialog has one, so it is read only
    /// while a question is open.
    /// </summary>
    private static string Question => Dialogs.Object.GetComponentsInChildren<Label>().First(static label => label.Object.Name == "Message").Text;

    private bool IsClosed => _game.Host.App.IsQuitting;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Closing_the_window_in_a_match_is_asked_about_and_then_ends_the_game()
    {
        Play();
        Close();
        Assert.Equal("Leave now? The match doesn't count yet.", Question);
        // The question stays, what it says doesn't.
        _game.PlayTurn();
        _game.Step(40);
        // Noted before the yes, because the backend is asked for this match after the game has
        // ended.
        var match = MatchDirector.netClient!.MatchID!;
        Assert.Equal("Leave now? The other team wins.", Question);
        Dialogs.OnQuestionBoxYes();
        for (var steps = 0; steps < 150 && !IsClosed; steps++) _game.Step(1);
        // He is still in the match when the app quits: the way out doesn't lead through the menu.
        // He played at home, so his leaving is booked as an away win.
        Assert.Equal((true, true), (IsClosed, _game.IsInMatch));
        Assert.Equal(MatchOutcome.AwayWin, _game.World.Backend.Backend.World.Matches.Get(match).Outcome);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Whose_computer_ends_the_game_during_the_first_turn_reads_later_what_that_has_cost()
    {
        Play();
        MatchDirector.netClient!.Submit();
        _game.Until(static () => MatchDirector.State == MatchState.TurnPlayback);
        // Both are fetched while the game still runs, since the event is looked up after it has
        // closed.
        var (account, world) = (OnlineGame.Session.UserID, _game.World.Backend.Backend.World);
        OnlineGame.Hub.QuitUnasked();
        for (var steps = 0; steps < 150 && !IsClosed; steps++) _game.Step(1);
        Assert.StartsWith("Your last match ended without you", world.Store.Find<string>("SELECT text FROM events WHERE account = @account AND type = @Held", new { account, Events.Held }));
    }

    [Fact]
    public void Who_presses_again_is_not_asked_any_more()
    {
        Play();
        Close();
        // The second wish to quit works at once, without a single step in between.
        _game.Host.App.Quit();
        Assert.True(IsClosed);
    }

    /// <summary>
    /// The answer comes late, very late, or the user requests are cut for the first 60 steps. In
    /// each case the app must not quit at once, must be closed within 150 further steps, and the
    /// new crest must have reached the backend.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(60, 0)]
    [InlineData(0, 60)]
    public void What_is_being_edited_is_saved_first_but_nobody_waits_for_ever(int delay, int stepsWithoutBackend)
    {
        _game.Until(static () => OnlineGame.Hub.CurrentPanel is { Tab: { tabName: "play", Animating: false } });
        UIManager.PushPanel("edit-crest");
        _game.Until(static () => OnlineGame.Hub.CurrentPanel is CrestEditPanel { Tab.Animating: false });
        var wheel = OnlineGame.Hub.CurrentPanel!.Object.GetComponentInChildren<NuCustomizationController>()!.colorPicker1;
        wheel.OnPointerDown(new());
        // Two colours on, around the end of the wheel: from 11 of 12 it goes to 1. With only one
        // or two colours the selection would stay as it is and the last assertion would fail.
        wheel.resetTo((wheel.selection + 2) % wheel.colorOptions.Count);
        var account = _game.World.Backend.Backend.World.Accounts.Get(OnlineGame.Session.UserID);
        var before = account.Team;
        _game.World.Line.Delay = TimeSpan.FromSeconds(delay);
        if (stepsWithoutBackend > 0) _game.World.Line.Cuts = "user/";
        _game.Host.App.Quit();
        Assert.False(IsClosed);
        _game.Step(stepsWithoutBackend);
        _game.World.Line.Cuts = null;
        for (var steps = 0; steps < 150 && !IsClosed; steps++) _game.Step(1);
        Assert.True(IsClosed);
        // Fetched anew from the backend, since this is about what was stored there and not about
        // what the game shows.
        Assert.NotEqual(before, _game.World.Backend.Backend.World.Accounts.Get(account.Id).Team);
    }

    [Fact]
    public void Who_closes_the_window_on_the_result_leaves_no_errors()
    {
        Play();
        _game.PlayTurn();
        MatchDirector.Current.OnManualLeave();
        _game.Until(static () => OnlineGame.Hub.CurrentPanel is PostMatchPanel { Tab.Animating: false });
        ((PostMatchPanel)OnlineGame.Hub.CurrentPanel!).OnFastForward();
        _game.Host.App.Quit();
        for (var steps = 0; steps < 150 && !IsClosed; steps++) _game.Step(1);
        Assert.True(IsClosed);
        Assert.Empty(_game.Errors);
    }

    private void Play()
    {
        OnlineGame.Hub.StartMatchmaking(OnlineGame.Session.Metagame.Arenas[0]);
        // The client is null until there is a match, and the pattern lets that count as not yet.
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
    }

    private void Close()
    {
        _game.Host.App.Quit();
        // The dialog gets 40 steps to open before it is looked at.
        _game.Step(40);
        Assert.Equal((false, true), (IsClosed, Dialogs.DialogActive));
    }
}
