using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

public sealed partial class GroundTileData : Component
{
    /// <summary>All main icons run through the colours: a power-up is armed.</summary>
    public static bool rainbow { get; set; }
}
