using SkiaSharp;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>Those who play, side by side on level ground.</summary>
internal sealed class TeamGroup
{
    private const float PlayerWidth = 286, PlayerHeight = 400;

    // His picture is wider than he is, and would cover his neighbours.
    private const float BodyWidth = 132;

    // From his feet.
    private const float Chin = 200, FaceWidth = 130, FaceHeight = 90;

    private static readonly Lazy<Sprite> s_shadow = new(static () => new Sprite(PaintedTexture.Create("Shadow", 128, 40, PaintShadow)));

    // The picture of somebody who is happy has room for his arms.
    private const float JoyfulSize = 544, JoyfulFeet = 28;

    private readonly TeamPose _pose;
    private readonly SceneObject[] _shadows;
    private readonly Image[] _players;
    private readonly KitChange _change;

    /// <param name="ground">They stand in the middle of its lower edge.</param>
    /// <param name="pose">Left out, they stand calmly.</param>
    public TeamGroup(SceneObject ground, TeamPose? pose = null)
    {
        _pose = pose ?? TeamPose.Calm;
        var team = ground.AddGroup("Players");
        _change = KitChange.Add(team, this);
        _shadows = [.. _pose.Places.Select(place => team.AddImage("Shadow", s_shadow.Value).At(Anchor.Bottom, place.X - 6, place.Y - 8, 170, 52).Object)];
        _players = [.. _pose.Places.Select(place => place.Gesture is null
            ? team.AddImage("Player", null).At(Anchor.Bottom, place.X, place.Y - 4, PlayerWidth, PlayerHeight)
            : team.AddImage("Player", null).At(Anchor.Bottom, place.X, place.Y - JoyfulFeet, JoyfulSize, JoyfulSize))];
    }

    public IReadOnlyList<Image> Players => _players;

    /// <summary>Somebody is still seen in the kit that he wore before.</summary>
    public bool IsChanging => Array.Exists(_players, static player => player.Object.ActiveSelf && player.Object.GetComponent<PortraitImage>() is { ShowsOldKit: true });

    /// <summary>A lively group that is as large as there is room.</summary>
    /// <param name="room">They stand in the middle of its lower edge.</param>
    /// <param name="pose">What they do.</param>
    /// <param name="chosen">Hears whose place in the formation was clicked.</param>
    public static TeamGroup Fill(SceneObject room, TeamPose pose, Action<int>? chosen = null)
    {
        var ground = room.AddGroup("Team").At(Anchor.Bottom, 0, 0, 0, 0);
        ground.AddComponent<GrowToRoom>(grow => grow.Size = pose.Size);
        var team = new TeamGroup(ground, pose);
        team.Enliven(chosen);
        return team;
    }

    /// <summary>Of all who are seen, in pixels.</summary>
    public IEnumerable<Rect> Faces => Enumerable.Range(0, _players.Length).Where(i => _players[i].IsRunning).Select(FindFace);

    /// <summary>They can't stand still, and jump when they are pressed.</summary>
    /// <param name="chosen">Hears whose place in the formation was clicked.</param>
    public void Enliven(Action<int>? chosen = null)
    {
        for (var i = 0; i < _players.Length; i++)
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
        for (var i = 0; i < _players.Length; i++)
        {
            var player = formation?.GetPlayerPosition(PlaceOf(i))?.Player;
            _players[i].Object.SetActive(player is not null);
            _shadows[i].SetActive(player is not null);
            if (player is null) continue;
            if (_pose.Places[i].Gesture is { } gesture) _players[i].ShowJoy(player, gesture);
            else _players[i].ShowBody(player);
        }
        _change.Begin();
    }

    // Where he stands, however he jumps.
    private Rect FindFace(int index)
    {
        var (ground, place) = (_players[index].Transform.Parent!.Matrix, _pose.Places[index]);
        return new Rect(new Vector2(ground.M41, ground.M42) + new Vector2(place.X - FaceWidth / 2, place.Y + Chin) * ground.M11, new Vector2(FaceWidth, FaceHeight) * ground.M11);
    }

    private int PlaceOf(int index) => (index + 1) % _players.Length;

    private static void PaintShadow(SKCanvas canvas)
    {
        using var shade = Brush.Fill(new SKColor(0x70142050), 7);
        canvas.DrawOval(64, 20, 46, 9, shade);
    }
}
