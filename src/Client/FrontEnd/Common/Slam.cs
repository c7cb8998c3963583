/*
 * Drops an element onto the screen by shrinking it to its normal size while it fades in, then
 * shakes the screen until the tremble dies down. Add or Wrap sets both parts up, Strike starts the
 * run, and OnFrame carries it on and switches itself off at the end.
 */
namespace Zendria.Client.FrontEnd.Common;

/// <summary>Something that strikes the screen from above, so hard that everything behind it trembles.</summary>
public sealed class Slam : Component
{
    private const float FallTime = 0.16f, TrembleTime = 0.35f, Tremble = 16, Height = 2.6f;

    private float _time;

    public Slam() => Enabled = false;

    private CanvasGroup Group { get => Need(field); set; }

    /// <summary>What trembles.</summary>
    private RectTransform Screen { get => Need(field); set; }

    public static Slam Add(SceneObject screen, string name) => Wrap(screen.AddGroup(name), screen);

    public static Slam Wrap(SceneObject element, SceneObject screen) => element.AddComponent<Slam>(slam =>
        (slam.Group, slam.Screen) = (element.AddComponent<CanvasGroup>(), screen.Rect));

    public void Hide()
    {
        (Enabled, Group.Alpha) = (false, 0);
        Object.SetActive(false);
    }

    public void Strike(float delay = 0)
    {
        // Time starts below zero, so during the delay the fall stays at 0 and the element
        // invisible.
        Object.SetActive(true);
        (_time, Group.Alpha, Enabled) = (-delay, 0, true);
    }

    protected override void OnFrame()
    {
        _time += App.Clock.Delta;
        var fall = Math.Clamp(_time / FallTime, 0, 1);
        Group.Alpha = fall;
        // Squaring speeds the fall up: halfway through, the scale is still 2.2.
        Transform.LocalScale = new Vector3(float.Lerp(Height, 1, fall * fall));
        if (fall < 1) return;
        var tremble = Math.Clamp(1 - (_time - FallTime) / TrembleTime, 0, 1);
        Screen.AnchoredPosition = new Vector2(MathF.Sin(_time * 71), MathF.Cos(_time * 93)) * Tremble * tremble * tremble;
        if (tremble > 0) return;
        // The tremble overwrites the screen's position, so that must be zero at rest.
        Screen.AnchoredPosition = Vector2.Zero;
        Enabled = false;
    }
}
