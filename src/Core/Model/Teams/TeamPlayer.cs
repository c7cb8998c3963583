/*
 * Describes a squad member and carries him to and from JSON and binary. Reading needs the rules,
 * which turn the stored tag or number into a PlayerType. All three constructors end with Validate
 * having passed: the JSON reader calls it itself, while the other two constructors call it as
 * their last step.
 */
using System.Diagnostics.CodeAnalysis;
using Zendria.Core.Customization;

namespace Zendria.Core.Model;

/// <summary>One member of a squad.</summary>
public sealed class TeamPlayer : CustomizableGameEntity
{
    private PlayerType _type;

    public TeamPlayer(GameRules? rules, string name, int squadNumber, PlayerType type)
        : base(CustomizationManager.SchemeType.Player)
    {
        Rules = rules;
        Name = name;
        SquadNumber = squadNumber;
        _type = type;
        Validate();
    }

    public TeamPlayer(GameRules? rules, UserTeam? team, JObject json)
        : base(CustomizationManager.SchemeType.Player)
    {
        Rules = rules;
        Team = team;
        DeserializeFromJSON(json);
    }

    public TeamPlayer(GameRules? rules, UserTeam? team, ByteBuffer bb)
        : base(CustomizationManager.SchemeType.Player)
    {
        Rules = rules;
        Team = team;
        DeserializeFromBinary(bb);
        // DeserializeFromBinary doesn't validate, so a direct call to it leaves Valid as it was.
        Validate();
    }

    public GameRules? Rules { get; }

    public UserTeam? Team { get; private set; }

    public string Name { get; set; } = "";

    /// <summary>The number on the shirt.</summary>
    public int SquadNumber { get; set; }

    /// <summary>Setting none is ignored.</summary>
    [AllowNull]
    public PlayerType Type { get => _type; set => _type = value ?? _type; }

    /// <summary>The place in the team's list; -1 until the player is in a team.</summary>
    public int TeamID { get; private set; } = -1;

    public bool Valid { get; private set; }

    public string ErrorMessage { get; } = "";

    /// <summary>
    /// Has to happen before the player is put in a formation: PutPlayer refuses -1, and the slot
    /// keeps a copy of the number.
    /// </summary>
    public void setTeamID(int id) => TeamID = id;

    public void setTeam(UserTeam team) => Team = team;

    /// <summary>
    /// Tells the compiler that the constructors may rely on this method to fill _type.
    /// </summary>
    [MemberNotNull(nameof(_type))]
    public override void DeserializeFromJSON(JObject node)
    {
        // Stays false if a later step throws.
        Valid = false;
        SquadNumber = node.IntValue("squadNumber");
        Name = node.StrValue("name");
        var tag = node.StrValue("playerType");
        TeamID = node.IntValue("teamID");
        // The number and name are read before this lookup because the error text quotes them.
        _type = RulesForReading.GetPlayerType(tag) ?? throw new DeserializationException(
            $"Couldn't find player type for {SquadNumber}:{Name}, type tag = '{tag}'", typeof(TeamPlayer), node);
        ReadCustomizationFromJSON(node);
        Validate();
    }

    public override JObject SerializeToJSON()
    {
        // JSON names the type by its tag, whereas the binary form stores its numeric ID.
        var json = new JObject
        {
            ["squadNumber"] = SquadNumber,
            ["name"] = Name,
            ["playerType"] = Type.Tag,
            ["teamID"] = TeamID,
        };
        WriteCustomizationToJSON(json);
        return json;
    }

    [MemberNotNull(nameof(_type))]
    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        // Fields carry no names here, so the order must equal that of SerializeToBinary: number,
        // name, type, team number, customization.
        using var block = bb.StartBlockReader();
        SquadNumber = bb.ReadByteSpec();
        Name = bb.ReadString();
        var type = bb.ReadByteSpec();
        if (type == -1)
        {
            throw new DeserializationException(
                $"Player type for {SquadNumber}|{Name} is -1.", typeof(TeamPlayer), block);
        }

        _type = RulesForReading.GetPlayerType(type) ?? throw new DeserializationException(
            $"Couldn't find player type for {SquadNumber}|{Name}, type ID = {type}", typeof(TeamPlayer), block);
        TeamID = bb.ReadByteSpec();
        ReadCustomizationFromBinary(bb);
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        // Disposed when the method returns, so the customization still falls inside the block.
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(SquadNumber);
        bb.PutString(Name);
        bb.PutByteSpec(Type.ID);
        bb.PutByteSpec(TeamID);
        WriteCustomizationToBinary(bb);
        return bb;
    }

    private GameRules RulesForReading =>
        Rules ?? throw new InvalidOperationException("A player can't be read without rules.");

    /// <summary>
    /// The rules throw before Valid is set. Without rules nothing is checked and the player counts
    /// as valid.
    /// </summary>
    private void Validate()
    {
        Rules?.ValidatePlayer(this);
        Valid = true;
    }
}
