using Zendria.Engine.Graphics3D;

namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    private long _lastPicture;
    private int _undrawnSteps;
    private string? _pictureFile;
    private Scene? _drawnScene;

    /// <summary>Saves the next picture, with the 3D scene, as a PNG file.</summary>
    public void SavePicture(string path) => _pictureFile = Path.GetFullPath(path);

    /// <summary>False while a requested picture still waits to be drawn.</summary>
    public bool IsPictureSaved => _pictureFile == null;

    private bool DrawIfDue()
    {
        var now = _time.GetTimestamp();
        if (App.IsPaused) _lastPicture = now;
        // By steps: by the clock, a picture that takes longer than one would be followed by the next too early.
        if (App.IsPaused || _undrawnSteps < StepPacer.Rate / PictureRate.Choose(App, _window.IsPointedAt)) return false;
        App.Graphics.CountPicture((float)_time.GetElapsedTime(_lastPicture, now).TotalSeconds);
        (_lastPicture, _undrawnSteps) = (now, 0);
        Draw();
        return true;
    }

    private void Draw()
    {
        if (_opening != null) EndOpening();
        var display = App.Graphics;
        // Clearing takes the processor as long as painting a ground, so only where nothing is painted.
        var isFilled = DrawScene();
        FlatDrawing.Draw(display, _flat.Begin(display.Width, display.Height), clear: !isFilled);
        _flat.End();
        SaveRequestedPicture();
        _window.Present();
    }

    private bool DrawScene()
    {
        var isFilled = false;
        try
        {
            isFilled = App.Graphics.Scene?.Draw(App.Graphics.Width, App.Graphics.Height) == true;
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
        ReturnMemory();
        return isFilled;
    }

    private void ReturnMemory()
    {
        // A scene's pictures and meshes are freed with the next one's first picture.
        if (_drawnScene == App.Scenes.Active && !PictureMemory.HasHoles) return;
        _drawnScene = App.Scenes.Active;
        PictureMemory.ReturnHoles();
    }

    private void SaveRequestedPicture()
    {
        if (_pictureFile is not { } file) return;
        _pictureFile = null;
        Directory.CreateDirectory(Path.GetDirectoryName(file) ?? ".");
        var (width, height) = _window.PixelSize;
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // Skia may have drawn into another frame last.
        RenderTarget.Begin(0, width, height);
        using (var canvas = new SKCanvas(picture)) OpenGl.CopyFrame(canvas, width, height, SKAlphaType.Opaque);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
