namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>
/// The plate under a player's feet. The user's own side stands on light ground and the other on dark, with a ring in the colour of
/// the shirt on it: whoever can't tell the shirts apart can tell the plates.
/// </summary>
public sealed class TeamDisc : Component
{
    // What stands out from white, and what from dark ground.
    private const float MostOnLight = 0.75f, LeastOnDark = 0.35f, Shining = 0.9f;

    // Of the ring's colour, in the dark ground.
    private const float Tone = 0.42f;

    // Below, two colours have one name.
    private const float LeastDifference = 25;

    private static readonly Color s_light = Color.White.WithAlpha(0.77f), s_dark = Color.Hex(0x10162C), s_slate = Color.Hex(0x67737F);

    private Color _ground = Color.White, _ring = Color.White;

    public MeshRenderer Ring { get => Need(field); set; }

    public MeshRenderer Ground { get => Need(field); set; }

    /// <summary>1 is full light.</summary>
    public float Light
    {
        private get;
        set
        {
            if (field == value) return;
            field = value;
            Paint();
        }
    } = 1;

    public void Show(Color ring, bool isOwn)
    {
        (_ground, _ring) = (isOwn ? s_light : Darken(ring), ring);
        Paint();
    }

    /// <summary>The other side shows the second colour of its kit where the first would look like the own side's.</summary>
    public static (Color Own, Color Other) ChooseRings(TeamColors own, TeamColors other)
    {
        var ring = ChooseOnLight(own);
        return (ring, ChooseOnDark(other, LeastDifference, ring) ?? Color.White);
    }

    public static Color ChooseOnLight(TeamColors colors) =>
        Util.getLuma(colors.Primary) < MostOnLight ? colors.Primary
        : Util.getLuma(colors.Secondary) < MostOnLight ? colors.Secondary
        : s_slate;

    /// <summary>What the other side's things stand on.</summary>
    public static Color Darken(Color ring) => Color.Lerp(s_dark, ring, Tone);

    /// <summary>The same hue, but with light in it.</summary>
    public static Color ChooseOnDark(Color color) =>
        Util.getLuma(color) >= LeastOnDark ? color : Brighten(color, MathF.Max(color.R, MathF.Max(color.G, color.B)));

    /// <summary>The shirt's colour, or else another of the kit, that is told from all these. None may be.</summary>
    public static Color? ChooseOnDark(TeamColors kit, float leastDifference, params Color[] others)
    {
        foreach (var color in new[] { kit.Primary, kit.Secondary, kit.Contrast })
            if (ChooseOnDark(color) is var lit && others.All(other => Util.deltaE2k(Util.rgb2lab(lit), Util.rgb2lab(other)) >= leastDifference)) return lit;
        return null;
    }

    private void Paint() => (Ground.Material.Color, Ring.Material.Color) = ((_ground * Light).WithAlpha(_ground.A), (_ring * Light).WithAlpha(1));

    private static Color Brighten(Color color, float strongest) =>
        strongest < 0.2f ? s_slate : (color * (Shining / strongest)).WithAlpha(1);
}
