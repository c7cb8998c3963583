using SkiaSharp;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>What the parts of the result have in common.</summary>
internal static class Results
{
    private const int BeamWidth = 350, BeamHeight = 600;

    private const int ShadowWidth = 190, ShadowHeight = 44;

    private static readonly Lazy<Texture> s_shadow = new(static () => PaintedTexture.Create("Captain's shadow", ShadowWidth, ShadowHeight, static canvas =>
    {
        using var shade = Brush.Fill(new SKColor(0x80101530), 7);
        canvas.DrawOval(ShadowWidth / 2, ShadowHeight / 2, ShadowWidth / 2 - 20, ShadowHeight / 2 - 14, shade);
    }));

    private static readonly Lazy<Texture> s_beam = new(static () => PaintedTexture.Create("Beam", BeamWidth, BeamHeight, PaintBeam));

    public static Shutter AddShutter(SceneObject element) => element.AddShutter(speed: 4, isShown: true);

    public static (Shutter Title, Label Text) AddTitle(SceneObject parent, string name, float y, float width, float size)
    {
        var title = parent.AddGroup(name).Centered(Anchor.Top, 0, y, width, size * 1.25f);
        var text = title.AddLabel("Text", "", Theme.Texts.Title with { Size = size, MostLines = 1, Smallest = 30 });
        var shutter = AddShutter(title);
        shutter.periodicPulse = true;
        shutter.pulsePeriod = 2.6f;
        shutter.pulseScale = 1.12f;
        shutter.pulseRotate = 3;
        return (shutter, text);
    }

    /// <summary>Room for a title that a wide window shows in another size.</summary>
    /// <param name="parent">What the title belongs to.</param>
    /// <param name="scale">In a wide window.</param>
    /// <param name="rise">And how much higher it is there.</param>
    public static SceneObject AddHeading(this SceneObject parent, float scale, float rise)
    {
        var heading = parent.AddGroup("Heading");
        heading.WhenTurned(isWide => heading.At(Anchor.Top, 0, isWide ? rise : 0, 0, 0).Rect.LocalScale = new Vector3(isWide ? scale : 1));
        return heading;
    }

    /// <summary>Below the feet of whoever stands on a stage.</summary>
    public static void AddShadow(SceneObject stage) => stage.AddGroup("Shadow").Centered(Anchor.Top, 0, -650, ShadowWidth, ShadowHeight)
        .AddComponent<RawImage>(static image => (image.Texture, image.CatchesPointer) = (s_shadow.Value, false));

    /// <summary>Light from above on whoever stands at its lower end.</summary>
    public static SceneObject AddBeam(SceneObject parent)
    {
        var beam = parent.AddGroup("Spotlight");
        // In a wide window he is so large that it would reach beyond the edge.
        beam.WhenTurned(isWide => beam.Centered(Anchor.Top, 0, -96, isWide ? 260 : BeamWidth, BeamHeight));
        beam.AddComponent<RawImage>(image => (image.Texture, image.CatchesPointer) = (s_beam.Value, false));
        return beam;
    }

    private static void PaintBeam(SKCanvas canvas)
    {
        using var cone = Shapes.Svg($"M{BeamWidth * 0.36f} 0 H{BeamWidth * 0.64f} L{BeamWidth - 14} {BeamHeight - 50} H14 Z");
        using var light = Brush.Fill(SKColors.White, 8);
        light.Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, BeamHeight), [new SKColor(0x30FFFFFF), new SKColor(0xB0FFFFFF)], SKShaderTileMode.Clamp);
        canvas.DrawPath(cone, light);
        using var pool = Brush.Fill(new SKColor(0xD0FFFFFF), 6);
        canvas.DrawOval(BeamWidth / 2, BeamHeight - 44, BeamWidth / 2 - 16, 26, pool);
    }
}
