using Zendria.Client.Services.Localisation;
using Zendria.Engine;

namespace Zendria.Gallery.Shell;

internal static class GalleryTexts
{
    /// <summary>Gives all pages texts in this language; those that a page brings give way to them.</summary>
    public static void Load(GameApp app, string language) =>
        app.Scenes.Lasting.Add("Texts").AddComponent<LocMan>(texts => texts.DefaultLanguageTag = language);
}
