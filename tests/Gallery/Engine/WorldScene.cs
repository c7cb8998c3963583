/*
 * Draws a small 3D scene and a half-transparent flat layer over it in the same picture. Build sets
 * up the camera, the light, a ground plane and four balls whose colours tell the axes apart. All
 * the shapes come from AddShape; AddRemapped then gives its ball a material of its own. Labels is
 * drawn flat and darkens a strip at the top and the lower left quarter.
 */
using SkiaSharp;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Engine;

/// <summary>Both ways of drawing in one window: the 3D scene, and flat layers over it that half cover it.</summary>
internal sealed class WorldScene : IGalleryScene
{
    public string Name => "Engine/World";

    public void Build(Scene scene)
    {
        var eye = scene.Add("camera").AddComponent<Camera>(camera => camera.Background = Color.Hex(0x9CC8F0)).Transform;
        eye.Position = new Vector3(0, 9, -12);
        // The direction depends on where the camera stands, so the position is set first. From 9
        // up and 12 back, it looks down by about 37 degrees.
        eye.LookAt(Vector3.Zero);
        scene.Add("light").AddComponent<SceneLight>();
        AddShape(scene, MeshShapes.Plane, Vector3.Zero, Color.Hex(0x4FA64A));
        // White marks the origin, red lies along +x and blue along +z. The text in Labels says the
        // same, so change them together.
        AddShape(scene, MeshShapes.Ball(0.8f), new Vector3(0, 0.8f, 0), Color.White);
        AddShape(scene, MeshShapes.Ball(0.8f), new Vector3(2, 0.8f, 0), Color.Hex(0xD83A3A));
        AddShape(scene, MeshShapes.Ball(0.8f), new Vector3(0, 0.8f, 3), Color.Hex(0x3A62D8));
        AddRemapped(scene);
        scene.Add("labels").AddComponent<Labels>();
    }

    /// <summary>A mask of three stripes, worn in yellow, green and black.</summary>
    private static void AddRemapped(Scene scene)
    {
        var mask = new PixelTexture(96, 8);
        // Stripes are 8 pixels wide: x from 0 to 7 is red, 8 to 15 green, 16 to 23 blue, then red
        // again. That makes four rounds over the 96 pixels.
        mask.Paint(static (x, _) => (x / 8 % 3) switch { 0 => new(1, 0, 0), 1 => new(0, 1, 0), _ => new(0, 0, 1) });
        // The chain gives the new material to the renderer and to the variable. It replaces the
        // one that AddShape coloured, so the white passed here doesn't show.
        var material = AddShape(scene, MeshShapes.Ball(0.8f), new Vector3(-2, 0.8f, 0), Color.White).Material = new Material(ShaderNames.Remap) { MainTexture = mask };
        // Each colour stands in for one pure channel of the mask: red stripes turn yellow, green
        // ones a darker green, blue ones nearly black.
        material.SetColor("_RemapR", Color.Hex(0xFFD447));
        material.SetColor("_RemapG", Color.Hex(0x2E9E4F));
        material.SetColor("_RemapB", Color.Hex(0x202020));
    }

    /// <summary>
    /// Returns the renderer so that a caller can still change its material.
    /// </summary>
    private static MeshRenderer AddShape(Scene scene, Mesh mesh, Vector3 position, Color color)
    {
        var shape = scene.Add("shape");
        shape.Transform.Position = position;
        return shape.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material.Color = color;
        });
    }

    private sealed class Labels : LayerComponent
    {
        public override void Draw(SKCanvas canvas, int width, int height)
        {
            // An alpha of 120 out of 255 lets about half of the 3D scene through.
            using var shade = new SKPaint { Color = new SKColor(0, 0, 0, 120) };
            canvas.DrawRect(0, 0, width, 60, shade);
            PlainText.Draw(canvas, "+x is red, to the right; +z is blue, further off", 20, 38);
            canvas.DrawRect(0, height / 2f, width / 2f, height / 2f, shade);
        }
    }
}
