namespace Zendria.Client.Tutorial;

/// <summary>The answer to a press that leads nowhere yet: a word, which flies from there to what has to be pressed.</summary>
public sealed class TutorialNudge : Component
{
    private const float Pop = 0.15f, Departure = 1, Arrival = 1.4f, End = 1.55f;

    /// <summary>How far from the edges of the canvas it keeps, and from what must be seen.</summary>
    private const float Margin = 16, Gap = 8;

    /// <summary>Its share of the full size when it arrives.</summary>
    private const float EndSize = 0.6f;

    private const int FlightChecks = 12;

    private Vector2 _from;
    private Vector2 _to;
    private float _age;

    public Canvas Canvas { get => Need(field); set; }

    public Label Text { get => Need(field); set; }

    /// <param name="text">Key of what it says.</param>
    /// <param name="from">Where the press was, in units from the middle of the canvas.</param>
    /// <param name="target">What should have been pressed. None if there is nothing to press.</param>
    /// <param name="seen">What else it mustn't hide: the message that tells why, and its arrow.</param>
    public void Answer(string text, Vector2 from, Rect? target = null, params Rect[] seen)
    {
        var size = Object.Rect.Rect.Size;
        if (target is { } area) seen = [.. seen, area];
        // Not under the finger.
        (_from, _age) = (FindFree(from + new Vector2(0, size.Y), size, seen), 0);
        // On the target's near side.
        _to = target is { } aim ? FindFree(Vector2.Lerp(aim.Center, _from, 0.1f), size * EndSize, seen) : _from;
        // It doesn't fly over what it mustn't hide.
        if (Enumerable.Range(1, FlightChecks - 1).Any(i => Hides(Vector2.Lerp(_from, _to, i / (float)FlightChecks)))) _to = _from;
        Text.Text = LocMan.Get(text);
        Object.SetActive(true);
        Place();

        bool Hides(Vector2 place) => Array.Exists(seen, new Rect(place - size * EndSize / 2, size * EndSize).Overlaps);
    }

    /// <returns>The nearest place inside the canvas where it hides none of them.</returns>
    private Vector2 FindFree(Vector2 wish, Vector2 size, Rect[] seen)
    {
        var most = (Canvas.Size - size) / 2 - new Vector2(Margin);
        wish = Vector2.Clamp(wish, -most, most);
        // Where its middle may not be.
        var taken = Array.ConvertAll(seen, area => new Rect(area.Min - size / 2, area.Size + size).Grow(Gap));
        var places =
            from x in taken.SelectMany(static area => new[] { area.Min.X, area.Max.X }).Prepend(wish.X)
            from y in taken.SelectMany(static area => new[] { area.Min.Y, area.Max.Y }).Prepend(wish.Y)
            let place = new Vector2(x, y)
            where place == Vector2.Clamp(place, -most, most) && !Array.Exists(taken, area => area.Grow(-0.1f).Contains(place))
            select place;
        return places.DefaultIfEmpty(wish).MinBy(place => Vector2.Distance(place, wish));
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
        var size = Theme.Motions.Overshoot(_age / Pop) * float.Lerp(1, EndSize, way) * Math.Clamp((End - _age) / (End - Arrival), 0, 1);
        Object.Transform.LocalScale = new Vector3(size);
    }
}
