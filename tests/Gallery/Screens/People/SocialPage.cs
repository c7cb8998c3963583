/*
 * Gives the pages about other users a common frame. Build makes the texts, a curtain opener and a
 * session with friends, lets the page prepare, and only then reads Data and builds the hub. Script
 * waits for the curtain and the first screen before it hands over to Play.
 */
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.People;

/// <summary>One of the screens about other users, with the others behind it.</summary>
internal abstract class SocialPage(string name, string first) : IGalleryScene
{
    public string Name => $"Screens/{name}";

    /// <summary>
    /// Static, so the latest Build replaces it; null before the first one.
    /// </summary>
    protected static SampleSession Session { get; private set; } = null!;

    protected virtual IReadOnlyDictionary<string, object?>? Data => null;

    protected static T Find<T>() where T : ManagedPanel => UIManager.instance!.Object.GetComponentInChildren<T>(true)!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        Session = SampleSession.Open(scene).AddFriends();
        Prepare();
        SocialScreens.Build(scene, first, Data);
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the screen is shown", () => UIManager.IsAt(first));
        Play(script);
    }

    protected virtual void Prepare() { }

    protected virtual void Play(GalleryScript script) { }
}
