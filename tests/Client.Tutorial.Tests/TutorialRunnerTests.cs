/*
 * Checks how the tutorial runner moves from step to step, by comparing the ordered notes that the
 * stage's steps leave in Calls. A test starts its steps, lets frames pass or presses something,
 * and reads the list again. Say and ShowRectPrompt put a message on the screen, whose coming and
 * going takes frames of its own.
 */
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tutorial.Tests;

public sealed class TutorialRunnerTests : IDisposable
{
    private readonly TutorialStage _stage = new();

    private TutorialRunner Runner => _stage.Runner;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Each_step_takes_a_frame_even_if_it_is_done_at_once()
    {
        var (first, second) = (_stage.Waiting("a"), _stage.Waiting("b"));
        first.Done = second.Done = true;
        // Start begins the first step at once. Though both are done, one frame goes to starting b
        // and another to ending the sequence.
        _stage.Start(first, second);
        Assert.Equal(["a start"], _stage.Calls);
        _stage.Host.Step();
        Assert.Equal(["a start", "b start"], _stage.Calls);
        Assert.True(Runner.Running);
        _stage.Host.Step();
        Assert.False(Runner.Running);
        Assert.False(Runner.blockerPanel!.Object.ActiveSelf);
    }

    [Fact]
    public void Only_the_inside_of_the_target_counts_and_an_early_press_once_the_message_is_there()
    {
        var target = Runner.Object.AddGroup("Target").At(Anchor.Center, 0, 0, 100, 100);
        var (middle, edge) = (GalleryScript.MiddleOf(target), new Vector2(50 * UIManager.canvasScale, 0));
        _stage.Start(_stage.Waiting("a", runner => runner.ShowRectPrompt("Here!", target.Rect, true, true, false)));
        _stage.Host.ClickAt(middle);
        Assert.Equal(["a start", "a pulse"], _stage.Calls);
        // The early press is answered with a pulse, kept, and passed on as pressed once the
        // message is there; no second press is made.
        _stage.Host.Step(40);
        Assert.Equal(["a start", "a pulse", "a pressed"], _stage.Calls);
        // edge is half the target's 100 units in pixels. The presses on the border and twice as
        // far out give one pulse between them and do not count; at 0.98 of the way the press is
        // inside.
        _stage.Host.ClickAt(middle + edge);
        _stage.Host.ClickAt(middle + 2 * edge);
        _stage.Host.ClickAt(middle + 0.98f * edge);
        Assert.Equal(["a start", "a pulse", "a pressed", "a pulse", "a pressed"], _stage.Calls);
    }

    [Fact]
    public void Next_waits_for_the_message_to_come_and_the_step_for_it_to_go()
    {
        _stage.Start(_stage.Waiting("a", Say), _stage.Waiting("b"));
        _stage.Host.Step(3);
        Runner.MessagePanel.OnNext();
        _stage.Host.Step(40);
        Runner.MessagePanel.OnNext();
        // The call after 3 frames was ignored, or a would be hidden by now. The second one counts,
        // but the message needs more frames to go, and b waits for that.
        Assert.Equal(["a start"], _stage.Calls);
        _stage.Host.Step(40);
        Assert.Equal(["a start", "a hidden", "b start"], _stage.Calls);
    }

    [Fact]
    public void A_press_beside_a_message_turns_the_page_once_there_was_time_to_read()
    {
        _stage.Start(_stage.Waiting("a", Say), _stage.Waiting("b"));
        _stage.Host.StepUntil(() => Runner.MessagePanel.IsFullyShown);
        // 50 frames after the message came a press is too early; 70 frames after it the page
        // turns.
        _stage.Host.Step(50);
        Runner.MessagePanel.PulseNext();
        Assert.True(Runner.MessagePanel.IsFullyShown);
        _stage.Host.Step(20);
        Runner.MessagePanel.PulseNext();
        Assert.False(Runner.MessagePanel.IsFullyShown);
    }

    [Fact]
    public void Who_confirms_to_close_gets_the_farewell()
    {
        var sequence = TutorialStage.Sequence(_stage.Waiting("a", Say), _stage.Waiting("b"));
        sequence.cancelSteps.Add(_stage.Waiting("farewell"));
        Runner.sequence = sequence;
        Runner.StartTutorial();
        _stage.Host.Step(40);
        Runner.MessagePanel.OnClose();
        // Closing asks first. After Yes the message goes and the steps in cancelSteps take over,
        // so b is not started.
        Assert.Equal(["a start"], _stage.Calls);
        _stage.Host.Step(40);
        UIManager.DialogMgr.OnQuestionBoxYes();
        _stage.Host.Step(60);
        Assert.Equal(["a start", "a hidden", "farewell start"], _stage.Calls);
    }

    [Fact]
    public void A_sequence_started_during_another_one_follows_it_from_its_beginning()
    {
        var (first, second) = (_stage.Waiting("a"), _stage.Waiting("b"));
        _stage.Start(first, second);
        // This replaces Runner.sequence while a is running, yet b still has its turn and c starts
        // after it.
        _stage.Start(_stage.Waiting("c"));
        first.Done = second.Done = true;
        _stage.Host.Step(3);
        Assert.Equal(["a start", "b start", "c start"], _stage.Calls);
        Assert.True(Runner.Running);
        Assert.True(Runner.blockerPanel!.Object.ActiveSelf);
    }

    [Fact]
    public void A_blocker_without_a_script_takes_all_presses_and_calls_back_once()
    {
        var calls = 0;
        Runner.EnableBlocker(() => calls++);
        _stage.Host.ClickAt(new(300, 300));
        _stage.Host.ClickAt(new(300, 300));
        Assert.Equal(1, calls);
        Runner.DisableBlocker();
        Assert.False(Runner.blockerPanel!.Object.ActiveSelf);
    }

    private static void Say(TutorialRunner runner) => runner.ShowMessage("Hello!", allowClose: false, allowNext: true, blockClose: false, "NEXT");
}
