/*
 * Paints a radar chart into a texture and sets a name and a number beside each corner. Corner is
 * the shared base: it turns an index and a value from 0 to 1 into a point around the centre, and
 * the ground, the rings, the shape and the labels are all placed by it. The painting counts y
 * downwards and the scene upwards, so AddName turns the sign.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Gallery.Widgets;

/// <summary>What a player is good at: a shape on rings, with a name and a number at each of its corners.</summary>
internal static class SkillChart
{
    private const float Radius = 144, Margin = 16, Gap = 18;
    private const float Detail = 2;

    private static readonly TextStyle s_number = Theme.Texts.Caption with { Color = Theme.Colors.Sun };

    public static void AddSkillChart(this SceneObject parent, IReadOnlyList<(string Name, float Value)> skills)
    {
        // 144 and 16 make 160, doubled 320. The texture has 640 pixels a side and is shown at 320,
        // so Detail adds sharpness and not size.
        const float side = (Radius + Margin) * 2;
        var texture = new PaintedTexture((int)(side * Detail), (int)(side * Detail)) { Name = "Skills" };
        texture.Paint(canvas =>
        {
            // Scaled first, so that the move to the centre and the later measures are in chart
            // units and not in pixels.
            canvas.Scale(Detail);
            canvas.Translate(side / 2, side / 2);
            PaintGround(canvas, skills.Count);
            PaintShape(canvas, [.. skills.Select((skill, i) => Corner(i, skills.Count, skill.Value))]);
        });
        parent.AddImage("Shape", new Sprite(texture)).Centered(Anchor.Center, 0, 0, side, side);
        for (var i = 0; i < skills.Count; i++) AddName(parent, skills[i], Corner(i, skills.Count, 1));
    }

    private static void PaintGround(SKCanvas canvas, int corners)
    {
        using var ground = Polygon(corners, 1);
        using var shade = Brush.Fill(Theme.Colors.Ink.WithAlpha(0.3f).ToSkia());
        canvas.DrawPath(ground, shade);
    }

    // Over the shape's face, where they would be too faint below it.
    private static void PaintRings(SKCanvas canvas, int corners)
    {
        // Four rings at 0.25, 0.5, 0.75 and 1, then a spoke to each outer corner.
        using var line = Brush.Stroke(Theme.Colors.Snow.WithAlpha(0.42f).ToSkia(), 2);
        for (var ring = 1; ring <= 4; ring++)
        {
            using var path = Polygon(corners, ring / 4f);
            canvas.DrawPath(path, line);
        }
        for (var i = 0; i < corners; i++) canvas.DrawLine(default, Corner(i, corners, 1), line);
    }

    private static void PaintShape(SKCanvas canvas, SKPoint[] corners)
    {
        using var shape = Shapes.Build(path => path.AddPoly(corners, true));
        // The shade spans the whole chart, not the shape, so a weak player's small shape shows
        // just the middle of it.
        using var face = Brush.Shade(-Radius, Radius, Theme.Colors.Sun.WithAlpha(0.8f).ToSkia(), Theme.Colors.SunDeep.WithAlpha(0.8f).ToSkia());
        // A pale ground keeps the blue below from dulling the colour.
        using var ground = Brush.Fill(Theme.Colors.Cream.WithAlpha(0.5f).ToSkia());
        canvas.DrawPath(shape, ground);
        canvas.DrawPath(shape, face);
        // Drawn between face and outline: the rings stay visible on the colour, and the outline
        // and dots cover them.
        PaintRings(canvas, corners.Length);
        using var outline = Brush.Stroke(Theme.Colors.Ink.ToSkia(), 5);
        canvas.DrawPath(shape, outline);
        using var rim = Brush.Fill(Theme.Colors.Ink.ToSkia());
        using var dot = Brush.Fill(Theme.Colors.Snow.ToSkia());
        foreach (var corner in corners)
        {
            canvas.DrawCircle(corner, 10, rim);
            canvas.DrawCircle(corner, 6, dot);
        }
    }

    // Beside the corner, or above and below the chart; always as far from it.
    private static void AddName(SceneObject parent, (string Name, float Value) skill, SKPoint corner)
    {
        var name = parent.AddLabel(skill.Name, skill.Name, Theme.Texts.Caption);
        var number = parent.AddLabel("Value", $"{skill.Value * 100:0}", s_number);
        var (first, second) = (name.PreferredWidth, number.PreferredWidth);
        var width = first + 8 + second;
        // A corner straight above or below counts as the middle even when rounding leaves its sine
        // slightly off zero.
        var side = Math.Abs(corner.X) < 1 ? 0 : Math.Sign(corner.X);
        // For the top corner (0, -144) this gives (0, 176): the sign is turned and 18 + 14 are
        // added. At the sides the text moves out by half its width and the gap.
        var middle = new Vector2(corner.X + side * (Gap + width / 2), -corner.Y - (side == 0 ? Math.Sign(corner.Y) * (Gap + 14) : 0));
        // Name and number are centred as one line. Widths of 60 and 20 make 88 with the space; the
        // name's middle is then 14 to the left and the number's 34 to the right.
        name.Centered(Anchor.Center, middle.X - (width - first) / 2, middle.Y, first + 12, 40);
        number.Centered(Anchor.Center, middle.X + (width - second) / 2, middle.Y, second + 12, 40);
    }

    private static SKPath Polygon(int corners, float value) =>
        Shapes.Build(path => path.AddPoly([.. Enumerable.Range(0, corners).Select(i => Corner(i, corners, value))], true));

    private static SKPoint Corner(int index, int count, float value)
    {
        // Index 0 points up and the rest follow clockwise. Of six skills, the second at 0.7 lies
        // at 60 degrees, about (87, -50).
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
        return new SKPoint(sin * value * Radius, -cos * value * Radius);
    }
}
