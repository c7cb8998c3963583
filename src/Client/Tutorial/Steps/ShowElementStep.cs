/*
 * Shows a message about one element and waits until it is hidden. Start picks a centred message or
 * one that points at the element, and Update keeps the pointers in place. A click on the element
 * only hides the message; the step is done when MessageHidden is called.
 */
namespace Zendria.Client.Tutorial.Steps;

/// <summary>Explains something on the screen. Pressing it does nothing but go on.</summary>
public sealed class ShowElementStep(RectTransform target, string message, bool arrow, bool ring) : TutorialRunner.TutorialStep
{
    public ShowElementStep(Component target, string message, bool arrow, bool ring) : this(target.Object.Rect, message, arrow, ring) { }

    /// <summary>For a message that stands beside the screen's heading in a wide window, without an arrow or a ring.</summary>
    public bool IsPlainInWideWindow { get; init; }

    private bool IsThere => target.Object.ActiveInHierarchy;

    public override bool Start(TutorialRunner runner)
    {
        done = false;
        if (IsPlain(runner))
        {
            runner.ShowMessage(message, false, true, true, LocMan.Get("TUT_GENERIC_NEXT"));
            runner.CenterMessage();
            return true;
        }
        var (hasArrow, hasRing) = Pointers(runner);
        runner.ShowRectPrompt(message, target, hasArrow, hasRing, allowNext: true);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        // A plain message has no pointers to move.
        if (IsPlain(runner)) return;
        var (hasArrow, hasRing) = Pointers(runner);
        runner.UpdateRectPosition(target, hasArrow, hasRing);
    }

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void ClickThrough(TutorialRunner runner) => runner.hideMessage();

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();

    private bool IsPlain(TutorialRunner runner) => IsPlainInWideWindow && runner.App.Graphics.IsWide;

    /// <summary>
    /// An inactive element gets neither pointer. Where only rings are allowed, a ring replaces the
    /// arrow: arrow = true and ring = false then give (false, true).
    /// </summary>
    private (bool Arrow, bool Ring) Pointers(TutorialRunner runner) =>
        (arrow && IsThere && !OnlyRings(runner), (ring || OnlyRings(runner)) && IsThere);
}
