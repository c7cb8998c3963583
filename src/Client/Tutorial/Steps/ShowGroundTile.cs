using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says something about a tile.</summary>
public sealed class ShowGroundTile(DoZiriVadeded gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    /// <summary>How much of the ground the message is about.</summary>
    public TargetMark Mark { get; init; } = TargetMark.Tile;

    private Vector3 Target => gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: false, allowNext: true, Mark);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam, Mark);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
