/*
 * Reads and writes a team as JSON and as binary. Both readers replace the name and the players in
 * place and insist that a player's TeamID equals his index, the rule GetPlayer relies on. The
 * binary form has no keys, so reader and writer must keep one order: name, count, players,
 * customization.
 */
namespace Zendria.Core.Model;

public sealed partial class UserTeam
{
    public override void DeserializeFromJSON(JObject node)
    {
        // Stays false when anything below throws, so a half-read team isn't marked valid.
        Valid = false;
        Name = node.StrValue("name");
        var players = node.ArrayValue("players");
        if (players.Count == 0)
            throw new DeserializationException("There are no players in this team.", typeof(UserTeam), node);

        _players.Clear();
        foreach (var element in players.Objects())
        {
            var player = new TeamPlayer(Rules, this, element);
            // With two players stored, the next must have TeamID 2. A gap or a repeat throws, and
            // the players read so far stay in the list.
            if (player.TeamID != _players.Count)
                throw new DeserializationException(OutOfOrder(player), typeof(TeamPlayer), element);

            _players.Add(player);
        }

        ReadCustomizationFromJSON(node);
        // A ValidationException goes on to the caller here, while AddPlayer and RemovePlayer turn
        // it into a false Valid.
        Rules?.ValidateTeam(this);
        Valid = true;
    }

    public override JObject SerializeToJSON()
    {
        var json = new JObject
        {
            ["name"] = Name,
            ["players"] = new JArray(_players.Select(player => player.SerializeToJSON())),
        };
        WriteCustomizationToJSON(json);
        return json;
    }

    /// <summary>
    /// Neither sets Valid nor calls ValidateTeam, unlike the JSON reader.
    /// </summary>
    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        Name = bb.ReadString();
        int count = bb.ReadShort();
        _players.Clear();
        for (var i = 0; i < count; i++)
        {
            var player = new TeamPlayer(Rules, this, bb);
            if (player.TeamID != i)
                throw new DeserializationException(OutOfOrder(player), typeof(TeamPlayer), block);

            _players.Add(player);
        }

        ReadCustomizationFromBinary(bb);
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutString(Name);
        bb.PutShort(_players.Count);
        foreach (var player in _players)
            player.SerializeToBinary(bb);

        WriteCustomizationToBinary(bb);
        return bb;
    }

    private string OutOfOrder(TeamPlayer player) =>
        $"Player IDs aren't in order, got {player.TeamID}, should be {_players.Count}";
}
