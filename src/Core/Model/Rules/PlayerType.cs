namespace Zendria.Core.Model;

/// <summary>The kind of a squad player: where he may run and kick, and which power-up he carries.</summary>
public partial class PlayerType : IJSONSerializable, IBinarySerializable
{
    private readonly List<string> _upgradableTo = [];
    private MatrixMask?[] _movementMasks = [];
    private MatrixMask?[] _kickMasks = [];
    private string _powerupTag = "";
    private int _powerupID = -1;
    private PowerupDefinition _powerup = PowerupDefinition.NoPowerup;

    public PlayerType()
    {
    }

    public PlayerType(JObject json) => DeserializeFromJSON(json);

    public PlayerType(ByteBuffer buffer) => DeserializeFromBinary(buffer);

    public PlayerType(
        string name,
        string tag,
        string symName,
        MatrixMask?[] movementMasks,
        MatrixMask?[] kickMasks,
        bool goalkeeper,
        int id)
    {
        Name = name;
        Tag = tag;
        SymbolicName = symName;
        _movementMasks = movementMasks;
        _kickMasks = kickMasks;
        IsGoalkeeper = goalkeeper;
        IsDefensive = IsDefensiveByDefault(tag, goalkeeper);
        Marker = DefaultMarker;
        ID = id;
    }

    public string Name { get; set; } = "";

    /// <summary>Unique within the rules.</summary>
    public string Tag { get; set; } = "";

    public string SymbolicName { get; set; } = "";

    /// <summary>Style of the ring on the ground under the player.</summary>
    public string Marker { get; set; } = "";

    public bool IsGoalkeeper { get; set; }

    /// <summary>May stand in his own penalty area where only defenders may.</summary>
    public bool IsDefensive { get; set; }

    public int ProgressionLevel { get; set; }

    /// <summary>Tags of the types that this one can become, without repeats.</summary>
    public IReadOnlyList<string> UpgradableTo => _upgradableTo;

    /// <summary>Position in the list of the rules that hold this type, -1 before.</summary>
    public int ID { get; internal set; } = -1;

    public PowerupDefinition Powerup
    {
        get => _powerup;
        set
        {
            _powerup = value;
            (_powerupID, _powerupTag) = value.IsPowerup ? (value.ID, value.Tag) : (-1, "");
        }
    }

    public int MovementMasksCount => _movementMasks.Length;

    public int KickMasksCount => _kickMasks.Length;

    public MatrixMask? GetMovementMask(int index) => _movementMasks.ElementAtOrDefault(index);

    public MatrixMask? GetKickMask(int index) => _kickMasks.ElementAtOrDefault(index);

    public void SetMovementMask(int index, MatrixMask? mask) => SetMask(ref _movementMasks, index, mask);

    public void SetKickMask(int index, MatrixMask? mask) => SetMask(ref _kickMasks, index, mask);

    /// <summary>Looks the power-up up in the rules: by id when there is one, else by tag.</summary>
    public void ResolvePowerup(GameRules rules)
    {
        if (_powerupID >= 0)
        {
            _powerup = rules.GetPowerup(_powerupID);
            _powerupTag = _powerup.Tag;
        }
        else if (_powerupTag.Length > 0)
        {
            _powerup = rules.GetPowerup(_powerupTag);
            _powerupID = _powerup.ID;
        }
        else
        {
            _powerup = PowerupDefinition.NoPowerup;
            _powerupID = -1;
        }
    }

    private static void SetMask(ref MatrixMask?[] masks, int index, MatrixMask? mask)
    {
        if (index >= masks.Length)
            Array.Resize(ref masks, index + 1);

        masks[index] = mask;
    }

    private static bool IsDefensiveByDefault(string tag, bool goalkeeper) =>
        goalkeeper || tag.StartsWith("def", StringComparison.OrdinalIgnoreCase);
}
