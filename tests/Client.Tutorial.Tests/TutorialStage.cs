/*
 * Gives the runner tests an opened hub and steps that write down what the runner calls on them.
 * Start puts the steps into a sequence and starts it; from then on the notes gather in Calls, in
 * the order of the calls.
 */
using Zendria.Client.Tutorial;

namespace Zendria.Client.Tutorial.Tests;

/// <summary>The front end's runner over an open hub, and steps that note what they are told.</summary>
internal sealed class TutorialStage : IDisposable
{
    private readonly HubFixture _hub = new HubFixture().Opened("play");

    public TutorialStage()
    {
        // Waits until a running fade is over, so that tests begin with the screen open.
        _hub.Host.StepUntil(static () => !UIManager.Fader.IsAnimating);
        UIManager.Fader.InstantOpen();
    }

    public HeadlessHost Host => _hub.Host;

    public TutorialRunner Runner => _hub.Hub.tutorialRunner;

    public List<string> Calls { get; } = [];

    public void Start(params TutorialRunner.TutorialStep[] steps)
    {
        Runner.sequence = Sequence(steps);
        Runner.StartTutorial();
    }

    public static TutorialRunner.TutorialSequence Sequence(params TutorialRunner.TutorialStep[] steps)
    {
        // With confirmCancel set, closing asks a question before the sequence is left.
        var sequence = new TutorialRunner.TutorialSequence { allowCancel = true, confirmCancel = true };
        sequence.steps.AddRange(steps);
        return sequence;
    }

    public Step Waiting(string name, Action<TutorialRunner>? show = null) => new(this, name, show);

    public void Dispose() => _hub.Dispose();

    /// <summary>
    /// Done ends the step: a test sets it by hand, or MessageHidden sets it when a message has
    /// gone. Update does nothing, so time alone doesn't finish a step.
    /// </summary>
    internal sealed class Step(TutorialStage stage, string name, Action<TutorialRunner>? show) : TutorialRunner.TutorialStep
    {
        public bool Done { get; set; }

        public override bool IsDone => Done;

        public override bool Start(TutorialRunner runner)
        {
            Note("start");
            show?.Invoke(runner);
            return true;
        }

        public override void Update(TutorialRunner runner) { }

        public override void MessageHidden(TutorialRunner runner)
        {
            Note("hidden");
            Done = true;
        }

        public override void ClickThrough(TutorialRunner runner) => Note("pressed");

        public override void Pulse(TutorialRunner runner) => Note("pulse");

        private void Note(string what) => stage.Calls.Add($"{name} {what}");
    }
}
