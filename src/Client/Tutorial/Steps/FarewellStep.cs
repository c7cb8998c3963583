namespace Zendria.Client.Tutorial.Steps;

/// <summary>The last word of a guide. The user may do at once what it speaks of.</summary>
/// <param name="message">What to say.</param>
/// <param name="buttonText">Key of the text on the button that ends the guide.</param>
/// <param name="way">Where it sends him, if that is a button.</param>
public sealed class FarewellStep(string message, string buttonText, Button? way) : TutorialRunner.TutorialStep
{
    public override bool FreesScreen => true;

    public BubblePlace Place { get; init; }

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowMessage(message, allowClose: false, allowNext: true, blockClose: true, LocMan.Get(buttonText));
        runner.MessagePanel.StandAside(Place);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        if (way != null && !done) runner.Encircle(way.Object.Rect);
    }

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
