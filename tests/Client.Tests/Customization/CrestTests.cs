/*
 * Checks the two ways a crest gets on screen: a CrestPainter that draws into a texture of its own,
 * and the views that show a finished picture or a substitute. The painter needs a CrestRenderer in
 * the active scene, so the first test builds one before it draws. Pictures are compared by their
 * bytes with a small tolerance, and views by which of their children are active.
 */
using Zendria.Client.Customization;
using Zendria.Client.Tests.Foundation;
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Kits;

namespace Zendria.Client.Tests.Customization;

public sealed class CrestTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly UserTeam _team = RandomTeam.Create();

    [Fact]
    public void A_painter_keeps_its_texture_and_redraws_all_of_it()
    {
        var renderer = CrestRenderer.Build(_host.App.Scenes.Active);
        using var log = new LogLines();
        var painter = new CrestPainter { myTeam = _team };
        painter.redraw();
        var texture = painter.crestTexture;
        var before = Pixels(texture);
        // Floods the texture with green, so whatever the second drawing fails to cover shows up in
        // the comparison.
        texture?.Paint(canvas => canvas.Clear(new SkiaSharp.SKColor(0xFF00FF00)));
        painter.redraw();
        Assert.Same(texture, painter.crestTexture);
        Assert.Equal((512, 512), (texture?.Width, texture?.Height));
        AssertAlike(before, Pixels(texture));
        // Pixels gives only zeros when there is no texture, and two such pictures would be alike.
        // This rules that out.
        Assert.Contains(before, part => part != 0);
        // Takes the three letters after the first bracket of each log line: the first drawing has
        // to report NEW, the second OLD.
        Assert.Equal(["NEW", "OLD"], log.Lines.Select(line => line[(line.IndexOf('(') + 1)..][..3]));
        // These are the bytes 249, 221 and 24, each divided by 255.
        Assert.Equal(new Color(0.9764706f, 0.8666667f, 0.09411765f), renderer.ImgBack?.Material?.GetColor(FlatShaders.Blue));

        // With the cache empty the painter has to make everything again, and the picture must not
        // change by that.
        renderer.ClearCache();
        painter.redraw();
        AssertAlike(before, Pixels(texture));
    }

    [Fact]
    public void A_view_shows_the_small_pictures_and_something_else_without_a_crest()
    {
        var parent = _host.App.Scenes.Active.AddRect("Row");
        var (raw, framed, large) = (parent.AddCrest("Crest"), parent.AddFramedCrest("Framed"), parent.AddCrest("Large", hiRes: true));
        (raw.CrestData, framed.CrestData, large.CrestData) = (_team.Customization, _team.Customization, _team.Customization);
        // The flags follow the order of the children. The last child is the substitute and stays
        // hidden while there is a crest.
        Assert.Equal([true, true, true, false], ShownChildren(raw));
        Assert.Equal([true, true, true, false], ShownChildren(framed));
        Assert.EndsWith("-thumb", raw.Object.Children[0].GetComponent<RawImage>()?.Texture?.Name);
        Assert.EndsWith("-thumb", framed.Object.Children[1].GetComponent<Image>()?.Sprite?.Texture.Name);
        Assert.DoesNotContain("-thumb", large.Object.Children[1].GetComponent<RawImage>()?.Texture?.Name);

        (raw.CrestData, framed.CrestData) = (null, null);
        // Without a crest the substitute appears. The plain view keeps its third child as well,
        // the framed one hides all others.
        Assert.Equal([false, false, true, true], ShownChildren(raw));
        Assert.Equal([false, false, false, true], ShownChildren(framed));
        // Takes away even the substitute, so nothing is left to see.
        framed.DisableVisibility();
        Assert.Equal([false, false, false, false], ShownChildren(framed));
        Assert.Empty(_host.Errors);
    }

    public void Dispose() => _host.Dispose();

    private static IEnumerable<bool> ShownChildren(Engine.Scenes.Component view) => view.Object.Children.Select(child => child.ActiveSelf);

    // Edges may lie up to half a pixel apart: an image that changes is painted in another way than one at rest.
    private static void AssertAlike(byte[] expected, byte[] actual) =>
        Assert.InRange(expected.Zip(actual, (a, b) => Math.Abs(a - b)).Average(), 0, 0.5);

    private static byte[] Pixels(PaintedTexture? texture)
    {
        var pixels = new byte[512 * 512 * 4];
        texture?.CopyPixels(pixels);
        return pixels;
    }
}
