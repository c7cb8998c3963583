/*
 * Tints one tile, points at it and waits for a press there, as no button to go on is offered.
 * ClickThrough passes the tile to the match director and hides the message; MessageHidden then
 * ends the step.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user sends the selected player, or his kick, to a tile.</summary>
public sealed class TapGroundTile(MatchDirector gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    // More than full: the plates are half clear.
    private static readonly Color s_target = Color.White.WithAlpha(1.8f);

    private Vector3 Target => gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        gmgr.tileManager.Tint(posX, posY, s_target);
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: true, allowNext: false, TargetMark.Tile);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam, TargetMark.Tile);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner)
    {
        // No player but a real tile: TapOpponentsPlayerStep passes the reverse, a player with
        // false and -1, -1.
        gmgr.ProcessSelection(null, true, posX, posY);
        runner.hideMessage();
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
