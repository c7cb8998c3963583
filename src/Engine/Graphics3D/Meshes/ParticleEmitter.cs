namespace Zendria.Engine.Graphics3D;

/// <summary>Throws paper along its object's up axis: strips, scraps and discs that tumble, sail down and fade.</summary>
public sealed class ParticleEmitter : Renderer, IFlatShape
{
    /// <summary>The outlines of the pieces, 1 unit long.</summary>
    private static readonly Vector2[][] s_shapes = [Box(0.32f, 1), Box(0.32f, 1), Box(0.62f, 0.86f), Round(0.4f, 12)];

    private static readonly Vector3 s_sun = Vector3.Normalize(new Vector3(0.4f, 0.8f, -0.45f));

    // Only for show, so never shared with anything that must repeat itself.
    private readonly Random _random = new();
    private readonly List<Particle> _particles = [];
    private float _due;

    public ParticleEmitter() => Material = new Material(ShaderNames.Flat);

    public bool Emitting { get; set; }

    /// <summary>Particles a second while emitting.</summary>
    public float Rate { get; set; } = 30;

    /// <summary>Seconds, the same for all up to a third.</summary>
    public float Lifetime { get; set; } = 1.2f;

    public float Speed { get; set; } = 4;

    /// <summary>How far from the up axis they fly: 0 straight, 1 to all sides.</summary>
    public float Spread { get; set; } = 0.4f;

    public float Gravity { get; set; } = 6;

    /// <summary>The share of its speed that a piece loses in a second, so that it sails down and doesn't drop.</summary>
    public float Drag { get; set; } = 1.6f;

    public float Size { get; set; } = 0.16f;

    /// <summary>Throws lights in place of paper: square pictures that always face the viewer.</summary>
    public bool IsLight { get; set; }

    /// <summary>Each particle takes one of these over its life.</summary>
    public Gradient[] Colors { get; set; } = [new((0, Color.White), (0.7f, Color.White), (1, Color.White.WithAlpha(0)))];

    public void Clear() => _particles.Clear();

    public void Burst(int count)
    {
        for (var i = 0; i < count; i++) _particles.Add(Throw());
    }

    protected override void OnFrame()
    {
        var delta = App.Clock.Delta;
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var moved = _particles[i].After(delta, Gravity, Drag);
            if (moved.Age >= 1) _particles.RemoveAt(i);
            else _particles[i] = moved;
        }

        _due = Emitting ? _due + Rate * delta : 0;
        Burst((int)_due);
        _due %= 1;
    }

    void IFlatShape.Fill(FlatBatch batch, Transform camera)
    {
        batch.Use(Material.MainTexture);
        foreach (var particle in _particles)
        {
            if (IsLight)
            {
                AddLight(batch, particle, camera.Rotation);
                continue;
            }
            var turn = particle.Rest * Quaternion.CreateFromAxisAngle(Vector3.UnitX, particle.Turn);
            var (right, up) = (Vector3.Transform(Vector3.UnitX, turn) * Size, Vector3.Transform(Vector3.UnitY, turn) * Size);
            var color = Shade(
                Colors[particle.Look].Evaluate(particle.Age), Vector3.Transform(Vector3.UnitZ, turn), Vector3.Normalize(particle.Place - camera.Position));
            var tint = FlatBatch.Tint(color, Material.Shader == ShaderNames.Glow);
            var outline = s_shapes[particle.Shape];
            FlatVertex Corner(int i) => new(
                particle.Place + right * outline[i].X + up * outline[i].Y, new Vector2(0.5f + outline[i].X, 0.5f - outline[i].Y), tint);
            for (var i = 2; i < outline.Length; i++) batch.AddTriangle(Corner(0), Corner(i - 1), Corner(i));
        }
    }

    private void AddLight(FlatBatch batch, in Particle particle, Quaternion view)
    {
        // It swells and shrinks again.
        var reach = Size * MathF.Sqrt(particle.Age * (1 - particle.Age));
        var (right, up) = (Vector3.Transform(Vector3.UnitX, view) * reach, Vector3.Transform(Vector3.UnitY, view) * reach);
        var tint = FlatBatch.Tint(Colors[particle.Look].Evaluate(particle.Age), Material.Shader == ShaderNames.Glow);
        var place = particle.Place;
        batch.AddQuad(
            new(place - right - up, new(0, 1), tint), new(place + right - up, new(1, 1), tint),
            new(place + right + up, new(1, 0), tint), new(place - right + up, new(0, 0), tint));
    }

    /// <summary>The side that is seen is bright towards the sun and glints when it mirrors it.</summary>
    private static Color Shade(Color color, Vector3 normal, Vector3 sight)
    {
        var facing = Vector3.Dot(normal, sight);
        if (facing > 0) normal = -normal;
        // Edge-on, a piece would break up into single pixels.
        var alpha = color.A * Math.Clamp(Math.Abs(facing) * 5, 0, 1);
        var shaded = color * (0.8f + 0.2f * Vector3.Dot(normal, s_sun));
        var glint = Math.Max(0, Vector3.Dot(Vector3.Reflect(sight, normal), s_sun));
        return Color.Lerp(shaded, Color.White, MathF.Pow(glint, 8) * 0.6f).WithAlpha(alpha);
    }

    private static Vector2[] Box(float width, float height) =>
        [new(-width / 2, -height / 2), new(width / 2, -height / 2), new(width / 2, height / 2), new(-width / 2, height / 2)];

    private static Vector2[] Round(float radius, int corners) =>
        [.. Enumerable.Range(0, corners).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / corners), MathF.Sin(i * MathF.Tau / corners)) * radius)];

    private Particle Throw()
    {
        var aside = Angles.About(Vector3.UnitY, _random.NextSingle() * 360) * Angles.About(Vector3.UnitX, _random.NextSingle() * Spread * 180);
        var way = Vector3.Transform(Vector3.UnitY, Transform.Rotation * aside);
        return new Particle(
            Transform.Position, way * Speed * (0.6f + 0.4f * _random.NextSingle()), 0,
            1 / (Lifetime * (0.83f + 0.34f * _random.NextSingle())),
            Quaternion.CreateFromYawPitchRoll(_random.NextSingle() * MathF.Tau, _random.NextSingle() * MathF.Tau, _random.NextSingle() * MathF.Tau),
            _random.NextSingle() * MathF.Tau, (_random.NextSingle() - 0.5f) * 18, _random.Next(Colors.Length), _random.Next(s_shapes.Length));
    }

    private readonly record struct Particle(
        Vector3 Place, Vector3 Velocity, float Age, float Aging, Quaternion Rest, float Turn, float Spin, int Look, int Shape)
    {
        public Particle After(float delta, float gravity, float drag) => this with
        {
            Place = Place + Velocity * delta,
            Velocity = Velocity * (1 - Math.Min(drag * delta, 1)) - new Vector3(0, gravity * delta, 0),
            Age = Age + Aging * delta,
            Turn = Turn + Spin * delta,
        };
    }
}
