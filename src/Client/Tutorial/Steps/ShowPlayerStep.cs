using Zendria.Client.MatchScene.Visuals;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says something about a player.</summary>
public sealed class ShowPlayerStep(PlayerManager pmgr, Camera cam, string message) : TutorialRunner.TutorialStep
{
    private static readonly Vector3 s_offset = new(0, 0.5f, 0);

    private Vector3 Target => pmgr.Transform.Position + s_offset;

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: false, allowNext: true);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
