namespace Zendria.Engine.Ui.Styling;

/// <summary>Buttons by what they are for.</summary>
public static class ButtonStyles
{
    /// <summary>The one thing to do next.</summary>
    public static readonly ButtonStyle Play = new(Palette.Grass, Palette.GrassDeep);
    /// <summary>Buying, opening, rewards.</summary>
    public static readonly ButtonStyle Prize = new(Palette.Sun, Palette.SunDeep);
    /// <summary>Everything else.</summary>
    public static readonly ButtonStyle Normal = new(Palette.Sky, Palette.SkyDeep);
    /// <summary>Leaving, deleting, refusing.</summary>
    public static readonly ButtonStyle Danger = new(Palette.Berry, Palette.BerryDeep);
    public static readonly ButtonStyle Special = new(Palette.Grape, Palette.GrapeDeep);
    /// <summary>White, for choices that shouldn't shout.</summary>
    public static readonly ButtonStyle Plain = new(Palette.Snow, Palette.Stone.Mix(Palette.Snow, 0.55f), 20) { Text = TextStyles.Strong };

    public static readonly ButtonStyle Row = new(Panels.Row, Panels.RowChosen) { Text = TextStyles.Strong };
    public static readonly ButtonStyle RowChosen = new(Panels.RowChosen, Panels.RowChosen) { Text = TextStyles.Strong };
}
