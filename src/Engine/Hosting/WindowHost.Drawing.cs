using Raylib_cs;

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
        if (App.IsPaused || _undrawnSteps < StepPacer.Rate / PictureRate.Choose(App, Raylib.IsCursorOnScreen())) return false;
        App.Graphics.CountPicture((float)_time.GetElapsedTime(_lastPicture, now).TotalSeconds);
        (_lastPicture, _undrawnSteps) = (now, 0);
        Draw();
        return true;
    }

    private void Draw()
    {
        if (_opening != null) EndOpening();
        var display = App.Graphics;
        Raylib.BeginDrawing();
        // Clearing takes the processor as long as painting a ground, so only where nothing is painted.
        var isFilled = DrawScene();
        FlatDrawing.Draw(display, _flat.Begin(display.Width, display.Height), clear: !isFilled);
        _flat.End();
        SaveRequestedPicture();
        Raylib.EndDrawing();
        // Ending the picture polls the window too.
        _input.Read();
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
        Rlgl.DrawRenderBatchActive();
        var picture = Raylib.LoadImageFromScreen();
        if (!Raylib.ExportImage(picture, file)) EngineLog.Error($"The picture can't be saved as {file}.");
        Raylib.UnloadImage(picture);
    }
}
