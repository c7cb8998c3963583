namespace Zendria.Engine.Ui.Styling;

/// <summary>Colours that a control lays over its face, one for each state.</summary>
public readonly record struct ControlColors()
{
    public Color Normal { get; init; } = Color.White;
    public Color Hovered { get; init; } = Color.White;
    public Color Pressed { get; init; } = new(0.8f, 0.8f, 0.84f);
    public Color Disabled { get; init; } = new(0.7f, 0.72f, 0.8f, 0.6f);
    public float Multiplier { get; init; } = 1;
    /// <summary>Seconds from one colour to the next.</summary>
    public float FadeTime { get; init; } = 0.1f;

    internal Color Of(ControlState state) => (state switch
    {
        ControlState.Hovered => Hovered,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => Normal,
    }) * Multiplier;
}
