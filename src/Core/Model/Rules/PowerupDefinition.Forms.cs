/*
 * Converts a power-up to and from a binary block and JSON. Both forms carry just the requirements
 * listed in s_storedRequirements: the binary one as numbers in the order of that list, the JSON
 * one as texts under the keys of s_requirementKeys. A change to the list therefore alters the
 * binary layout and needs the same change to the keys.
 */
namespace Zendria.Core.Model;

public sealed partial class PowerupDefinition
{
    /// <summary>The keys of <see cref="s_storedRequirements"/>, in the same order.</summary>
    private static readonly string[] s_requirementKeys =
    [
        "mustBeMoving",
        "mustBeKicking",
        "mustBeIdle",
        "mustBeInOwnGoalArea",
        "mustBeInOwnPenaltyArea",
        "mustHaveBall",
        "mustHaveTeamPossesion",
    ];

    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        ID = bb.ReadByteSpec();
        Tag = bb.ReadString();
        FrontEndName = bb.ReadString();
        Description = bb.ReadString();
        Cost = bb.ReadShort();
        BallImmunity = bb.ReadBool();
        MoveFieldSkip = bb.ReadBool();
        KickFieldSkip = bb.ReadBool();
        ActionDelay = bb.ReadBool();
        ProvokePenalty = bb.ReadBool();
        RelayBall = bb.ReadBool();
        // The numbers carry no names, so their meaning comes from this order alone. On a new
        // instance the loop also sets the order in which CanPlayerActivate tests them.
        foreach (var requirement in s_storedRequirements)
            _requirements[requirement] = (RequirementValue)bb.ReadByteSpec();

        MoveMask = bb.ReadByteSpec();
        KickMask = bb.ReadByteSpec();
        // The icon may be absent: a block that ends after KickMask gives an empty name.
        FrontEndIcon = block.BytesRemaining >= 1 ? bb.ReadString() : "";
    }

    public override void DeserializeFromJSON(JObject node)
    {
        ID = node.IntValue("id");
        Tag = node.StrValue("tag");
        FrontEndName = node.StrValue("frontEndName");
        FrontEndIcon = node.StrValue("frontEndIcon");
        Description = node.StrValue("description");
        Cost = node.IntValue("cost");
        BallImmunity = node.BoolValueOr("ballImmunity", false);
        MoveFieldSkip = node.BoolValueOr("moveFieldSkip", false);
        KickFieldSkip = node.BoolValueOr("kickFieldSkip", false);
        ActionDelay = node.BoolValueOr("actionDelay", false);
        ProvokePenalty = node.BoolValueOr("provokePenalty", false);
        // The key differs from the property name; SerializeToJSON uses the same one.
        RelayBall = node.BoolValueOr("autoRelay", false);
        // Zip pairs the two arrays by position and stops at the end of the shorter, so a
        // requirement without a key would be left out with no error.
        foreach (var (requirement, key) in s_storedRequirements.Zip(s_requirementKeys))
            _requirements[requirement] = RequirementFromString(node.StrOrEmpty(key));

        MoveMask = node.IntValueOr("moveMask", -1);
        KickMask = node.IntValueOr("kickMask", -1);
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(ID);
        bb.PutString(Tag);
        bb.PutString(FrontEndName);
        bb.PutString(Description);
        bb.PutShort(Cost);
        bb.PutBool(BallImmunity);
        bb.PutBool(MoveFieldSkip);
        bb.PutBool(KickFieldSkip);
        bb.PutBool(ActionDelay);
        bb.PutBool(ProvokePenalty);
        bb.PutBool(RelayBall);
        // Writes one number for each listed requirement, even without an entry, because
        // GetRequirement then gives Any. The reader counts on that fixed number of values.
        foreach (var requirement in s_storedRequirements)
            bb.PutByteSpec((int)GetRequirement(requirement));

        bb.PutByteSpec(MoveMask);
        bb.PutByteSpec(KickMask);
        // Has to stay behind the fixed fields, since the reader tells from the bytes left in the
        // block whether it is there.
        bb.PutString(FrontEndIcon);
        return bb;
    }

    public override JObject SerializeToJSON()
    {
        var node = new JObject
        {
            ["id"] = ID,
            ["tag"] = Tag,
            ["frontEndName"] = FrontEndName,
            ["frontEndIcon"] = FrontEndIcon,
            ["description"] = Description,
            ["cost"] = Cost,
            ["ballImmunity"] = BallImmunity,
            ["moveFieldSkip"] = MoveFieldSkip,
            ["kickFieldSkip"] = KickFieldSkip,
            ["actionDelay"] = ActionDelay,
            ["provokePenalty"] = ProvokePenalty,
            ["autoRelay"] = RelayBall,
        };
        // Writes the names of the enum members, such as "MustNot". RequirementFromString ignores
        // case and reads them back, so renaming a member means changing that switch too.
        foreach (var (requirement, key) in s_storedRequirements.Zip(s_requirementKeys))
            node[key] = GetRequirement(requirement).ToString();

        node["moveMask"] = MoveMask;
        node["kickMask"] = KickMask;
        return node;
    }
}
