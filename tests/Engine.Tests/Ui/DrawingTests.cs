/*
 * Draws small user interfaces without a window and checks pixels, text layout and memory use.
 * Tests of pictures add elements under _ui.Root, call Draw, which steps the app and takes a
 * picture, and compare colours along the middle row. Tests of text mostly use TextBlock directly
 * and look at its lines, size and width. The screen is 720 by 1280, so an element at Anchor.Center
 * has its middle at (360, 640).
 */
using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Tests.Ui;

public sealed class DrawingTests : IDisposable
{
    private readonly UiFixture _ui = new();

    [Fact]
    public void Remap_picks_three_colours_by_the_mask()
    {
        var mask = new PixelTexture(4, 1);
        mask.Paint((x, _) => x switch { 0 => new(1, 0, 0), 1 => new(0, 1, 0), 2 => new(0, 0, 1), _ => Color.Clear });
        var material = new Material(FlatShaders.Remap);
        material.SetColor(FlatShaders.Red, Color.Hex(0x00FFFF));
        material.SetColor(FlatShaders.Green, Color.Hex(0xFFFF00));
        material.SetColor(FlatShaders.Blue, Color.Hex(0xFF00FF));
        // The four mask pixels are stretched to 100 each, from 160 to 560, so the four samples hit
        // one each. The clear one lets the black background through.
        var image = _ui.Root.AddGroup("Crest").AddComponent<RawImage>().At(Anchor.Center, 0, 0, 400, 100);
        (image.Texture, image.Material) = (mask, material);
        using (var picture = Draw())
            Assert.Equal([0xFF00FFFF, 0xFFFFFF00, 0xFFFF00FF, 0xFF000000], Colors(picture, 170, 310, 410, 550));
        // A parameter that changes later shows at once.
        material.SetColor(FlatShaders.Green, Color.White);
        using (var picture = Draw()) Assert.Equal([0xFFFFFFFF], Colors(picture, 310));
    }

    /// <summary>
    /// Full red in the mask takes the material's colour and half red a darker orange, while white
    /// stays white and black becomes ink. The yellow FFD93B reads as FFDD33 after the rounding in
    /// Colors.
    /// </summary>
    [Fact]
    public void Drawings_keep_white_and_ink_and_shade_yellow_to_orange()
    {
        var mask = new PixelTexture(4, 1);
        mask.Paint((x, _) => x switch { 0 => new(1, 0, 0), 1 => new(0.5f, 0, 0), 2 => Color.White, _ => Color.Black });
        var material = new Material(FlatShaders.Drawn);
        material.SetColor(FlatShaders.Red, Color.Hex(0xFFD93B));
        var image = _ui.Root.AddGroup("Crest").AddComponent<RawImage>().At(Anchor.Center, 0, 0, 400, 100);
        (image.Texture, image.Material) = (mask, material);
        using var picture = Draw();
        Assert.Equal([0xFFFFDD33, 0xFFFFFFFF, 0xFF222244], Colors(picture, 170, 410, 550));
        // The shade is checked by ranges, as its exact value depends on how the shader mixes it.
        var shade = picture.GetPixel(310, 640);
        Assert.InRange(shade.Red, 225, 255);
        Assert.InRange(shade.Green, 140, 185);
        Assert.InRange(shade.Blue, 0, 40);
    }

    /// <summary>
    /// The mask is 64 wide and drawn 16 wide, so four columns fall on one pixel and one of them is
    /// a line. Three quarters of white give about 191, and the ink adds a little.
    /// </summary>
    [Fact]
    public void Thin_lines_of_a_mapped_picture_outlast_reduction()
    {
        var mask = new PixelTexture(64, 64);
        mask.Paint((x, _) => x % 4 == 0 ? new(0.8f, 0, 1) : new(1, 0, 0));
        var plain = PixelTexture.Filled(1, 1, new(1, 0, 0));
        var material = new Material(FlatShaders.Mapped) { MainTexture = plain };
        material.SetTexture("_MaskTex", mask);
        material.SetTexture("_PrimTex", plain);
        _ui.Root.AddImage("Shirt", null).At(Anchor.Center, 0, 0, 16, 16).Material = material;
        using var picture = Draw();
        // A quarter of every pixel is ink, the rest white.
        Assert.All(Enumerable.Range(354, 12), x => Assert.InRange(picture.GetPixel(x, 640).Red, 185, 210));
    }

    [Fact]
    public void Raw_image_shows_a_part_from_the_lower_left()
    {
        var sheet = new PixelTexture(2, 2);
        sheet.Paint((x, y) => x == 1 && y == 0 ? Color.Hex(0x112233) : Color.White);
        var image = _ui.Root.AddGroup("Sticker").AddComponent<RawImage>().At(Anchor.Center, 0, 0, 100, 100);
        (image.Texture, image.UvRect) = (sheet, new Rect(0.5f, 0, 0.5f, 0.5f));
        using var picture = Draw();
        Assert.Equal([0xFF112233], Colors(picture, 360));
    }

    [Fact]
    public void Groups_fade_together_and_bright_colours_are_clamped()
    {
        var group = _ui.Root.AddGroup("Group");
        group.AddComponent<CanvasGroup>(g => g.Alpha = 0.4f);
        var image = group.AddImage("White", null).Fill();
        // The colour is first clamped to (0, 1, 1, 1) and then faded by the group: 0.4 * 255 =
        // 102, which is 0x66. Without the clamp the fade would start from 2 and 3 and come out too
        // bright.
        image.Color = new Color(0, 2, 3, 1.1f);
        using var picture = Draw();
        Assert.Equal([0xFF006666], Colors(picture, 360));
    }

    [Fact]
    public void Group_counts_for_its_own_object_whichever_was_added_first()
    {
        var image = _ui.Root.AddImage("White", null).Fill();
        image.CatchesPointer = true;
        // The group comes after the image on the same object and must still fade it to 0x66. It
        // also overrides the image's CatchesPointer, so the search below finds nothing.
        image.Object.AddComponent<CanvasGroup>(static group => (group.Alpha, group.CatchesPointer) = (0.4f, false));
        using var picture = Draw();
        Assert.Equal([0xFF666666], Colors(picture, 360));
        List<SceneObject> found = [];
        _ui.Events.FindAll(new Vector2(360, 640), found);
        Assert.Empty(found);
    }

    [Fact]
    public void Text_wraps_and_shrinks_but_never_cuts_a_word_that_could_fit()
    {
        var style = Theme.Texts.Strong;
        var block = new TextBlock();
        block.Fit("one two three", style, 100, 1000, true, 10);
        Assert.Equal(["one two", "three"], block.Lines.Select(line => block.Text[line.Start..line.End]));
        // With a smallest size of 10 the word shrinks until it fits on one line. Without one, as
        // in the last call, the size may not drop and the word is broken over several lines.
        block.Fit("Extraordinarily", style, 100, 1000, true, 10);
        Assert.Single(block.Lines);
        Assert.InRange(block.Size, 10, 18);
        block.Fit("Extraordinarily", style, 100, 1000, true);
        Assert.True(block.Lines.Count > 1);
    }

    /// <summary>
    /// Filling the first line as far as it goes would leave a short rest below, so the break moves
    /// forward. A line break in the text stays where it is, and the lines after it are evened out
    /// on their own.
    /// </summary>
    [Theory]
    [InlineData("The goalkeeper wins every ball that comes there.", "The goalkeeper wins every", "ball that comes there.")]
    [InlineData("Yes!\nThe goalkeeper wins every ball that comes there.", "Yes!", "The goalkeeper wins every", "ball that comes there.")]
    [InlineData("The goalkeeper wins.", "The goalkeeper wins.")]
    public void Lines_get_about_one_length_so_that_no_word_stands_alone(string text, params string[] lines)
    {
        var block = new TextBlock();
        // Permission to shrink must not change the lines of a text that already fits.
        foreach (var smallest in new[] { 0, 10 })
        {
            block.Fit(text, Theme.Texts.Strong, 500, 1000, true, smallest);
            Assert.Equal(lines, block.Lines.Select(line => block.Text[line.Start..line.End]));
            Assert.Equal(block.Lines.Max(static line => line.Width), block.Width);
        }
    }

    /// <summary>
    /// The text is cut when the lines run out, be it through the height, the most lines or the lack
    /// of wrapping; 0 sets no limit on lines. One allowed line is cut inside a word, just as
    /// without wrapping. Text that fits gets no ellipsis.
    /// </summary>
    [Theory]
    [InlineData("one two three four five six", 100, true, 2, "one two", "three…")]
    [InlineData("one two three four five six", 60, true, 0, "one two", "three…")]
    [InlineData("one two three four five six", 100, false, 0, "one tw…")]
    [InlineData("one two three four five six", 100, true, 1, "one tw…")]
    [InlineData("one two", 100, true, 2, "one two")]
    public void Text_too_long_at_its_smallest_size_ends_in_an_ellipsis(string text, float height, bool wrap, int most, params string[] lines)
    {
        var block = new TextBlock();
        block.Fit(text, Theme.Texts.Strong with { MostLines = most }, 100, height, wrap, 25);
        Assert.Equal(lines, block.Lines.Select(line => block.Text[line.Start..line.End]));
        // The ellipsis counts towards the width, so a cut line still keeps within 100.
        Assert.All(block.Lines, line => Assert.InRange(line.Width, 1, 100));
    }

    [Fact]
    public void Letters_stand_closer_where_their_shapes_leave_room_and_measure_as_they_are_drawn()
    {
        var (alone, ink) = (Width("H"), Ink("H"));
        // The upper bound is the sum of the single letters, two H, three T and three o, less 20.
        // The pairs of T and o have to save at least that much.
        Assert.InRange(Width("HToToToH"), 1, 2 * alone + 3 * Width("T") + 3 * Width("o") - 20);
        // Both texts begin and end with an H, so the blank margins at the ends are equal and
        // cancel out. What is left must match between measuring and drawing.
        Assert.Equal(Width("HToToToH") - alone, Ink("HToToToH") - ink, 1f);

        static float Width(string text) => Lay(text).Width;

        static int Ink(string text)
        {
            using var picture = new SKBitmap(600, 120);
            using var canvas = new SKCanvas(picture);
            TextPainter.Paint(canvas, Lay(text), Theme.Texts.Strong, SKRect.Create(600, 120), TextAlign.Left);
            // Collects the columns that hold at least one pixel more than half covered. The
            // distance from the first to the last is the width of the ink.
            var inked = Enumerable.Range(0, 600).Where(x => Enumerable.Range(0, 120).Any(y => picture.GetPixel(x, y).Alpha > 127)).ToArray();
            return inked[^1] - inked[0];
        }

        static TextBlock Lay(string text)
        {
            var block = new TextBlock();
            block.Lay(text, Theme.Texts.Strong, 100, 0, false);
            return block;
        }
    }

    [Fact]
    public void Text_of_a_small_style_is_cut_too()
    {
        var block = new TextBlock();
        // The smallest size of 14 lies above the style's own 12. The text must not grow to 14 and
        // still has to be cut to the width.
        block.Fit("one two three four five six", Theme.Texts.Strong with { Size = 12 }, 100, 12, false, 14);
        Assert.EndsWith("…", block.Text);
        Assert.Equal((12, true), (block.Size, block.Width <= 100));
    }

    /// <summary>
    /// Sizes of zero, below zero and smaller than any border must neither throw nor paint outside.
    /// The widest case reaches 30 from the middle, so the sample 60 to the right has to stay black.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 60)]
    [InlineData(60, 0)]
    [InlineData(-40, -40)]
    [InlineData(3, 3)]
    public void Elements_without_room_draw_nothing_wrong(float width, float height)
    {
        _ui.Root.AddButton("Again", "AGAIN", Theme.Buttons.Play, icon: IconSet.Ball).At(Anchor.Center, 0, 0, width, height);
        _ui.Root.AddLabel("Empty", "", Theme.Texts.Button).At(Anchor.Center, 0, 0, width, height);
        _ui.Root.AddScrollView("List", 2000, Theme.Panels.Tray).At(Anchor.Center, 0, 0, width, height)
            .Content.Object.AddLabel("Row", "ROW", Theme.Texts.Body);
        for (var i = 0; i < 3; i++)
        {
            using var picture = Draw();
            Assert.Equal([0xFF000000], Colors(picture, 360 + 60));
        }
    }

    [Fact]
    public void Tree_is_painted_into_a_texture_of_its_own_size()
    {
        var canvas = _ui.App.Scenes.Active.AddRect("Kit");
        // The fill leaves 32 free on the right, so the first pixel of the 64 by 64 target is
        // painted and the last stays clear. The root takes the size of the texture, not that of
        // the screen.
        canvas.AddImage("Shirt", null).Fill(0, 0, 32, 0).Color = Color.Hex(0xAA0000);
        var target = new PaintedTexture(64, 64);
        Canvas.Paint(canvas, target);
        var pixels = new byte[64 * 64 * 4];
        target.CopyPixels(pixels);
        // Four bytes make one pixel, in the order red, green, blue, alpha.
        Assert.Equal([0xAA, 0, 0, 0xFF], pixels[..4]);
        Assert.Equal([0, 0, 0, 0], pixels[^4..]);
    }

    [Fact]
    public void Picture_whose_pixels_left_the_memory_is_whole_for_whoever_needs_it_next()
    {
        var texture = PaintedTexture.Create("Ground", 2, 1, static canvas => canvas.Clear(SKColors.Red));
        // Making the flat copy may take the pixels out of the texture's memory, so reading them
        // afterwards has to bring them back.
        Assert.Equal([SKColors.Red, SKColors.Red], Shown());
        Assert.Equal([SKColors.Red, SKColors.Red], texture.ReadPixels().Pixels);
        FlatCopy.Of(texture);
        // The point covers the second pixel alone. The first stays red only if painting goes on
        // from the earlier picture and not from an empty one.
        texture.Paint(static canvas => canvas.DrawPoint(1.5f, 0.5f, SKColors.Blue));
        Assert.Equal([SKColors.Red, SKColors.Blue], Shown());
        Assert.Equal([SKColors.Red, SKColors.Blue], texture.ReadPixels().Pixels);

        SKColor[] Shown() => SKBitmap.FromImage(FlatCopy.Of(texture)).Pixels;
    }

    [Fact]
    public void Settled_screen_allocates_nothing()
    {
        var button = _ui.Root.AddButton("Play", "PLAY", Theme.Buttons.Play).At(Anchor.Center, 0, 0, 300, 100);
        using var bitmap = new SKBitmap(FlatFormat.Of(720, 1280));
        using var canvas = new SKCanvas(bitmap);
        // These frames fill caches and finish the layout, so that the 100 measured ones show the
        // settled state. The angles repeat after ten frames, so each has been drawn before.
        Frames(30);
        // Counts this thread alone, so the steps and the drawing have to run on it for the check
        // to mean anything.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                // The turning changes the picture in each frame, so there is real work to draw and
                // not just an unchanged screen.
                button.Transform.LocalAngles = new(0, 0, i % 10);
                _ui.Step();
                _ui.App.Graphics.FlatLayers[0].Draw(canvas, 720, 1280);
            }
        }
    }

    [Theory]
    [InlineData("GO")]
    [InlineData("CELEBRATE AND GO ON")]
    public void Icon_and_text_of_a_button_stand_in_its_middle_clear_of_its_edges(string text)
    {
        var button = _ui.Root.AddButton("Again", text, Theme.Buttons.Play, icon: IconSet.Ball).At(Anchor.Center, 0, 0, 300, 100);
        _ui.Step();
        var (icon, label) = (button.Object.GetComponentInChildren<Image>()!.Object.Rect, button.Object.GetComponentInChildren<Label>()!.Object.Rect);
        // Left is the outer edge of the icon and right that of the label, both measured from the
        // middle of the button. Equal distances on both sides add up to 0.
        var (left, right) = (icon.AnchoredPosition.X - icon.SizeDelta.X * 0.42f, label.AnchoredPosition.X + label.SizeDelta.X / 2);
        Assert.Equal(0, left + right, 0.5);
        // The button reaches 150 from its middle, so at most 122 leaves at least 28 free at the
        // edge. The long text has to adapt to keep to this.
        Assert.InRange(right, 1, 122.01f);
    }

    public void Dispose() => _ui.Dispose();

    /// <summary>
    /// Steps first, so that changes made since the last picture are laid out. The caller has to
    /// dispose the bitmap.
    /// </summary>
    private SKBitmap Draw()
    {
        _ui.Step();
        return _ui.TakePicture();
    }

    // Rounded to 16 steps a channel: processors differ in the last bit.
    private static uint[] Colors(SKBitmap picture, params int[] x) => [.. x.Select(at => Round(picture.GetPixel(at, 640)))];

    private static uint Round(SKColor color)
    {
        return (uint)new SKColor(Step(color.Red), Step(color.Green), Step(color.Blue), Step(color.Alpha));

        // Integer division goes to the nearest multiple of 17: 0xD9 is 217, (217 + 8) / 17 gives
        // 13, and 13 * 17 = 221 is 0xDD. Expected colours must therefore have two equal hex digits
        // in each channel.
        static byte Step(byte part) => (byte)((part + 8) / 17 * 17);
    }
}
