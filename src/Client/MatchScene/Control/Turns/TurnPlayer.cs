using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Turns;

/// <summary>Shows a resolved turn step by step, and a goal's turn once more, slowly.</summary>
internal sealed class TurnPlayer(PlayerWrangler players, BallController ball, BallGlow glow, GoalMoment goal)
{
    /// <summary>Seconds for the joy and the grief after a goal, and after a saved penalty.</summary>
    private const float GoalSeconds = 1.7f, SaveSeconds = 2.3f;

    /// <summary>For whoever has just lost the ball to fall, before everybody plans again.</summary>
    private const float FightSeconds = 1.1f;

    /// <summary>To read what came of the last turn: the news of any other one stays while the next is planned.</summary>
    private const float EndSeconds = 2;

    private bool _isHalfShown;
    private float _phase;
    private int _steps;
    private float _afterglow;

    /// <summary>In the middle of its step the ball is where the step brings it. With the turn, and whether it was fought for.</summary>
    public event Action<TurnResult, bool>? StepReached;

    /// <summary>The goalkeeper has held a penalty.</summary>
    public event Action? PenaltySaved;

    public event Action<TurnResult>? Ended;

    /// <summary>The one that was played last, or none before the first.</summary>
    public TurnResult? Turn { get; set; }

    /// <summary>Which one is shown.</summary>
    public int Step { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The turn, if its events don't tell what came of it.</summary>
    public QuietTurn? Quiet { get; private set; }

    /// <summary>What came to nothing, if that has to be explained.</summary>
    public VainEffort? Vain { get; private set; }

    /// <summary>Until everybody plans again. Without end if the turn leads elsewhere.</summary>
    public float SecondsToPlan
    {
        get
        {
            if (Turn is not { Type: TurnResultType.OK } turn || Match.PenaltyMode) return float.PositiveInfinity;
            if (!IsPlaying) return 0;
            var isFightAhead = (Step < _steps - 1 || !_isHalfShown) && TurnPace.IsFight(turn, _steps - 1);
            var steps = (_steps - Step - _phase) * TurnResult.SecondsPerStep / MatchDirector.timescale;
            return Math.Max(steps, _afterglow) + (isFightAhead ? FightSeconds : 0);
        }
    }

    /// <summary>Where each player looked at the end of the last turn, in degrees, by team.</summary>
    public float[][] Angles { get; } = [[], []];

    /// <summary>How the players move through the turn, by team.</summary>
    public PlayerAnimationTimeline[][] Lines { get; } = [[], []];

    /// <summary>Where the ball lay at the end of the last turn.</summary>
    public Vector3 BallStart { get; set; }

    /// <summary>The duel that is told at this moment.</summary>
    public Duel? Duel => players.teamMgrs[0] is [{ } view, ..] ? view.Duel : null;

    private static MatchSnapshot Match => MatchDirector.match;

    private static bool IsLastTurn => MatchDirector.ActivePlayerMode && MatchDirector.netClient is { State: MatchState.TurnPlayback, GameTimeRemaining: < 1 };

    private IEnumerable<PlayerManager> Views => players.teamMgrs.SelectMany(static team => team);

    public void PrepareTeams(int size)
    {
        for (var team = 0; team < 2; team++) (Angles[team], Lines[team]) = (new float[size], new PlayerAnimationTimeline[size]);
        FaceForward();
    }

    public void FaceForward()
    {
        Array.Fill(Angles[0], 0);
        Array.Fill(Angles[1], 180);
    }

    public void Begin(TurnResult turn)
    {
        ApplyActions(turn);
        StartSteps(turn, 0);
        AnimationSetup.PreparePlayerTimelines(turn, Match.Rules, Match, players.teamMgrs, Lines, Angles);
        foreach (var view in Views)
        {
            view.PlayTurn(0, 1);
            if (view.AnimationTimeline is { } line) Angles[view.MatchCode.T][view.MatchCode.P] = line.LastAngle;
        }
        var flight = new BallAnimationTimeline(turn, turn.BallLine, Lines, BallStart);
        (ball.AnimationTimeline, BallStart) = (flight, flight.LastPosition);
        ball.PlayTurn(0, 1);
        (Quiet, Vain) = Match.PenaltyMode ? default : (QuietTurn.Find(turn), VainEffort.Find(turn, Match.Rules, MatchDirector.ActivePlayerMode ? MatchDirector.MyTeamID : -1));
    }

    /// <summary>From the same places as the first time.</summary>
    public void Repeat(TurnResult turn, int from, float pace)
    {
        ball.Recall();
        foreach (var view in Views) view.Recall();
        if (turn.Length < 2) return;
        MatchDirector.timescale = pace;
        StartSteps(turn, from);
        foreach (var view in Views) view.PlayTurn(from * TurnResult.SecondsPerStep, pace);
        ball.PlayTurn(from * TurnResult.SecondsPerStep, pace);
    }

    public void Stop() => IsPlaying = false;

    public void Advance(float seconds)
    {
        if (!IsPlaying || Turn is not { } turn) return;
        _afterglow -= seconds;
        if (Step < _steps) AdvanceStep(turn, seconds);
        if (Step < _steps || _afterglow > 0) return;
        IsPlaying = false;
        Ended?.Invoke(turn);
        var last = turn.BallLine[_steps - 1];
        if ((last.HomeGoalReached || last.AwayGoalReached) && !goal.IsAnnounced) goal.Announce("turn animation", null);
    }

    // The paths on the pitch are those that are played.
    private static void ApplyActions(TurnResult turn)
    {
        for (var team = 0; team < 2; team++)
        for (var player = 0; player < Match.Rules.PlayerCount; player++)
            Match.GetPlayer(team, player)?.ApplyAction(turn.Actions[team][player]);
    }

    private void StartSteps(TurnResult turn, int from)
    {
        _steps = turn.Length;
        Step = from;
        _phase = 0;
        _isHalfShown = false;
        IsPlaying = true;
        _afterglow = 0;
        BeginStep(turn);
    }

    private void BeginStep(TurnResult turn) => AnimationSetup.setupAnimationStep(
        Step, turn, Match.Rules, Match, players.teamMgrs, ball, MatchDirector.MyTeamID, MatchDirector.timescale, glow.Good, glow.Bad);

    private void AdvanceStep(TurnResult turn, float seconds)
    {
        if (MatchDirector.State == MatchState.TurnPlayback && !Match.PenaltyMode) SetPace(TurnPace.Choose(turn, Step, _phase, IsFollowed, Quiet));
        _phase += seconds / TurnResult.SecondsPerStep * MatchDirector.timescale;
        if (_phase >= 0.5f && !_isHalfShown)
        {
            _isHalfShown = true;
            AnimationSetup.setupHalfStep(
                Step, turn, Match.Rules, Match, players.teamMgrs, ball, MatchDirector.MyTeamID, MatchDirector.timescale, glow.Good, glow.Bad);
            ReachStep(turn);
        }
        if (_phase < 1) return;
        (_isHalfShown, _phase) = (false, 0);
        Step++;
        if (Step < _steps) BeginStep(turn);
        if (!Match.PenaltyMode || turn.Type != TurnResultType.OK || _steps - Step != 1) return;
        _afterglow = SaveSeconds;
        PenaltySaved?.Invoke();
    }

    private bool IsFollowed => players.teamMgrs[0] is [{ TurnDuels: { } duels }, ..] && duels.IsFollowed(Step);

    private void SetPace(float pace)
    {
        if (MatchDirector.timescale == pace) return;
        MatchDirector.timescale = pace;
        foreach (var view in Views) view.SetPace(pace);
        ball.SetPace(pace);
    }

    private void ReachStep(TurnResult turn)
    {
        var isFight = TurnPace.IsFight(turn, Step);
        StepReached?.Invoke(turn, isFight);
        if (!Match.PenaltyMode && Step == _steps - 1) _afterglow = Math.Max(_afterglow, IsLastTurn ? EndSeconds : isFight ? FightSeconds : 0);
        if (turn.BallLine[Step] is { HomeGoalReached: false, AwayGoalReached: false } || goal.IsAnnounced) return;
        _afterglow = GoalSeconds;
        goal.Announce("turn animation", turn);
    }
}
