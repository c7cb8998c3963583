using Zendria.Client.MatchScene.Control.Layout;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The statistics after a match, below the two scoreboards. In a wide window they stand at the left, and the team beside them.</summary>
internal static class StatsLayout
{
    /// <summary>How far from the left edge of a wide window the statistics reach, and where their middle is.</summary>
    public const float WideReach = Edge + Width, WideMiddle = Edge + Width / 2;

    /// <summary>Where the scoreboards are in a wide window.</summary>
    public const float WideTop = -28;

    private const int Rows = 6;
    private const float RowHeight = 68, Width = 692, Edge = 56;

    // The sides' colours come on top.
    private static readonly PanelStyle s_more = Theme.Panels.BarFill with { Upper = Color.White, Lower = Color.Hex(0xD8DAE4) };
    private static readonly PanelStyle s_less = s_more with { Upper = Color.White.WithAlpha(0.8f), Lower = Color.White.WithAlpha(0.72f), Gloss = 0, Rim = 0 };

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var panel = panels.AddPanel("Statistics", Theme.Panels.Card).Object;
        panel.WhenTurned(isWide => panel.Centered(isWide ? Anchor.TopLeft : Anchor.Top, isWide ? Edge : 0, isWide ? WideTop - ScoreboardLayout.Height - 18 : -322, Width, Rows * RowHeight + 36));
        match.statBars = [.. Enumerable.Range(0, Rows).Select(row => AddRow(panel, row))];
        match.statsPanel = panel.AddHiddenShutter();
    }

    private static MatchStatBar AddRow(SceneObject panel, int row)
    {
        var group = panel.AddGroup($"Row {row + 1}");
        return group.AddComponent<MatchStatBar>(bar =>
        {
            (bar.orangeFill, bar.greyFill) = (s_more, s_less);
            bar.lblTitle = group.AddLabel("Title", "", Theme.Texts.Strong).Row(4, 34, 110, 110);
            bar.lblLeftValue = group.AddLabel("Left", "", Theme.Texts.CardNumber, TextAlign.Left).Row(0, 40, 4, 400);
            bar.lblRightValue = group.AddLabel("Right", "", Theme.Texts.CardNumber, TextAlign.Right).Row(0, 40, 400, 4);
            var track = group.AddPanel("Track", Theme.Panels.Bar).Row(36, 26).Object;
            (bar.sliderLeft, bar.leftFill) = AddFill(track, "Left");
            (bar.sliderRight, bar.rightFill) = AddFill(track, "Right");
            // Grows from the other end.
            bar.sliderRight.Transform.LocalScale = new Vector3(-1, 1, 1);
        }).Row(14 + row * RowHeight, RowHeight, 28, 28);
    }

    private static (Slider Slider, Panel Fill) AddFill(SceneObject track, string name)
    {
        var way = track.AddGroup(name);
        way.Rect.Stretch(4, 4, 4, 4);
        var fill = way.AddPanel("Fill", s_less);
        return (way.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Object.Rect, false)), fill);
    }
}
