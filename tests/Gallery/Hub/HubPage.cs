using Zendria.Client.Services.Localisation;

namespace Zendria.Gallery.Hub;

/// <summary>A hub in a scene of its own, with one screen to try things from.</summary>
internal static class HubPage
{
    public static UIManager Build(Scene scene, string title, Action<SceneObject, UIManager> fill)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<CurtainOpener>();
        return HubLayout.BuildFrontEnd(scene, hub => fill(AddScreen(hub, "login", title, 0, 1), hub));
    }

    /// <summary>Returns the free space below the title.</summary>
    public static SceneObject AddScreen(UIManager hub, string name, string title, int index, int layer)
    {
        var screen = hub.AddScreen<DemoScreen>(name, index, layer).Object;
        screen.AddLabel("Title", title, Theme.Texts.Title).Row(24, 90, 20, 20);
        var body = screen.AddGroup("Body");
        body.Rect.Stretch(24, layer == 0 ? TabBarLayout.Height + 24 : 24, 24, 130);
        return body;
    }
}
