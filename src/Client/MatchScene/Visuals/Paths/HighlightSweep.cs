namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>Where the highlight is now.</summary>
/// <param name="Step">The step of all orders that it is on.</param>
/// <param name="Pulse">Rises to 1 and falls once in a step.</param>
/// <param name="Kicker">The player who will kick the ball that he has.</param>
internal readonly record struct HighlightSweep(int Step, float Pulse, PlayerInstance? Kicker)
{
    public bool IsOnKick => Kicker is { Action.Powerup.RelayBall: false };

    /// <summary>Whether a run's step is where and when the kicked ball lands.</summary>
    public bool MeetsBall(PlayerInstance runner, int step) =>
        Kicker is { KickQueueLength: > 0 } kicker
        && step == kicker.KickQueueLength - 1
        && runner.GetMoveQueueStep(step) == kicker.GetKickQueueStep(step);
}
