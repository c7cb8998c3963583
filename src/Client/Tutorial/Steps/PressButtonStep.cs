namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user has to press a button, which then does what it always does.</summary>
public class PressButtonStep(Button target, string message) : TutorialRunner.TutorialStep
{
    private bool _isPressed;

    public override bool Start(TutorialRunner runner)
    {
        done = false;
        runner.ShowButtonPrompt(message, target, !OnlyRings(runner));
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        runner.UpdateButtonPosition(target, !OnlyRings(runner));
        if (_isPressed) ClickThrough(runner);
    }

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner)
    {
        // Buttons that open a screen are deaf while another one comes: the press waits.
        _isPressed = UIManager.IsTransitioningPanels;
        if (_isPressed) return;
        target.Click();
        runner.hideMessage();
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
