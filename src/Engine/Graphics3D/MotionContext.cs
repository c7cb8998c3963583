namespace Zendria.Engine.Graphics3D;

/// <summary>What a motion needs from the figure that performs it: its model's clips and its parameters.</summary>
internal sealed class MotionContext(AnimatorController controller, Model model)
{
    private readonly float[] _values = new float[controller.Parameters.Count];

    public BonePose[] Scratch { get; } = new BonePose[model.Skeleton?.Count ?? 0];

    public Span<float> Values => _values;

    public float Value(string parameter) => _values[controller.Require(parameter).Index];

    /// <summary>A body without the clip keeps moving with its first one.</summary>
    public AnimationClip Clip(string name) => model.FindClip(name) ?? model.Clips.First();
}
