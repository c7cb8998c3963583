using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The controls of a match that is watched from a file.</summary>
internal static class ReplayLayout
{
    public static void Build(SceneObject controls, DoZiriVadeded match)
    {
        var bar = controls.AddPanel("Bar", Theme.Panels.Glass).Centered(Anchor.Bottom, 0, 20, 680, 110).Object;
        bar.AddCustomButton(IconSet.Back, Theme.Buttons.Plain, match.OnManualLeave).At(Anchor.Left, 16, 0, 84, 80);
        match.seekBar = bar.AddSlider("Turn", 0, 1, 0, _ => match.OnReplaySeek()).At(Anchor.Left, 124, 0, 404, 70);
        bar.AddCustomButton(IconSet.Play, Theme.Buttons.Play, match.OnReplayPlayOneTurn).At(Anchor.Right, -20, 0, 110, 80);
        controls.SetActive(false);
    }
}
