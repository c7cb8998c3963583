/*
 * Switches between two scenes: an overview, where each stadium is filmed into a strip of the
 * screen, and a single stadium seen by a camera that follows the pointer. ShowAll and ShowOne
 * build them, and a Chooser in either listens for the keys and loads the other. Names writes the
 * tags over the strips. Nothing is kept from one scene to the next; the chosen index travels in
 * the closure given to Load.
 */
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Input;

namespace Zendria.Gallery.World;

/// <summary>The five stadiums one below the other. Keys 1 to 5 enter one, where the pointer turns the view; 0 leaves it.</summary>
internal sealed class StadiumsPage : IGalleryScene
{
    /// <summary>
    /// The size of one strip when five share a picture of 1080 by 1920.
    /// </summary>
    private const int Width = 1080, Height = 384;

    public string Name => "World/Stadiums";

    public void Build(Scene scene) => ShowAll(scene);

    private static void ShowAll(Scene scene)
    {
        var canvas = scene.AddRect("Interface");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Names>();
        canvas.AddComponent<Chooser>();
        for (var i = 0; i < StadiumLook.All.Count; i++)
        {
            StadiumBuilder.Build(scene, StadiumLook.All[i], FieldPlan.Default);
            SampleCheers.Add(scene);
            // Far enough apart that no camera sees its neighbour's stadium.
            var place = new Vector3(i * 200, 0, 0);
            // The builder works at the origin, and earlier stadiums have roots of the same names.
            // The last two are the pair just built, so this must run before the next stadium is
            // added.
            foreach (var part in scene.Roots.Where(static root => root.Name is "Pitch" or "Decorations").TakeLast(2)) part.Transform.Position = place;
            AddStrip(canvas, i, Photograph(scene, place));
        }
    }

    private static CameraTexture Photograph(Scene scene, Vector3 place)
    {
        var picture = new CameraTexture(Width, Height);
        SampleCamera.Add(scene, place + new Vector3(0, 1.3f, 8), pitch: 12, distance: 13, fieldOfView: 25).Target = picture;
        return picture;
    }

    private static void AddStrip(SceneObject canvas, int number, Texture picture)
    {
        var strip = canvas.AddChild("Strip");
        // Strips are counted from the top while anchors are counted from the bottom: of five,
        // number 0 takes 0.8 to 1. The lower offset of 3 leaves a gap between neighbours.
        var count = StadiumLook.All.Count;
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax) = (new Vector2(0, 1 - (number + 1f) / count), new Vector2(1, 1 - (float)number / count));
        (strip.Rect.OffsetMin, strip.Rect.OffsetMax) = (new Vector2(0, 3), Vector2.Zero);
        strip.AddComponent<RawImage>(image => image.Texture = picture);
    }

    private static void ShowOne(Scene scene, int look)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[look], FieldPlan.Default);
        SampleCheers.Add(scene);
        // The Chooser sits on the camera's object, so its parent is the rig and the view can turn.
        // The pitch given here only holds until the Chooser's first frame.
        SampleCamera.Add(scene, Vector3.Zero, pitch: 24, distance: 16).Object.AddComponent<Chooser>();
    }

    private sealed class Chooser : Component
    {
        protected override void OnFrame()
        {
            var pointer = App.Input.PointerPosition / App.Graphics.Size;
            // In the overview the Chooser sits on the canvas, which has no parent, so nothing
            // turns. Otherwise the pointer gives a pitch from 10 to 70 and a yaw from -180 to 180;
            // the middle of the window means 40 and 0.
            if (Object.Parent is { } rig) rig.Transform.LocalAngles = new Vector3(10 + 60 * pointer.Y, 360 * pointer.X - 180, 0);
            if (App.Input.WasPressed(Key.Digit0)) App.Scenes.Load(ShowAll);
            for (var look = 0; look < StadiumLook.All.Count; look++)
            {
                // A copy for each round, because the closure would otherwise share the loop's
                // variable and could see it after it has moved on.
                var chosen = look;
                // Counts on the digit keys having consecutive values: key 1 opens look 0.
                if (App.Input.WasPressed(Key.Digit1 + look)) App.Scenes.Load(scene => ShowOne(scene, chosen));
            }
        }
    }

    private sealed class Names : LayerComponent
    {
        public override void Draw(SKCanvas canvas, int width, int height)
        {
            var step = (float)height / StadiumLook.All.Count;
            using var plate = new SKPaint { Color = new SKColor(0xD01B2145), IsAntialias = true };
            for (var i = 0; i < StadiumLook.All.Count; i++)
            {
                var name = StadiumLook.All[i].Tag;
                // The plate ends 12 above the lower edge of its strip. Its width is estimated at
                // 10 per letter plus 10 on either side, so a tag of six letters gets 80.
                canvas.DrawRoundRect(10, (i + 1) * step - 44, name.Length * 10 + 20, 32, 10, 10, plate);
                PlainText.Draw(canvas, name, 20, (i + 1) * step - 22, 19);
            }
        }
    }
}
