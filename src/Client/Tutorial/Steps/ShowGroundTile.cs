using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says something about a tile.</summary>
public sealed class ShowGroundTile(MatchDirector gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    /// <summary>How much of the ground the message is about.</summary>
    public TargetMark Mark { get; init; } = TargetMark.Tile;

    /// <summary>For ground that nothing else marks.</summary>
    public bool IsRinged { get; init; }

    /// <summary>Somebody of whom the message speaks instead: it points at him.</summary>
    public PlayerManager? Player { get; init; }

    private Vector3 Target => Player is { } view ? view.Feet + new Vector3(0, 0.5f, 0) : gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: IsRinged || Player != null, allowNext: true, Player == null ? Mark : null);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam, Player == null ? Mark : null);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
