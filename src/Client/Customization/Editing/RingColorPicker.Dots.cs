namespace Zendria.Client.Customization.Editing;

public sealed partial class RingColorPicker
{
    private const float Spacing = 1.1f;

    private Graphic[] _dots = [];
    private Color[] _dotColors = [];

    // Turns the wheel only for the eye, after a tap has chosen a dot at once.
    private float _glide;

    /// <summary>The colours of the dots from the lower end to the upper one.</summary>
    public IReadOnlyList<Color> dotColors => _dotColors;

    /// <summary>The rim that the dots lie on. It shows with them.</summary>
    public Graphic? rim { get; set; }

    private void MakeDots()
    {
        var count = 2 * dotSideCount + 1;
        (_dots, _dotColors) = (new Graphic[count], new Color[count]);
        updateColors();
        for (var i = 0; i < count; i++)
        {
            var dot = dotTemplate.Instantiate<DotWrapper>(dotContainer);
            (dot.pickerParent, dot.myID) = (this, i);
            dot.Object.Centered(Anchor.Center, 0, _size * (i - dotSideCount), _size, _size);
            _dots[i] = dot.Object.GetComponent<Graphic>() ?? throw new InvalidOperationException("A dot shows nothing.");
            _dots[i].Color = _dotColors[i];
        }
        LetDotsCatch(false);
    }

    // At rest the field catches the press: a hidden dot would take it from what shows in its place.
    private void LetDotsCatch(bool catches)
    {
        foreach (var dot in _dots) dot.CatchesPointer = catches;
    }

    private void Glide(int dots) => _glide = dots;

    private void FadeDots(float seconds)
    {
        var last = _dots.Length - 1;
        for (var i = 0; i <= last; i++)
        {
            var alpha = _dotColors[i].A;
            if (!_open && i != dotSideCount) alpha = MathF.Max(0, alpha - 4 * seconds);
            // What leaves the ring at one end comes back at the other.
            else if (_open && i == 0) alpha = _offset / (_size / 2);
            else if (_open && i == last) alpha = 1 - _offset / (_size / 2);
            else alpha += (1 - alpha) * 0.2f;
            _dotColors[i] = _dotColors[i].WithAlpha(Math.Clamp(alpha, 0, 1));
        }
        rim?.Color = rim.Color.WithAlpha(_dotColors[1].A);
    }

    private void PlaceDots()
    {
        _glide *= 0.8f;
        var radius = MathF.Abs(circleCurve) * _size;
        var step = Spacing * _size / radius;
        for (var i = 0; i < _dots.Length; i++)
        {
            var place = i - dotSideCount + _offset / _size + _glide;
            var (sin, cos) = MathF.SinCos(place * step);
            _dots[i].Transform.LocalPosition = new Vector3(-MathF.Sign(circleCurve) * radius * (1 - cos), radius * sin, 0);
            // The middle one is the largest, and none shows beyond the ends.
            var away = MathF.Abs(place);
            _dots[i].Transform.LocalScale = new Vector3(1.16f - 0.08f * MathF.Min(away, 4));
            var edge = Math.Clamp(dotSideCount + 0.9f - away, 0, 1);
            _dots[i].Color = _dotColors[i] with { A = _dotColors[i].A * edge };
        }
    }
}
