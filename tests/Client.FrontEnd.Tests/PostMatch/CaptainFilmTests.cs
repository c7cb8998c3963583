/*
 * Checks that the captains on the result screen are filmed often enough and no larger than needed.
 * Each captain is seen by a camera that paints into a texture, which the screen then shows as an
 * image. The test takes the renderer's part: it steps the game, then paints the target of each
 * camera enabled at that moment.
 */
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Engine.Graphics3D;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.PostMatch;

public sealed class CaptainFilmTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void He_moves_however_many_steps_a_picture_takes(int steps)
    {
        using var host = new CleanGame();
        host.App.Scenes.Load(GalleryScenes.Find("Screens/PostMatch, won")!.Build);
        host.Step(200);
        var cameras = host.App.Scenes.Active.Roots.Where(static root => root.Name == "Captain's stage").SelectMany(static root => root.GetComponentsInChildren<Camera>(true)).ToList();
        Assert.Equal(2, cameras.Count);
        var taken = 0;
        for (var picture = 0; picture < 40; picture++)
        {
            host.Step(steps);
            foreach (var film in cameras.Where(static camera => camera.Enabled).Select(static camera => camera.Target!))
            {
                film.Paint(static _ => { });
                taken++;
            }
        }
        // Two cameras and 40 pictures allow 80 at most; 40 means one per picture on average.
        Assert.InRange(taken, 40, 80);
        // Not larger than he is shown, which costs as much as the rest of the screen.
        foreach (var captain in UIManager.instance!.Object.GetComponentsInChildren<CaptainFilm>())
        {
            var film = captain.Object.GetComponentsInChildren<RawImage>().Select(static image => image.Texture).OfType<CameraTexture>().Single();
            // A captain shown 500 high may have a film of 485 to 600 lines.
            Assert.InRange(film.Height / captain.Object.Rect.WorldArea.Height, 0.97f, 1.2f);
        }
    }
}
