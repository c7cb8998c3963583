using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>Hops over the goal while the selected player can make one, or over the team mate who would get the ball instead.</summary>
internal sealed class ShotSign : Component
{
    private const float Height = 1, Hop = 0.35f, AboveKeeper = 1.1f, AboveMate = 1.75f;

    private static readonly Texture? s_arrow = DataWrangler.GetTexture("Pictures/markers/shoot"), s_warning = DataWrangler.GetTexture("Pictures/paths/lob-warning");

    public TileManager Tiles { get => Need(field); set; }

    public MeshRenderer Sign { get => Need(field); set; }

    protected override void OnFrame()
    {
        var blocker = Tiles.playerWrangler?.Get(Tiles.ShotBlocker);
        // The tutorial marks the place itself, and at a penalty each corner is as good as the other: an arrow would give advice.
        Sign.Enabled = (Tiles.BestShot != null || blocker != null) && MatchDirector.Instance is not { TutorialActive: true }
            && Tiles.myMatch is not { PenaltyMode: true };
        if (!Sign.Enabled || Camera.Current is not { } camera) return;
        (Sign.Material.MainTexture, Sign.Material.Color) = blocker == null ? (s_arrow, Color.White) : (s_warning, Theme.Colors.Sun);
        var place = blocker?.Transform.Position + new Vector3(0, AboveMate, 0)
            ?? Tiles.BestShot!.position + new Vector3(0, Height + (Tiles.BestShot.Occupant == TileOccupant.None ? 0 : AboveKeeper), 0);
        Transform.Position = place + new Vector3(0, Hop * MathF.Abs(MathF.Sin(4 * App.Clock.RealTime)), 0);
        Transform.Rotation = camera.FacingRotation;
    }
}
