using Zendria.Client.Services.Localisation;

namespace Zendria.Gallery.Screens;

/// <summary>One screen of the front end in a hub of its own. A page names it, fills it and plays its script.</summary>
internal abstract class ScreenPage<T> : IGalleryScene where T : ManagedPanel, new()
{
    public string Name => $"Screens/{typeof(T).Name.Replace("Panel", "")}";

    protected static T Screen => UIManager.instance!.Object.GetComponentInChildren<T>()!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        HubLayout.BuildFrontEnd(scene, hub => Prepare(hub.AddScreen<T>("login", layer: 1)));
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        Play(script);
    }

    /// <summary>Before the screen is created.</summary>
    protected virtual void Prepare(T screen) { }

    protected virtual void Play(GalleryScript script) { }
}
