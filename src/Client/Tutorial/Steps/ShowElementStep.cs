namespace Zendria.Client.Tutorial.Steps;

/// <summary>Explains something on the screen. Pressing it does nothing but go on.</summary>
public sealed class ShowElementStep(RectTransform target, string message, bool arrow, bool ring) : TutorialRunner.TutorialStep
{
    public ShowElementStep(Component target, string message, bool arrow, bool ring) : this(target.Object.Rect, message, arrow, ring) { }

    private bool IsThere => target.Object.ActiveInHierarchy;

    public override bool Start(TutorialRunner runner)
    {
        done = false;
        runner.ShowRectPrompt(message, target, arrow && IsThere, ring && IsThere, allowNext: true);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateRectPosition(target, arrow && IsThere, ring && IsThere);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner) => runner.hideMessage();

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
