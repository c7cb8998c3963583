using System.Numerics;
using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>The boards around the pitch, leaning back a little so that their cheers read well from above.</summary>
internal static class BoardBuilder
{
    private const float Height = 0.62f;
    private const float Lean = 0.16f;
    private const float Thickness = 0.12f;
    private const int PictureWidth = 640;
    private const int PictureHeight = 128;

    public static void Build(SceneObject parent, StadiumLook look, float halfWidth, float halfLength)
    {
        var texture = Paint(look);
        var builder = new MeshBuilder();
        var strip = Height * texture.Width / PictureHeight;
        AddSide(builder, 0, halfWidth, halfLength, strip);
        AddSide(builder, 180, halfWidth, halfLength, strip);
        AddSide(builder, 90, halfLength, halfWidth, strip);
        AddSide(builder, -90, halfLength, halfWidth, strip);
        parent.AddChild("Boards").AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = builder.ToMesh();
            renderer.Material = new Material(ShaderNames.Painted) { MainTexture = texture };
        });
    }

    /// <summary>One side, seen from the field when looking along the angle.</summary>
    private static void AddSide(MeshBuilder builder, float angle, float half, float distance, float strip)
    {
        var turn = Angles.About(Vector3.UnitY, angle);
        Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, distance + z), turn);
        builder.Color = new Vector4(1, 1, 1, 0.95f);
        builder.AddQuad(At(-half, 0, 0), At(half, 0, 0), At(half, Height, Lean), At(-half, Height, Lean), half * 2 / strip);
        builder.Color = new Vector4(1.1f, 1.1f, 1.1f, 1);
        builder.AddQuad(At(-half, Height, Lean), At(half, Height, Lean), At(half, Height, Lean + Thickness), At(-half, Height, Lean + Thickness), 0, 0);
        builder.Color = new Vector4(0.5f, 0.5f, 0.6f, 0.7f);
        builder.AddQuad(At(half, 0, Lean + Thickness), At(-half, 0, Lean + Thickness), At(-half, Height, Lean + Thickness), At(half, Height, Lean + Thickness), 0, 0);
    }

    /// <summary>All sponsors side by side; each stadium begins with another one.</summary>
    private static PaintedTexture Paint(StadiumLook look)
    {
        var files = Directory.GetFiles(ModelShelf.PathOf("Models/Boards"), "*.png").Order(StringComparer.Ordinal).ToArray();
        var first = look.StandRows + look.Tag.Length;
        var texture = new PaintedTexture(PictureWidth * files.Length, PictureHeight);
        texture.Paint(canvas =>
        {
            for (var i = 0; i < files.Length; i++)
            {
                using var picture = SKImage.FromEncodedData(files[(i + first) % files.Length]);
                canvas.DrawImage(picture, i * PictureWidth, 0, SKSamplingOptions.Default);
            }
        });
        return texture;
    }
}
