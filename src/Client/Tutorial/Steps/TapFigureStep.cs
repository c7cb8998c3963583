/*
 * Points a ringed arrow at a player and offers no button to go on, so the user has to press the
 * target. ClickThrough then hands the player to the subclass's Select and hides the message; done
 * is set only in MessageHidden.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user taps somebody on the pitch, to whom an arrow points.</summary>
public abstract class TapFigureStep(PlayerManager pmgr, Camera cam, string message) : TutorialRunner.TutorialStep
{
    private static readonly Vector3 s_offset = new(0, 0.5f, 0);

    /// <summary>
    /// Worked out at each use, so that the prompt follows him when he moves.
    /// </summary>
    private Vector3 Target => pmgr.Feet + s_offset;

    public override bool Start(TutorialRunner runner)
    {
        runner.ShowWorldPositionPrompt(message, Target, cam, arrow: true, ring: true, allowNext: false);
        return true;
    }

    public override void Update(TutorialRunner runner) => runner.UpdateWorldPositionPrompt(Target, cam);

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner)
    {
        Select(pmgr);
        runner.hideMessage();
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();

    protected abstract void Select(PlayerManager player);
}
