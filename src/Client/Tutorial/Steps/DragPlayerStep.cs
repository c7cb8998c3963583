using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user may try to move a player of the line-up, or go on without.</summary>
public sealed class DragPlayerStep(TeamEditPanel panel, PlayerManager player, string message) : TutorialRunner.TutorialStep
{
    private static readonly Vector3 s_offset = new(0, 0.5f, 0);

    private FPoint[] _places = [];

    public override bool Start(TutorialRunner runner)
    {
        _places = FindPlaces();
        runner.ShowMessage(message, false, true, false, LocMan.Get("TUT_GENERIC_NEXT"));
        runner.MessagePanel.StandAside(BubblePlace.Above);
        SetFree(runner, true);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        // Who is touched shows his card, which would lie behind the message.
        if (panel.infoController.Object.ActiveSelf) panel.infoController.myShutter.InstantHide();
        if (!runner.MessagePanel.IsFullyShown) return;
        if (panel.IsMovingPlayer) runner.MessagePanel.hideArrow();
        else if (FindPlaces().SequenceEqual(_places)) runner.Encircle(player.Transform.Position + s_offset, panel.sceneCamera);
        else runner.hideMessage();
    }

    public override void MessageHidden(TutorialRunner runner)
    {
        SetFree(runner, false);
        panel.DeselectPlayer();
        done = true;
    }

    // Only here the presses reach the pitch.
    private static void SetFree(TutorialRunner runner, bool isFree) => runner.blockerPanel?.Object.SetActive(!isFree);

    private FPoint[] FindPlaces() => [.. panel.playerWrangler.teamMgrs[0].Select(static view => view.PlayerInstance?.Position ?? default)];
}
