using SkiaSharp;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>One team's half of the screen: beams in its colour, the players, and their ribbon at their feet.</summary>
internal sealed class TeamStage
{
    public const float Height = 470;

    private const int Width = 720;
    private const float Slant = 56, GroupScale = 0.68f, Feet = 76, Bleed = 30;

    private static readonly Lazy<Texture> s_lower = new(static () => PaintedTexture.Create("Lower light", Width, (int)Height, static canvas => PaintLight(canvas, false)));
    private static readonly Lazy<Texture> s_upper = new(static () => PaintedTexture.Create("Upper light", Width, (int)Height, static canvas => PaintLight(canvas, true)));

    public readonly TeamRibbonController Ribbon;
    public readonly Shutter Spotlight;
    public readonly TeamGroup Players;
    public readonly EagerTeam Mood;

    public TeamStage(SceneObject screen, string name, bool isUpper, Color color)
    {
        var place = screen.AddGroup(name);
        place.Rect.AnchorMin = new Vector2(0, isUpper ? 1 : 0);
        place.Rect.AnchorMax = new Vector2(1, isUpper ? 1 : 0);
        (place.Rect.OffsetMin, place.Rect.OffsetMax) = isUpper ? (new Vector2(0, -Height), Vector2.Zero) : (Vector2.Zero, new Vector2(0, Height));

        var light = place.AddGroup("Spotlight");
        // Beyond the screen's edges, which would show when it trembles.
        light.Rect.Stretch(-Bleed, isUpper ? 0 : -Bleed, -Bleed, isUpper ? -Bleed : 0);
        light.AddComponent<RawImage>(image => (image.Texture, image.Color, image.CatchesPointer) = ((isUpper ? s_upper : s_lower).Value, color, false));
        Spotlight = light.AddShutter(speed: 4, grows: false);

        Team = place.AddGroup("Team");
        var ground = Team.AddGroup("Players").At(Anchor.Bottom, 0, isUpper ? Feet : Feet + 134, 680, 460);
        ground.Rect.LocalScale = new Vector3(GroupScale);
        Players = new TeamGroup(ground);
        Mood = EagerTeam.Add(ground, Players);
        Ribbon = Team.AddTeamRibbon("Ribbon").Centered(Anchor.Bottom, 0, isUpper ? 0 : 130, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
    }

    /// <summary>Players and ribbon.</summary>
    public SceneObject Team { get; }

    private static void PaintLight(SKCanvas canvas, bool isUpper)
    {
        using var area = Shapes.Svg(isUpper ? $"M0 0 H{Width} V{Height - Slant} L0 {Height} Z" : $"M0 {Slant} L{Width} 0 V{Height} H0 Z");
        canvas.ClipPath(area, SKClipOperation.Intersect, true);
        Sunburst.Paint(canvas, SKRect.Create(Width, Height), Color.Hex(0xFFFFFF), Color.Hex(0x9A9A9A));
        using var edge = Shapes.Svg(isUpper ? $"M0 {Height} L{Width} {Height - Slant}" : $"M0 {Slant} L{Width} 0");
        using var line = Brush.Stroke(SKColors.White, 14);
        canvas.DrawPath(edge, line);
    }
}
