namespace Zendria.Engine.Graphics3D;

/// <summary>A movement, stored as whole poses at even steps so that sampling is one blend per bone.</summary>
public sealed class AnimationClip
{
    public const float FramesPerSecond = 30f;

    private readonly BonePose[][] _frames;

    public AnimationClip(string name, BonePose[][] frames)
    {
        if (frames.Length == 0) throw new ArgumentException($"Clip '{name}' has no frames.");
        (Name, _frames) = (name, frames);
    }

    public string Name { get; }

    public float Length => Math.Max(_frames.Length - 1, 1) / FramesPerSecond;

    /// <summary>The pose at a phase from 0 (start) to 1 (end).</summary>
    public void Sample(float phase, Span<BonePose> result)
    {
        var position = Math.Clamp(phase, 0f, 1f) * (_frames.Length - 1);
        var index = Math.Min((int)position, Math.Max(_frames.Length - 2, 0));
        var (before, after) = (_frames[index], _frames[Math.Min(index + 1, _frames.Length - 1)]);
        for (var bone = 0; bone < result.Length; bone++)
            result[bone] = BonePose.Blend(before[bone], after[bone], position - index);
    }
}
