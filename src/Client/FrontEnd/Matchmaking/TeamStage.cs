using SkiaSharp;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>
/// One team's half of the screen: beams in its colour, the players, and their ribbon at their feet. The opponent's is the upper
/// one, or the right one in a wide window.
/// </summary>
internal sealed class TeamStage
{
    public const float Height = 470;

    private const int Width = 720, WideWidth = 1150, WideHeight = 1280;
    private const float Slant = 56, WideSlant = 170, GroupScale = 0.68f, WideScale = 1.36f, Feet = 76, Bleed = 30;

    // By so much the two halves overlap: no ground shines through between them.
    private const float Seam = WideSlant / 2 + 4;

    // Above the tip, and away from what stands between the teams.
    private const float WideFoot = 150, WideAside = 50;

    private static readonly Lazy<Texture>
        s_lower = PaintLight("Lower light", Width, (int)Height, $"M0 {Slant} L{Width} 0", $"V{Height} H0 Z"),
        s_upper = PaintLight("Upper light", Width, (int)Height, $"M0 {Height} L{Width} {Height - Slant}", "V0 H0 Z"),
        s_left = PaintLight("Left light", WideWidth, WideHeight, $"M{WideWidth} 0 L{WideWidth - WideSlant} {WideHeight}", "H0 V0 Z"),
        s_right = PaintLight("Right light", WideWidth, WideHeight, $"M{WideSlant} 0 L0 {WideHeight}", $"H{WideWidth} V0 Z");

    public readonly TeamRibbonController Ribbon;
    public readonly Shutter Spotlight;
    public readonly TeamGroup Players;
    public readonly EagerTeam Mood;

    public TeamStage(SceneObject screen, string name, bool isUpper, Color color)
    {
        var place = screen.AddGroup(name);
        var light = place.AddGroup("Spotlight");
        var beams = light.AddComponent<RawImage>(image => (image.Color, image.CatchesPointer) = (color, false));
        Spotlight = light.AddShutter(speed: 4, grows: false);

        Team = place.AddGroup("Team");
        var ground = Team.AddGroup("Players");
        Players = new TeamGroup(ground);
        Mood = EagerTeam.Add(ground, Players);
        Ribbon = Team.AddTeamRibbon("Ribbon");
        place.WhenTurned(isWide =>
        {
            // Beyond the screen's edges, which would show when it trembles.
            if (isWide)
            {
                (place.Rect.AnchorMin, place.Rect.AnchorMax) = isUpper ? (Anchor.Bottom, Anchor.TopRight) : (Anchor.BottomLeft, Anchor.Top);
                (place.Rect.OffsetMin, place.Rect.OffsetMax) = (Vector2.Zero, Vector2.Zero);
                light.Rect.Stretch(isUpper ? -Seam : -Bleed, -Bleed, isUpper ? -Bleed : -Seam, -Bleed);
            }
            else
            {
                (place.Rect.AnchorMin, place.Rect.AnchorMax) = isUpper ? (Anchor.TopLeft, Anchor.TopRight) : (Anchor.BottomLeft, Anchor.BottomRight);
                (place.Rect.OffsetMin, place.Rect.OffsetMax) = isUpper ? (new Vector2(0, -Height), Vector2.Zero) : (Vector2.Zero, new Vector2(0, Height));
                light.Rect.Stretch(-Bleed, isUpper ? 0 : -Bleed, -Bleed, isUpper ? -Bleed : 0);
            }
            beams.Texture = (isWide ? isUpper ? s_right : s_left : isUpper ? s_upper : s_lower).Value;
            var (aside, foot, feet) = isWide ? (isUpper ? WideAside : -WideAside, WideFoot, WideFoot + Feet + 10) : isUpper ? (0, 0, Feet) : (0, 130, Feet + 134);
            ground.At(Anchor.Bottom, aside, feet, 680, 460).Rect.LocalScale = new Vector3(isWide ? WideScale : GroupScale);
            Ribbon.Centered(Anchor.Bottom, aside, foot, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
        });
    }

    /// <summary>Players and ribbon.</summary>
    public SceneObject Team { get; }

    /// <param name="name">Of the picture.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="edge">Where the other team's half begins.</param>
    /// <param name="rest">Leads round the half, back to its beginning.</param>
    private static Lazy<Texture> PaintLight(string name, int width, int height, string edge, string rest) => new(() => PaintedTexture.Create(name, width, height, canvas =>
    {
        using var area = Shapes.Svg($"{edge} {rest}");
        canvas.ClipPath(area, SKClipOperation.Intersect, true);
        Sunburst.Paint(canvas, SKRect.Create(width, height), Color.Hex(0xFFFFFF), Color.Hex(0x9A9A9A));
        using var border = Shapes.Svg(edge);
        using var line = Brush.Stroke(SKColors.White, 14);
        canvas.DrawPath(border, line);
    }));
}
