using SkiaSharp;
using Zendria.Client.Figures;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Kits;

/// <summary>A bright wall with beams of light, and a stand for every figure.</summary>
internal static class FigureStage
{
    private const float Distance = 9, Wall = 4;

    /// <summary>So high that nothing counts as a marker on the ground, which would be painted before the wall.</summary>
    private const float Floor = 10;

    private static readonly Lazy<Texture> s_wall = new(static () => Paint(1024, PaintWall));
    private static readonly Lazy<Texture> s_stand = new(static () => Paint(256, PaintStand));

    /// <summary>Shows so much of the stage's height, a little from above. Figures belong below the returned object.</summary>
    public static SceneObject Build(Scene scene, float height)
    {
        var stage = scene.Add("Stage");
        stage.Transform.LocalPosition = new Vector3(0, Floor, 0);
        var rig = stage.AddChild("Rig");
        rig.Transform.LocalAngles = new Vector3(9, 0, 0);
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -Distance);
        eye.AddComponent<Camera>(view => view.FieldOfView = 2 * MathF.Atan(height / 2 / Distance) * 180 / MathF.PI);
        var wall = rig.AddChild("Wall");
        (wall.Transform.LocalPosition, wall.Transform.LocalAngles) = (new Vector3(0, 0, Wall), new Vector3(-90, 0, 0));
        var size = height * (Distance + Wall) / Distance;
        Show(wall, MeshShapes.Level(size, size), s_wall.Value);
        return stage;
    }

    /// <summary>A figure that stands on the given place and looks at the camera, but for the given turn.</summary>
    public static KitFigure AddFigure(SceneObject stage, Vector3 place, float turn)
    {
        var stand = stage.AddChild("Stand");
        stand.Transform.LocalPosition = place;
        Show(stand, MeshShapes.Level(0.54f, 0.54f), s_stand.Value);
        var figure = stand.AddChild("Figure");
        figure.Transform.LocalAngles = new Vector3(0, 180 + turn, 0);
        return figure.AddComponent<KitFigure>();
    }

    private static void Show(SceneObject target, Mesh mesh, Texture picture) => target.AddComponent<MeshRenderer>(renderer =>
        (renderer.Mesh, renderer.Material) = (mesh, new Material(ShaderNames.Flat) { MainTexture = picture }));

    private static PaintedTexture Paint(int size, Action<SKCanvas, float> paint)
    {
        var picture = new PaintedTexture(size, size);
        picture.Paint(canvas => paint(canvas, size));
        return picture;
    }

    private static void PaintWall(SKCanvas canvas, float size) =>
        Sunburst.Paint(canvas, SKRect.Create(size, size), Color.Hex(0x9FE0FF), Color.Hex(0x3D8FEA));

    private static void PaintStand(SKCanvas canvas, float size)
    {
        var middle = size / 2;
        using var top = Brush.Fill(new SKColor(0x66FFFFFF));
        canvas.DrawCircle(middle, middle, middle * 0.92f, top);
        using var rim = Brush.Stroke(SKColors.White, 9);
        canvas.DrawCircle(middle, middle, middle * 0.92f, rim);
        using var shade = Brush.Fill(new SKColor(0x90123A78), 14);
        canvas.DrawOval(middle, middle, middle * 0.5f, middle * 0.36f, shade);
    }
}
