using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

/// <summary>Writes the scripts of all tutorials. Each call gives a new one, for a single run.</summary>
public static partial class GameplayTutorials
{
    private const string Next = "TUT_GENERIC_NEXT", Done = "TUT_GENERIC_DONE", Awesome = "TUT_AWESOME";

    private static SimpleMessageStep Message(
        string text, string button = Next, bool closable = true, BubblePlace place = default, Func<Sprite>? picture = null, Func<IEnumerable<Component?>>? about = null) =>
        new(text, false, button, !closable) { Place = place, Picture = picture, Spare = See(about) };

    /// <param name="key">Of the text.</param>
    /// <param name="spare">What the message mustn't cover, in pixels.</param>
    /// <param name="button">What goes on. The last word can't be closed.</param>
    /// <param name="place">Where it stands, if there is room.</param>
    /// <param name="picture">Above the text.</param>
    /// <param name="isFlat">In a broad window it stands below what fills the screen's height.</param>
    private static SimpleMessageStep Tell(
        string key, Func<IEnumerable<Rect>> spare, string button = Next, BubblePlace place = default, Func<Sprite>? picture = null, bool isFlat = false) =>
        new(LocMan.Format(key), false, button, button == Done) { Place = place, Picture = picture, IsFlat = isFlat, Spare = spare };

    private static ShowElementStep Show(Component target, string text, Func<IEnumerable<Component?>>? about = null) =>
        new(target, text, arrow: true, ring: false) { Spare = See(about) };

    /// <param name="target">Where a wide window has others between it and the message.</param>
    /// <param name="key">Of the text.</param>
    /// <param name="about">What the message mustn't cover.</param>
    /// <param name="ringed">So has a tall one.</param>
    private static ShowElementStep Ring(Component target, string key, Func<IEnumerable<Rect>> about, bool ringed = false) =>
        new(target, LocMan.Format(key), arrow: true, ring: false) { RingsInWideWindow = true, RingsInTallWindow = ringed, Spare = about };

    /// <summary>Keeps the numbers of the later steps, by which reports name them.</summary>
    private static PauseStep Silence() => new(0);

    private static T InPassing<T>(T step) where T : TutorialRunner.TutorialStep
    {
        step.IsPassing = true;
        return step;
    }

    /// <summary>The message speaks of these parts of the screen: it mustn't cover them.</summary>
    private static Func<IEnumerable<Rect>>? See(Func<IEnumerable<Component?>>? parts) =>
        parts == null ? null : () => parts().OfType<Component>().Where(static part => part.IsRunning).Select(static part => part.Object.Rect.WorldArea);

    private static T Need<T>(T? part) where T : class => part ?? throw new InvalidOperationException($"The tutorial needs a {typeof(T).Name}.");
}
