/*
 * Runs the kit renderer in a headless game and checks the textures it hands back. Most tests dress
 * a random team through Wear, queue a painting through Ask, step the host and read colours from
 * the texture that the Receiver collected. Nothing arrives until the host steps, and one step
 * serves one request, so the number of steps has to match the number of requests. xUnit makes a
 * new instance for each test, so host, painter and team are not shared between tests.
 */
using SkiaSharp;
using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tests.Foundation;
using Zendria.Core.Customization;
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Kits;

namespace Zendria.Client.Tests.Customization;

public sealed class KitPainterTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly JerseyRenderer _painter;
    private readonly UserTeam _team = RandomTeam.Create();

    public KitPainterTests()
    {
        // The painter lives in the active scene and gets one frame before anything is queued, so
        // the tests count their own steps from there.
        _painter = JerseyRenderer.Build(_host.App.Scenes.Active);
        _host.Step();
    }

    [Fact]
    public void Kits_are_painted_one_a_frame_in_order_and_over_a_given_texture()
    {
        var (first, second) = (new Receiver(), new Receiver());
        var given = new PaintedTexture(64, 64);
        // Both requests are queued before the first step. After that step the second receiver must
        // still be empty, which shows that one frame paints one kit.
        Ask(first, size: 128);
        Ask(second, given);
        _host.Step();
        Assert.Equal((128, 0), (first.Textures[0].Width, second.Textures.Count));
        _host.Step();
        Assert.Same(given, Assert.Single(second.Textures));
        Assert.Single(first.Textures);
        // With both requests served the queue is empty, and the painter is expected to have
        // switched itself off.
        Assert.False(_painter.Enabled);
    }

    [Fact]
    public void Name_in_capitals_number_and_crest_are_printed()
    {
        // The name is given in small letters, so the capitals can only come from the painter; the
        // apostrophe has to survive.
        _team.Players[0].Name = "o'neil";
        _team.Players[0].SquadNumber = 7;
        Ask(new Receiver());
        _host.Step();
        Assert.Equal(("O'NEIL", "7", "7"), (_painter.TxtNameBack?.Text, _painter.TxtNumberBack?.Text, _painter.TxtNumberFront?.Text));
        Assert.Same(_team.Customization, _painter.CrestDisplay?.CrestData);
    }

    [Theory]
    [InlineData(PlayerWrangler.ColorsOverride.ForceWhite, 0.95f)]
    [InlineData(PlayerWrangler.ColorsOverride.ForceBlack, 0.05f)]
    public void Clashing_kits_lose_their_colours(PlayerWrangler.ColorsOverride forced, float light)
    {
        Ask(new Receiver(), forced: forced);
        _host.Step();
        // The shirt's material holds one colour for each of three channels. A forced kit sets them
        // all to the same grey, alpha included: 0.95 for white, 0.05 for black.
        foreach (var name in (string[])[FlatShaders.Red, FlatShaders.Green, FlatShaders.Blue])
            Assert.Equal(new Color(light, light, light, light), _painter.ImgShirt?.Material?.GetColor(name));
    }

    [Theory]
    [InlineData(PlayerWrangler.ColorsOverride.ForceWhite)]
    [InlineData(PlayerWrangler.ColorsOverride.ForceBlack)]
    public void They_keep_their_pattern(PlayerWrangler.ColorsOverride forced)
    {
        var receiver = new Receiver();
        Wear("halves", "scarlet");
        Ask(receiver, forced: forced);
        _host.Step();
        // The two points lie at the same height, one in each half of the shirt. At 256 pixels they
        // are columns 12 and 115 of row 102. They must differ by 60 to 140 levels, so the halves
        // stay apart, while equal red, green and blue prove that no colour is left.
        var (one, other) = (Pixel(receiver.Textures[0], 0.05f, 0.4f), Pixel(receiver.Textures[0], 0.45f, 0.4f));
        Assert.InRange(Math.Abs(one.Red - other.Red), 60, 140);
        Assert.All([one, other], static color => Assert.Equal((color.Red, color.Red), (color.Green, color.Blue)));
    }

    [Fact]
    public void A_new_colour_shows_and_bare_skin_stays_clear_at_any_size()
    {
        var receiver = new Receiver();
        Wear("plain", "scarlet");
        Ask(receiver, size: 256);
        _host.Step();
        Assert.Equal(new SKColor(0xFFD62839), Pixel(receiver.Textures[0], 0.25f, 0.4f));
        Assert.Equal(0, Pixel(receiver.Textures[0], 0.9f, 0.95f).Alpha);

        Wear("plain", "royal");
        // This paints into the texture of the first painting, so the list then holds that object
        // twice, followed by a new one of 128 pixels. All three entries must be royal, which fails
        // if any scarlet remains. Two requests need two steps.
        Ask(receiver, receiver.Textures[0]);
        Ask(receiver, size: 128);
        _host.Step(2);
        Assert.All(receiver.Textures, texture => Assert.Equal(new SKColor(0xFF2347C5), Pixel(texture, 0.25f, 0.4f)));
    }

    [Fact]
    public void From_afar_a_shirt_is_known_to_have_as_much_of_each_colour_as_is_painted()
    {
        var receiver = new Receiver();
        var shirts = CustomizationManager.Instance?.getNodesForType("jersey-shirts") ?? [];
        foreach (var shirt in shirts)
        {
            Wear(shirt.Tag, "scarlet");
            var slot = _team.Customization!.getSlotData("jersey-shirt", "jersey-primary")!;
            // The second colour is set as well, because ShareOfSecond tells the two apart by their
            // red and green levels.
            slot.SetColor(slot.BaseSlot.ColorSlots[1], CustomizationManager.Instance!.getPalette("accent-colors")!.getColorByTag("lagoon")!);
            Ask(receiver, size: 128);
            _host.Step();
            // One sees about twice as much of the shirt as of its sleeves.
            var share = 0.7f * ShareOfSecond(receiver.Textures[^1], 0, 0.46f) + 0.3f * ShareOfSecond(receiver.Textures[^1], 0.48f, 0.63f);
            // A painted share of 0.40, for example, accepts a SecondShare from 0.33 to 0.47.
            Assert.InRange(KitLook.Of(_team.Customization, KitLook.PlayersSet).SecondShare - share, -0.07f, 0.07f);
        }
        // Without this an empty list of shirts would pass, as the loop would never run. The count
        // below shows that each request was answered once, so the last texture was the current
        // shirt's.
        Assert.NotEmpty(shirts);
        Assert.Equal(shirts.Count, receiver.Textures.Count);
    }

    [Fact]
    public void Pictures_can_be_freed_and_come_back()
    {
        var receiver = new Receiver();
        Wear("plain", "scarlet");
        Ask(receiver);
        _host.Step();
        // Clearing drops the shirt's texture and the printed name; the next request has to bring
        // them back without an error.
        _painter.ClearCache();
        Assert.Null(_painter.ImgShirt?.Texture);
        Assert.Equal("", _painter.TxtNameBack?.Text);
        Ask(receiver);
        _host.Step();
        Assert.Equal(new SKColor(0xFFD62839), Pixel(receiver.Textures[1], 0.25f, 0.4f));
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void Every_shipped_item_has_its_pictures()
    {
        // The loaded textures are ignored. A missing picture shows as a line in this log, which
        // must stay empty.
        using var log = new LogLines();
        string[] painted = ["jersey-shirts", "jersey-shorts", "jersey-socks", "jersey-cleats", "team-crests", "team-crest-backgrounds"];
        // Shirts come in separate parts, such as plain-main and plain-sleeve; the other types have
        // one picture and its thumbnail.
        foreach (var type in painted)
            foreach (var node in CustomizationManager.Instance?.getNodesForType(type) ?? [])
                foreach (var suffix in type == "jersey-shirts" ? (string[])["-main", "-sleeve", "-main-thumb"] : ["", "-thumb"])
                    Client.Foundation.DataWrangler.GetTexture($"DataFiles/master-server/customization/resources/{type}/{node.Tag}{suffix}");
        Assert.Empty(log.Lines);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Queues the first player in the team's primary kit. Without a texture the painter makes one
    /// of the given size; a given texture is painted into and handed back.
    /// </summary>
    private void Ask(
        Receiver receiver, PaintedTexture? texture = null, int size = 256,
        PlayerWrangler.ColorsOverride forced = PlayerWrangler.ColorsOverride.DontTouch) =>
        _painter.EnqueuePainting(receiver, _team.Players[0], _team, null, "jersey-primary", forced, texture, size);

    /// <summary>
    /// Changes the shirt and its first colour in the team's own data, so it shows only in paintings
    /// made afterwards. Other colour slots keep what they had.
    /// </summary>
    private void Wear(string shirt, string color)
    {
        var slot = _team.Customization?.getSlotData("jersey-shirt", "jersey-primary") ?? throw new InvalidOperationException();
        slot.ChosenNode = CustomizationManager.Instance?.getResourceNode("jersey-shirts", shirt);
        var palette = CustomizationManager.Instance?.getPalette("team-colors");
        slot.SetColor(slot.BaseSlot.ColorSlots[0], palette?.getColorByTag(color) ?? throw new InvalidOperationException(color));
    }

    /// <summary>
    /// Takes whole rows between two fractions of the height: at 128 pixels, 0.48 to 0.63 starts at
    /// row 61 and covers 19 rows. Pixels that fit neither colour, such as clear ones, are left out
    /// of the sum. If none fits, the result is NaN and the range check fails.
    /// </summary>
    private static float ShareOfSecond(PaintedTexture texture, float top, float bottom)
    {
        var pixels = Pixels(texture);
        float first = 0, second = 0;
        foreach (var color in pixels.AsSpan((int)(top * texture.Height) * texture.Width, (int)((bottom - top) * texture.Height) * texture.Width))
        {
            // Scarlet, with red 214 and green 40, counts here.
            if (color is { Red: > 160, Green: < 80 }) first++;
            if (color is { Red: < 80, Green: > 120 }) second++;
        }
        return second / (first + second);
    }

    /// <summary>
    /// Both places are fractions from 0 up to but not including 1. For 0.25 and 0.4 of 256 pixels
    /// this reads column 64 of row 102.
    /// </summary>
    private static SKColor Pixel(PaintedTexture texture, float x, float y) =>
        Pixels(texture)[(int)(y * texture.Height) * texture.Width + (int)(x * texture.Width)];

    /// <summary>
    /// Each pixel takes four bytes in the order red, green, blue, alpha, row after row.
    /// </summary>
    private static SKColor[] Pixels(PaintedTexture texture)
    {
        var bytes = new byte[texture.Width * texture.Height * 4];
        texture.CopyPixels(bytes);
        return [.. bytes.Chunk(4).Select(static pixel => new SKColor(pixel[0], pixel[1], pixel[2], pixel[3]))];
    }

    /// <summary>
    /// Keeps textures in order of arrival, so an index tells which painting is meant. A reported
    /// failure fails the test.
    /// </summary>
    private sealed class Receiver : JerseyRenderer.TextureReceiver
    {
        public List<PaintedTexture> Textures { get; } = [];

        public void ReceiveTexture(PaintedTexture texture) => Textures.Add(texture);

        public void NotifyTextureRenderingFailed() => Assert.Fail("Every painting ends with a texture.");
    }
}
