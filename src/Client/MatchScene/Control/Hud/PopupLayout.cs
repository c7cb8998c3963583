using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The texts that float up from the pitch.</summary>
internal static class PopupLayout
{
    public static void Build(SceneObject container, DoZiriVadeded match)
    {
        match.popupTemplate = container.AddChild("Template");
        match.popupTemplate.SetActive(false);
    }
}
