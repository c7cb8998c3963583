/*
 * Follows the tour of the line-up screen from the guide that leads there, and checks what happens
 * when the player stops it, leaves early or does what it explains. The constructor loads the
 * newcomer scene and waits until the team screen is at rest, so each test starts from there.
 * StartGuide plays the guide from the start, while other tests open "edit-team" themselves. The
 * tour comes in parts, and VisitAgain leaves and returns to bring up the next. The preference
 * named by Seen tells when all of it is done.
 */
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tutorial.Tests;

/// <summary>The tour of the line-up, as the first new player leads to it.</summary>
public sealed class LineupTourTests : IDisposable
{
    private const string Seen = "tutorial.formation-panel";

    private readonly HeadlessHost _host = new CleanGame();

    public LineupTourTests()
    {
        _host.App.Scenes.Load(GalleryScenes.Find("Tutorial/Newcomer")!.Build);
        // The panel can exist before it is usable, so the change of panels and the fade must be
        // over too.
        _host.StepUntil(static () => UIManager.FindPanel<NuTeamPanel>("team") != null && !UIManager.IsTransitioningPanels && !UIManager.Fader.IsAnimating);
        _host.Step(60);
    }

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false, 18, 13)]
    [InlineData(true, 23, 16)]
    public void It_follows_the_guide_from_its_first_word_on(bool hasSpecialPlayer, int steps, int messages)
    {
        var team = IUserSession.Current!.TeamManager;
        // Changed before the guide starts, since the special player adds five steps and three
        // messages to the tour.
        if (hasSpecialPlayer) team.DefaultFormation.GetPlayerPosition(1)!.Player!.Type = team.Team.Rules!.GetPlayerType("atk2-0-0");
        StartGuide();
        var lessons = _host.Learn(static () => Runner).ToList();
        // One visit doesn't tell everything, so the tour is taken up again until it is marked as
        // seen.
        for (var visits = 1; !SettingsManager.Instance[Seen].AsBool; visits++)
        {
            // A tour that never ends would fail at the fourth visit instead of looping on.
            Assert.InRange(visits, 1, 3);
            VisitAgain();
            lessons.AddRange(_host.Learn(static () => Runner));
        }
        // The guide had said two things before.
        Assert.Equal((steps, 2 + messages), (Runner.StepID, lessons.Count));
        // The guide's own two messages are 0 and 1, so the tour must begin at index 2.
        Assert.Equal(LocMan.Get("TUT_FORMATION_00"), lessons[2]);
        Assert.Empty(_host.Errors.Select(static error => error.Text));
    }

    /// <summary>A press that comes before the guide has spoken was still meant for the screen that goes.</summary>
    [Fact]
    public void Whoever_wants_to_play_on_ends_the_guide_by_pressing_something_else()
    {
        var tabs = UIManager.instance!.tabSwitcher!.Buttons;
        _host.GoTo("play");
        StartGuide();
        // Click returns how many presses got through: none before the guide has spoken, one after.
        Assert.Equal(0, _host.Click(tabs[0].Object));
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        Assert.Equal(1, _host.Click(tabs[0].Object));
        _host.AwaitScreen("store");
        Assert.False(Runner.Running || Runner.MessagePanel.Object.ActiveSelf);

        StartGuide();
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        _host.Click(tabs[1].Object);
        _host.StepUntil(static () => Runner.MessagePanel is { IsFullyShown: true } panel && panel.txtMessage.Text == LocMan.Get("TUT_FIRST_PLAYER_EDITOR"));
        // Inside the editor, Escape both leaves for the play screen and ends the guide.
        _host.Press(Key.Escape);
        _host.AwaitScreen("play");
        Assert.False(Runner.Running || Runner.MessagePanel.Object.ActiveSelf);
    }

    [Fact]
    public void Whoever_stops_it_has_seen_it()
    {
        UIManager.SwitchToPanel("edit-team");
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        // Closing only raises the question; the tour stops once it is answered with yes.
        Runner.MessagePanel.btnClose.Click();
        _host.StepUntil(static () => UIManager.DialogMgr.DialogActive);
        _host.Step(60);
        UIManager.DialogMgr.OnQuestionBoxYes();
        _host.StepUntil(static () => !Runner.Running);
        Assert.True(SettingsManager.Instance[Seen].AsBool);
    }

    [Fact]
    public void A_card_that_opens_while_the_screen_goes_is_explained_another_time()
    {
        UIManager.SwitchToPanel("edit-team");
        _host.StepUntil(static () => Runner.Running);
        // Gets the first part out of the way, so that only the explanation of the card is left to
        // start.
        _host.Learn(static () => Runner);
        _host.GoTo("team");
        _host.GoTo("edit-team");
        var editor = UIManager.FindPanel<TeamEditPanel>("edit-team")!;
        editor.playerSelection.SetSelection(editor.playerWrangler.teamMgrs[0][0]);
        // Ten frames after the card opens the screen is left again, and the explanation must not
        // start on the team screen.
        _host.Step(10);
        _host.GoTo("team");
        _host.Step(60);
        Assert.False(Runner.Running);
    }

    [Fact]
    public void Whoever_closes_a_card_by_key_hears_no_more_of_it()
    {
        UIManager.SwitchToPanel("edit-team");
        _host.StepUntil(static () => Runner.Running);
        _host.Learn(static () => Runner);
        VisitAgain();
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        _host.Press(Key.Escape);
        _host.Step(60);
        var editor = UIManager.FindPanel<TeamEditPanel>("edit-team")!;
        // Escape has to undo the selection, close the card and end the explanation together.
        Assert.Equal((true, false, false, false), (editor.playerSelection.NoSelection, editor.infoController.Object.ActiveSelf, Runner.Running, Runner.MessagePanel.Object.ActiveSelf));
    }

    [Fact]
    public void A_player_may_be_dragged_where_it_is_explained()
    {
        var editor = LetExplainDragging();
        var defender = editor.playerWrangler.teamMgrs[0][3];
        var place = defender.PlayerInstance!.Position;
        // Two fields further along X and level with his old place, computed before the drag moves
        // him.
        var target = new FPoint(place.X + 2, place.Y);
        // Whoever was tapped before is in nobody's way.
        _host.ClickAt(editor.sceneCamera.WorldToScreen(editor.playerWrangler.teamMgrs[0][0].Transform.Position));
        _host.Step(60);
        _host.App.Input.Move(editor.sceneCamera.WorldToScreen(defender.Transform.Position));
        _host.Step(2);
        _host.App.Input.Press(MouseButton.Left);
        _host.Step(60);
        _host.App.Input.Move(editor.sceneCamera.WorldToScreen(editor.tileManager.FieldToWorldCoords(target.X, target.Y)));
        _host.Step(10);
        // Holding him for 60 frames and moving him don't complete the step; only letting go does.
        Assert.Equal(2, Runner.StepID);
        _host.App.Input.Release(MouseButton.Left);
        _host.StepUntil(static () => Runner.StepID > 2);
        // After the drop he stands on the new field, the blocker lies over the screen again and
        // nobody is left selected.
        Assert.Equal((target, true, true), (defender.PlayerInstance.Position, Runner.blockerPanel!.Object.ActiveSelf, editor.playerSelection.NoSelection));
        _host.Learn(static () => Runner);
    }

    [Fact]
    public void So_may_somebody_from_the_bench()
    {
        var editor = LetExplainDragging();
        var (defender, substitute) = (editor.playerWrangler.teamMgrs[0][3], editor.myTeam!.Players[6]);
        Assert.True(editor.PickUp(substitute));
        _host.Step(10);
        Assert.Equal(2, Runner.StepID);
        // Aims a little above the defender's position, at the figure on the field, so that the
        // substitute takes his place.
        editor.LetGo(editor.sceneCamera.WorldToScreen(defender.Transform.Position + new Vector3(0, 0.6f, 0)));
        _host.StepUntil(static () => Runner.StepID > 2);
        Assert.Equal((substitute, true), (defender.BasePlayer, editor.playerSelection.NoSelection));
    }

    private TeamEditPanel LetExplainDragging()
    {
        // Ends at step 2 with its message fully shown, the point at which the tour allows
        // dragging. The first message is passed by OnNext.
        UIManager.SwitchToPanel("edit-team");
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        Runner.MessagePanel.OnNext();
        _host.StepUntil(static () => Runner.StepID == 2 && Runner.MessagePanel.IsFullyShown);
        return UIManager.FindPanel<TeamEditPanel>("edit-team")!;
    }

    // What is said about a player's card waits until he opens one.
    private void VisitAgain()
    {
        _host.GoTo("team");
        _host.GoTo("edit-team");
        // If the return alone has started the next part, opening a card is not needed.
        if (Runner.Running) return;
        var editor = UIManager.FindPanel<TeamEditPanel>("edit-team")!;
        // Selecting the first player opens his card, which is what the remaining part waits for.
        editor.playerSelection.SetSelection(editor.playerWrangler.teamMgrs[0][0]);
        _host.StepUntil(static () => Runner.Running);
    }

    private static void StartGuide() =>
        Runner.Play(GameplayTutorials.FirstPlayerTutorial(UIManager.instance!.tabSwitcher!, UIManager.FindPanel<NuTeamPanel>("team")!));
}
