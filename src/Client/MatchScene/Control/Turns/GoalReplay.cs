using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Turns;

/// <summary>Shows a goal once more, slowly, and again from the other side while there is time. The match goes on by its own clock.</summary>
internal sealed class GoalReplay(TurnPlayer player, BallFollower camera)
{
    private const float SlowMotion = 0.33f;

    /// <summary>Seconds for the scorer, each time.</summary>
    private const float Joy = 3;

    /// <summary>Steps before the goal that are worth seeing again.</summary>
    private const int StepsAgain = 2;

    private TurnResult? _turn;
    private int _goal;
    private float _joy;

    /// <param name="secondsLeft">Until the match goes on, whoever has seen what by then.</param>
    public void Begin(TurnResult turn, float secondsLeft)
    {
        (_turn, _goal, _joy) = (turn, turn.BallLine.FindGoalStep() ?? turn.Length, 0);
        // However long the turn and short the time, the ball goes in.
        player.Repeat(turn, 0, Math.Clamp(Duel.ContactOf(_goal) / Math.Max(secondsLeft - Joy, 1), SlowMotion, 1));
    }

    public void Advance(float seconds, float secondsLeft)
    {
        if (_turn is not { } turn || MatchDirector.State != MatchState.PostGoal || !camera.heroMode) return;
        _joy += seconds;
        // There is one after nearly every penalty: once is enough, and the next one can begin.
        if (_joy >= Joy && MatchDirector.match.PenaltyShootoutMode)
        {
            _turn = null;
            if (MatchDirector.ActivePlayerMode) MatchDirector.netClient?.Submit();
            return;
        }
        var from = Math.Max(_goal - StepsAgain, 0);
        if (_joy < Joy || secondsLeft < Duel.ContactOf(_goal - from) / SlowMotion + Joy / 2) return;
        (_joy, MatchDirector.postGoal) = (0, false);
        player.Repeat(turn, from, SlowMotion);
        camera.ShowFromElsewhere();
    }
}
