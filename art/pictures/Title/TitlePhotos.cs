/*
 * Runs the title scene in an unseen window, photographs it three times and hands the pictures to
 * TitleArt. Take starts the host, which calls AfterFrame; that waits until the heroes pose, then
 * for each layer switches the scene, lets frames pass and copies the film. The number of photos
 * taken so far is also the index of the next layer. After the last one it paints and quits.
 */
using SkiaSharp;
using Zendria.Engine;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Hosting;
using Zendria.Engine.Time;

namespace Zendria.Pictures.Title;

/// <summary>Photographs the game's title picture in layers: everything, the arena alone, the actors alone.</summary>
internal sealed class TitlePhotos : IFrameSystem, IDisposable
{
    private const int Width = 2 * TitleArt.Width, Height = 2 * TitleArt.Size;
    private const int StepsToSettle = 12;

    /// <summary>
    /// The order has to match the parameters of TitleArt.Paint: all, arena, actors.
    /// </summary>
    private static readonly (bool Arena, bool Actors)[] s_layers = [(true, true), (true, false), (false, true)];

    private readonly GameApp _app;
    private readonly string _folder;
    private readonly List<SKBitmap> _photos = [];
    private readonly CameraTexture _film = new(Width, Height);
    private TitleScene? _scene;
    private int _steps;

    private TitlePhotos(GameApp app, string folder)
    {
        (_app, _folder) = (app, folder);
        app.Scenes.Load(scene => _scene = new TitleScene(scene));
    }

    public static void Take(string folder)
    {
        using var host = new WindowHost(new WindowOptions("Zendria Title") { Size = (360, 360), IsUnseen = true, Time = new ManualTime() });
        host.App.System(app => new TitlePhotos(app, folder));
        host.Run();
    }

    public void Dispose() => _film.Dispose();

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_scene is not { IsReady: true } scene) return;
        if (_steps++ == 0)
        {
            scene.Show(s_layers[_photos.Count].Arena, s_layers[_photos.Count].Actors);
            scene.Camera.Target = _film;
        }
        // The frame that switches counts as the first, so the photo is taken in the twelfth,
        // eleven frames later.
        if (_steps < StepsToSettle) return;
        _steps = 0;
        _photos.Add(Develop());
        if (_photos.Count < s_layers.Length) return;
        TitleArt.Paint(_photos[0], _photos[1], _photos[2], _folder);
        _app.Quit();
    }

    private SKBitmap Develop()
    {
        using var photo = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        _film.CopyPixels(photo.GetPixelSpan());
        return PictureFile.Resize(photo, TitleArt.Width, TitleArt.Size);
    }
}
