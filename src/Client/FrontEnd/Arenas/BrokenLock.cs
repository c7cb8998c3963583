/*
 * Shows a padlock bursting, as a small animation computed from the time since its start. Add cuts
 * the lock icon into an upper and a lower half, prepares the sparks and leaves the object switched
 * off. Burst sets the time to zero and switches it on, and OnFrame then moves, turns and fades
 * both halves until it switches the object off again. It can be burst as often as wanted.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>Two halves of a padlock that fly apart amid sparks.</summary>
public sealed class BrokenLock : Component
{
    private const float Duration = 0.9f;

    private static readonly Vector2 s_fall = new(0, -1500);

    private (RectTransform Rect, Image Picture, Vector2 Speed, float Spin)[] _halves = [];
    private float _time;

    private Confetti Sparks { get => Need(field); set; }

    /// <summary>
    /// The place needs its size before this call, because AddHalf reads it once to size the halves.
    /// </summary>
    public static BrokenLock Add(SceneObject place) => place.AddComponent<BrokenLock>(broken =>
    {
        broken.Sparks = place.AddConfetti("Sparks", static sparks =>
        {
            // Emission is off, so sparks come only when Burst asks for them.
            ConfettiLooks.Sparks(sparks);
            (sparks.emissionEnabled, sparks.emissionInterval, sparks.emissionArea) = (false, 0.002f, new Vector2(60));
            (sparks.initalSpeed, sparks.maxSize) = (1100, 60);
        });
        var whole = IconSet.Lock.Sprite.Texture;
        // The texture is measured from below: the shackle's part begins at half the height, the
        // body's at 0.
        var (width, height) = (whole.Width, whole.Height / 2f);
        broken._halves =
        [
            broken.AddHalf("Shackle", new Rect(0, height, width, height), 0.25f, new Vector2(-420, 900), 420),
            broken.AddHalf("Body", new Rect(0, 0, width, height), -0.25f, new Vector2(330, 380), -300),
        ];
        place.SetActive(false);
    });

    public void Burst()
    {
        _time = 0;
        Object.SetActive(true);
        Sparks.RestartEmission(60, clear: true);
    }

    protected override void OnFrame()
    {
        _time += App.Clock.Delta;
        foreach (var (rect, picture, speed, spin) in _halves)
        {
            // The sign of the sideways speed tells the halves apart: the shackle flies left and
            // starts above the middle. A new speed must keep its sign, or the half starts in the
            // other's place.
            var start = new Vector2(0, rect.Rect.Height * (speed.X < 0 ? 0.5f : -0.5f));
            // Computed from the start and not added up, so the path doesn't depend on the frame
            // rate. The shackle rises 135 units in 0.3 seconds and is 405 below its start after
            // 0.9.
            rect.AnchoredPosition = start + speed * _time + s_fall * _time * _time;
            rect.LocalAngles = new Vector3(0, 0, spin * _time);
            // Opaque for the first half of the time, then fading: at 0.675 seconds alpha is 0.5,
            // at 0.9 it is 0.
            picture.Color = Color.White.WithAlpha(Math.Clamp(2 - 2 * _time / Duration, 0, 1));
        }
        if (_time > Duration) Object.SetActive(false);
    }

    private (RectTransform Rect, Image Picture, Vector2 Speed, float Spin) AddHalf(string name, Rect part, float up, Vector2 speed, float spin)
    {
        var size = Object.Rect.SizeDelta;
        var picture = Object.AddImage(name, new Sprite(IconSet.Lock.Sprite.Texture, part)).Centered(Anchor.Center, 0, up * size.Y, size.X, size.Y / 2);
        return (picture.Object.Rect, picture, speed, spin);
    }
}
