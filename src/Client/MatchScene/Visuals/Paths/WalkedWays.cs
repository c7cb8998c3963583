using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;
using BallMove = Zendria.Client.MatchScene.Visuals.Playback.BallAnimationTimeline.AnimType;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>
/// Arrows on the grass while a turn is watched. One grows behind a kicked ball. Where nothing else happens, they tell where
/// everybody came from and where he went: on a single picture a step to the next tile looks like none.
/// </summary>
internal sealed class WalkedWays : Component
{
    private const float Faint = 0.35f, Softness = 7, LeastFlight = 0.9f;

    /// <summary>Once the ball has arrived, others soon stand where it came from.</summary>
    private const float FlownSoftness = 2.5f;

    private static readonly Color s_ball = Color.Hex(0xFFE23C);

    private readonly List<WalkedWay> _ways = [];
    private float _shown, _wanted, _flown;
    private BallController? _ball;
    private (FPoint Kick, Vector3 From)? _flight;

    private WalkedWay Flight => field ??= new(Object);

    public void Begin(MatchDirector scene, TurnResult turn, QuietTurn? quiet)
    {
        Flight.Leave();
        // Who only kicks it ahead of himself has an arrow of his own.
        _ball = quiet?.Holder == null ? scene.ball : null;
        _flight = null;
        _shown = 0;
        _wanted = 1;
        var used = 0;
        foreach (var view in quiet == null ? [] : scene.Views)
        {
            var cells = FindCells(turn.LineOf(view.MatchCode), turn.Length);
            if (cells.Count < 2) continue;
            if (used == _ways.Count) _ways.Add(new WalkedWay(Object));
            var color = TeamDisc.ChooseOnDark(scene.RingOf(view.MatchTeamID));
            _ways[used++].Lay(cells.ConvertAll(scene.FieldToWorldCoords), color, view.PlayerInstance == quiet?.Holder ? 1 : Faint, view);
        }
        for (var i = used; i < _ways.Count; i++) _ways[i].Leave();
    }

    public void Hide() => (_wanted, _ball) = (0, null);

    // Once everybody has made room, and the ball has its place.
    protected override void OnAfterFrame()
    {
        if (_shown == 0 && _wanted == 0) return;
        _shown = App.Clock.Approach(_shown, _wanted, Softness);
        _flown = FollowBall() ? 1 : App.Clock.Approach(_flown, 0, FlownSoftness);
        Flight.Show(_shown * _flown);
        foreach (var way in _ways) way.Show(_shown);
    }

    private bool FollowBall()
    {
        if (_ball is not { CurrentKeyframe: { animType: BallMove.LowKick or BallMove.HighKick } frame } ball || MatchDirector.GetBallTimeline() is not { } line) return false;
        var (kick, place) = (line[Math.Max(frame.trStep, 0)].KickStart, ball.Transform.Position);
        // If it followed those who run on, it would soon lead through others.
        if (_flight is not { } flight || flight.Kick != kick) _flight = flight = (kick, place);
        if (Vector3.Distance(flight.From, place) >= LeastFlight) Flight.LayToBall(flight.From, place, s_ball);
        return true;
    }

    private static List<FPoint> FindCells(PlayerTimeline line, int steps)
    {
        List<FPoint> cells = [line.First.Position];
        for (var step = 1; step < steps; step++)
            if (line[step].Position is var cell && cell != cells[^1]) cells.Add(cell);
        return cells;
    }
}
