using Zendria.Engine.Time;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Rests in the game's own time: what comes meanwhile takes longer, too, on a slow computer.</summary>
public sealed class PauseStep(float lengthInSeconds) : TutorialRunner.TutorialStep
{
    private GameClock? _clock;
    private float _startTime;

    /// <summary>What has to be over, too, before the next message looks for its place.</summary>
    public Func<bool>? Until { get; init; }

    public override bool IsDone => _clock is { } clock && clock.Time >= _startTime + lengthInSeconds && Until?.Invoke() != false;

    public override bool Start(TutorialRunner runner)
    {
        _clock = runner.App.Clock;
        _startTime = _clock.Time;
        return true;
    }
}
