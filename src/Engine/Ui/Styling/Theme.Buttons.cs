namespace Zendria.Engine.Ui.Styling;

public static partial class Theme
{
    /// <summary>Buttons by what they are for.</summary>
    public static class Buttons
    {
        /// <summary>The one thing to do next.</summary>
        public static readonly ButtonStyle Play = new(Colors.Grass, Colors.GrassDeep);
        /// <summary>The one button that a whole screen is about.</summary>
        public static readonly ButtonStyle Hero = new(Colors.Grass, Colors.GrassDeep, 34, 6, 11) { Text = Texts.Title with { LowerColor = null, Capitals = true } };
        /// <summary>Buying, opening, rewards.</summary>
        public static readonly ButtonStyle Prize = new(Colors.Sun, Colors.SunDeep);
        /// <summary>Everything else.</summary>
        public static readonly ButtonStyle Normal = new(Colors.Sky, Colors.SkyDeep);
        /// <summary>Leaving, deleting, refusing.</summary>
        public static readonly ButtonStyle Danger = new(Colors.Berry, Colors.BerryDeep);
        public static readonly ButtonStyle Special = new(Colors.Grape, Colors.GrapeDeep);
        /// <summary>White, for choices that shouldn't shout.</summary>
        public static readonly ButtonStyle Plain = new(Colors.Snow, Colors.Stone.Mix(Colors.Snow, 0.55f), 20) { Text = Texts.Strong };

        /// <summary>For buttons no larger than a fingertip.</summary>
        public static readonly ButtonStyle Small = new(Colors.Grass, Colors.GrassDeep, 18, 4, 4);

        public static readonly ButtonStyle Row = new(Panels.Row, Panels.RowChosen) { Text = Texts.Strong };
        public static readonly ButtonStyle RowChosen = new(Panels.RowChosen, Panels.RowChosen) { Text = Texts.Strong };
    }
}
