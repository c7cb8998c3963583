using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says something about a tile.</summary>
public sealed class ShowGroundTile(MatchDirector gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    /// <summary>How much of the ground the message is about.</summary>
    public TargetMark Mark { get; init; } = TargetMark.Tile;

    /// <summary>Somebody of whom the message speaks, too: in a wide window it points at him.</summary>
    public PlayerManager? Player { get; init; }

    private PlayerManager? Shown => gmgr.App.Graphics.IsWide ? Player : null;

    private Vector3 Target => Shown is { } view ? view.Feet + new Vector3(0, 0.5f, 0) : gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: Shown != null, allowNext: true, Shown == null ? Mark : null);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam, Shown == null ? Mark : null);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
