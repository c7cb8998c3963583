/*
 * Builds a light and a cross of arrows as two flat discs under one marker object, and moves them
 * from player to player by changing that object's parent. Build returns the marker hidden; Follow
 * attaches and shows it, ShowMoving switches the arrows, and ShowValid colours them green or red.
 * Both pictures are painted in code.
 */
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>Lies under the selected player, and tells where he may be put down while he is carried.</summary>
internal sealed class LineupMarker
{
    private static readonly Color s_valid = new(0, 1, 0), s_invalid = new(1, 0, 0);

    private readonly SceneObject _marker;
    private readonly MeshRenderer _moveIcon;

    private LineupMarker(SceneObject marker)
    {
        _marker = marker;
        // Different heights keep the discs out of one plane: with the 0.01 from Follow they lie
        // 0.012 and 0.03 above the player's origin.
        AddDisc("Light", 1.7f, 0.002f, PaintLight());
        _moveIcon = AddDisc("Move icon", 2.1f, 0.02f, PaintArrows());
        _moveIcon.Enabled = false;
        _marker.SetActive(false);
    }

    public static LineupMarker Build(SceneObject players) => new(players.AddChild("Selection marker"));

    public void Follow(PlayerManager view)
    {
        // As a child of the player's object the marker moves along with him, without an update per
        // frame.
        _marker.SetParent(view.Object, keepWorld: false);
        _marker.Transform.LocalPosition = new Vector3(0, 0.01f, 0);
        _marker.SetActive(true);
    }

    public void Hide() => _marker.SetActive(false);

    public void ShowMoving(bool moving)
    {
        _moveIcon.Enabled = moving;
        // Back to green at each switch, so a red left from the last carry does not show.
        ShowValid(true);
    }

    public void ShowValid(bool valid) => _moveIcon.Material.Color = valid ? s_valid : s_invalid;

    private MeshRenderer AddDisc(string name, float size, float height, Texture picture)
    {
        var disc = _marker.AddChild(name);
        disc.Transform.LocalPosition = new Vector3(0, height, 0);
        return disc.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(size, size), new Material(ShaderNames.Flat) { MainTexture = picture }));
    }

    private static PaintedTexture PaintLight() => PaintedTexture.Create("Light under a player", 128, 128, static canvas =>
    {
        using var light = Brush.Fill(SKColors.White);
        // The last colour has zero alpha, so the light fades out at radius 62, two pixels before
        // the picture's edge.
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(64, 64), 62, [new SKColor(0xB0FFF6B0), new SKColor(0x60FFE070), new SKColor(0x00FFE070)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(64, 64, 62, light);
    });

    // To all four sides.
    private static PaintedTexture PaintArrows() => PaintedTexture.Create("Move arrows", 256, 256, static canvas =>
    {
        using var arrow = Shapes.Svg("M128 6 L164 50 H92 Z").Softened(6);
        using var edge = Brush.Stroke(new SKColor(0xFF303030), 12);
        using var face = Brush.Fill(SKColors.White);
        for (var side = 0; side < 4; side++)
        {
            // The edge goes first: the face then covers its inner half, and 6 of the 12 stay
            // visible around the arrow.
            canvas.DrawPath(arrow, edge);
            canvas.DrawPath(arrow, face);
            // The turns add up around the centre, which puts the one upward arrow at 0, 90, 180
            // and 270 degrees.
            canvas.RotateDegrees(90, 128, 128);
        }
    });
}
