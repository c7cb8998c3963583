/*
 * Names the view in use for cameraChanged listeners, with Black as ModeOf's fallback.
 */
namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    public enum CameraMode
    {
        /// <summary>The end camera.</summary>
        Black = 0,
        Intro = 1,
        Main = 2,
        Replay = 3,
        Penalty = 4,
        Over = 5,
    }
}
