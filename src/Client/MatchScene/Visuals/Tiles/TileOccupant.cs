namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>Who stands on an offered tile, seen from the player whom it is offered to.</summary>
internal enum TileOccupant
{
    None,

    /// <summary>He may stay.</summary>
    Himself,
    Mate,
    Opponent,
}
