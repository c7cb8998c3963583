namespace Zendria.Gallery.Shell;

/// <summary>
/// A widget or screen on its own: a page of the gallery's window and, with its script, a test. Every class that
/// implements this and has a constructor without parameters is found by itself.
/// </summary>
public interface IGalleryScene
{
    /// <summary>Shown in the list and used on the command line, such as "Ui/Button".</summary>
    string Name { get; }

    void Build(Scene scene);

    /// <summary>What a player would do here, and what should come of it.</summary>
    void Script(GalleryScript script) { }
}
