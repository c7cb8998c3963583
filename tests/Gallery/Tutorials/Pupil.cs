using Zendria.Client.Tutorial;

namespace Zendria.Gallery.Tutorials;

/// <summary>Does with the mouse what a tutorial asks for, until it ends. A press that isn't answered ends the script.</summary>
public sealed class Pupil(Func<TutorialRunner> tutorial)
{
    private TutorialRunner Runner => tutorial();

    private TutorialPanelController Message => Runner.MessagePanel;

    /// <summary>Everything that was said so far.</summary>
    public List<string> Lessons { get; } = [];

    public void Learn(GalleryScript script)
    {
        script.Until("the next lesson, or the end", () => Message.IsFullyShown || !Runner.Running);
        script.Do("listen", () =>
        {
            if (Runner.Running) Follow(script);
        });
    }

    // Added while the script plays: nobody knows before how many lessons there are.
    private void Follow(GalleryScript script)
    {
        var text = Message.txtMessage.Text;
        Lessons.Add(text);
        script.Photograph($"step {Runner.StepID:000}");
        script.ClickAt($"do as told: {text}", FindTarget);
        script.Until($"it is answered: {text}", () => !Message.IsFullyShown);
        Learn(script);
    }

    private Vector2 FindTarget()
    {
        if (Message.IsNextOffered) return GalleryScript.MiddleOf(Message.btnNext.Object);
        return Runner.blockerPanel?.corners is [var lower, _, var upper, ..] ? (lower + upper) / 2 : default;
    }
}
