/*
 * Shows up to five players of a formation in front of a painted meadow. The constructor builds the
 * frame, the ground and one shadow and one picture for each place; Show then only fills or hides
 * them, so it can be called again for another formation. The two painted textures are lazy and
 * static: they are painted at first use and shared by all photos.
 */
using SkiaSharp;
using Zendria.Client.FrontEnd.TeamStore.Portraits;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.TeamStore;

/// <summary>Those who play, side by side on the grass of a sunny day.</summary>
internal sealed class TeamPhoto
{
    /// <summary>
    /// Most has to match the number of places: Show uses it to index the arrays that are built from
    /// s_places.
    /// </summary>
    private const int Most = 5, Width = 672, Height = 500, Grass = 96;
    private const float PlayerWidth = 286, PlayerHeight = 400;

    private static readonly PanelStyle s_frame = new(34, Theme.Colors.Snow, Theme.Colors.Snow) { Border = 5, BorderColor = Theme.Colors.Ink, Shadow = 14 };

    private static readonly Lazy<Sprite> s_shadow = new(static () => new Sprite(PaintedTexture.Create("Shadow", 128, 40, PaintShadow)));
    private static readonly Lazy<PaintedTexture> s_ground = new(static () => PaintedTexture.Create("Team photo", Width, Height, Paint));

    // From the back to the front: across, and up.
    private static readonly (float X, float Y)[] s_places = [(-130, 56), (130, 56), (-232, 26), (232, 26), (0, 8)];

    private readonly SceneObject[] _shadows;
    private readonly Image[] _players;

    public TeamPhoto(SceneObject stage)
    {
        var inside = stage.AddPanel("Frame", s_frame).Object.AddGroup("Inside");
        inside.Rect.Stretch(12, 12, 12, 12);
        inside.AddComponent<Mask>(static mask => mask.Radius = 24);
        inside.AddGroup("Ground").AddComponent<RawImage>(static image => image.Texture = s_ground.Value);
        // All shadows are added before the first player, so that no shadow lies over a neighbour.
        // Both arrays keep the order of s_places, which lets one index address a player and his
        // shadow.
        _shadows = [.. s_places.Select(place => inside.AddImage("Shadow", s_shadow.Value).At(Anchor.Bottom, place.X - 6, place.Y - 8, 170, 52).Object)];
        _players = [.. s_places.Select(place => inside.AddImage("Player", null).At(Anchor.Bottom, place.X, place.Y - 4, PlayerWidth, PlayerHeight))];
    }

    /// <summary>The one who kicks off stands in the middle.</summary>
    public void Show(TeamFormation? formation)
    {
        for (var i = 0; i < Most; i++)
        {
            // Shifts by one: places 0 to 3 take positions 1 to 4, and the last place, in front at
            // the middle, takes position 0. Without a formation each place stays empty.
            var player = formation?.GetPlayerPosition((i + 1) % Most)?.Player;
            _players[i].Object.SetActive(player is not null);
            _shadows[i].SetActive(player is not null);
            if (player is not null) _players[i].ShowBody(player);
        }
    }

    private static void PaintShadow(SKCanvas canvas)
    {
        using var shade = Brush.Fill(new SKColor(0x70142050), 7);
        canvas.DrawOval(64, 20, 46, 9, shade);
    }

    private static void Paint(SKCanvas canvas)
    {
        Sunburst.Paint(canvas, SKRect.Create(Width, Height), Color.Hex(0x9FE0FF), Color.Hex(0x4C9BF0));
        using var grass = Brush.Shade(Height - Grass, Height, new SKColor(0xFF8FD957), new SKColor(0xFF55AE3C));
        canvas.DrawRect(0, Height - Grass, Width, Grass, grass);
        using var light = Brush.Fill(new SKColor(0x28FFFFFF));
        // Starts left of the edge because the stripes lean: x runs through -40, 110, 260, 410 and
        // 560, and the first stripe spans 10 to 85 at the top but -70 to 20 at the bottom.
        for (var x = -40; x < Width; x += 150)
        {
            using var stripe = Shapes.Svg($"M{x + 50} {Height - Grass} h75 L{x + 60} {Height} h-90 Z");
            canvas.DrawPath(stripe, light);
        }
    }
}
