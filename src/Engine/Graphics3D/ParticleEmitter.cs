/*
 * Simulates a cloud of small squares that face the camera. OnFrame moves and ages the living
 * particles, removes those whose life is over and throws new ones through Burst, which callers can
 * also use for a single puff. Fill turns the living ones into quads of a FlatBatch. Particles are
 * kept in world space, so those already thrown don't follow the object when it moves.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;

namespace Zendria.Engine.Graphics3D;

/// <summary>Throws small pictures along its object's up axis; they spin, fall and fade.</summary>
public sealed class ParticleEmitter : Renderer, IFlatShape
{
    // Only for show, so never shared with anything that must repeat itself.
    private readonly Random _random = new();
    private readonly List<Particle> _particles = [];
    /// <summary>
    /// The part of a particle still owed from earlier frames.
    /// </summary>
    private float _due;

    public ParticleEmitter() => Material = new Material(ShaderNames.Flat);

    public bool Emitting { get; set; }

    /// <summary>Particles a second while emitting.</summary>
    public float Rate { get; set; } = 30;

    /// <summary>Seconds, the same for all up to a third.</summary>
    public float Lifetime { get; set; } = 1.2f;

    /// <summary>
    /// The highest speed at the start; each particle gets 60 to 100 percent of it.
    /// </summary>
    public float Speed { get; set; } = 4;

    /// <summary>How far from the up axis they fly: 0 straight, 1 to all sides.</summary>
    public float Spread { get; set; } = 0.4f;

    public float Gravity { get; set; } = 6;

    public float Size { get; set; } = 0.12f;

    /// <summary>Each particle takes one of these over its life.</summary>
    public Gradient[] Colors { get; set; } = [new((0, Color.White), (0.7f, Color.White), (1, Color.White.WithAlpha(0)))];

    public int Count => _particles.Count;

    public void Burst(int count)
    {
        for (var i = 0; i < count; i++) _particles.Add(Throw());
    }

    protected override void OnFrame()
    {
        var delta = App.Clock.Delta;
        // Runs backwards because RemoveAt shifts the later particles down, and those have had
        // their turn already.
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var moved = _particles[i].After(delta, Gravity);
            if (moved.Age >= 1) _particles.RemoveAt(i);
            else _particles[i] = moved;
        }

        // Carries fractions over: at a rate of 30 and frames of 0.02 seconds, 0.6 is due, then
        // 1.2, which throws one and keeps 0.2. Switching off drops the rest.
        _due = Emitting ? _due + Rate * delta : 0;
        Burst((int)_due);
        _due %= 1;
    }

    void IFlatShape.Fill(FlatBatch batch, Transform camera)
    {
        batch.Use(Material.MainTexture);
        foreach (var particle in _particles)
        {
            // Turns the camera's right and up axes within the picture plane, so the square spins
            // but keeps facing the camera.
            var (sin, cos) = MathF.SinCos(particle.Turn);
            var right = (camera.Right * cos + camera.Up * sin) * (Size / 2);
            var up = (camera.Up * cos - camera.Right * sin) * (Size / 2);
            var tint = FlatBatch.Tint(Colors[particle.Look].Evaluate(particle.Age), Material.Shader == ShaderNames.Glow);
            batch.AddQuad(
                new FlatVertex(particle.Place - right - up, new Vector2(0, 1), tint),
                new FlatVertex(particle.Place + right - up, new Vector2(1, 1), tint),
                new FlatVertex(particle.Place + right + up, new Vector2(1, 0), tint),
                new FlatVertex(particle.Place - right + up, new Vector2(0, 0), tint));
        }
    }

    private Particle Throw()
    {
        // The right factor acts first: a tilt away from the up axis, then a turn around it. A
        // spread of 0.4 tilts by up to 72 degrees.
        var aside = Angles.About(Vector3.UnitY, _random.NextSingle() * 360) * Angles.About(Vector3.UnitX, _random.NextSingle() * Spread * 180);
        var way = Vector3.Transform(Vector3.UnitY, Transform.Rotation * aside);
        // Age runs from 0 to 1, so Aging is one over the life in seconds: 83 to 117 percent of
        // Lifetime, about 1 to 1.4 seconds for 1.2.
        return new Particle(
            Transform.Position, way * Speed * (0.6f + 0.4f * _random.NextSingle()), 0,
            1 / (Lifetime * (0.83f + 0.34f * _random.NextSingle())),
            _random.NextSingle() * MathF.Tau, (_random.NextSingle() - 0.5f) * 12, _random.Next(Colors.Length));
    }

    /// <summary>
    /// Look is an index into Colors, chosen at the throw, so Colors must not become shorter than
    /// that while particles live.
    /// </summary>
    private readonly record struct Particle(
        Vector3 Place, Vector3 Velocity, float Age, float Aging, float Turn, float Spin, int Look)
    {
        /// <summary>
        /// The right-hand sides all read the old values, so the place moves with the velocity from
        /// before this step's gravity.
        /// </summary>
        public Particle After(float delta, float gravity) => this with
        {
            Place = Place + Velocity * delta,
            Velocity = Velocity - new Vector3(0, gravity * delta, 0),
            Age = Age + Aging * delta,
            Turn = Turn + Spin * delta,
        };
    }
}
