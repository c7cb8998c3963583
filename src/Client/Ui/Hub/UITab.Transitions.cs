/*
 * Describes the transitions of a screen by three ways, for its sideways position, opacity and
 * zoom. Begin stores them and sets the phase to 0, and FastForward jumps to phase 1 and tells the
 * screen. ResetTransform puts the screen at rest without any transition.
 */
namespace Zendria.Client.Ui;

public sealed partial class UITab
{
    /// <summary>
    /// Both screens of a switch zoom in the same sense: towards a shallower layer the old one grows
    /// from 1 to 1.25 and the new one from 0.85 to 1; towards a deeper one both shrink.
    /// </summary>
    private const float Small = 0.85f;
    private const float Large = 1.25f;

    private static readonly Way s_appear = new(0, 1);
    private static readonly Way s_vanish = new(1, 0);
    private static readonly Way s_still = new(1, 1);

    private bool _showing;

    private float HalfWidth => Object.Rect.GetWidth() / 2;

    /// <summary>
    /// Starts from the present place and opacity, so that an interrupted transition goes on without
    /// a jump.
    /// </summary>
    public void SlideOutToLeft() => Begin(false, new Way(Transform.LocalPosition.X, -HalfWidth), new Way(_cgroup?.Alpha ?? 1, 0), s_still);

    public void SlideOutToRight() => Begin(false, new Way(Transform.LocalPosition.X, HalfWidth), new Way(_cgroup?.Alpha ?? 1, 0), s_still);

    /// <summary>
    /// Comes from half as far as a leaving screen goes: 250 units at a width of 1000, against 500.
    /// </summary>
    public void SlideInFromRight() => Begin(true, new Way(HalfWidth / 2, 0), s_appear, s_still);

    public void SlideInFromLeft() => Begin(true, new Way(-HalfWidth / 2, 0), s_appear, s_still);

    /// <summary>
    /// The default way runs from 0 to 0, which keeps x at 0 during a zoom.
    /// </summary>
    public void ZoomInHide() => Begin(false, default, s_vanish, new Way(1, Large));

    public void ZoomOutHide() => Begin(false, default, s_vanish, new Way(1, Small));

    public void ZoomInShow() => Begin(true, default, s_appear, new Way(Small, 1));

    public void ZoomOutShow() => Begin(true, default, s_appear, new Way(Large, 1));

    public void FadeOut() => Begin(false, new Way(Transform.LocalPosition.X, 0), s_vanish, s_still);

    public void FadeIn() => Begin(true, new Way(Transform.LocalPosition.X, 0), s_appear, s_still);

    public void ResetTransform()
    {
        Place(0, 1);
        PaintBackground(backgroundColor);
        if (_cgroup is { } group) (group.Alpha, group.CatchesPointer) = (1, true);
    }

    /// <summary>Ends a running transition at once.</summary>
    public void FastForward()
    {
        if (!Animating) return;
        (AnimationPhase, Animating, _firstFrame) = (1, false, false);
        // The flags are cleared by now, so a transition that TellScreen may set off isn't ended by
        // them.
        ShowPose();
        TellScreen();
    }

    private void Begin(bool showing, Way x, Way alpha, Way zoom)
    {
        // Enter relies on this, as it doesn't activate a hidden screen itself before an animation.
        Object.SetActive(true);
        _startingBackgroundColor = Background?.Color ?? Color.White;
        _cgroup?.CatchesPointer = false;
        (_x, _alpha, _zoom) = (x, alpha, zoom);
        AnimationPhase = 0;
        // Must be read before the next line sets Animating; it stays false when a running
        // transition is replaced.
        _firstFrame = !Animating;
        Animating = Enabled = true;
        _showing = showing;
    }

    /// <summary>From one value to another, starting and ending at rest.</summary>
    private readonly record struct Way(float Start, float Target)
    {
        /// <summary>
        /// Where Smooth gives 0.5, the way from 1 to 1.25 is at 1.125.
        /// </summary>
        public float At(float phase) => Start + (Target - Start) * Theme.Motions.Smooth(phase);
    }
}
