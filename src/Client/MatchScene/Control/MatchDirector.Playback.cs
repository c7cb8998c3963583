using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Turns;
using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// A resolved turn is shown step by step, and a goal's turn once more, slowly.
public sealed partial class MatchDirector
{
    private GoalMoment Goal => field ??= new(CelebrateGoal, UpdateSemaphores);

    private TurnPlayer Player => field ??= CreatePlayer();

    private GoalReplay Replay => field ??= new(Player, replayCamera.Object.GetComponent<BallFollower>()!);

    internal ImpactEffects? impacts { get; set; }

    internal WalkedWays? walkedWays { get; set; }

    internal GoalPaper? goalPaper { get; set; }

    public float[][] playerAngles => Player.Angles;

    public PlayerAnimationTimeline[][] playerAnimationLines => Player.Lines;

    public Vector3 lastBallPos => Player.BallStart;

    public TurnResult? currentAnim => Player.Turn;

    public int turnVis => Player.Step;

    internal QuietTurn? Quiet => Player.Quiet;

    internal VainEffort? Vain => Player.Vain;

    /// <summary>Until the turn that is played back is over. Without end if a goal or a penalty comes of it.</summary>
    internal float SecondsToPlan => Player.SecondsToPlan;

    internal Duel? FindDuel() => Player.Duel;

    internal IEnumerable<PlayerManager> Views => playerWrangler.teamMgrs.SelectMany(static team => team);

    public void RememberBallPosition() => Player.BallStart = ball.Transform.Position;

    private TurnPlayer CreatePlayer()
    {
        var player = new TurnPlayer(playerWrangler, ball, BallGlow, Goal);
        player.StepReached += (turn, isFight) =>
        {
            impacts?.Show(turn, turnVis);
            if (isFight) walkedWays?.Hide();
        };
        player.PenaltySaved += () => Celebrations.CelebrateSave(this, 1 - match.PenaltyTeam);
        player.Ended += EndPlayback;
        return player;
    }

    private void CelebrateGoal()
    {
        goalSplash.Scorer = FindScorer();
        goalSplash.StartAnimation();
    }

    /// <summary>Whoever sends the ball into a goal in the turn that is played back.</summary>
    internal PlayerManager? FindScorer() =>
        currentAnim?.BallLine is { } line && line.FindGoalStep() is { } goal ? playerWrangler.Get(line.PreviousOwner(goal + 1)) : null;

    private void BeginPlayback(MatchState oldState)
    {
        // Whoever comes back in the middle of a turn has seen nothing yet.
        if (currentCamera == null) SwitchToCamera(match.PenaltyMode ? penaltyCamera : mainCamera);
        Goal.Await();
        MarkStart();
        Player.Turn = Client.LatestTurnResult;
        if (currentAnim is { } turn)
        {
            (match.HomePts, match.AwayPts) = (turn.StartPowerupPts[0], turn.StartPowerupPts[1]);
            UpdateSemaphores();
        }
        var missed = IsOnline && oldState == MatchState.NotStarted ? StepsMissed : 0;
        if (currentAnim is not { } seen || seen.Length - missed < 2)
        {
            // Nothing to see.
            Client.Submit();
            return;
        }
        Player.Begin(seen);
        if (missed > 0) Player.Repeat(seen, missed, 1);
        if (!match.PenaltyMode) walkedWays?.Begin(this, seen, Quiet);
        // The corner is chosen, and the words would lie on what comes of it.
        else announcer.HideText();
    }

    /// <summary>Whoever comes back in the middle of a turn sees as much of its end as there is time for.</summary>
    private int StepsMissed => Math.Max(0, (currentAnim?.Length ?? 0) - (int)(Client.StateTimeRemaining / TurnResult.SecondsPerStep));

    private void MarkStart()
    {
        ball.Mark();
        foreach (var view in Views) view.Mark();
        audienceController.Mark();
    }

    private void EndPlayback(TurnResult turn)
    {
        // A replay ends in a later state, which has its own time. That of a recorded match stands still.
        if (Client.State != MatchState.TurnPlayback && (_recording == null || Client.State != MatchState.PostGoal)) return;
        Client.Submit();
        if (turn.Type == TurnResultType.OK && IsOnline) Client.PredictStaging();
    }

    private void BeginGoalReplay()
    {
        if (Client.LatestTurnResult is { Length: >= 2 } scored && scored.TurnID != currentAnim?.TurnID)
        {
            // Whoever comes only now hasn't seen the goal yet.
            MarkStart();
            Player.Turn = scored;
            Player.Begin(scored);
        }
        Goal.Announce("state change", Client.LatestTurnResult);
        if (currentAnim is { } turn)
        {
            ResetAnimations();
            audienceController.Recall();
            UIManager.GUIAudio?.PlayOnce(sounds.replayStart);
            Replay.Begin(turn, Client.StateTimeRemaining);
        }
        SwitchToCamera(replayCamera);
        if (currentAnim != null) instantReplayPanel.Show();
    }

    // The turn that is played back, for everybody who shows a part of it. None before the first turn.

    public static PlayerTimeline? GetTimeline(PlayerInstance player) =>
        Instance?.currentAnim?.LineOf(player.MatchCode);

    public static PlayerTimeSlice? GetPlayerTimeslice(PlayerInstance? player) =>
        player != null && Instance is { } scene ? GetTimeline(player)?[scene.turnVis] : null;

    public static BallTimeline? GetBallTimeline() => Instance?.currentAnim?.BallLine;

    public static BallTimeSlice? GetBallTimeslice() => Instance is { } scene ? GetBallTimeline()?[scene.turnVis] : null;
}
