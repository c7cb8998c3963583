using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The controls of a match that is watched from a file.</summary>
internal static class ReplayLayout
{
    public static void Build(SceneObject controls, DoZiriVadeded match)
    {
        var bar = controls.AddPanel("Bar", Theme.Panels.Glass).Centered(Anchor.Bottom, 0, 16, 688, 184).Object;
        match.seekBar = bar.AddSlider("Turn", 0, 1, 0, _ => match.OnReplaySeek()).At(Anchor.Top, 0, -10, 620, 70);
        bar.AddCustomButton(IconSet.Back, Theme.Buttons.Plain, match.OnManualLeave).At(Anchor.BottomLeft, 16, 14, 88, 84);
        match.playTurnButton = bar.AddCustomButton("Play", "", Theme.Buttons.Play, match.OnReplayPlayOneTurn, IconSet.Play).At(Anchor.BottomRight, -16, 14, 552, 84);
        controls.SetActive(false);
    }
}
