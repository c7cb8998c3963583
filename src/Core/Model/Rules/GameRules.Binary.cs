/*
 * Reads and writes the rules as one binary block. The form has no field names, so each Read method
 * must take its values in the same order and width as its Write twin puts them: times and field,
 * flags and limits, the three lists, then the starting points and the XP flag. Reading ends with
 * validate and runs inside ReadOrRestoreDefault, so a failure in either brings back the earlier
 * default rules.
 */
namespace Zendria.Core.Model;

// The name tests are not part of this form: reading keeps the ones that the rules have.
public sealed partial class GameRules
{
    public override void DeserializeFromBinary(ByteBuffer bb) => ReadOrRestoreDefault(() =>
    {
        // Cleared first, so that rules whose reading breaks off are not still marked valid from
        // before.
        Valid = false;
        using var block = bb.StartBlockReader();
        ReadTimesAndField(bb);
        ReadFlagsAndLimits(bb);
        ReplacePlayerTypes(ReadList(bb, () => new PlayerType(bb)));
        // The list is read in full before the old entries go, so an exception within it leaves
        // them in place. An empty list does clear them, unlike in the JSON form.
        var entries = ReadList(bb, () => new InitialFormationEntry(bb));
        FormationEntries.Clear();
        FormationEntries.AddRange(entries);
        ReplacePowerups(ReadList(bb, () => new PowerupDefinition(bb)));
        // Has to wait until both the player types and the powerups are replaced, so that it works
        // on the new ones.
        ResolvePowerups();
        PowerupPtsStart = bb.ReadShort();
        // A block that ends here has no XP flag and counts as enabled. The length test must come
        // first, or ReadBool would read past the block.
        XPEnabled = block.BytesRemaining < 1 || bb.ReadBool();
        validate();
    });

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        // Disposed only after the return value is evaluated, so the block spans everything put
        // below.
        using var block = bb.StartBlockWriter();
        WriteTimesAndField(bb);
        WriteFlagsAndLimits(bb);
        WriteList(bb, _playerTypes);
        WriteList(bb, FormationEntries);
        WriteList(bb, _powerups);
        bb.PutShort(PowerupPtsStart);
        bb.PutBool(XPEnabled);
        return bb;
    }

    private static List<T> ReadList<T>(ByteBuffer bb, Func<T> read)
    {
        var items = new List<T>();
        // The count comes first, as a short; zero or a negative one gives an empty list.
        for (var left = bb.ReadShort(); left > 0; left--)
            items.Add(read());

        return items;
    }

    private static void WriteList(ByteBuffer bb, IReadOnlyCollection<IBinarySerializable> items)
    {
        bb.PutShort(items.Count);
        foreach (var item in items)
            item.SerializeToBinary(bb);
    }

    private void ReadTimesAndField(ByteBuffer bb)
    {
        TurnTime = bb.ReadShort();
        GameTime = bb.ReadShort();
        IntroTime = bb.ReadShort();
        PostGoalTime = bb.ReadShort();
        PlayerPauseTime = bb.ReadShort();
        FieldWidth = bb.ReadByteSpec();
        FieldLength = bb.ReadByteSpec();
        GoalWidth = bb.ReadByteSpec();
        PenaltyWidth = bb.ReadByteSpec();
        PenaltyLength = bb.ReadByteSpec();
        PlayerCount = bb.ReadByteSpec();
        Goalkeeper = bb.ReadByteSpec();
        TeamMaxSize = bb.ReadByteSpec();
        UpLowFly = bb.ReadByteSpec();
        DownLowFly = bb.ReadByteSpec();
    }

    private void WriteTimesAndField(ByteBuffer bb)
    {
        bb.PutShort(TurnTime);
        bb.PutShort(GameTime);
        bb.PutShort(IntroTime);
        bb.PutShort(PostGoalTime);
        bb.PutShort(PlayerPauseTime);
        bb.PutByteSpec(FieldWidth);
        bb.PutByteSpec(FieldLength);
        bb.PutByteSpec(GoalWidth);
        bb.PutByteSpec(PenaltyWidth);
        bb.PutByteSpec(PenaltyLength);
        bb.PutByteSpec(PlayerCount);
        bb.PutByteSpec(Goalkeeper);
        bb.PutByteSpec(TeamMaxSize);
        bb.PutByteSpec(UpLowFly);
        bb.PutByteSpec(DownLowFly);
    }

    private void ReadFlagsAndLimits(ByteBuffer bb)
    {
        PreventBunkering = bb.ReadBool();
        GoalkeeperLobImmunity = bb.ReadBool();
        TeammatesDontInterceptLob = bb.ReadBool();
        StationaryLobIntercept = bb.ReadBool();
        OnlyDefendersInPenaltyArea = bb.ReadBool();
        PowerupPtsMax = bb.ReadShort();
        PowerupPtsMultiplier = bb.ReadShort();
        PowerupPtsDivisor = bb.ReadShort();
        SquadNumberMin = bb.ReadByteSpec();
        SquadNumberMax = bb.ReadByteSpec();
        _playerNameLengthMin = bb.ReadByteSpec();
        _playerNameLengthMax = bb.ReadByteSpec();
        _teamNameLengthMin = bb.ReadByteSpec();
        _teamNameLengthMax = bb.ReadByteSpec();
    }

    private void WriteFlagsAndLimits(ByteBuffer bb)
    {
        bb.PutBool(PreventBunkering);
        bb.PutBool(GoalkeeperLobImmunity);
        bb.PutBool(TeammatesDontInterceptLob);
        bb.PutBool(StationaryLobIntercept);
        bb.PutBool(OnlyDefendersInPenaltyArea);
        bb.PutShort(PowerupPtsMax);
        bb.PutShort(PowerupPtsMultiplier);
        bb.PutShort(PowerupPtsDivisor);
        bb.PutByteSpec(SquadNumberMin);
        bb.PutByteSpec(SquadNumberMax);
        bb.PutByteSpec(_playerNameLengthMin);
        bb.PutByteSpec(_playerNameLengthMax);
        bb.PutByteSpec(_teamNameLengthMin);
        bb.PutByteSpec(_teamNameLengthMax);
    }
}
