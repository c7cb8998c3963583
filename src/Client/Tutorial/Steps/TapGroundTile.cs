using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user sends the selected player, or his kick, to a tile.</summary>
public sealed class TapGroundTile(DoZiriVadeded gmgr, int posX, int posY, Camera cam, string message) : TutorialRunner.TutorialStep
{
    /// <summary>A tile on the way that the message speaks of. The offered ones would hide its mark.</summary>
    public (int X, int Y, Color Color)? Marked { get; init; }

    private Vector3 Target => gmgr.FieldToWorldCoords(posX, posY);

    public override bool Start(TutorialRunner runner)
    {
        ShowShotSign(false);
        if (Marked is var (x, y, color)) gmgr.tileManager.ShowTile(x, y, 0, color);
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: true, allowNext: false);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam);

    public override void MessageHidden(TutorialRunner runner)
    {
        ShowShotSign(true);
        done = true;
    }

    public override void ClickThrough(TutorialRunner runner)
    {
        gmgr.ProcessSelection(null, true, posX, posY);
        runner.hideMessage();
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();

    // It may point at another tile than the one that is asked for.
    private void ShowShotSign(bool show) =>
        gmgr.tileManager.Object.GetComponentInChildren<ShotSign>(includeInactive: true)?.Object.SetActive(show);
}
