namespace Zendria.Client.Tutorial;

/// <summary>Darkens everything but what the user should look at.</summary>
public sealed class TutorialShade : Component
{
    private const int Corners = 48;
    private const float Blur = 30, Speed = 9, Flash = 0.45f, FlashSpeed = 2;

    private static readonly Color s_dark = new(0.03f, 0.05f, 0.16f);

    private float _strength;
    private float _flash;
    private Vector2 _middle;
    private Vector2 _half;
    private float _roundness = 2;

    public ElementMesh Mesh { get => Need(field); set; }

    /// <summary>From 0, invisible, to 1, black. It gets there gently.</summary>
    public float Strength { get; set; }

    /// <summary>What stays bright, in units from the middle of the canvas; none for nothing.</summary>
    public (Vector2 Middle, TargetMark Mark)? Target { get; set; }

    /// <summary>Darker for a moment.</summary>
    public void Insist() => _flash = Flash;

    protected override void OnCreated()
    {
        Mesh.Positions = new Vector2[3 * Corners];
        Mesh.Colors = [.. Enumerable.Range(0, 3 * Corners).Select(static i => s_dark.WithAlpha(i < Corners ? 0 : 1))];
        Mesh.Triangles = [.. Enumerable.Range(0, 2 * Corners).SelectMany(static i => Join(i))];
        Mesh.Enabled = false;
    }

    protected override void OnFrame()
    {
        var share = App.Clock.Ease(Speed);
        _strength += (Strength - _strength) * share;
        _flash *= MathF.Exp(-FlashSpeed * App.Clock.Delta);
        Mesh.Enabled = _strength > 0.01f;
        if (!Mesh.Enabled)
        {
            _half = default;
            return;
        }
        var size = Target is { } target ? target.Mark.Size / 2 + new Vector2(8) : default;
        // A new light opens where it is needed; it doesn't travel there.
        if (Target is { } next) (_middle, _roundness) = (next.Middle, next.Mark.IsBox ? 6 : 2);
        _half += (size - _half) * share;
        Mesh.Color = Color.White.WithAlpha(_strength + _flash * (1 - _strength));
        Shape();
    }

    // Two triangles between a corner of one ring, the next corner, and those of the ring around it.
    private static ushort[] Join(int corner)
    {
        var next = corner % Corners == Corners - 1 ? corner + 1 - Corners : corner + 1;
        return [(ushort)corner, (ushort)next, (ushort)(corner + Corners), (ushort)next, (ushort)(next + Corners), (ushort)(corner + Corners)];
    }

    private void Shape()
    {
        var blur = new Vector2(Math.Min(Blur, _half.X));
        // Past the farthest corner of any window, even if the light lies a little outside.
        var far = 2 * Object.Rect.Rect.Size.Length();
        for (var i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            var way = new Vector2(Bend(cos), Bend(sin));
            Mesh.Positions[i] = _middle + way * _half;
            Mesh.Positions[i + Corners] = _middle + way * (_half + blur);
            Mesh.Positions[i + 2 * Corners] = _middle + new Vector2(cos, sin) * far;
        }
    }

    private float Bend(float value) => MathF.CopySign(MathF.Pow(Math.Abs(value), 2 / _roundness), value);
}
