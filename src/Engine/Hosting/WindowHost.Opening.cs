using Raylib_cs;

namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    // The first scene takes its time, and nobody wants to look at a black window meanwhile.
    private void ShowOpening(string file)
    {
        if (!File.Exists(file)) return;
        // What the first scene shows, too, which would stay black.
        using var picture = SKImage.FromEncodedData(file) ?? throw new InvalidDataException($"'{file}' is no picture.");
        var (width, height) = (App.Graphics.Width, App.Graphics.Height);
        // Some drivers take over the window's new size only with its first picture.
        for (var i = 0; i < 2; i++)
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            CoverPainter.Paint(_flat.Begin(width, height), picture, SKRect.Create(width, height));
            _flat.End();
            Raylib.EndDrawing();
        }
    }
}
