namespace Zendria.Client.Tutorial.Steps;

/// <param name="message">In the middle of the screen.</param>
/// <param name="close">Offers no button to go on, only one to close.</param>
/// <param name="buttonText">Key of the text on the button that goes on.</param>
/// <param name="disableClosing">Never offers to close.</param>
public sealed class SimpleMessageStep(string message, bool close, string buttonText, bool disableClosing) : TutorialRunner.TutorialStep
{
    /// <summary>Keeps the middle free for what the message speaks of.</summary>
    public BubblePlace Place { get; init; }

    /// <summary>In a wide window the message stands right of this, and points at it.</summary>
    public Func<Component>? Subject { get; init; }

    /// <summary>Painted when it is shown: the pitch may lie otherwise by then.</summary>
    public Func<Sprite>? Picture { get; init; }

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowMessage(message, close, !close, disableClosing, LocMan.Get(buttonText));
        runner.MessagePanel.SetPicture(Picture?.Invoke());
        if (Place == BubblePlace.Middle) runner.CenterMessage();
        else runner.MessagePanel.StandAside(Place);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        if (Subject != null && runner.App.Graphics.IsWide) runner.PointFromRight(Subject().Object.Rect);
    }

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
