namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>What an offered tile is good for, beyond its icon.</summary>
internal enum TileMeaning
{
    Usual,

    /// <summary>Nothing: a lesson speaks of the tile.</summary>
    Subject,

    /// <summary>A ball that gets here is a goal.</summary>
    Shot,

    /// <summary>Where the goalkeeper awaits a penalty.</summary>
    Dive,

    /// <summary>A power-up is armed. Without it this could be done as well.</summary>
    Armed,

    /// <summary>Only the armed power-up makes it possible.</summary>
    Added,
}
