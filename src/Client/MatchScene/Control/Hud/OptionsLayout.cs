using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control.Hud;

internal static class OptionsLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var panel = panels.AddPanel("Options", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 640, 1000).Object;
        panel.AddComponent<InGameOptions>();
        match.optionsShutter = panel.AddHiddenShutter();
    }
}
