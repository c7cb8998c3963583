/*
 * Builds a collector's card whose player is a real 3D figure, filmed into a texture. Show is
 * called once on a card that is already in a scene: it stacks the frame, a painted sunburst, the
 * figure's picture, the name and the shield. Photograph places the figure and its camera in the
 * scene at a spot that depends on the card's number. OnFrame switches that camera off after the
 * exposure, and the card goes on showing the last picture taken.
 */
using SkiaSharp;
using Zendria.Client.Figures;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

/// <summary>A player before a burst of light, with his name and number.</summary>
internal sealed class PlayerCard : Component
{
    private const int Width = 188, Height = 264;

    /// <summary>Seconds until the kit is painted and the player stands still.</summary>
    private const float Exposure = 1;

    private static readonly PanelStyle s_frame = new(26, Theme.Colors.Snow, Theme.Colors.Snow)
    {
        Border = 5, BorderColor = Theme.Colors.Ink, Lip = 7, LipColor = Color.Hex(0xB9C6EE), Shadow = 8,
    };

    private static readonly PanelStyle s_name = new(12, Theme.Colors.Night, Theme.Colors.Ink);

    /// <summary>
    /// Chosen by the card's number modulo the count of pairs, so card 5 has the same colours as
    /// card 0.
    /// </summary>
    private static readonly (Color Upper, Color Lower)[] s_grounds =
    [
        (Theme.Colors.Sun, Theme.Colors.SunDeep), (Theme.Colors.Grape, Theme.Colors.GrapeDeep), (Color.Hex(0x7FE6FF), Theme.Colors.SkyDeep),
        (Color.Hex(0xE6EEFB), Color.Hex(0x9DB0D8)), (Theme.Colors.Grass, Theme.Colors.GrassDeep),
    ];

    /// <summary>
    /// Painted at the first use and then shared by the cards, as nothing on it depends on the
    /// player; number and type are labels on top.
    /// </summary>
    private static readonly Lazy<Texture> s_shield = new(PaintShield);

    /// <summary>
    /// Null until Show has run, which OnFrame allows for.
    /// </summary>
    private Camera? _camera;
    /// <summary>
    /// Seconds counted by OnFrame, from the card's first frame on.
    /// </summary>
    private float _age;

    public void Show(TeamPlayer player, UserTeam team, int number, bool close)
    {
        // The order of these calls is the order of the layers, from the back to the front.
        Object.AddPanel("Frame", s_frame);
        Object.AddGroup("Ground").AddComponent<RawImage>(image => image.Texture = PaintGround(number)).At(Anchor.Top, 0, -13, Width, Height);
        var picture = Photograph(player, team, number, close);
        Object.AddGroup("Player").AddComponent<RawImage>(image => image.Texture = picture).At(Anchor.Top, 0, -13, Width, Height);
        // Starts 277 below the top edge, exactly where the picture of 264 with its offset of 13
        // ends.
        Object.AddPanel("Name", s_name).At(Anchor.Top, 0, -13 - Height, Width, 56)
            .Object.AddLabel("Text", player.Name.ToUpperInvariant(), Theme.Texts.Caption).Fill(6, 2, 6, 2);
        var shield = Object.AddGroup("Shield").AddComponent<RawImage>(image => image.Texture = s_shield.Value).At(Anchor.TopLeft, -4, 6, 74, 86);
        shield.Object.AddLabel("Number", $"{player.SquadNumber}", Theme.Texts.Number with { Outline = 0 }).Row(10, 36);
        shield.Object.AddLabel("Type", player.Type.SymbolicName, Theme.Texts.Caption with { Size = 17, Outline = 0, Color = Theme.Colors.Sun }).Row(42, 20);
    }

    protected override void OnFrame()
    {
        _age += App.Clock.Delta;
        // The picture isn't drawn again after this, so nine cards don't cost nine cameras in each
        // later frame.
        if (_age > Exposure) _camera?.Enabled = false;
    }

    private CameraTexture Photograph(TeamPlayer player, UserTeam team, int number, bool close)
    {
        // Far enough apart that no camera sees its neighbour's player.
        var place = new Vector3(number * 20, 0, 0);
        // Added to the scene itself and not to the card, since it stands in the 3D world. Cards
        // turn their players in threes: 166, 180 and 194 degrees for numbers 0, 1 and 2.
        var figure = Object.Scene.Add("Player");
        (figure.Transform.Position, figure.Transform.LocalAngles) = (place, new Vector3(0, 180 - 14 + number % 3 * 14, 0));
        figure.AddComponent<KitFigure>().Wear(player, team);
        // Twice the size at which the card shows it, for finer edges.
        var picture = new CameraTexture(Width * 2, Height * 2);
        // A close picture aims higher and has the narrower angle, so head and chest fill it. The
        // clear background lets the sunburst through, and the far plane at 15 ends before the next
        // figure, 20 units away.
        _camera = SampleCamera.Add(
            Object.Scene, place + new Vector3(0, close ? 0.552f : 0.42f, 0), pitch: 5, distance: 5, fieldOfView: close ? 7.1f : 10.2f);
        (_camera.Target, _camera.Background, _camera.Far) = (picture, Color.Clear, 15);
        return picture;
    }

    private static PaintedTexture PaintGround(int number)
    {
        var (upper, lower) = s_grounds[number % s_grounds.Length];
        var ground = new PaintedTexture(Width * 2, Height * 2);
        ground.Paint(canvas =>
        {
            // The rectangle reaches 40 below the texture, more than the radius of 28, so the lower
            // corners fall outside: only the upper ones look round, and the bottom meets the name
            // plate with a straight edge.
            using var edge = new SKRoundRect(SKRect.Create(Width * 2, Height * 2 + 40), 28);
            canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
            Sunburst.Paint(canvas, SKRect.Create(Width * 2, Height * 2), upper, lower);
        });
        return ground;
    }

    private static PaintedTexture PaintShield()
    {
        // Again twice the shown size of 74 by 86.
        var shield = new PaintedTexture(148, 172);
        shield.Paint(static canvas =>
        {
            using var shape = Shapes.Svg("M12 14 Q74 2 136 14 V88 Q132 138 74 162 Q16 138 12 88 Z").Softened(10);
            using var border = Brush.Stroke(Theme.Colors.Ink.ToSkia(), 14);
            // Half of the stroke lies inside the shape and is covered by the face drawn next,
            // which leaves a border 7 wide.
            canvas.DrawPath(shape, border);
            using var face = Brush.Shade(10, 160, new SKColor(0xFF4A5BB8), Theme.Colors.Night.ToSkia());
            canvas.DrawPath(shape, face);
        });
        return shield;
    }
}
