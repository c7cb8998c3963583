using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>
/// Stands for an offered tile whose middle somebody hides, and looks out over his head. A press on it means the tile.
/// </summary>
public sealed class TileBadge : Component
{
    // A tile's planes have ten units. It is reached a little beyond its picture.
    private const float Size = 4.2f, Reach = 2.6f;

    // What a player hides to either side, and how far the badge gives way to his head.
    private const float HalfWidth = 0.28f, LongestWay = 0.35f;

    // Whoever sways at the edge of the tile's middle doesn't make it flicker.
    private const float Sway = 0.04f;

    // Whoever may stay where he is has the badge before him, and so has the goalkeeper who awaits a penalty.
    private const float BeforeFeet = 0.3f;

    public GroundTileData Tile { get => Need(field); set; }

    public MeshRenderer Picture { get => Need(field); set; }

    public static TileBadge Add(SceneObject plane, GroundTileData tile)
    {
        var badge = plane.AddChild("Badge");
        var picture = badge.AddComponent<MeshRenderer>(static picture =>
        {
            (picture.Mesh, picture.Material) = (MeshShapes.Level(Size, Size), new Material(ShaderNames.Flat));
            picture.Material.SetFloat(Renderer.ThroughSolids, 1);
        });
        badge.AddComponent<CapsuleCollider>(static ball => (ball.Radius, ball.Height) = (Reach, 0));
        badge.SetActive(false);
        return badge.AddComponent<TileBadge>(component => (component.Tile, component.Picture) = (tile, picture));
    }

    public void Show(PlayerManager?[] players, Camera camera)
    {
        var eye = camera.Transform.Position;
        var way = (Tile.position - eye) with { Y = 0 };
        var ahead = Vector3.Normalize(way);
        float? shift = !Tile.IsOffered ? null : Tile.Occupant switch
        {
            TileOccupant.None => FindWayOut(players, eye, way.Length(), ahead),
            TileOccupant.Himself => -BeforeFeet,
            TileOccupant.Opponent when MatchDirector.match.PenaltyMode => -BeforeFeet,
            // He looks out himself.
            _ => null,
        };
        Object.SetActive(shift != null);
        if (shift is not { } found) return;
        Transform.Position = Tile.position + found * ahead;
        Transform.Rotation = camera.FacingRotation;
    }

    private float? FindWayOut(PlayerManager?[] players, Vector3 eye, float distance, Vector3 ahead)
    {
        if (SightLines.FindHider(players, eye, Tile.position, Object.ActiveSelf ? HalfWidth + Sway : HalfWidth) is not { } hider) return null;
        var seenBehindHim = Vector3.Dot(hider.Transform.Position - eye, ahead) * eye.Y / (eye.Y - PlayerManager.BodyHeight);
        return Math.Clamp(seenBehindHim - distance, 0, LongestWay);
    }
}
