/*
 * Tests the dialog manager inside an opened hub: the queue of boxes, their answers, the dim ground
 * behind them and who gets a key or a press. Boxes are numbered from 1 in the order they were
 * asked for, and ActiveDialogUID is below zero while none is up. An answered box still has to fade
 * before the next one opens, and many tests aim at that gap. Answers arrive through Note, so a
 * test compares one list of texts. Steps are frames, about 60 to the second.
 */
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Styling;
using Zendria.Gallery.Shell;
using static Zendria.Client.Ui.DialogManager;

namespace Zendria.Client.Tests.Ui;

public sealed class DialogTests : IDisposable
{
    private readonly HubFixture _hub = new HubFixture().Opened("play");
    private readonly List<string> _answers = [];

    private DialogManager Dialogs => _hub.Hub.dlgMgr;

    /// <summary>
    /// Looked up anew at each use, and a missing ground fails loudly instead of passing as null.
    /// </summary>
    private Image Dim => _hub.Host.App.Scenes.Active.FindPath("/Interface/Dialogs/Dim")?.GetComponent<Image>() ?? throw new InvalidOperationException();

    public void Dispose() => _hub.Dispose();

    [Fact]
    public void Boxes_come_one_after_the_other_over_a_ground_that_stays_dim()
    {
        Assert.Equal(1, Dialogs.ShowMessageBox("first", "OK", Note));
        // The number is handed out at once, though the box has to wait for its turn.
        Assert.Equal(2, Dialogs.ShowQuestionBox("second", Note));
        _hub.Host.Step();
        Assert.Equal(1, Dialogs.ActiveDialogUID);
        _hub.Host.Step(16);
        Assert.Equal(180 / 255f, Dim.Color.A, 3);

        Dialogs.OnMessageBoxOK();
        // Answered is not yet gone: the box takes nothing more, but keeps its number until it has
        // faded out.
        Assert.False(Dialogs.DialogActive);
        Assert.Equal(1, Dialogs.ActiveDialogUID);
        for (var steps = 0; Dialogs.ActiveDialogUID != 2; steps++)
        {
            Assert.True(steps < 18, "A fade takes a quarter of a second.");
            _hub.Host.Step();
            // Checked on every frame of the change, since a ground that flickers between two boxes
            // would show only there.
            Assert.Equal(180 / 255f, Dim.Color.A, 3);
        }
        Dialogs.OnQuestionBoxNo();
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID < 0);
        Assert.False(Dim.Enabled);
        Assert.Equal(["OK", "No"], _answers);
    }

    [Fact]
    public void A_box_is_answered_once()
    {
        Dialogs.ShowQuestionBox("Buy it?", Note);
        _hub.Host.Step(20);
        Dialogs.OnQuestionBoxYes();
        Dialogs.OnQuestionBoxYes();
        // The box is still fading, so it is found and the call returns true, yet no second answer
        // follows. Once it is gone, the same call returns false.
        Assert.True(Dialogs.CancelDialog(1));
        Dialogs.CancelAll();
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID < 0);
        Assert.Equal(["Yes"], _answers);
        Assert.False(Dialogs.CancelDialog(1));
    }

    [Fact]
    public void A_box_closes_though_its_handler_fails()
    {
        // Nobody presses here. The time-out after half a second calls the handler, whose exception
        // has to end up in the host's errors and not keep the box open.
        Dialogs.ShowMessageBox("Broken", "OK", (_, _, _, _) => throw new InvalidOperationException("broken handler"), timeout: 0.5f);
        _hub.Host.Step(60);
        Assert.Equal(-1, Dialogs.ActiveDialogUID);
        Assert.Single(_hub.Host.Errors);
    }

    [Fact]
    public void A_time_out_counts_from_the_opening()
    {
        Dialogs.ShowMessageBox("first", "OK");
        Dialogs.ShowSpinnerBox("second", "", Note, timeout: 1);
        // Two seconds of waiting in the queue, twice the time-out of the second box, must not use
        // it up.
        _hub.Host.Step(120);
        Dialogs.CancelDialog(1);
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 2);
        // 55 frames are just under the second, and the 10 after them go past it.
        _hub.Host.Step(55);
        Assert.Empty(_answers);
        _hub.Host.Step(10);
        Assert.Equal(["TimeOut"], _answers);
    }

    [Fact]
    public void Typed_text_comes_with_the_answer_and_a_waiting_box_can_be_dropped()
    {
        Dialogs.ShowInputBox("Name?", "OK", "Otters", Note);
        var dropped = Dialogs.ShowReplyBox("Marta", "Hello", "Reply", Note);
        Dialogs.ShowReplyBox("Marta", "Hello", "Reply", Note);
        _hub.Host.Step(20);
        // The waiting box leaves the queue without an answer: its handler is Note too, but the
        // list below has no entry from it.
        Assert.True(Dialogs.CancelDialog(dropped));
        // The typed text takes the place of the suggested "Otters" and is not added to it.
        _hub.Host.App.Input.Type("Foxes");
        _hub.Host.Step();
        Assert.True(Dialogs.ConfirmDialog(1));
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 3);
        _hub.Host.Step(20);
        Dialogs.OnReplySend();
        Assert.Equal(["OK Foxes", "Send"], _answers);
    }

    [Fact]
    public void A_reply_closes_only_the_box_that_waits_for_it()
    {
        // The function handed back belongs to this wait. Calling it closes that box and leaves the
        // question behind it to be answered on its own.
        var reply = Dialogs.AwaitReply("Joining", response => _answers.Add(response.message));
        Dialogs.ShowQuestionBox("Marta is up for a match. Play now?", Note);
        _hub.Host.Step(20);
        // The ground is enabled but clear, so it can already catch presses before it is seen.
        Assert.True(Dim is { Enabled: true, Color.A: 0 }, "Nobody sees a short wait.");
        reply(new(0, true, "joined", null, null));
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 2);
        Dialogs.OnQuestionBoxYes();
        Assert.Equal(["joined", "Yes"], _answers);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(26)]
    [InlineData(35)]
    [InlineData(60)]
    public void A_wait_that_is_over_takes_no_press(int steps)
    {
        // The fader is opened and given time first, so that a click can reach the page at all.
        UIManager.Fader.Open();
        _hub.Host.Step(60);
        var clicks = 0;
        var behind = _hub["play"].Object.AddButton("Behind", "Buy", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 0, 0, 200, 80).Object;
        var reply = Dialogs.AwaitReply("Joining", _ => { });
        // The four counts meet the wait at different moments of its appearance. The button behind
        // must be out of reach at all of them.
        _hub.Host.Step(steps);
        _hub.Host.ClickAt(GalleryScript.MiddleOf(behind));
        Assert.Equal(0, clicks);
        reply(new(0, true, "joined", null, null));
        // One frame after the reply the same click has to get through, without waiting for a fade.
        _hub.Host.Step();
        _hub.Host.ClickAt(GalleryScript.MiddleOf(behind));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_ground_goes_with_a_wait_that_ends_before_its_box_could_open()
    {
        Dialogs.ShowMessageBox("first");
        _hub.Host.Step(20);
        Dialogs.OnMessageBoxOK();
        _hub.Host.Step();
        // Asked for while the first box is still fading, so it has to queue.
        var waiting = Dialogs.ShowSpinnerBox("second");
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID < 0);
        // Cancelled in the gap, when the first box has gone and this one is not up yet. No box is
        // left to take the ground away with it.
        Assert.True(Dialogs.CancelDialog(waiting));
        _hub.Host.Step();
        Assert.Equal((false, 0f), (Dim.Enabled, Dim.Color.A));
    }

    [Fact]
    public void A_press_beside_a_box_leaves_it_open()
    {
        UIManager.Fader.Open();
        Dialogs.ShowMessageBox("Nine wins to go");
        _hub.Host.Step(60);
        _hub.Host.ClickAt(_hub.Host.App.Graphics.Size * new Vector2(0.5f, 0.1f));
        Assert.True(Dialogs.DialogActive);
    }

    [Fact]
    public void A_press_meant_for_what_a_box_covers_answers_nothing()
    {
        UIManager.Fader.Open();
        _hub.Host.Step(60);
        Dialogs.ShowQuestionBox("Penalties?", Note);
        Dialogs.ShowQuestionBox("Play again?", Note);
        _hub.Host.Step(60);
        // Both questions use the same box, so the first button, Yes, is in the same place for
        // either.
        var yes = GalleryScript.MiddleOf(_hub.Host.App.Scenes.Active.FindPath("/Interface/Dialogs/Question")!.GetComponentsInChildren<Button>()[0].Object);
        _hub.Host.ClickAt(yes);
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 2);
        // Ten frames after the change a press is still taken as meant for the box before and is
        // dropped. After 30 more it counts.
        _hub.Host.Step(10);
        _hub.Host.ClickAt(yes);
        Assert.Equal(["Yes"], _answers);
        _hub.Host.Step(30);
        _hub.Host.ClickAt(yes);
        Assert.Equal(["Yes", "Yes"], _answers);
    }

    [Theory]
    [InlineData("Cancel", "Cancel")]
    [InlineData("", "TimeOut")]
    public void Escape_calls_off_what_a_box_waits_for_if_its_button_can(string button, string answer)
    {
        // With a button Escape answers as that button would. With an empty text the answer is
        // TimeOut, the same that CancelDialog gives.
        Dialogs.ShowSpinnerBox("Waiting for the other player...", button, Note);
        _hub.Host.Step(60);
        _hub.Host.Press(Key.Escape);
        Assert.Equal([answer], _answers);
    }

    [Theory]
    [InlineData(Key.Enter, "Yes")]
    [InlineData(Key.Escape, "No")]
    public void A_key_meant_for_one_box_does_not_answer_the_next(Key key, string answer)
    {
        Dialogs.ShowQuestionBox("Penalties?", Note);
        Dialogs.ShowQuestionBox("Play again?", Note);
        _hub.Host.Step(60);
        _hub.Host.Press(key);
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 2);
        // Keys have such a pause as well: 18 frames after the change the key is ignored, 28 frames
        // after it the key answers.
        _hub.Host.Step(18);
        _hub.Host.Press(key);
        Assert.Equal([answer], _answers);
        _hub.Host.Step(10);
        _hub.Host.Press(key);
        Assert.Equal([answer, answer], _answers);
    }

    [Fact]
    public void A_press_that_began_on_one_box_does_not_answer_the_next_however_long_it_lasts()
    {
        UIManager.Fader.Open();
        Dialogs.ShowQuestionBox("Penalties?", Note);
        Dialogs.ShowQuestionBox("Play again?", Note);
        _hub.Host.Step(60);
        _hub.Host.App.Input.Move(GalleryScript.MiddleOf(_hub.Host.App.Scenes.Active.FindPath("/Interface/Dialogs/Question")!.GetComponentsInChildren<Button>()[0].Object));
        _hub.Host.App.Input.Press(MouseButton.Left);
        _hub.Host.Step();
        // The box goes away under the pressed mouse button, with TimeOut as its answer.
        Dialogs.CancelDialog(1);
        _hub.Host.StepUntil(() => Dialogs.ActiveDialogUID == 2);
        _hub.Host.Step(60);
        // The second box has long been open and the pointer is on its Yes, but the press did not
        // begin there, so letting go is no click.
        _hub.Host.App.Input.Release(MouseButton.Left);
        _hub.Host.Step();
        Assert.Equal(["TimeOut"], _answers);
    }

    [Fact]
    public void Enter_presses_the_button_that_agrees_unless_that_may_cost_something()
    {
        Dialogs.ShowQuestionBox("Sure?", Note);
        _hub.Host.Step(30);
        _hub.Host.Press(Key.Enter);
        // The same key has to choose No here, so that a hasty Enter does no harm.
        Dialogs.ShowRiskyQuestion("Your team will be gone. Sure?", Note);
        _hub.Host.Step(60);
        _hub.Host.Press(Key.Enter);
        Assert.Equal(["Yes", "No"], _answers);
    }

    [Fact]
    public void A_key_answers_what_others_ask_only_once_a_button_is_chosen()
    {
        Dialogs.ShowOthersQuestion("Marta wants a rematch. Are you in?", "No", Note);
        _hub.Host.Step(90);
        var box = _hub.Host.App.Scenes.Active.FindPath("/Interface/Dialogs/Question")!;
        var (text, button) = (box.GetComponentInChildren<Label>()!.Object, box.GetComponentInChildren<Button>()!.Object);
        Assert.True(Math.Abs(GalleryScript.MiddleOf(text).Y - GalleryScript.MiddleOf(button).Y) > 60, "The buttons lie below the text.");
        // Even after 90 frames neither key may answer, as the question came unasked and the player
        // may have been pressing keys for something else.
        _hub.Host.Press(Key.Space);
        _hub.Host.Press(Key.Enter);
        Assert.Empty(_answers);
        // Tab chooses a button, and from then on Enter counts. Which button comes first is left
        // open.
        _hub.Host.Press(Key.Tab);
        _hub.Host.Press(Key.Enter);
        Assert.Single(_answers);
    }

    [Theory]
    [InlineData(0, "Yes")]
    [InlineData(1, "No")]
    [InlineData(2, "Yes")]
    public void Keys_stay_in_the_box(int tabs, string answer)
    {
        var clicks = 0;
        var behind = _hub["play"].Object.AddButton("Behind", "Buy", Theme.Buttons.Play, () => clicks++).At(Anchor.Center, 138, 300, 200, 80);
        // The button behind has the keys when the box opens, and has to lose them to it.
        EventSystem.Of(_hub.Host.App).Select(behind, takesKeys: true);
        Dialogs.ShowQuestionBox("Sure?", Note);
        _hub.Host.Step(2);
        // Too early for an answer, but this Enter must not reach the button behind either.
        _hub.Host.Press(Key.Enter);
        _hub.Host.Step(30);
        // The box has two buttons: one Tab leads from Yes to No, a second one back to Yes and not
        // out of the box.
        for (; tabs > 0; tabs--) _hub.Host.Press(Key.Tab);
        _hub.Host.Press(Key.Enter);
        Assert.Equal([answer], _answers);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Enter_in_a_field_sends_its_text()
    {
        Dialogs.ShowInputBox("Name?", "OK", "Otters", Note);
        _hub.Host.Step();
        // Whoever types while the box still fades in loses no letter.
        foreach (var letter in "Foxes")
        {
            _hub.Host.App.Input.Type($"{letter}");
            _hub.Host.Step(5);
        }
        _hub.Host.Press(Key.Enter);
        Assert.Equal(["OK Foxes"], _answers);
    }

    [Fact]
    public void A_box_beside_its_subject_stays_in_a_window_that_turns()
    {
        _hub.Host.Resize(1600, 900);
        Dialogs.ShowMessageAside("The season is over.", "OK", Note);
        _hub.Host.Step(20);
        var box = _hub.Host.App.Scenes.Active.FindPath("/Interface/Dialogs/Message")!.Rect;
        // In the wide window the box keeps to the left half, short of the middle at 800.
        Assert.True(box.WorldArea.Max.X < 800);
        _hub.Host.Resize(540, 960);
        _hub.Host.Step(2);
        // Turned upright, the window has no room beside the subject, and the box moves to the
        // exact middle, half of 540 and of 960.
        Assert.Equal(new Vector2(270, 480), box.WorldArea.Center);
    }

    /// <summary>
    /// Writes the result and any typed text as one entry. Without text a blank would be left at the
    /// end, so "Yes " is trimmed to "Yes".
    /// </summary>
    private void Note(int dialogID, DialogResult result, object? forwardedData, object? resultData) =>
        _answers.Add($"{result} {resultData}".Trim());
}
