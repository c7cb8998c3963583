namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A bar of shares that lie side by side.</summary>
public sealed class DistributionPanel : Component
{
    /// <summary>A share that is no larger has no room for its text.</summary>
    private const int LargestWithoutText = 9;

    public RectTransform container => Object.Rect;

    public IReadOnlyList<RectTransform> fields { get; set; } = [];

    public IReadOnlyList<Label> labels { get; set; } = [];

    public IReadOnlyList<float> percentages { get; set; } = [];

    public void Refresh()
    {
        var start = 0f;
        for (var i = 0; i < percentages.Count; i++)
        {
            var end = start + percentages[i] * 0.01f;
            (fields[i].AnchorMin, fields[i].AnchorMax) = (new Vector2(start, 0), new Vector2(end, 1));
            var rounded = MathF.Round(percentages[i]);
            (labels[i].Text, labels[i].Enabled) = ($"{rounded}%", rounded > LargestWithoutText);
            start = end;
        }
    }
}
