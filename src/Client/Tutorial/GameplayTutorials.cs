using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

/// <summary>Writes the scripts of all tutorials. Each call gives a new one, for a single run.</summary>
public static partial class GameplayTutorials
{
    private const string Next = "TUT_GENERIC_NEXT", Done = "TUT_GENERIC_DONE", Awesome = "TUT_AWESOME";

    /// <summary>Says nothing, but keeps the numbers of the steps after it, by which we know where users give up.</summary>
    private static PauseStep Passing => new(0);

    private static SimpleMessageStep Message(string text, string button = Next, bool closable = true, BubblePlace place = default, Sprite? picture = null) =>
        new(text, false, button, !closable) { Place = place, Picture = picture };

    private static ShowElementStep Show(Component target, string text) => new(target, text, arrow: true, ring: false);

    private static T Need<T>(T? part) where T : class => part ?? throw new InvalidOperationException($"The tutorial needs a {typeof(T).Name}.");
}
