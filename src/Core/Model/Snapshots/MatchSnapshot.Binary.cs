/*
 * Writes and reads the match state as nested blocks: a complete block holds a static block (rules,
 * kits, stadium, teams, formations) followed by a dynamic one (score, ball, players, penalty
 * state). The fields carry no names, so each reader must take them in exactly the order and width
 * its writer used. The static part has to be read first, since it supplies the rules, teams and
 * formations from which players are made. Players who already exist are read in place.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    /// <summary>Cuts the dynamic state out of a complete one. The source ends behind the complete state.</summary>
    public static ByteBuffer ExtractDynamicState(ByteBuffer bb)
    {
        // Enters the complete block, steps over the static block and returns the dynamic one that
        // follows it.
        using var block = bb.StartBlockReader();
        bb.SkipBlock();
        return bb.ReadSubBlock(true);
    }

    public override void DeserializeFromBinary(ByteBuffer bb) => DeserializeCompleteStateFromBinary(bb);

    /// <summary>
    /// Leaves the rules out, so whoever reads this needs fallback rules or gets a
    /// DeserializationException.
    /// </summary>
    public override ByteBuffer SerializeToBinary(ByteBuffer bb) =>
        SerializeCompleteStateToBinary(bb, true, true, false);

    public ByteBuffer SerializeCompleteStateToBinary(
        ByteBuffer bb, bool includeHomeActions, bool includeAwayActions, bool includeRules)
    {
        using var block = bb.StartBlockWriter();
        SerializeStaticDataToBinary(bb, includeRules);
        return SerializeDynamicDataToBinary(bb, includeHomeActions, includeAwayActions);
    }

    public ByteBuffer SerializeStaticDataToBinary(ByteBuffer bb, bool includeRules)
    {
        using var block = bb.StartBlockWriter();
        // Tells the reader whether rules follow; the stadium further down is announced by a flag
        // in the same way.
        bb.PutBool(includeRules);
        if (includeRules)
            Rules.SerializeToBinary(bb);

        bb.PutString(homePlayersSet);
        bb.PutString(homeGoalkeeperSet);
        bb.PutString(awayPlayersSet);
        bb.PutString(awayGoalkeeperSet);
        bb.PutBool(CurrentStadium is not null);
        CurrentStadium?.SerializeToBinary(bb);
        HomeTeam.SerializeToBinary(bb);
        AwayTeam.SerializeToBinary(bb);
        HomeFormation.SerializeToBinary(bb);
        return AwayFormation.SerializeToBinary(bb);
    }

    public ByteBuffer SerializeDynamicDataToBinary(ByteBuffer bb, bool includeHomeActions, bool includeAwayActions)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(HomeScore);
        bb.PutByteSpec(AwayScore);
        bb.PutShort(HomePts);
        bb.PutShort(AwayPts);
        bb.PutInt(HomeXP);
        bb.PutInt(AwayXP);
        bb.PutShort(TurnID);
        bb.PutByteSpec(LastGoalScored);
        bb.PutByteSpec(BallX);
        bb.PutByteSpec(BallY);
        // Players are referred to by code, "H1" for instance. Nobody is written as "--", which
        // GetPlayerByMatchCode turns back into null.
        bb.PutString(CodeOf(_lastPossesion));
        bb.PutString(CodeOf(_playerWithBall));
        // Home players come first, then away players, by index. ReadPlayers expects this order and
        // checks the match code of whoever it has read.
        foreach (var player in AllPlayers)
            player.SerializeToBinary(bb, player.MatchTeamID == 0 ? includeHomeActions : includeAwayActions);

        HomeStats.SerializeToBinary(bb);
        AwayStats.SerializeToBinary(bb);
        bb.PutByteSpec(PenaltyTeam);
        bb.PutByteSpec(HomeTurnTime);
        bb.PutByteSpec(AwayTurnTime);
        bb.PutShort(_penaltyShootoutStart);
        bb.PutBool(_penaltyShootoutAwayFirst);
        // The round length is not written here but taken from Rules on both ends, so writer and
        // reader need the same rules to agree on the hits.
        bb.PutShort(Util.PackShort(_shootoutHits[0], Rules.PenaltyShootoutRoundLength));
        bb.PutShort(Util.PackShort(_shootoutHits[1], Rules.PenaltyShootoutRoundLength));
        return bb;
    }

    public bool DeserializeCompleteStateFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        if (!DeserializeStaticDataFromBinary(bb))
            return false;

        // Needs the formations just read. Players are made only if there are none yet, so a later
        // state updates the existing instances.
        EnsurePlayers();
        return DeserializeDynamicDataFromBinary(bb);
    }

    public bool DeserializeStaticDataFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        RulesDeserialized = bb.ReadBool();
        if (RulesDeserialized)
        {
            _rules = ReadRules(bb);
        }
        else
        {
            _rules = FallbackRules ?? throw new DeserializationException(
                "There are no GameRules in data block, and no default GameRules are set.",
                typeof(MatchSnapshot),
                block);
        }

        homePlayersSet = bb.ReadString();
        homeGoalkeeperSet = bb.ReadString();
        awayPlayersSet = bb.ReadString();
        awayGoalkeeperSet = bb.ReadString();
        CurrentStadium = bb.ReadBool() ? new Stadium(bb) : null;
        // Arguments are evaluated from left to right, so the home team is read before the away
        // team. The formations come after SetTeams because their constructors take the new
        // HomeTeam and AwayTeam.
        SetTeams(new UserTeam(_rules, bb), new UserTeam(_rules, bb));
        SetFormations(new TeamFormation(_rules, HomeTeam, bb), new TeamFormation(_rules, AwayTeam, bb));
        return true;
    }

    public bool DeserializeDynamicDataFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        HomeScore = bb.ReadByteSpec();
        AwayScore = bb.ReadByteSpec();
        HomePts = bb.ReadShort();
        AwayPts = bb.ReadShort();
        HomeXP = bb.ReadInt();
        AwayXP = bb.ReadInt();
        TurnID = bb.ReadShort();
        LastGoalScored = bb.ReadByteSpec();
        _ball = new FPoint(bb.ReadByteSpec(), bb.ReadByteSpec());
        // Kept as text for now: the codes can be looked up only once ReadPlayers has put the
        // players in place.
        var last = bb.ReadString();
        var holder = bb.ReadString();
        // On false the score, points, turn and ball have already been overwritten, so the snapshot
        // is a mix of two states.
        if (!ReadPlayers(bb))
            return false;

        _lastPossesion = GetPlayerByMatchCode(last);
        _playerWithBall = GetPlayerByMatchCode(holder);
        HomeStats.DeserializeFromBinary(bb);
        AwayStats.DeserializeFromBinary(bb);
        _penaltyTeam = bb.ReadByteSpec();
        HomeTurnTime = bb.ReadByteSpec();
        AwayTurnTime = bb.ReadByteSpec();
        _penaltyShootoutStart = bb.ReadShort();
        _penaltyShootoutAwayFirst = bb.ReadBool();
        Util.UnpackShort(_shootoutHits[0], Rules.PenaltyShootoutRoundLength, bb.ReadShort());
        Util.UnpackShort(_shootoutHits[1], Rules.PenaltyShootoutRoundLength, bb.ReadShort());
        RecalculateSteps();
        return true;
    }

    private GameRules ReadRules(ByteBuffer bb)
    {
        // Rules already held are read in place, so other holders of the same object see the new
        // values. They are then passed on as the default, which the JSON reader doesn't do.
        var rules = _rules ?? new GameRules();
        rules.DeserializeFromBinary(bb);
        GameRules.ChangeDefault(rules);
        return rules;
    }

    /// <summary>
    /// Each call consumes the bytes of one player, whether he exists or is made from the buffer.
    /// After a mismatch the rest of the block stays unread.
    /// </summary>
    private bool ReadPlayers(ByteBuffer bb) => ReadPlayers((side, i) =>
    {
        var player = GetPlayer(side, i);
        player?.DeserializeFromBinary(bb);
        return player ?? new PlayerInstance(this, bb);
    });
}
