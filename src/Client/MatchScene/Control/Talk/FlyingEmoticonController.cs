using Zendria.Client.Stickers;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>Plays one received sticker, and then ends its object.</summary>
public sealed class FlyingEmoticonController : Component
{
    private const float Milliseconds = 0.001f;

    private float _phase;
    private float _timeToNext;
    private int _frame;

    /// <summary>None for a sticker that this version of the game doesn't know: its picture stands still.</summary>
    public RuntimeStickers.LoadedSticker? mySticker { get; set; }

    public RawImage? myIcon { get; set; }

    /// <summary>Who sent it.</summary>
    public Label? myText { get; set; }

    public CanvasGroup? myCanvasGroup { get; set; }

    /// <summary>One over the seconds that the sticker is to be seen.</summary>
    public float speed { get; set; } = 0.3f;

    public float totalScale { get; set; } = 1.8f;

    /// <summary>Canvas units per step at full size.</summary>
    public Vector3 direction { get; set; } = new(0, -0.5f, 0);

    protected override void OnCreated() => Grow(0);

    protected override void OnFirstFrame()
    {
        if (mySticker is { Base: var sticker }) _timeToNext = (sticker.StartDelay + sticker.FrameTime) * Milliseconds;
    }

    protected override void OnFrame()
    {
        _phase += speed * App.Clock.Delta;
        if (_phase > 1)
        {
            Object.Destroy();
            return;
        }
        MatchDirector.Instance?.BumpHighFPS(0.1f);
        if (mySticker is { } sticker) Animate(sticker);
        Grow(Theme.Motions.Settle(MathF.Sin(_phase * MathF.PI)) * totalScale);
    }

    private void Animate(RuntimeStickers.LoadedSticker sticker)
    {
        _timeToNext -= App.Clock.Delta;
        if (_timeToNext <= 0)
        {
            _timeToNext += sticker.Base.FrameTime * Milliseconds;
            _frame++;
            if (_frame >= sticker.Base.FrameCount) _frame = sticker.Base.Repeat ? 0 : sticker.Base.FrameCount - 1;
        }
        myIcon?.UvRect = sticker.FindFrame(_frame);
    }

    private void Grow(float size)
    {
        Transform.LocalScale = new Vector3(size);
        // A smaller one is as solid.
        myCanvasGroup?.Alpha = size / MathF.Min(1, totalScale);
        Transform.LocalPosition += direction * size * App.Clock.TimeScale;
    }
}
