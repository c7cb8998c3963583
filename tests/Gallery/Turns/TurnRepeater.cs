/*
 * Replays one turn in a loop. The first frame spawns the teams, remembers where everybody stands
 * and who has the ball, and points the camera at the event. After that OnFrame only counts time:
 * playback starts when it passes zero, and a while after the turn's end it is set back below zero.
 * Prepare restores the remembered state each time, since playing moves the players.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Turns;

/// <summary>Plays a turn from its start, every time that it has ended.</summary>
internal sealed class TurnRepeater : Component
{
    private const float Pause = 1;

    /// <summary>Seconds until what the page is about happens.</summary>
    private const float Moment = 4;

    private readonly List<(PlayerInstance Player, FPoint Place)> _places = [];
    private PlayerInstance? _holder;
    private float _time;

    public MatchDirector? Scene { get; set; }

    public TurnResult? Turn { get; set; }

    /// <summary>In the state before the turn.</summary>
    public MatchSnapshot? Match { get; set; }

    /// <summary>What the camera looks at.</summary>
    public GameplayEvent? Focus { get; set; }

    public Camera? Camera { get; set; }

    /// <summary>For the players' labels.</summary>
    public SceneObject? Names { get; set; }

    protected override void OnFirstFrame()
    {
        if (Turn == null || Match is not { } match || Focus is not { } focus || Scene is not { playerWrangler: { } wrangler }) return;
        wrangler.SpawnTeam(match, Scene.objPlayersContainer, Names, true, true, Camera, 1);
        wrangler.OnSideChanged(UserSide.Home);
        wrangler.OnCameraChanged(MatchDirector.CameraMode.Main);
        // Taken right after spawning, before anything has played, so these are the places every
        // replay starts from.
        foreach (var view in wrangler.teamMgrs.SelectMany(static side => side))
            if (view.PlayerInstance is { } player) _places.Add((player, player.Position));
        _holder = match.PlayerWithBall;
        // The moment always comes at the same time, so that pictures of it can be taken.
        var step = Turn.Events.FindIndex(step => step.Contains(focus));
        // Time counts two steps a second, and the event is put in the middle of its step. For step
        // 5 that is 2.75, so time starts at -1.25 and gets there after 4 seconds.
        _time = (step + 0.5f) / 2 - Moment;
        Prepare(Scene, Turn);
        // Comes after Prepare, which sets up the timelines that the keyframe is read from.
        if (wrangler.Get(focus.PlayerCode).AnimationTimeline?.GetFrameForStep(step) is { } key) LookAt(key);
    }

    protected override void OnFrame()
    {
        if (Scene == null || Turn == null) return;
        var before = _time;
        _time += App.Clock.Delta;
        // True only in the frame that crosses zero from below, so the turn is started once per
        // round.
        if (before < 0 && _time >= 0) Play(Scene, Turn);
        // A turn of length 10 lasts 5 seconds and is followed by a pause of 1. The next one then
        // starts half a second later.
        if (_time > Turn.Length / 2f + Pause) _time = -0.5f;
    }

    /// <summary>From the side, with as much of the field behind as can be.</summary>
    private void LookAt(PlayerAnimationTimeline.Keyframe key)
    {
        // A quarter turn from the player's own angle gives a side view, and there are two of
        // those. If the turned Z axis points away from the field's origin, the opposite side is
        // taken: a player at 30 degrees gives 120, or else -60.
        var yaw = key.angle + 90;
        if (Vector3.Dot(Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, yaw)), key.position) > 0) yaw -= 180;
        if (Camera?.Object.Parent is not { } rig) return;
        rig.Transform.Position = key.position + new Vector3(0, 0.5f, 0);
        rig.Transform.LocalAngles = rig.Transform.LocalAngles with { Y = yaw };
    }

    private void Play(MatchDirector scene, TurnResult turn)
    {
        Prepare(scene, turn);
        foreach (var view in scene.playerWrangler.teamMgrs.SelectMany(static side => side)) view.PlayTurn(0, 1);
        scene.ball.PlayTurn(0, 1);
    }

    /// <summary>
    /// The order matters: places and ball holder go back first, then the ball finds its position,
    /// and only then are timelines made from that state. The ball's comes last, as it needs the
    /// players' lines and the ball's restored position.
    /// </summary>
    private void Prepare(MatchDirector scene, TurnResult turn)
    {
        var wrangler = scene.playerWrangler;
        var match = wrangler.match ?? throw new InvalidOperationException("There is no match.");
        foreach (var (player, place) in _places) player.Position = place;
        match.PlayerWithBall = _holder;
        wrangler.OnGamestateChanged(MatchState.TurnPlayback, MatchState.TurnStaging);
        scene.ball.RecheckPosition();
        var lines = wrangler.teamMgrs.Select(static side => new PlayerAnimationTimeline[side.Length]).ToArray();
        // Starting angles are the same within a team: 0 degrees for team 0 and 180 for team 1.
        var angles = wrangler.teamMgrs.Select(static (side, team) => side.Select(_ => team * 180f).ToArray()).ToArray();
        AnimationSetup.PreparePlayerTimelines(turn, match.Rules, match, wrangler.teamMgrs, lines, angles);
        scene.ball.AnimationTimeline = new BallAnimationTimeline(turn, turn.BallLine, lines, scene.ball.Transform.Position);
    }
}
