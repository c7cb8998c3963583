namespace Zendria.Core.Model;

// What the JSON and the binary reader share.
public sealed partial class MatchSnapshot
{
    private GameRules? FallbackRules => _defRules ?? GameRules.DefaultRules;

    private static string CodeOf(PlayerInstance? player) => (player?.MatchCode ?? MatchCode.None).ToString();

    private void EnsurePlayers()
    {
        if (_players is null)
            instantiatePlayers();
    }

    private void SetTeams(UserTeam home, UserTeam away)
    {
        // A later state of the same match brings its teams again.
        (home.Owner, away.Owner) = (home.Owner ?? _teams[0]?.Owner, away.Owner ?? _teams[1]?.Owner);
        _teams[0] = home;
        _teams[1] = away;
    }

    private void SetFormations(TeamFormation home, TeamFormation away)
    {
        _formations[0] = home;
        _formations[1] = away;
    }

    /// <param name="read">Reads one player in place, or makes him. References to players stay good that way.</param>
    private bool ReadPlayers(Func<int, int, PlayerInstance> read)
    {
        var players = new PlayerInstance[2][];
        for (var side = 0; side < players.Length; side++)
        {
            players[side] = new PlayerInstance[_players?[side].Length ?? Rules.PlayerCount];
            for (var i = 0; i < players[side].Length; i++)
            {
                players[side][i] = read(side, i);
                if (!players[side][i].HasBasePlayer || players[side][i].MatchCode != new MatchCode(side, i))
                    return false;
            }
        }

        _players = players;
        return true;
    }

    // Which masks hold depends on the penalty state, and that comes after the players.
    private void RecalculateSteps()
    {
        foreach (var player in AllPlayers)
            player.CalculateActionSteps();
    }
}
