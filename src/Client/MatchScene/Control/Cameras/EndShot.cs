using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The end camera shows one team, side by side below the panels, with the sun in its faces and nobody else in the picture.</summary>
internal sealed class EndShot : Component
{
    // What a player needs beside the next one, what both ends of the row need besides, and how tall he is.
    private const float Shoulders = 0.95f, Elbows = 0.75f, BodyHeight = 1.75f;

    // With the sun behind the camera, and the side's own supporters before it.
    private const float Yaw = -40, Pitch = 12;

    // Under the statistics, or the banner alone: how far below the picture's middle the players are seen, and how tall. Shares of its height.
    private static readonly (float Down, float Height) s_belowStats = (0.25f, 0.25f), s_belowBanner = (0.1f, 0.42f);

    // Below the ground, and not below the pitch, on which he would still cast a shadow.
    private static readonly Vector3 s_dressingRoom = new(0, -40, 60);

    private readonly Cheer _cheer = new();
    private PlayerManager[][] _views = [];
    private PlayerManager[] _team = [];
    private (float Down, float Height) _frame;
    private Vector3 _along;
    private Func<bool> _isCovered = static () => false;
    private bool _isHappy;
    private float _side;

    private float CurrentYaw => _side + Yaw + 20 * MathF.Sin(0.03f * App.Clock.RealTime);

    private Camera Camera => field ??= Object.GetComponent<Camera>() ?? throw new InvalidOperationException("There is no camera to move.");

    /// <param name="scene">Of the match that is over.</param>
    /// <param name="shown">Whose players: 0 home, 1 away.</param>
    /// <param name="isHappy">They have won.</param>
    /// <param name="isCovered">A question lies where the team is seen: nobody looks out from behind it.</param>
    public void Begin(DoZiriVadeded scene, int shown, bool isHappy, Func<bool> isCovered)
    {
        End();
        var views = scene.playerWrangler.teamMgrs;
        (_views, _team, _isHappy, _isCovered) = (views, views[shown], isHappy, isCovered);
        (_frame, _side) = (scene.statsPanel.IsOpen ? s_belowStats : s_belowBanner, scene.flippedSides ? 180 : 0);
        _along = Vector3.Transform(Vector3.UnitX, Angles.About(Vector3.UnitY, CurrentYaw)) * Shoulders;
        _cheer.Begin();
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
        Frame(CurrentYaw);
        for (var i = 0; i < _team.Length; i++)
        {
            _team[i].Stage = _isCovered() ? s_dressingRoom : _along * (i - (_team.Length - 1) / 2f);
            _team[i].LookTowards(Transform.Position);
        }
        if (_isHappy) _cheer.Advance(_team, App.Clock.Delta);
    }

    private void Frame(float yaw)
    {
        var (lens, size) = (MathF.Tan(Camera.FieldOfView * MathF.PI / 360), App.Graphics.Size);
        var distance = Math.Max((_team.Length * Shoulders + Elbows) * size.Y / size.X, BodyHeight / _frame.Height) / (2 * lens);
        var down = Util.RadToDeg(MathF.Atan(2 * _frame.Down * lens));
        Transform.Rotation = Angles.ToRotation(new Vector3(Pitch, yaw, 0));
        Transform.Position = new Vector3(0, BodyHeight / 2, 0) - Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(Pitch + down, yaw, 0))) * distance;
    }

    private void End()
    {
        foreach (var player in _views.SelectMany(static side => side)) player.Stage = null;
        if (_isHappy) Cheer.End(_team);
        (_views, _team) = ([], []);
    }
}
