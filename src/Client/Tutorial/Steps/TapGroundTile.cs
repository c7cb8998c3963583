using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user sends the selected player, or his kick, to a tile.</summary>
public sealed class TapGroundTile(DoZiriVadeded gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    private Vector3 Target => gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: true, allowNext: false);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner)
    {
        gmgr.ProcessSelection(null, true, posX, posY);
        runner.hideMessage();
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
