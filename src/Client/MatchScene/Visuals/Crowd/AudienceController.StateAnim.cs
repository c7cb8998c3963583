namespace Zendria.Client.MatchScene.Visuals.Crowd;

public sealed partial class AudienceController
{
    public const int STATE_COUNT = 4;
    public const int IDLE_STATE = 0;
    public const int APPLAUD_STATE = 1;
    public const int HANDS_UP_STATE = 2;
    public const int STAND_UP_STATE = 3;

    /// <summary>A posture swings a blend shape between two weights.</summary>
    /// <param name="phaseSpeed">Radians per second.</param>
    /// <param name="ID">The blend shape.</param>
    public sealed record StateAnim(float oscilMin, float oscilMax, float phaseSpeed, int ID);

    private static readonly StateAnim[] s_states = [new(0, 10, 1, 1), new(40, 60, 12, 3), new(90, 100, 3, 0), new(90, 100, 3, 1)];
}
