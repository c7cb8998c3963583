/*
 * Rings the field with four leaning boards that share one long sponsor picture, and gives them
 * plain coloured tops and backs. Build gathers the picture quads in one mesh and the frames in
 * another, so each needs just one renderer. AddSide places a side by building it at a distance
 * along +z and turning it about the vertical axis. A stadium with floodlights also gets two
 * slanting gleams, which a PathRunnerAnimator takes over.
 */
using SkiaSharp;
using Zendria.Client.Figures;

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
        var (builder, frames) = (new MeshBuilder(), new MeshBuilder());
        // The picture's length in world units at board height: each sponsor takes 0.62 * 640 / 128
        // = 3.1, so four make 12.4.
        var strip = Height * texture.Width / PictureHeight;
        var frame = Color.Lerp(look.Seats, Color.Black, 0.3f);
        AddSide(builder, frames, 0, halfWidth, halfLength, strip, frame);
        AddSide(builder, frames, 180, halfWidth, halfLength, strip, frame);
        // A quarter turn swaps the measures: these sides are as long as the field and stand half
        // its width away.
        AddSide(builder, frames, 90, halfLength, halfWidth, strip, frame);
        AddSide(builder, frames, -90, halfLength, halfWidth, strip, frame);
        Show(parent, "Boards", builder, texture);
        Show(parent, "Board frames", frames, null);
        // Under floodlights they shine.
        if (look.Corner != "Floodlight") return;
        parent.AddComponent<PathRunnerAnimator>(gleams =>
            (gleams.runner0, gleams.runner1, gleams.speed) = (AddGleam(parent, 0, halfLength), AddGleam(parent, 180, halfLength), 0.05f));
    }

    private static SceneObject AddGleam(SceneObject parent, float angle, float distance)
    {
        const float width = 0.5f, slant = 0.25f, gap = 0.01f;
        var side = parent.AddChild("Gleam");
        side.Transform.LocalRotation = Angles.About(Vector3.UnitY, angle);
        var gleam = side.AddChild("Light");
        // Stands 0.01 nearer to the field than the board, as surfaces in the same place would
        // flicker.
        gleam.Transform.LocalPosition = new Vector3(0, 0, distance - gap);
        gleam.AddComponent<MeshRenderer>(static renderer =>
        {
            renderer.Mesh = new MeshBuilder().AddQuad(
                new(-width, 0, 0), new(0, 0, 0), new(slant, Height, Lean), new(slant - width, Height, Lean)).ToMesh();
            renderer.Material = new Material(ShaderNames.Glow) { Color = Color.White.WithAlpha(0.35f) };
        });
        // The inner object is returned, not the turned one: its local x runs along the board
        // whichever way the side faces.
        return gleam;
    }

    private static void Show(SceneObject parent, string name, MeshBuilder builder, Texture? texture) =>
        parent.AddChild(name).AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (builder.ToMesh(), new Material(ShaderNames.Painted) { MainTexture = texture }));

    /// <summary>One side, seen from the field when looking along the angle.</summary>
    private static void AddSide(MeshBuilder builder, MeshBuilder frames, float angle, float half, float distance, float strip, Color frame)
    {
        var turn = Angles.About(Vector3.UnitY, angle);
        Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, distance + z), turn);
        builder.Color = new Vector4(1, 1, 1, 0.95f);
        // The last argument is how often the strip fits into this side, so sponsors keep their
        // proportions on long and short sides alike.
        builder.AddQuad(At(-half, 0, 0), At(half, 0, 0), At(half, Height, Lean), At(-half, Height, Lean), half * 2 / strip);
        frames.Color = new Vector4(frame.R, frame.G, frame.B, 1);
        frames.AddQuad(At(-half, Height, Lean), At(half, Height, Lean), At(half, Height, Lean + Thickness), At(-half, Height, Lean + Thickness));
        frames.Color = new Vector4(frame.R * 0.7f, frame.G * 0.7f, frame.B * 0.7f, 0.8f);
        // Runs from +half to -half, against the order of the front, so that it faces away from the
        // field.
        frames.AddQuad(At(half, 0, Lean + Thickness), At(-half, 0, Lean + Thickness), At(-half, Height, Lean + Thickness), At(half, Height, Lean + Thickness));
    }

    /// <summary>All sponsors side by side; each stadium begins with another one.</summary>
    private static PaintedTexture Paint(StadiumLook look)
    {
        // The file system promises no order, so the names are sorted to give the same sequence
        // everywhere.
        var files = Directory.GetFiles(ModelShelf.PathOf("Models/Boards"), "*.png").Order(StringComparer.Ordinal).ToArray();
        // Only the remainder by the number of files counts: 3 rows and a tag of 4 letters give 7,
        // so with five files the strip starts at index 2 and goes on with 3, 4, 0 and 1.
        var first = look.StandRows + look.Tag.Length;
        var texture = new PaintedTexture(PictureWidth * files.Length, PictureHeight) { IsForScene = true };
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
