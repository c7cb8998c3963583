/*
 * Sets a text on a circular arch, letter by letter, and sends a hop through it. Add makes a group
 * for each layer and calls Spread, which puts a copy of every letter into each layer and keeps the
 * copies with their angle. OnFrame moves all copies of a letter together, so that outline and face
 * stay aligned.
 */
namespace Zendria.Client.Ui.Effects;

/// <summary>The game's name in letters that stand on an arch, and hop one after the other now and then.</summary>
public sealed class GameLogo : Component
{
    private const float Size = 150, Gap = 6;

    /// <summary>The arch's radius.</summary>
    private const float Radius = 900;

    private const float HopHeight = 26, HopTime = 0.45f, HopDelay = 0.07f, Pause = 4;

    private static readonly TextStyle s_face = new(FontFace.Display, Size, Color.Lerp(Theme.Colors.Sun, Theme.Colors.Snow, 0.35f)) { LowerColor = Theme.Colors.SunDeep };

    /// <summary>From the back to the front. Each lies below all letters of the next.</summary>
    private static readonly TextStyle[] s_layers =
    [
        s_face with { Color = Theme.Colors.Ink, LowerColor = null, Outline = 0.29f, OutlineColor = Theme.Colors.Ink, Drop = 0.08f },
        s_face with { Color = Theme.Colors.Snow, LowerColor = null, Outline = 0.13f, OutlineColor = Theme.Colors.Snow },
        s_face,
    ];

    private readonly List<(RectTransform[] Layers, float Angle)> _letters = [];
    private float _time;

    public static GameLogo Add(SceneObject parent, string text)
    {
        var node = parent.AddGroup("Logo").At(Anchor.Top, 0, -60, 680, 200);
        var layers = s_layers.Select((_, i) => node.AddGroup($"Layer {i}")).ToArray();
        return node.AddComponent<GameLogo>(logo => logo.Spread(text, layers));
    }

    protected override void OnFrame()
    {
        // The round grows with the text: eight letters take 4 + 0.56 + 0.45 = 5.01 seconds, enough
        // for the last hop to end.
        _time = (_time + App.Clock.Delta) % (Pause + _letters.Count * HopDelay + HopTime);
        foreach (var (i, (layers, angle)) in _letters.Index())
        {
            // Clamped to 0 before a letter's turn and 1 after it, where the sine leaves it resting
            // on the arch.
            var phase = Math.Clamp((_time - Pause - i * HopDelay) / HopTime, 0, 1);
            Place(layers, angle, HopHeight * MathF.Sin(phase * MathF.PI));
        }
    }

    private static void Place(RectTransform[] layers, float angle, float height)
    {
        var (sin, cos) = MathF.SinCos(angle);
        // Taking off the radius puts the arch's top at 0. An angle of 0.2 gives about (179, -18).
        foreach (var letter in layers) letter.AnchoredPosition = new Vector2(sin * (Radius + height), cos * (Radius + height) - Radius);
    }

    private void Spread(string text, SceneObject[] layers)
    {
        var widths = text.EnumerateRunes().Select(static rune => (Rune: rune, Width: FontFace.Display.Advance(rune) * Size + Gap)).ToArray();
        var x = -widths.Sum(static letter => letter.Width) / 2;
        foreach (var (rune, width) in widths)
        {
            // Arc length over radius is the angle in radians, taken at the letter's middle: 90
            // units make 0.1.
            var angle = (x + width / 2) / Radius;
            x += width;
            var copies = layers.Select((layer, i) => layer.AddLabel($"{rune}", $"{rune}", s_layers[i]).Centered(Anchor.Center, 0, 0, Size * 1.6f, Size * 1.6f).Object.Rect).ToArray();
            // Negative, since letters right of the middle lean clockwise.
            foreach (var copy in copies) copy.LocalAngles = new Vector3(0, 0, -Util.RadToDeg(angle));
            Place(copies, angle, 0);
            _letters.Add((copies, angle));
        }
    }
}
