/*
 * Eases an object's scale towards a target and turns its image off at size zero. Pointer events
 * and Grow, Shrink and Hide set the target, and OnFrame moves the scale until it is near enough,
 * lands on it exactly and rests.
 */
namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>A picture that grows under the pointer.</summary>
public sealed class EmoteButtonController : Component, IPointerHover
{
    private const float Small = 0.75f, Large = 1.25f;
    private const float Near = 0.01f;

    private bool _animating;
    private Image? _imgComponent;

    public float scale { get; private set; } = Small;

    public float targetScale { get; private set; } = Small;

    public void OnPointerEnter(PointerEvent pointer) => MoveTo(Large);

    public void OnPointerExit(PointerEvent pointer)
    {
        // A target of zero means hidden, and a pointer that leaves must not bring the picture
        // back.
        if (targetScale != 0) MoveTo(Small);
    }

    public void Grow(bool instant) => Change(Large, instant);

    public void Shrink(bool instant) => Change(Small, instant);

    public void Hide(bool instant) => Change(0, instant);

    public void SetScale(float size)
    {
        Apply(size);
        _animating |= MathF.Abs(targetScale - scale) >= Near;
    }

    protected override void OnFirstFrame()
    {
        _imgComponent = Object.GetComponent<Image>();
        // Scales set before the image was found could not switch it on or off, so the current one
        // is applied again.
        SetScale(scale);
    }

    protected override void OnFrame()
    {
        if (!_animating) return;
        // A quarter of the gap closes in each frame: from 0.75 towards 1.25 come 0.875, then
        // 0.96875.
        var next = scale + (targetScale - scale) * 0.25f;
        _animating = MathF.Abs(targetScale - next) >= Near;
        Apply(_animating ? next : targetScale);
    }

    private void Change(float size, bool instant)
    {
        // With its old target, even an instant change would drift back.
        MoveTo(size);
        if (instant) SetScale(size);
    }

    private void MoveTo(float size) => (targetScale, _animating) = (size, true);

    private void Apply(float size)
    {
        scale = size;
        Transform.LocalScale = new Vector3(size);
        _imgComponent?.Enabled = size > 0;
    }
}
