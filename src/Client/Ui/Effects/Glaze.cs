namespace Zendria.Client.Ui.Effects;

/// <summary>Takes the edge off plain colours: light and shade that lie over them and never take their tint.</summary>
public static class Glaze
{
    /// <summary>Goes over the whole face of a panel, but not over its border.</summary>
    public static Panel AddGlaze(this Panel ground)
    {
        var edge = ground.Style.Border;
        var style = new PanelStyle(Math.Max(0, ground.Style.Radius - edge), Theme.Colors.Snow.WithAlpha(0.42f), Theme.Colors.Ink.WithAlpha(0.24f)) { Rim = 0.5f };
        var glaze = ground.Object.AddPanel("Glaze", style).Fill(edge, edge, edge, edge);
        glaze.CatchesPointer = false;
        return glaze;
    }
}
