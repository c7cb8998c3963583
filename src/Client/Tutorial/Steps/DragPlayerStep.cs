using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user may try to drag: players of the line-up, somebody from the bench, or the squad's row. Or he goes on without.</summary>
/// <param name="panel">Where he does it.</param>
/// <param name="player">Whom to begin with.</param>
/// <param name="message">What to say.</param>
public sealed class DragPlayerStep(TeamEditPanel panel, PlayerManager? player, string message) : TutorialRunner.TutorialStep
{
    private static readonly Vector3 s_offset = new(0, 0.5f, 0);

    private (TeamPlayer?, FPoint)[] _places = [];

    public override bool Start(TutorialRunner runner)
    {
        _places = FindPlaces();
        runner.ShowMessage(message, false, true, false, LocMan.Get("TUT_GENERIC_NEXT"));
        runner.MessagePanel.StandAside(runner.App.Graphics.IsWide ? BubblePlace.Aside : BubblePlace.Above);
        SetFree(runner, true);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        // Who is touched shows his card, which would lie behind the message.
        if (panel.infoController.Object.ActiveSelf) panel.infoController.myShutter.InstantHide();
        if (!runner.MessagePanel.IsFullyShown) return;
        if (panel.IsMovingPlayer) runner.MessagePanel.hideArrow();
        else if (FindPlaces().SequenceEqual(_places)) Encircle(runner);
        else runner.hideMessage();
    }

    public override void MessageHidden(TutorialRunner runner)
    {
        SetFree(runner, false);
        panel.DeselectPlayer();
        done = true;
    }

    private void Encircle(TutorialRunner runner)
    {
        if (player is not null) runner.Encircle(player.Transform.Position + s_offset, panel.sceneCamera);
    }

    // Only here the presses reach the pitch.
    private static void SetFree(TutorialRunner runner, bool isFree) => runner.blockerPanel?.Object.SetActive(!isFree);

    private (TeamPlayer?, FPoint)[] FindPlaces() =>
        [.. panel.playerWrangler.teamMgrs[0].Select(static view => (view.BasePlayer, view.PlayerInstance?.Position ?? default))];
}
