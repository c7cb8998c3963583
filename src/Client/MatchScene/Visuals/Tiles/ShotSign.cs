using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>Hops over the goal while the selected player can make one.</summary>
internal sealed class ShotSign : Component
{
    private const float Height = 1, Hop = 0.35f, AboveKeeper = 1.1f;

    public TileManager Tiles { get => Need(field); set; }

    public MeshRenderer Sign { get => Need(field); set; }

    protected override void OnFrame()
    {
        // The tutorial marks the place itself.
        Sign.Enabled = Tiles.OffersShot && DoZiriVadeded.Instance is not { TutorialActive: true };
        if (!Sign.Enabled || Camera.Current is not { } camera || Tiles.BestShot is not { } tile) return;
        var height = Height + Hop * MathF.Abs(MathF.Sin(4 * App.Clock.RealTime)) + (tile.Occupant == TileOccupant.None ? 0 : AboveKeeper);
        Transform.Position = tile.position + new Vector3(0, height, 0);
        Transform.Rotation = camera.Transform.Rotation * Angles.About(Vector3.UnitX, -90);
    }
}
