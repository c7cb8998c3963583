namespace Zendria.Client.Tutorial;

/// <summary>The answer to a press that leads nowhere yet: a word, which flies from there to what has to be pressed.</summary>
public sealed class TutorialNudge : Component
{
    private const float Pop = 0.15f, Departure = 1, Arrival = 1.4f, End = 1.55f;

    /// <summary>How far from the edges of the canvas it keeps.</summary>
    private const float Margin = 16;

    private Vector2 _from;
    private Vector2 _to;
    private float _age;

    public Canvas Canvas { get => Need(field); set; }

    public Label Text { get => Need(field); set; }

    /// <param name="text">Key of what it says.</param>
    /// <param name="from">Where the press was, in units from the middle of the canvas.</param>
    /// <param name="to">Where it should have been. None if there is nothing to press.</param>
    /// <param name="message">What tells why, and stays readable.</param>
    public void Answer(string text, Vector2 from, Vector2? to, Rect? message = null)
    {
        var size = Object.Rect.Rect.Size;
        var most = (Canvas.Size - size) / 2 - new Vector2(Margin);
        // Not under the finger.
        (_from, _age) = (Vector2.Clamp(from + new Vector2(0, size.Y), -most, most), 0);
        if (message is { } bubble && bubble.Overlaps(new Rect(_from - size / 2, size)))
            _from.Y = bubble.Max.Y + size.Y / 2 < most.Y ? bubble.Max.Y + size.Y / 2 : bubble.Min.Y - size.Y / 2;
        _to = to ?? _from;
        Text.Text = LocMan.Get(text);
        Object.SetActive(true);
        Place();
    }

    protected override void OnFrame()
    {
        _age += App.Clock.Delta;
        if (_age < End) Place();
        else Object.SetActive(false);
    }

    private void Place()
    {
        var way = Theme.Motions.Smooth((_age - Departure) / (Arrival - Departure));
        Object.Rect.LocalPosition = new Vector3(Vector2.Lerp(_from, _to, way), 0);
        var size = Theme.Motions.Overshoot(_age / Pop) * (1 - 0.4f * way) * Math.Clamp((End - _age) / (End - Arrival), 0, 1);
        Object.Transform.LocalScale = new Vector3(size);
    }
}
