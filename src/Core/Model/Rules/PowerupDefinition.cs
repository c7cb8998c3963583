namespace Zendria.Core.Model;

/// <summary>A power-up that player types can carry: its price, its effects and what it asks of the player.</summary>
public sealed partial class PowerupDefinition : GameEntity
{
    /// <summary>In the order in which they are tested and named to the user.</summary>
    private static readonly ActivationRequirement[] s_storedRequirements =
    [
        ActivationRequirement.Moving,
        ActivationRequirement.Kicking,
        ActivationRequirement.Idle,
        ActivationRequirement.OwnGoalArea,
        ActivationRequirement.OwnPenaltyArea,
        ActivationRequirement.HaveBall,
        ActivationRequirement.TeamPossesion,
    ];

    private readonly OrderedDictionary<ActivationRequirement, RequirementValue> _requirements = [];

    public PowerupDefinition()
    {
        foreach (var requirement in s_storedRequirements)
            _requirements[requirement] = RequirementValue.Any;
    }

    public PowerupDefinition(JObject json) => DeserializeFromJSON(json);

    public PowerupDefinition(ByteBuffer buffer) => DeserializeFromBinary(buffer);

    /// <summary>Stands for "none chosen". Never changed.</summary>
    public static PowerupDefinition NoPowerup { get; } = new();

    public int ID { get; set; } = -1;

    public string Tag { get; set; } = "none";

    public string FrontEndIcon { get; set; } = "";

    public string FrontEndName { get; set; } = "None";

    /// <summary>Power-up points that using it costs in a turn.</summary>
    public int Cost { get; set; }

    public string Description { get; set; } = "";

    /// <summary>Wins contests for the ball more easily.</summary>
    public bool BallImmunity { get; set; }

    /// <summary>Reaches the last tile of the move in one step.</summary>
    public bool MoveFieldSkip { get; set; }

    /// <summary>The kicked ball passes over the tiles between.</summary>
    public bool KickFieldSkip { get; set; }

    /// <summary>Waits with the run, so that it meets a kick of this turn.</summary>
    public bool ActionDelay { get; set; }

    /// <summary>Earns a penalty when standing in the other side's penalty area.</summary>
    public bool ProvokePenalty { get; set; }

    /// <summary>May plan a kick without the ball, and passes it on when it arrives.</summary>
    public bool RelayBall { get; set; }

    /// <summary>Which of the type's movement masks holds while this is chosen; -1 changes nothing.</summary>
    public int MoveMask { get; set; } = -1;

    /// <summary>Which of the type's kick masks holds while this is chosen; -1 changes nothing.</summary>
    public int KickMask { get; set; } = -1;

    public bool IsPowerup => ID > 0;
}
