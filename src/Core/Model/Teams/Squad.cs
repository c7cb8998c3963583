namespace Zendria.Core.Model;

/// <summary>What a side plays with.</summary>
public sealed record Squad(UserTeam Team, TeamFormation Formation)
{
    /// <summary>Reads a squad that a client sent. Any fault in it is thrown, with a text for the client.</summary>
    public static Squad Read(GameRules rules, JObject message)
    {
        var team = new UserTeam(rules, message.ObjectValue("team"));
        rules.ValidateTeam(team);
        var formation = new TeamFormation(rules, team, message.ObjectValue("formation"));
        rules.ValidateFormation(formation);
        var squad = new Squad(team, formation);
        squad.CheckBinaryForm(rules);
        return squad;
    }

    // The match travels in binary form: a squad that can't be read back from it would end the match for both sides.
    private void CheckBinaryForm(GameRules rules)
    {
        var buffer = Formation.SerializeToBinary(Team.SerializeToBinary(new ByteBuffer())).Rewind();
        _ = new TeamFormation(rules, new UserTeam(rules, buffer), buffer);
    }
}
