namespace Zendria.Client.Ui.Effects;

/// <summary>
/// Flat particles between the elements of the interface, all in one mesh. It emits from the start, for ever or as a
/// burst, and allocates nothing while it runs.
/// </summary>
public sealed partial class Confetti : Component
{
    private const float FixedRate = 0.05f;

    private ElementMesh? _mesh;
    private Particle[] _particles = [];
    private int _robin;
    private bool _upswing;
    private float _localTime;
    private float _lastSpawnTime;
    private float _currentSpawnInterval;
    private float _fixedAccum;

    /// <summary>Starts up to this many particles at once, as if some had begun up to a few seconds ago.</summary>
    public void EmitParticles(int count, float offsetRange = 0)
    {
        if (count < 1) return;
        Prepare();
        var tried = false;
        for (var (i, start) = (0, _robin); i < _particles.Length && count > 0; i++)
        {
            var slot = (start + i) % _particles.Length;
            if (_particles[slot].alive) continue;
            EmitParticle(ref _particles[slot], random.Between(0, offsetRange));
            _robin = (slot + 1) % _particles.Length;
            count--;
            tried = true;
        }
        if (tried) Wake();
    }

    public void Clear()
    {
        Prepare();
        foreach (ref var particle in _particles.AsSpan()) (particle.alive, particle.life) = (false, 1);
        _lastSpawnTime = _localTime;
        _robin = 0;
        Step(App.Clock.Delta);
    }

    /// <summary>Emits until it is told to stop.</summary>
    public void StartEmission() => RestartEmission(0, false);

    /// <summary>Emits a number of particles and switches off when they are gone; 0 emits until it is told to stop.</summary>
    public void RestartEmission(int count = 0, bool clear = true)
    {
        Prepare();
        if (clear) Clear();
        emissionEnabled = true;
        Wake();
        finite = disableWhenAllDie = count >= 1;
        totalCount = Math.Max(0, count);
        if (finite) _upswing = false;
    }

    /// <summary>The particles that are there live on.</summary>
    public void StopEmission(bool killWhenOver = true) => (emissionEnabled, disableWhenAllDie) = (false, killWhenOver);

    /// <summary>Lets a last number of particles come.</summary>
    public void FinalizeEmission(int count)
    {
        emissionEnabled = finite = disableWhenAllDie = true;
        totalCount = count;
        Wake();
    }

    public void Kill()
    {
        Clear();
        emissionEnabled = Enabled = false;
        Object.SetActive(false);
    }

    protected override void OnCreated() => Prepare();

    protected override void OnFrame() => Step(App.Clock.Delta);

    private void Wake()
    {
        Enabled = true;
        Object.SetActive(true);
    }

    private void Prepare()
    {
        if (_mesh != null) return;
        _mesh = Object.AddComponent<ElementMesh>(mesh => (mesh.CatchesPointer, mesh.Enabled) = (false, false));
        Initialize(_mesh, maxParticles);
        _currentSpawnInterval = random.UpTo(emissionInterval, emissionVariation);
        if (initialMask != null) SetMask(initialMask);
    }

    private void Step(float seconds)
    {
        if (_mesh is not { } mesh) return;
        _localTime += seconds;
        _fixedAccum += seconds;
        if (_fixedAccum > FixedRate)
        {
            _fixedAccum -= FixedRate;
            TimesteppedUpdate();
        }
        if (emissionEnabled) EmitDue();
        var lives = UpdateParticles(mesh, seconds) > 0;
        (mesh.Material, mesh.Texture, mesh.Enabled) = (particleMaterial, particleTexture, lives);
        if (!lives && disableWhenAllDie && _upswing) _upswing = Enabled = false;
        else _upswing |= lives;
    }

    private void TimesteppedUpdate()
    {
        foreach (ref var particle in _particles.AsSpan())
        {
            if (!particle.alive) continue;
            particle.velocity *= 1 - airDrag;
            particle.spin *= 1 - airDrag;
            particle.velocity += new Vector2(
                random.Between(-brownianMotion.X, brownianMotion.X), random.Between(-brownianMotion.Y, brownianMotion.Y));
        }
    }
}
