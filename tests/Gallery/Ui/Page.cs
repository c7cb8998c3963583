namespace Zendria.Gallery.Ui;

/// <summary>The frame of every interface page: canvas, backdrop and title.</summary>
internal static class Page
{
    /// <summary>Returns the free space below the title.</summary>
    public static SceneObject Build(Scene scene, string title)
    {
        var root = scene.AddRect("Canvas");
        root.AddComponent<Canvas>();
        root.AddGroup("Backdrop").AddComponent<SkyGround>();
        root.AddLabel("Title", title, Theme.Texts.Title).Row(24, 90, 20, 20);
        var body = root.AddGroup("Body");
        body.Rect.Stretch(24, 24, 24, 130);
        return body;
    }
}
