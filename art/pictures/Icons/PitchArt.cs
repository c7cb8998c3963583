using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Icons;

/// <summary>
/// What lies flat on the pitch. The game multiplies it by a colour, so most of it is white; the tiles have colours of their
/// own, which tell at a glance what a tap on them does.
/// </summary>
internal static class PitchArt
{
    private const uint White = 0xFFFFFFFF, Ink = 0xB0182040, Sky = 0xFF62BDFF, Sun = 0xFFFFD84A, Flame = 0xFFF5692A, Berry = 0xFFE8304A;

    private const float RingRadius = 86, RingWidth = 21;

    internal enum Way
    {
        Walk,
        Kick,
        Lob,
    }

    public static Action<SKCanvas> Offer(params Way[] ways) => canvas =>
    {
        Frame(canvas, ColorOf(ways[0]));
        Signs(canvas, ways);
    };

    /// <summary>Somebody of the same side stands there, so a sign would only show between his legs.</summary>
    public static Action<SKCanvas> Taken(Way way) => canvas => Frame(canvas, ColorOf(way));

    /// <summary>An opponent stands there: four corners take aim at him and leave his legs free.</summary>
    public static Action<SKCanvas> Contested(Way way) => canvas =>
    {
        using var tile = Outline();
        Fill(canvas, tile, ColorOf(way));
        Aim(canvas);
    };

    /// <summary>While a power-up is armed, running colours lie round the tiles. What it adds has a strong frame.</summary>
    public static Action<SKCanvas> Armed(bool isNew) => canvas =>
    {
        using var frame = Shapes.Round(14, 14, 228, 228, 44);
        if (isNew) canvas.Line(frame, Ink, 27);
        canvas.Line(frame, White, isNew ? 19 : 8);
    };

    /// <summary>Stands for a tile that somebody hides, and is seen before him.</summary>
    public static Action<SKCanvas> Badge(Way way, bool scores = false) => canvas =>
    {
        Disc(canvas, scores ? 0xFFFFB01E : ColorOf(way));
        Sign(canvas, way, 128, 128, 0.62f);
    };

    public static void DiveBadge(SKCanvas canvas)
    {
        Disc(canvas, Sky);
        Glove(canvas, 0.74f);
    }

    /// <summary>What somebody could do takes his side's colour, and lies below everything that can be tapped: runs as a strong place, kicks as a pale one.</summary>
    public static Action<SKCanvas> Reach(bool isRun) => canvas =>
    {
        using var tile = Outline();
        canvas.Flat(tile, isRun ? 0xB0FFFFFFu : 0x40FFFFFFu);
        canvas.Line(tile, White, 9);
    };

    /// <summary>Lies on a plate and keeps its colours, whatever that one's is.</summary>
    public static Action<SKCanvas> OnPlate(Way way) => canvas => Sign(canvas, way, 128, 128, way == Way.Walk ? 0.5f : 0.56f);

    /// <summary>Somebody else could come here, too. What it lies around stays readable.</summary>
    public static void HoverFrame(SKCanvas canvas)
    {
        using var frame = Shapes.Round(13, 13, 230, 230, 40);
        canvas.Line(frame, White, 24);
    }

    private static void Disc(SKCanvas canvas, uint color)
    {
        using var disc = Shapes.Circle(128, 128, 100);
        canvas.Line(disc, 0xFF182040, 44);
        canvas.Flat(disc, color);
        canvas.Line(disc, White, 24);
    }

    private static void Glove(SKCanvas canvas, float size) => canvas.At(128, 128, size, () => Glyphs.Glove(canvas, 0xFFFFE68A, 0xFFFF9A2E), 14);

    private static void Aim(SKCanvas canvas)
    {
        using var corner = Shapes.Svg("M22 92 V68 A46 46 0 0 1 68 22 H92");
        for (var i = 0; i < 4; i++)
        {
            canvas.Turned(i * 90, () =>
            {
                canvas.Line(corner, White, 24);
                canvas.Line(corner, Berry, 14);
            });
        }
    }

    public static void Dive(SKCanvas canvas)
    {
        Frame(canvas, Sky);
        Glove(canvas, 0.66f);
    }

    /// <summary>Stands over the goal and points at it.</summary>
    public static void Shoot(SKCanvas canvas) => Glyphs.Arrow(canvas, "M128 22 V124", 68, 0xFFFFE96A, 0xFFFF9A1A);

    /// <summary>The goal itself: nothing else on the pitch shines like this.</summary>
    public static Action<SKCanvas> Shot(Way way, bool contested) => canvas =>
    {
        using var tile = Shapes.Round(10, 10, 236, 236, 46);
        using var gold = Brush.Fill(SKColors.White);
        gold.Shader = SKShader.CreateRadialGradient(
            new SKPoint(128, 128), 150, [new SKColor(0xFFFFF6B0), new SKColor(0xFFFFC21E), new SKColor(0xFFFF8A1A)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(tile, gold);
        canvas.Save();
        canvas.ClipPath(tile, SKClipOperation.Intersect, true);
        using var rays = Shapes.Build(path =>
        {
            for (var ray = 0; ray < 12; ray++) path.AddPoly([new SKPoint(128, 128), Polar.Around(ray * 30, 200), Polar.Around(ray * 30 + 15, 200)], true);
        });
        canvas.Flat(rays, 0x70FFFFFF);
        canvas.Restore();
        canvas.Line(tile, Ink, 18);
        canvas.Line(tile, White, 11);
        if (contested) Aim(canvas);
        else Sign(canvas, way, 128, 128, 0.78f);
    };

    /// <summary>A thin ring: the line round it, which tells the sides apart, comes from the players' own marker.</summary>
    public static void Team(SKCanvas canvas)
    {
        using var ring = Shapes.Circle(128, 128, RingRadius);
        canvas.Line(ring, White, RingWidth + 4);
    }

    /// <summary>Legs and boots stand out from the pale ground inside.</summary>
    public static void TeamRim(SKCanvas canvas)
    {
        using var ring = Shapes.Circle(128, 128, RingRadius);
        canvas.Flat(ring, 0xF0FFFFFF);
        canvas.Line(ring, White, RingWidth + 15);
    }

    /// <summary>The edges of the ring under a player's feet.</summary>
    public static void Ring(SKCanvas canvas)
    {
        using var outer = Shapes.Circle(128, 128, RingRadius + RingWidth / 2 + 2);
        canvas.Line(outer, Ink, 11);
        canvas.Line(outer, White, 6);
    }

    public static void Filled(SKCanvas canvas)
    {
        using var disc = Shapes.Circle(128, 128, RingRadius);
        canvas.Flat(disc, 0x38FFFFFF);
        Ring(canvas);
    }

    /// <summary>Under the ball.</summary>
    public static void Ball(SKCanvas canvas)
    {
        using var ring = Shapes.Circle(128, 128, 104);
        canvas.Line(ring, Ink, 28);
        canvas.Line(ring, White, 18);
    }

    public static void Glow(SKCanvas canvas)
    {
        using var glow = Shapes.Circle(128, 128, 94);
        using var wide = Brush.Stroke(new SKColor(0x78FFFFFF), 22, 9);
        canvas.DrawPath(glow, wide);
        using var core = Brush.Stroke(new SKColor(0xB0FFFFFF), 7, 4);
        canvas.DrawPath(glow, core);
    }

    /// <summary>Four darts on the ring: this player still waits for his orders.</summary>
    public static void Own(SKCanvas canvas)
    {
        Ring(canvas);
        using var dart = Shapes.Svg("M128 44 L108 12 H148 Z").Softened(5);
        for (var i = 0; i < 4; i++)
        {
            canvas.Turned(i * 90, () =>
            {
                canvas.Line(dart, Ink, 8);
                canvas.Flat(dart, White);
            });
        }
    }

    /// <summary>Four arcs, so that one sees them turn round a selected player.</summary>
    public static void Selection(SKCanvas canvas)
    {
        using var arcs = Shapes.Build(path =>
        {
            for (var quarter = 0; quarter < 4; quarter++) path.AddArc(new SKRect(18, 18, 238, 238), quarter * 90 + 14, 62);
        });
        canvas.Line(arcs, Ink, 21);
        canvas.Line(arcs, White, 14);
    }

    public static void Powered(SKCanvas canvas)
    {
        using var rays = Shapes.Build(path => path.AddPoly(
            [.. Enumerable.Range(0, 32).Select(i => Polar.Around(i * 11.25f, i % 2 == 0 ? 122 : 96))], true)).Softened(4);
        using var hole = Shapes.Circle(128, 128, 80);
        using var ring = rays.Op(hole, SKPathOp.Difference);
        // Its colours are as bright as can be: the grass tones them down.
        canvas.Flat(ring, 0x80FFFFFF);
        canvas.Flat(hole, 0x38FFFFFF);
    }

    /// <summary>A soft frame that flashes on a tapped cell.</summary>
    public static void Highlight(SKCanvas canvas)
    {
        using var frame = Shapes.Round(26, 26, 204, 204, 36);
        canvas.Flat(frame, 0x60FFFFFF);
        using var glow = Brush.Stroke(new SKColor(0xFFFFFFFF), 22, 6);
        canvas.DrawPath(frame, glow);
        canvas.Line(frame, White, 11);
    }

    public static void Dot(SKCanvas canvas)
    {
        using var dot = Shapes.Circle(128, 128, 70);
        canvas.Line(dot, Ink, 30);
        canvas.Flat(dot, White);
    }

    /// <summary>Stands above whoever is in the ball's way.</summary>
    public static void LobWarning(SKCanvas canvas)
    {
        using var sign = Shapes.Svg("M128 30 L232 214 H24 Z").Softened(30);
        canvas.Line(sign, Ink, 24);
        canvas.Flat(sign, White);
        canvas.Line(sign, White, 15);
        using var mark = Shapes.Svg("M128 92 V146");
        canvas.Line(mark, Ink, 27);
        using var dot = Shapes.Circle(128, 184, 15);
        canvas.Flat(dot, Ink);
    }

    /// <summary>
    /// Points up the picture; the game stretches it from the kicker to the target. About six times as long as wide then, so
    /// it is drawn like that and squeezed into the picture.
    /// </summary>
    public static void LowKickArrow(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Scale(0.5f, 1 / 3f);
        Outlined(canvas, "M128 14 L226 180 H168 L156 1520 H100 L88 180 H30 Z", 14);
        canvas.Restore();
    }

    /// <summary>The way of a high ball through the air: a band that grows out of nothing and ends in nothing.</summary>
    public static void Flight(SKCanvas canvas)
    {
        using var edge = Brush.Fill(new SKColor(Ink));
        using var face = Brush.Fill(SKColors.White);
        using var fade = Brush.Fill(SKColors.White);
        fade.BlendMode = SKBlendMode.DstIn;
        fade.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 4), new SKPoint(0, 252), [SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent],
            [0, 0.2f, 0.7f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(92, 0, 72, 256, edge);
        canvas.DrawRect(102, 0, 52, 256, face);
        canvas.DrawRect(0, 0, 256, 256, fade);
    }

    /// <summary>
    /// The core of a planned run's ribbon, twice as long as wide: a tail, a plain piece that stretches, an arrow head.
    /// Everything here takes the run's colour.
    /// </summary>
    public static void Ribbon(SKCanvas canvas) => Fading(canvas, static canvas =>
    {
        using var core = Shapes.Svg("M0 54 H174 V31 L226 64 L174 97 V74 H0 Z").Softened(3);
        canvas.Flat(core, 0xC8FFFFFF);
    });

    /// <summary>Lies below the core, whose colour may be that of the grass.</summary>
    public static void RibbonEdge(SKCanvas canvas) => Fading(canvas, static canvas =>
    {
        using var shape = Shapes.Svg("M-20 45 H160 V16 Q160 5 170 11 L242 56 Q252 64 242 72 L170 117 Q160 123 160 112 V83 H-20 Z");
        canvas.Line(shape, 0xE0182040, 12);
        canvas.Flat(shape, White);
    });

    // It grows out of the grass at the player's feet.
    private static void Fading(SKCanvas canvas, Action<SKCanvas> draw)
    {
        canvas.SaveLayer();
        draw(canvas);
        using var fade = Brush.Fill(SKColors.White);
        fade.BlendMode = SKBlendMode.DstIn;
        fade.Shader = SKShader.CreateLinearGradient(
            new SKPoint(36, 0), new SKPoint(112, 0), [SKColors.Transparent, SKColors.White], null, SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 256, 128, fade);
        canvas.Restore();
    }

    /// <summary>All offered tiles together are one bright place on the ground, whatever it is made of.</summary>
    private static void Frame(SKCanvas canvas, uint color)
    {
        using var tile = Outline();
        Fill(canvas, tile, color);
        canvas.Line(tile, color, 9);
    }

    private static SKPath Outline() => Shapes.Round(13, 13, 230, 230, 40);

    // Pure colours turn to mud on the grass.
    private static void Fill(SKCanvas canvas, SKPath tile, uint color)
    {
        canvas.Flat(tile, color & 0x00FFFFFF | 0xA8000000);
        canvas.Flat(tile, 0x28FFFFFF);
    }

    private static uint ColorOf(Way way) => way switch
    {
        Way.Walk => Sky,
        Way.Kick => Sun,
        _ => Flame,
    };

    private static void Signs(SKCanvas canvas, Way[] ways)
    {
        if (ways is [var only])
        {
            Sign(canvas, only, 128, 128, 0.56f);
            return;
        }
        Sign(canvas, ways[0], 90, 96, 0.5f);
        Sign(canvas, ways[1], 168, 166, 0.5f);
    }

    private static void Sign(SKCanvas canvas, Way way, float x, float y, float scale) => canvas.At(x, y, scale, () =>
    {
        if (way == Way.Walk)
        {
            Outlined(canvas, "M44 62 C70 74 94 74 112 64 C116 96 140 116 178 126 C216 136 234 156 232 194 V206 H36 C28 150 34 102 44 62 Z", 10);
            using var sole = Shapes.Svg("M40 176 H228 M118 106 L138 90 M140 122 L160 104");
            canvas.Line(sole, Ink, 12);
            return;
        }
        Glyphs.Ball(canvas, 128, way == Way.Lob ? 158 : 128, 86);
        if (way == Way.Lob) Outlined(canvas, "M128 -18 L182 38 H148 V62 H108 V38 H74 Z", 6);
    });

    private static void Outlined(SKCanvas canvas, string data, float soft)
    {
        using var shape = Shapes.Svg(data).Softened(soft);
        canvas.Line(shape, Ink, 13);
        canvas.Flat(shape, White);
    }
}
