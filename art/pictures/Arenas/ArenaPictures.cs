/*
 * Runs an unseen window that shows one stadium look after another, photographs each and saves a
 * framed PNG named after the look's tag. Take registers an instance as a frame system and starts
 * the host; from then on AfterFrame drives the work, with _look and _steps as its state between
 * frames. Each round loads a scene, lets it settle, asks for a photo, waits until that is saved
 * and frames it before the next scene is loaded.
 */
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Hosting;
using Zendria.Engine.Time;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Pictures.Arenas;

/// <summary>Photographs the game's own stadiums, one after the other, and frames the pictures.</summary>
internal sealed class ArenaPictures : IFrameSystem
{
    private const int Width = 800, Height = 560;
    private const float Corner = 44, Border = 10;
    private const int StepsToSettle = 20;

    /// <summary>Where friends meet: a park on a summer evening, with hardly anybody watching.</summary>
    private static readonly StadiumLook s_park = StadiumLook.All[^1] with
    {
        Tag = "00-friendly", StandRows = 1, Seats = Color.Hex(0x9A7650), Steps = Color.Hex(0x7C9A58),
        SkyTop = Color.Hex(0x7C9BF0), SkyLow = Color.Hex(0xFFE3B8),
        Outside = Color.Hex(0x7FB858), Corner = "TreeLarge", Surroundings = ["TreeLarge", "Tree", "House", "Tree", "Bush", "TreeLarge"],
    };

    /// <summary>
    /// Must stay below s_park: static fields are initialised in textual order, so s_park would
    /// still be null if this came first.
    /// </summary>
    private static readonly IReadOnlyList<StadiumLook> s_looks = [s_park, .. StadiumLook.All];

    private readonly WindowHost _host;
    private readonly string _folder;
    private readonly string _photo = Path.Combine(Path.GetTempPath(), $"arena-{Environment.ProcessId}.png");
    private int _look = -1;
    private int _steps;

    private ArenaPictures(WindowHost host, string folder) => (_host, _folder) = (host, folder);

    public static void Take(string folder)
    {
        using var host = new WindowHost(new WindowOptions("Zendria Arenas") { Size = (Width * 2, Height * 2), IsUnseen = true, Time = new ManualTime() });
        host.App.System(_ => new ArenaPictures(host, folder));
        host.Run();
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        // The first call finds _look at -1 and skips the wait. After a load, 19 calls return here,
        // the 20th asks for the photo, and later ones only check whether it is saved.
        if (_look >= 0 && ++_steps < StepsToSettle) return;
        if (_steps == StepsToSettle) _host.SavePicture(_photo);
        if (!_host.IsPictureSaved) return;
        if (_look >= 0) Frame(s_looks[_look].Tag);
        _steps = 0;
        if (++_look < s_looks.Count) _host.App.Scenes.Load(scene => ArenaView.Build(scene, s_looks[_look]));
        else _host.App.Quit();
    }

    private void Frame(string name)
    {
        using var photo = SKImage.FromEncodedData(_photo);
        File.Delete(_photo);
        using var picture = PictureFile.Paint(Width, Height, canvas =>
        {
            using var edge = Brush.Fill(Theme.Colors.Ink.ToSkia());
            canvas.DrawRoundRect(0, 0, Width, Height, Corner, Corner, edge);
            // The inner radius is 44 - 10 = 34, which keeps the ink border equally wide round the
            // corners.
            using var window = new SKRoundRect(new SKRect(Border, Border, Width - Border, Height - Border), Corner - Border);
            canvas.ClipRoundRect(window, SKClipOperation.Intersect, true);
            canvas.DrawImage(photo, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
        });
        PictureFile.Save(picture, Path.Combine(_folder, name + ".png"));
    }
}
