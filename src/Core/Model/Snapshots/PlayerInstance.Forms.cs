/*
 * Turns a player of a match into JSON or binary and back. Reading takes the same three steps in
 * both forms: Place checks and stores who and where the player is, the action is read, and
 * FinishReading links the squad player and computes the steps. The same readers serve a new
 * instance and the update of an existing one. Both writers can hide the real plan by putting the
 * idle action in its place.
 */
namespace Zendria.Core.Model;

public sealed partial class PlayerInstance
{
    /// <summary>Reads a player into a match. Check <see cref="HasBasePlayer"/> afterwards.</summary>
    public PlayerInstance(MatchSnapshot match, JObject json)
    {
        // Set before reading, which needs the rules for the type and the match for the squad
        // player.
        Match = match;
        _rules = match.Rules;
        DeserializeFromJSON(json);
    }

    /// <inheritdoc cref="PlayerInstance(MatchSnapshot, JObject)"/>
    public PlayerInstance(MatchSnapshot match, ByteBuffer buffer)
    {
        Match = match;
        _rules = match.Rules;
        DeserializeFromBinary(buffer);
    }

    public override void DeserializeFromJSON(JObject node)
    {
        var code = new MatchCode(node.IntValue("matchTeam"), node.IntValue("matchID"));
        var tile = new FPoint(node.IntValue("posX"), node.IntValue("posY"));
        Place(code, tile);
        Action.DeserializeFromJSON(node.ObjectValue("action"));
        FinishReading(node.HasKey("type") ? _rules.GetPlayerType(node.StrValue("type")) : null);
    }

    public override JObject SerializeToJSON() => SerializeToJSON(true);

    /// <summary>
    /// The position keys follow the names of posX and posY, while the reader has them as literals:
    /// renaming those members would break reading.
    /// </summary>
    public JObject SerializeToJSON(bool includeRealAction) => new()
    {
        ["matchID"] = MatchPlayerID,
        ["matchTeam"] = MatchTeamID,
        [nameof(posX)] = PosX,
        [nameof(posY)] = PosY,
        ["action"] = VisibleAction(includeRealAction).SerializeToJSON(),
        ["type"] = BasePlayer.Type.Tag,
    };

    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        // The block has the player first, but MatchCode takes the team first.
        var player = bb.ReadByteSpec();
        var team = bb.ReadByteSpec();
        Place(new MatchCode(team, player), new FPoint(bb.ReadByteSpec(), bb.ReadByteSpec()));
        Action.DeserializeFromBinary(bb);
        FinishReading(_rules.GetPlayerType(bb.ReadByteSpec()));
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb) => SerializeToBinary(bb, true);

    public ByteBuffer SerializeToBinary(ByteBuffer bb, bool includeRealAction)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(MatchPlayerID);
        bb.PutByteSpec(MatchTeamID);
        bb.PutByteSpec(PosX);
        bb.PutByteSpec(PosY);
        VisibleAction(includeRealAction).SerializeToBinary(bb);
        bb.PutByteSpec(BasePlayer.Type.ID);
        return bb;
    }

    public JObject SerializeAction() => Action.SerializeToJSON();

    private PlayerAction VisibleAction(bool real) => real ? Action : IdleAction;

    private void Place(MatchCode code, FPoint tile)
    {
        // Both checks come before any assignment, so a refused state leaves code and position as
        // they were. An instance without a code accepts any code; player (0,4) refuses a state for
        // (1,4).
        if (!MatchCode.IsNone && code != MatchCode)
            throw new InvalidDataException($"The state of player {code} can't be that of {MatchCode}.");

        if (!IsOnPitch(tile.X, tile.Y))
            throw new InvalidDataException($"Player {code} can't stand at {tile}, outside the pitch.");

        MatchCode = code;
        _pos = tile;
        _vis = tile;
    }

    private void FinishReading(PlayerType? type)
    {
        var isNew = !HasBasePlayer;
        // Side 0 looks in the home team, any other in the away team. Once found, the squad player
        // is kept for later reads.
        if (isNew)
            _player = (MatchTeamID == 0 ? Match?.HomeTeam : Match?.AwayTeam)?.GetPlayer(MatchPlayerID);

        if (!HasBasePlayer)
            return;

        // A player may have become another type since the teams were sent: the squad player follows.
        BasePlayer.Type = type;
        if (isNew)
            calcMaxSteps();

        CalculateActionSteps();
    }
}
