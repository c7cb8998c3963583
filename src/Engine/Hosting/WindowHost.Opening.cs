using Raylib_cs;

namespace Zendria.Engine.Hosting;

public sealed partial class WindowHost
{
    // The first scene takes its time, and nobody wants to look at a black window meanwhile.
    private void ShowOpening(string file)
    {
        using var picture = File.Exists(file) ? SKImage.FromEncodedData(file) : null;
        if (picture == null) return;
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
