using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control.Planning;

internal static class TurnPanelLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        var panel = match.turnPanel = panels.AddGroup("Turn").AddComponent<TurnPanelController>();
        panel.Object.AddButton("Submit", "Play", Theme.Buttons.Play, panel.OnSubmit).At(Anchor.BottomRight, -20, 20, 190, 110);
    }
}
