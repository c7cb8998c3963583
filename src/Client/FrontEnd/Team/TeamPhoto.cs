/*
 * Puts a TeamGroup into a frame with rounded corners, before a background that suits the pose. The
 * constructor builds everything without players; Show passes a formation on to the group, and can
 * be called again for another one.
 */
using SkiaSharp;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>A framed photograph of those who play.</summary>
internal sealed class TeamPhoto
{
    private const int Width = 672, Height = 500, Grass = 96;

    private static readonly PanelStyle s_frame = new(34, Theme.Colors.Snow, Theme.Colors.Snow) { Border = 5, BorderColor = Theme.Colors.Ink, Shadow = 14 };

    /// <summary>
    /// Painted when the first calm photograph needs it, then shared by the later ones.
    /// </summary>
    private static readonly Lazy<PaintedTexture> s_ground = new(static () => PaintedTexture.Create("Team photo", Width, Height, Paint));

    private readonly TeamGroup _team;

    /// <param name="stage">What it fills.</param>
    /// <param name="pose">They stand calmly on a sunny day, or cheer in the arena.</param>
    /// <param name="chosen">Hears whose place in the formation was clicked.</param>
    public TeamPhoto(SceneObject stage, TeamPose pose, Action<int>? chosen = null)
    {
        var inside = stage.AddPanel("Frame", s_frame).Object.AddGroup("Inside");
        inside.Rect.Stretch(12, 12, 12, 12);
        inside.AddComponent<Mask>(static mask => mask.Radius = 24);
        // A single gesture in the pose is enough for the arena; the meadow is for poses where
        // everybody stands calmly.
        if (pose.Places.All(static place => place.Gesture is null)) inside.AddGroup("Ground").AddComponent<RawImage>(static image => image.Texture = s_ground.Value);
        else TitlePicture.Add(inside, hasHeroes: false);
        _team = TeamGroup.Fill(inside, pose, chosen);
    }

    /// <summary>In pixels.</summary>
    public IEnumerable<Rect> Faces => _team.Faces;

    public void Show(TeamFormation? formation) => _team.Show(formation);

    private static void Paint(SKCanvas canvas)
    {
        Sunburst.Paint(canvas, SKRect.Create(Width, Height), Color.Hex(0x9FE0FF), Color.Hex(0x4C9BF0));
        using var grass = Brush.Shade(Height - Grass, Height, new SKColor(0xFF8FD957), new SKColor(0xFF55AE3C));
        canvas.DrawRect(0, Height - Grass, Width, Grass, grass);
        using var light = Brush.Fill(new SKColor(0x28FFFFFF));
        // Five stripes, from -40 to 560, widen from 75 at the horizon to 90 below and lean left.
        // For x = 110 the top runs from 160 to 235, the bottom from 80 to 170. The outer ones are
        // cut off by the canvas.
        for (var x = -40; x < Width; x += 150)
        {
            using var stripe = Shapes.Svg($"M{x + 50} {Height - Grass} h75 L{x + 60} {Height} h-90 Z");
            canvas.DrawPath(stripe, light);
        }
    }
}
