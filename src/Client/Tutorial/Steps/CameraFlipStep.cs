using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Looks at the pitch from the other side.</summary>
public sealed class CameraFlipStep(CameraRig camController) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        camController.Rotate180();
        return done = true;
    }
}
