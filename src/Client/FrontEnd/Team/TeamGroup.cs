using SkiaSharp;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>Those who play, side by side on level ground.</summary>
internal sealed class TeamGroup
{
    private const int Most = 5;
    private const float PlayerWidth = 286, PlayerHeight = 400;

    // His picture is wider than he is, and would cover his neighbours.
    private const float BodyWidth = 132;

    private static readonly Lazy<Sprite> s_shadow = new(static () => new Sprite(PaintedTexture.Create("Shadow", 128, 40, PaintShadow)));

    // From the back to the front: across, and up.
    private static readonly (float X, float Y)[] s_places = [(-130, 56), (130, 56), (-232, 26), (232, 26), (0, 8)];

    private readonly SceneObject[] _shadows;
    private readonly Image[] _players;

    /// <param name="ground">They stand in the middle of its lower edge.</param>
    public TeamGroup(SceneObject ground)
    {
        _shadows = [.. s_places.Select(place => ground.AddImage("Shadow", s_shadow.Value).At(Anchor.Bottom, place.X - 6, place.Y - 8, 170, 52).Object)];
        _players = [.. s_places.Select(place => ground.AddImage("Player", null).At(Anchor.Bottom, place.X, place.Y - 4, PlayerWidth, PlayerHeight))];
    }

    public IReadOnlyList<Image> Players => _players;

    /// <summary>They can't stand still, and jump when they are pressed.</summary>
    /// <param name="chosen">Hears whose place in the formation was clicked.</param>
    public void Enliven(Action<int>? chosen = null)
    {
        for (var i = 0; i < Most; i++)
        {
            var (player, place) = (_players[i].Object, PlaceOf(i));
            player.AddCatcher("Body").At(Anchor.Bottom, 0, 0, BodyWidth, PlayerHeight);
            player.AddComponent<Hopping>();
            if (chosen is not null) player.AddComponent<CustomButton>(button => button.Clicked += () => chosen(place));
        }
    }

    /// <summary>The one who kicks off stands in the middle.</summary>
    public void Show(TeamFormation? formation)
    {
        for (var i = 0; i < Most; i++)
        {
            var player = formation?.GetPlayerPosition(PlaceOf(i))?.Player;
            _players[i].Object.SetActive(player is not null);
            _shadows[i].SetActive(player is not null);
            if (player is not null) _players[i].ShowBody(player);
        }
    }

    private static int PlaceOf(int index) => (index + 1) % Most;

    private static void PaintShadow(SKCanvas canvas)
    {
        using var shade = Brush.Fill(new SKColor(0x70142050), 7);
        canvas.DrawOval(64, 20, 46, 9, shade);
    }
}
