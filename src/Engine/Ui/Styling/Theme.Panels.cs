namespace Zendria.Engine.Ui.Styling;

public static partial class Theme
{
    public static class Panels
    {
        /// <summary>The big cream sheet that holds a screen's content.</summary>
        public static readonly PanelStyle Card = new(34, Colors.Cream, Colors.Cream.Mix(Colors.Sand, 0.55f))
        {
            Border = 5, BorderColor = Colors.Ink, Lip = 9, LipColor = Colors.Sand.Mix(Colors.Bark, 0.45f), Rim = 0.9f, Shadow = 14,
        };

        /// <summary>One row or tile on a card.</summary>
        public static readonly PanelStyle Row = new(22, Colors.Snow, Colors.Cream)
        {
            Border = 3, BorderColor = Colors.Sand.Mix(Colors.Bark, 0.35f), Lip = 5, LipColor = Colors.Sand, Rim = 1,
        };

        public static readonly PanelStyle RowChosen = Row with
        {
            Upper = Colors.Sun.Mix(Colors.Snow, 0.6f), Lower = Colors.Sun.Mix(Colors.Snow, 0.2f),
            BorderColor = Colors.SunDeep, LipColor = Colors.Sun.Mix(Colors.SunDeep, 0.6f),
        };

        /// <summary>A hollow in a card, for lists and fields.</summary>
        public static readonly PanelStyle Well = new(24, Colors.Sand.Mix(Colors.Bark, 0.12f), Colors.Sand)
        {
            Hollow = 0.3f,
        };

        /// <summary>The same in a coloured sheet.</summary>
        public static readonly PanelStyle Tray = new(24, Colors.SkyDeep.Mix(Colors.Ink, 0.42f), Colors.SkyDeep.Mix(Colors.Ink, 0.3f))
        {
            Hollow = 0.5f,
        };

        /// <summary>Dark glass over a scene: score, counters, hints.</summary>
        public static readonly PanelStyle Glass = new(26, Colors.Night.WithAlpha(0.86f), Colors.Ink.WithAlpha(0.9f))
        {
            Border = 4, BorderColor = Colors.Ink, Rim = 0.22f, Shadow = 8,
        };

        public static readonly PanelStyle Ribbon = new(26, Colors.Sky, Colors.SkyDeep)
        {
            Border = 5, BorderColor = Colors.Ink, Lip = 7, LipColor = Colors.SkyDeep.Mix(Colors.Ink, 0.4f), Gloss = 0.16f, Rim = 0.45f, Shadow = 8,
        };

        public static readonly PanelStyle Badge = new(40, Colors.Berry, Colors.BerryDeep)
        {
            Border = 4, BorderColor = Colors.Ink, Rim = 0.5f, Shadow = 4,
        };

        public static readonly PanelStyle Pill = new(40, Colors.Snow, Colors.Stone.Mix(Colors.Snow, 0.35f))
        {
            Border = 4, BorderColor = Colors.Ink, Rim = 1, Shadow = 5,
        };

        /// <summary>A faint ground for one of many things on the backdrop.</summary>
        public static readonly PanelStyle Tile = new(26, Colors.Night.WithAlpha(0.3f), Colors.Night.WithAlpha(0.42f));

        /// <summary>Track of a progress bar.</summary>
        public static readonly PanelStyle Bar = new(18, Colors.Ink.Mix(Colors.Night, 0.4f), Colors.Night)
        {
            Border = 4, BorderColor = Colors.Ink, Hollow = 0.5f,
        };

        public static readonly PanelStyle BarFill = new(14, Colors.Grass, Colors.GrassDeep) { Gloss = 0.3f, Rim = 0.5f };
    }
}
