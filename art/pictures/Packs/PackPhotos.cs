/*
 * Renders one bag in a window that isn't shown and saves a picture of it for each entry of the
 * pack list. Take starts the host and registers the system, whose constructor builds the stage
 * with light, camera and bag. From then on AfterFrame drives everything: it dresses the bag, lets
 * frames pass, saves the camera's image and moves on, until the last pack ends the run.
 */
using System.Numerics;
using SkiaSharp;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Core.Records.Possessions;
using Zendria.Engine;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Hosting;
using Zendria.Engine.Time;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Packs;

/// <summary>Photographs the bag of every kind of pack, as it stands on the stage where it is opened.</summary>
internal sealed class PackPhotos : IFrameSystem
{
    /// <summary>
    /// The film has twice the picture's size, which matches the doubled canvas of
    /// PictureFile.Paint: one film pixel falls on one canvas pixel before the halving.
    /// </summary>
    private const int Size = 256, FilmSize = 2 * Size, Outline = 6;

    private static readonly (CardPackType Type, string Name)[] s_packs =
    [
        (CardPackType.Regular, "bronze"), (CardPackType.Rare, "silver"), (CardPackType.Legendary, "gold"), (CardPackType.Unknown, "plain"),
    ];

    private readonly GameApp _app;
    private readonly string _folder;
    private Camera? _camera;
    private PrizeObject? _bag;
    private int _taken;
    private int _waits;

    private PackPhotos(GameApp app, string folder)
    {
        (_app, _folder) = (app, folder);
        app.Scenes.Load(scene =>
        {
            var stage = scene.Add("Stage");
            PrizeObject.Light(stage);
            var eye = stage.AddChild("Camera");
            (eye.Transform.LocalPosition, eye.Transform.LocalAngles) = (new Vector3(-2.2f, 3.6f, -11), new Vector3(12, 11, 0));
            _camera = eye.AddComponent<Camera>(static camera =>
                (camera.Target, camera.FieldOfView, camera.Background) = (new CameraTexture(FilmSize, FilmSize), 16.2f, Color.Clear));
            _bag = PrizeObject.Add(stage, "bag");
        });
    }

    public static void Take(string folder)
    {
        using var host = new WindowHost(new WindowOptions("Zendria Packs") { Size = (360, 640), IsUnseen = true, Time = new ManualTime() });
        host.App.System(app => new PackPhotos(app, folder));
        host.Run();
    }

    public void BeforeFrame() { }

    // A change of clothes takes some frames to be seen.
    public void AfterFrame()
    {
        // Works in rounds of ten calls. The first, with the counter at 0, 10 or 20, changes the
        // cloth; the tenth brings the counter to a multiple of ten and goes on to save. The
        // increment sits between the two tests, so they can't both hold in one call.
        if (_waits++ % 10 == 0) _bag?.WearCloth(s_packs[_taken].Type);
        if (_waits % 10 > 0) return;
        Save($"{s_packs[_taken].Name}.png");
        if (++_taken == s_packs.Length) _app.Quit();
    }

    /// <summary>With the thick dark outline of the interface's icons.</summary>
    private void Save(string name)
    {
        using var photo = new SKBitmap(new SKImageInfo(FilmSize, FilmSize, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        _camera?.Target?.CopyPixels(photo.GetPixelSpan());
        using var outline = new SKPaint();
        // SrcIn paints the photo's shape in ink and keeps its alpha; the dilation then widens that
        // silhouette on every side.
        outline.ImageFilter = SKImageFilter.CreateDilate(Outline, Outline, SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(IconBrush.Ink, SKBlendMode.SrcIn)));
        using var picture = PictureFile.Paint(Size, Size, canvas =>
        {
            // The silhouette goes down first and the photo on top, so ink stays visible only
            // around the bag.
            canvas.DrawReduced(photo, SKRect.Create(Size, Size), outline);
            canvas.DrawReduced(photo, SKRect.Create(Size, Size));
        });
        PictureFile.Save(picture, Path.Combine(_folder, name));
    }
}
