using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The controls of a match that is watched from a file.</summary>
internal static class ReplayLayout
{
    public static void Build(SceneObject controls, MatchDirector match)
    {
        var bar = controls.AddPanel("Bar", Theme.Panels.Glass).Object;
        match.seekBar = bar.AddSlider("Turn", 0, 1, 0, _ => match.OnReplaySeek());
        bar.AddCustomButton(IconSet.Back, Theme.Buttons.Plain, match.OnManualLeave).At(Anchor.BottomLeft, 16, 14, 88, 84);
        match.playTurnButton = bar.AddCustomButton("Play", "", Theme.Buttons.Play, match.OnReplayPlayOneTurn, IconSet.Play);
        // One row where there is room: the pitch reaches far down in a wide window.
        bar.WhenTurned(isWide =>
        {
            bar.Centered(Anchor.Bottom, 0, 16, isWide ? 1240 : 688, isWide ? 112 : 184);
            match.seekBar.At(isWide ? Anchor.Left : Anchor.Top, isWide ? 140 : 0, isWide ? 0 : -10, 620, 70);
            match.playTurnButton.At(Anchor.BottomRight, -16, 14, isWide ? 430 : 552, 84);
        });
        controls.SetActive(false);
    }
}
