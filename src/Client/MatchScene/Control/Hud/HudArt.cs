/*
 * Paints the glows and the goal picture with Skia. The two glows are made once, when the class is
 * first used, and share PaintGlow; PaintGoal paints a new texture on each call, with DrawBurst
 * laying the star under the word.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Pictures that only the head-up display needs.</summary>
internal static class HudArt
{
    /// <summary>
    /// AnnouncerLayout also scales the scorer's plate by this. With the height of 768 it gives 4:3,
    /// the shape of GoalSplashAnimator.Size (1.16 by 0.87), so the picture isn't stretched.
    /// </summary>
    public const int GoalWidth = 1024;

    private const int Rays = 16;

    /// <summary>A soft light around the match clock.</summary>
    public static Sprite ClockGlow { get; } = PaintGlow("Clock glow", 80, 26, 10);

    /// <summary>The same around the turn's countdown.</summary>
    public static Sprite CountdownGlow { get; } = PaintGlow("Countdown glow", 116, 30, 9);

    /// <summary>The word that everybody waits for, in the user's language, on a burst of light.</summary>
    public static Texture PaintGoal()
    {
        var word = LocMan.Translate("GOAL!");
        return PaintedTexture.Create("Goal", GoalWidth, 768, canvas =>
        {
            // Drawn before the canvas is turned, so that only the word is tilted.
            DrawBurst(canvas, new SKPoint(512, 384));
            var style = Theme.Texts.Title with { Size = 300, LowerColor = Theme.Colors.Sun, Outline = 0.17f };
            var text = new TextBlock();
            text.Fit(word, style, 960, 340, wrap: false);
            canvas.RotateDegrees(-5, 512, 384);
            TextPainter.Paint(canvas, text, style, SKRect.Create(32, 214, 960, 340), TextAlign.Center);
        });
    }

    private static Sprite PaintGlow(string name, int height, float radius, float blur)
    {
        // The margin leaves room for the blur: the clock's glow of 132 by 80 gets a picture of 180
        // by 128.
        const int width = 132, margin = 24;
        return new Sprite(PaintedTexture.Create(name, width + 2 * margin, height + 2 * margin, canvas =>
        {
            using var light = Brush.Fill(SKColors.White, blur);
            canvas.DrawRoundRect(SKRect.Create(margin, margin, width, height), radius, radius, light);
        }));
    }

    private static void DrawBurst(SKCanvas canvas, SKPoint middle)
    {
        using var star = Shapes.Build(path =>
        {
            for (var i = 0; i < 2 * Rays; i++)
            {
                // Even points reach out fully and odd ones to 0.74, which makes 16 tips: sideways
                // 490 against about 363.
                var (angle, reach) = (i * MathF.PI / Rays, i % 2 == 0 ? 1f : 0.74f);
                var point = new SKPoint(middle.X + MathF.Cos(angle) * 490 * reach, middle.Y + MathF.Sin(angle) * 360 * reach);
                if (i == 0) path.MoveTo(point);
                else path.LineTo(point);
            }
            path.Close();
        });
        using var border = Brush.Stroke(Theme.Colors.Ink.ToSkia(), 26);
        using var face = Brush.Fill(SKColors.White);
        face.Shader = SKShader.CreateRadialGradient(
            middle, 470, [Theme.Colors.Sun.ToSkia(), Theme.Colors.SunDeep.ToSkia(), Theme.Colors.BerryDeep.ToSkia()], [0.2f, 0.6f, 1], SKShaderTileMode.Clamp);
        // The face is drawn second and covers the inner half of the border, leaving 13 of its 26
        // in sight.
        canvas.DrawPath(star, border);
        canvas.DrawPath(star, face);
    }
}
