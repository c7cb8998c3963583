using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>
/// The end camera shows one team with the sun in its faces and nobody else in the picture: side by side below the panels, or, large
/// and close together, beside the statistics in a wide window.
/// </summary>
internal sealed class EndShot : Component
{
    // What both ends of the row need besides, and how tall a player is.
    private const float Elbows = 0.75f, BodyHeight = 1.75f;

    // With the sun behind the camera, and the side's own supporters before it.
    private const float Yaw = -40, Pitch = 12;

    private static readonly Pose
        s_belowStats = new(0.25f, 0.25f, 0.95f),
        s_belowBanner = new(0.1f, 0.42f, 0.95f),
        // Every other one looks over his mates' shoulders.
        s_besideStats = new(0.12f, 0.5f, 0.72f, 0.9f);

    // Below the ground, and not below the pitch, on which he would still cast a shadow.
    private static readonly Vector3 s_dressingRoom = new(0, -40, 60);

    // Over how much of the row paper falls behind it: never before a face. Whatever throws it runs to and fro so fast that nobody sees one place.
    private static readonly Vector3 s_paperReach = new(3.6f, 3.6f, 2);
    private const float PaperPace = 23;

    private readonly Cheer _cheer = new();
    private PlayerManager[][] _views = [];
    private PlayerManager[] _team = [];
    private MatchDirector? _scene;
    private bool _hasStats;
    private Func<bool> _isCovered = static () => false;
    private bool _isHappy;
    private float _side;

    private bool IsBeside => _hasStats && App.Graphics.IsWide;

    private Pose Shown => IsBeside ? s_besideStats : _hasStats ? s_belowStats : s_belowBanner;

    private float CurrentYaw => _side + Yaw + 20 * MathF.Sin(0.03f * App.Clock.RealTime);

    private ParticleEmitter Paper => field ??= Object.AddChild("Paper").AddComponent<ParticleEmitter>(static paper =>
    {
        (paper.Colors, paper.Rate, paper.Size) = (ConfettiLooks.Paper, 45, 0.13f);
        (paper.Speed, paper.Spread, paper.Gravity, paper.Lifetime) = (0.8f, 1, 1.9f, 3.6f);
    });

    private Camera Camera => field ??= Object.GetComponent<Camera>() ?? throw new InvalidOperationException("There is no camera to move.");

    /// <param name="scene">Of the match that is over.</param>
    /// <param name="shown">Whose players: 0 home, 1 away.</param>
    /// <param name="isHappy">They have won.</param>
    /// <param name="isCovered">In a tall window a question lies where the team is seen: nobody looks out from behind it.</param>
    public void Begin(MatchDirector scene, int shown, bool isHappy, Func<bool> isCovered)
    {
        End();
        var views = scene.playerWrangler.teamMgrs;
        (_views, _team, _isHappy, _isCovered) = (views, views[shown], isHappy, isCovered);
        (_scene, _hasStats, _side) = (scene, scene.statsPanel.IsOpen, scene.flippedSides ? 180 : 0);
        _cheer.Begin();
        Paper.Emitting = isHappy;
        foreach (var other in views[1 - shown]) other.Stage = s_dressingRoom;
        OnFrame();
        scene.TurnSun(Camera);
    }

    protected override void OnRunningChanged(bool running)
    {
        if (!running) End();
    }

    protected override void OnFrame()
    {
        if (_team.Length == 0) return;
        var (pose, yaw) = (Shown, CurrentYaw);
        Frame(pose, yaw);
        var isHidden = !IsBeside && _isCovered();
        for (var i = 0; i < _team.Length; i++)
        {
            var place = new Vector3(pose.Shoulders * (i - (_team.Length - 1) / 2f), 0, i % 2 * pose.Depth);
            _team[i].Stage = isHidden ? s_dressingRoom : Vector3.Transform(place, Angles.About(Vector3.UnitY, yaw));
            _team[i].LookTowards(Transform.Position);
        }
        if (!_isHappy) return;
        _cheer.Advance(_team, App.Clock.Delta);
        var from = s_paperReach with { X = s_paperReach.X * MathF.Sin(PaperPace * App.Clock.Time) };
        Paper.Transform.Position = Vector3.Transform(from, Angles.About(Vector3.UnitY, yaw));
    }

    private void Frame(Pose pose, float yaw)
    {
        var view = Camera.ViewAt(1);
        var taken = IsBeside && _scene is { } scene ? StatsLayout.WideReach / scene.gameplayUI.Rect.Rect.Width : 0;
        Camera.LensShift = new Vector2(taken / 2, 0);
        var distance = Math.Max((_team.Length * pose.Shoulders + Elbows) / (1 - taken) / view.X, BodyHeight / pose.Height / view.Y);
        var down = Util.RadToDeg(MathF.Atan(pose.Down * view.Y));
        Transform.Rotation = Angles.ToRotation(new Vector3(Pitch, yaw, 0));
        Transform.Position = new Vector3(0, BodyHeight / 2, 0) - Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(Pitch + down, yaw, 0))) * distance;
    }

    private void End()
    {
        foreach (var player in _views.SelectMany(static side => side)) player.Stage = null;
        if (_isHappy) Cheer.End(_team);
        Paper.Clear();
        (_views, _team) = ([], []);
    }

    /// <summary>How the team stands in the picture.</summary>
    /// <param name="Down">How far below the picture's middle: a share of its height.</param>
    /// <param name="Height">How tall the players are seen at most, as a share, too.</param>
    /// <param name="Shoulders">What a player needs beside the next one.</param>
    /// <param name="Depth">How far every other one stands behind.</param>
    private sealed record Pose(float Down, float Height, float Shoulders, float Depth = 0);
}
