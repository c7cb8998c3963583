namespace Zendria.Engine.Graphics3D;

/// <summary>What a motion needs from the figure that performs it: its model's clips and its parameters.</summary>
internal sealed class MotionContext(AnimatorController controller, Model model)
{
    private readonly HashSet<string> _missing = [];
    private readonly float[] _values = new float[controller.Parameters.Count];

    public BonePose[] Scratch { get; } = new BonePose[model.Skeleton?.Count ?? 0];

    public Span<float> Values => _values;

    public float Value(string parameter) => _values[controller.Require(parameter).Index];

    /// <summary>A body without the clip is reported, and keeps moving with its first one.</summary>
    public AnimationClip Clip(string name)
    {
        if (model.FindClip(name) is { } clip) return clip;
        if (_missing.Add(name)) EngineLog.Error($"Model '{model.Name}' has no clip '{name}'.");
        return model.Clips.First();
    }
}
