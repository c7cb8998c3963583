using Zendria.Client.Tutorial;

namespace Zendria.Gallery.Tutorial;

/// <summary>Does with the mouse what a tutorial asks for, until it ends. A press that isn't answered ends the script.</summary>
public sealed class Pupil(Func<TutorialRunner> tutorial)
{
    private TutorialRunner Runner => tutorial();

    private TutorialPanelController Message => Runner.MessagePanel;

    /// <summary>Everything that was said so far.</summary>
    public List<string> Lessons { get; } = [];

    /// <param name="script">Goes on with the lessons.</param>
    /// <param name="then">Writes on when they are over.</param>
    public void Learn(GalleryScript script, Action? then = null)
    {
        script.Until("the next lesson, or the end", () => Message.IsFullyShown || !Runner.Running);
        script.Do("listen", () =>
        {
            if (Runner.Running) Follow(script, then);
            else then?.Invoke();
        });
    }

    /// <returns>What he is asked to press now, in pixels.</returns>
    public Vector2 FindTarget()
    {
        if (Message.IsNextOffered) return GalleryScript.MiddleOf(Message.btnNext.Object);
        return Runner.blockerPanel?.corners is [var lower, _, var upper, ..] ? (lower + upper) / 2 : default;
    }

    // Added while the script plays: nobody knows before how many lessons there are.
    private void Follow(GalleryScript script, Action? then)
    {
        var text = Message.txtMessage.Text;
        Lessons.Add(text);
        script.Photograph($"step {Runner.StepID:000}");
        if (!Message.IsPassing) script.ClickAt($"do as told: {text}", FindTarget);
        script.Until($"it is answered: {text}", () => !Message.IsFullyShown);
        Learn(script, then);
    }
}
