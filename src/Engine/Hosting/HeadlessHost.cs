using Zendria.Engine.Storage;
using Zendria.Engine.Time;

namespace Zendria.Engine.Hosting;

/// <summary>Runs the app without window, sound or waiting: the caller steps it, and may take pictures of the flat layers.</summary>
public class HeadlessHost : IDisposable
{
    private readonly List<LogEntry> _errors = [];

    /// <param name="width">Of the window that isn't there.</param>
    /// <param name="height">See <paramref name="width"/>.</param>
    /// <param name="folder">Where the user's files are from an earlier run. Without one he has none.</param>
    public HeadlessHost(int width = 540, int height = 960, string? folder = null)
    {
        EngineLog.Hook += Listen;
        App = new GameApp(new GameClock(new ManualTime()))
        {
            Prefs = new PrefStore(folder is null ? null : Path.Combine(folder, "prefs.json")),
            Platform = folder is null ? new() : new() { DataFolder = folder },
        };
        App.Graphics.Resize(width, height);
    }

    public GameApp App { get; }

    /// <summary>The errors and exceptions logged since the host began.</summary>
    public IReadOnlyList<LogEntry> Errors
    {
        get
        {
            lock (_errors) return [.. _errors];
        }
    }

    public void Step(int count = 1)
    {
        for (var i = 0; i < count && !App.IsQuitting; i++) App.Step();
    }

    /// <summary>Steps until the condition holds. Fails after a minute of game time.</summary>
    public void StepUntil(Func<bool> condition, int most = 3600)
    {
        for (var i = 0; !condition(); i++)
        {
            if (i == most) throw new TimeoutException($"The condition didn't hold within {most} steps.");
            App.Step();
        }
    }

    public void Resize(int width, int height) => App.Graphics.Resize(width, height);

    /// <summary>Draws the flat layers into memory. The caller disposes the picture.</summary>
    public SKBitmap TakePicture()
    {
        var display = App.Graphics;
        var bitmap = new SKBitmap(FlatFormat.Of(display.Width, display.Height));
        using var canvas = new SKCanvas(bitmap);
        FlatDrawing.Draw(display, canvas, clear: true);
        return bitmap;
    }

    public void SavePicture(string path)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var picture = TakePicture();
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        App.Dispose();
        EngineLog.Hook -= Listen;
        if (Directory.Exists(App.Platform.DataFolder)) Directory.Delete(App.Platform.DataFolder, true);
    }

    private void Listen(LogEntry entry)
    {
        if (entry.Kind is not (LogKind.Error or LogKind.Exception)) return;
        lock (_errors) _errors.Add(entry);
    }
}
