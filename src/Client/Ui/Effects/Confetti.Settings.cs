namespace Zendria.Client.Ui.Effects;

// Distances in canvas units, times in seconds, angles in degrees. A variation is the share by which a value may be lower.
public sealed partial class Confetti
{
    /// <summary>Fixed once the effect has begun.</summary>
    public int maxParticles { get; set; } = 100;

    public Material? particleMaterial { get; set; }

    public Texture? particleTexture { get; set; }

    /// <summary>A smaller x than y makes particles narrow.</summary>
    public Vector2 aspectRatio { get; set; } = Vector2.One;

    /// <summary>Columns and rows of the texture's frames.</summary>
    public (int X, int Y) sheetSize { get; set; } = (1, 1);

    /// <summary>Each row of frames is an animation of its own.</summary>
    public bool separateStripes { get; set; }

    public bool randomizeStartingFrame { get; set; } = true;

    /// <summary>How often the frames run through in one life.</summary>
    public float animationRepeats { get; set; } = 1;

    public float maxLifetime { get; set; } = 1;

    public float lifetimeVariation { get; set; } = 0.25f;

    public bool emissionEnabled { get; set; } = true;

    public float emissionInterval { get; set; } = 0.05f;

    public float emissionVariation { get; set; } = 0.25f;

    public float angleRangeStart { get; set; }

    public float angleRangeEnd { get; set; } = 360;

    /// <summary>From 0 to 1: how strongly directions gather around the middle of the range.</summary>
    public float angleMidpointWeight { get; set; }

    public float initalSpeed { get; set; } = 1;

    public float speedVariation { get; set; } = 0.5f;

    public Vector2 emissionCenter { get; set; }

    /// <summary>Half the size of the area, but the whole size of a mask.</summary>
    public Vector2 emissionArea { get; set; }

    public bool ovalArea { get; set; }

    public bool outlineOnly { get; set; }

    /// <summary>Particles fly away from the centre, the faster the farther out they begin.</summary>
    public bool distanceBasedVelocity { get; set; }

    /// <summary>With the above: as fast from everywhere.</summary>
    public bool normalizeVelocity { get; set; }

    public float maxSize { get; set; } = 50;

    public float sizeVariation { get; set; } = 0.25f;

    /// <summary>In radians per second.</summary>
    public float maxSpin { get; set; } = 5;

    public float spinVariation { get; set; } = 0.25f;

    public bool spinBothSides { get; set; } = true;

    public float initialAngle { get; set; } = 360;

    public float angleVariation { get; set; } = 1;

    /// <summary>Particles point where they are launched to.</summary>
    public bool directionBasedAngle { get; set; }

    /// <summary>Share of speed and spin that is lost twenty times a second.</summary>
    public float airDrag { get; set; } = 0.1f;

    public Vector2 gravity { get; set; }

    /// <summary>Largest push to either side, twenty times a second.</summary>
    public Vector2 brownianMotion { get; set; }

    /// <summary>Size over a life from 0 to 1.</summary>
    public Curve sizeCurve { get; set; } = Curve.Linear(1, 1);

    /// <summary>Each particle takes one of them for its life.</summary>
    public IReadOnlyList<Gradient> colorGradients { get; set; } = [new((0, Color.White))];

    /// <summary>Only <see cref="totalCount"/> more particles come.</summary>
    public bool finite { get; set; }

    public int totalCount { get; set; }

    public bool disableWhenAllDie { get; set; }

    public ConfettiMask? initialMask { get; set; }

    public Random random { get; set; } = Random.Shared;
}
