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
    private const float PictureLength = 9.6f;
    private static readonly string[] Cheers = ["GO TEAM!", "FAIR PLAY", "BIG MATCH", "KICK OFF"];

    public static void Build(SceneObject parent, StadiumLook look, float halfWidth, float halfLength)
    {
        var builder = new MeshBuilder();
        AddSide(builder, 0, halfWidth, halfLength);
        AddSide(builder, 180, halfWidth, halfLength);
        AddSide(builder, 90, halfLength, halfWidth);
        AddSide(builder, -90, halfLength, halfWidth);
        parent.AddChild("Boards").AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = builder.ToMesh();
            renderer.Material = new Material(ShaderNames.Painted) { MainTexture = Paint(look) };
        });
    }

    /// <summary>One side, seen from the field when looking along the angle.</summary>
    private static void AddSide(MeshBuilder builder, float angle, float half, float distance)
    {
        var turn = Angles.About(Vector3.UnitY, angle);
        Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, distance + z), turn);
        builder.Color = new Vector4(1, 1, 1, 0.95f);
        builder.AddQuad(At(-half, 0, 0), At(half, 0, 0), At(half, Height, Lean), At(-half, Height, Lean), half * 2 / PictureLength);
        builder.Color = new Vector4(1.1f, 1.1f, 1.1f, 1);
        builder.AddQuad(At(-half, Height, Lean), At(half, Height, Lean), At(half, Height, Lean + Thickness), At(-half, Height, Lean + Thickness), 0, 0);
        builder.Color = new Vector4(0.5f, 0.5f, 0.6f, 0.7f);
        builder.AddQuad(At(half, 0, Lean + Thickness), At(-half, 0, Lean + Thickness), At(-half, Height, Lean + Thickness), At(half, Height, Lean + Thickness), 0, 0);
    }

    private static PaintedTexture Paint(StadiumLook look)
    {
        const int Width = 512;
        const int Size = 132;
        var texture = new PaintedTexture(Width * Cheers.Length, Size);
        Color[] colors = [look.Boards, Color.Hex(0xF2A022), Color.Lerp(look.Boards, Color.Hex(0x1FA06A), 0.7f), Color.Hex(0xE2434B)];
        var style = new TextStyle(FontFace.Display, 82, Color.White) { Outline = 0.07f, OutlineColor = Color.Hex(0x1B2145, 0.55f) };
        texture.Paint(canvas =>
        {
            for (var i = 0; i < Cheers.Length; i++)
            {
                var box = SKRect.Create(i * Width, 0, Width, Size);
                using var ground = Brush.Shade(0, Size, Color.Lerp(colors[i], Color.White, 0.12f).ToSkia(), Color.Lerp(colors[i], Color.Black, 0.12f).ToSkia());
                canvas.DrawRect(box, ground);
                using var star = Shapes.Star(box.Left + 46, Size / 2f, 30, 14, 4);
                using var white = Brush.Fill(SKColors.White);
                canvas.DrawPath(star, white);
                var text = new TextBlock();
                box.Left += 86;
                box.Right -= 14;
                text.Fit(Cheers[i], style, box.Width, box.Height, wrap: false, smallest: 40);
                TextPainter.Paint(canvas, text, style, box, TextAlign.Center);
            }
        });
        return texture;
    }
}
