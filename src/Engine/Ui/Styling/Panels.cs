/*
 * Builds shared panel looks once from Palette colours; ButtonStyles makes its row buttons from two
 * of them. The styles are records with init-only properties, so a variant is made with a copy and
 * leaves its source alone. Static fields are set from top to bottom, so a style must stand below
 * the one it copies.
 */
using Zendria.Engine.Graphics;

namespace Zendria.Engine.Ui.Styling;

public static class Panels
{
    /// <summary>The big cream sheet that holds a screen's content.</summary>
    public static readonly PanelStyle Card = new(34, Palette.Cream, Palette.Cream.Mix(Palette.Sand, 0.55f))
    {
        Border = 5, BorderColor = Palette.Ink, Lip = 9, LipColor = Palette.Sand.Mix(Palette.Bark, 0.45f), Rim = 0.9f, Shadow = 14,
    };

    /// <summary>One row or tile on a card.</summary>
    public static readonly PanelStyle Row = new(22, Palette.Snow, Palette.Cream)
    {
        Border = 3, BorderColor = Palette.Sand.Mix(Palette.Bark, 0.35f), Lip = 5, LipColor = Palette.Sand, Rim = 1,
    };

    /// <summary>
    /// Changes only colours. Radius, border and lip stay those of Row, so a row keeps its shape
    /// when it is chosen.
    /// </summary>
    public static readonly PanelStyle RowChosen = Row with
    {
        Upper = Palette.Sun.Mix(Palette.Snow, 0.6f), Lower = Palette.Sun.Mix(Palette.Snow, 0.2f),
        BorderColor = Palette.SunDeep, LipColor = Palette.Sun.Mix(Palette.SunDeep, 0.6f),
    };

    /// <summary>A hollow in a card, for lists and fields.</summary>
    public static readonly PanelStyle Well = new(24, Palette.Sand.Mix(Palette.Bark, 0.12f), Palette.Sand)
    {
        Hollow = 0.3f,
    };

    /// <summary>Dark glass over a scene: score, counters, hints.</summary>
    public static readonly PanelStyle Glass = new(26, Palette.Night.WithAlpha(0.86f), Palette.Ink.WithAlpha(0.9f))
    {
        Border = 4, BorderColor = Palette.Ink, Rim = 0.22f, Shadow = 8,
    };

    /// <summary>
    /// The gloss shows only while the face is lower than 160, the limit in PanelStyle.
    /// </summary>
    public static readonly PanelStyle Ribbon = new(26, Palette.Sky, Palette.SkyDeep)
    {
        Border = 5, BorderColor = Palette.Ink, Lip = 7, LipColor = Palette.SkyDeep.Mix(Palette.Ink, 0.4f), Gloss = 0.16f, Rim = 0.45f, Shadow = 8,
    };

    /// <summary>
    /// Paint cuts the radius to half the shorter side, so up to a height of 80 the ends are fully
    /// round.
    /// </summary>
    public static readonly PanelStyle Badge = new(40, Palette.Berry, Palette.BerryDeep)
    {
        Border = 4, BorderColor = Palette.Ink, Rim = 0.5f, Shadow = 4,
    };

    public static readonly PanelStyle Pill = new(40, Palette.Snow, Palette.Stone.Mix(Palette.Snow, 0.35f))
    {
        Border = 4, BorderColor = Palette.Ink, Rim = 1, Shadow = 5,
    };
}
