/*
 * Holds the players of both sides and finds them by index, match code or tile. The array is null
 * until instantiatePlayers or a reader fills it; lookups then return null, while code that can't
 * do without players goes through RequiredPlayers and gets an exception. Side 0 is home and 1 is
 * away, and a player's index is his slot in the formation.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    /// <summary>
    /// Gives home players before away players, by index, or nothing before there are players. The
    /// state hash and the binary format depend on this order.
    /// </summary>
    private IEnumerable<PlayerInstance> AllPlayers => _players?.SelectMany(side => side) ?? [];

    private PlayerInstance[][] RequiredPlayers => _players ?? throw Missing("players");

    /// <summary>Puts the players of both formations on the pitch: whoever has slot i is player i of his side.</summary>
    public void instantiatePlayers() => _players = [InstantiateSide(0), InstantiateSide(1)];

    public PlayerInstance? GetPlayer(int team, int player) =>
        _players is not null && IsSide(team) && player >= 0 && player < _players[team].Length
            ? _players[team][player]
            : null;

    /// <summary>
    /// MatchCode.None has index -1 and therefore gives null.
    /// </summary>
    public PlayerInstance? GetPlayer(MatchCode matchCode) => GetPlayer(matchCode.T, matchCode.P);

    /// <summary>Finds a player by text from outside, which may be anything.</summary>
    public PlayerInstance? GetPlayerByMatchCode(string code)
    {
        // The text counts from 1 and the index from 0: "A10" becomes player 9 of side 1. "--"
        // fails to parse, and "H0" gives index -1, so both end as null.
        if (code.Length is not (2 or 3) || !int.TryParse(code.AsSpan(1), out var number))
            return null;

        return code[0] switch
        {
            'H' => GetPlayer(0, number - 1),
            'A' => GetPlayer(1, number - 1),
            _ => null,
        };
    }

    /// <returns>The side that has this very instance, or -1.</returns>
    public int getTeamForPlayer(PlayerInstance player) =>
        Array.FindIndex(_players ?? [], side => Array.IndexOf(side, player) >= 0);

    /// <summary>Who is shown on a tile.</summary>
    public PlayerInstance? HomePlayerAtTile(int x, int y) => getPlayerVisAt(0, x, y);

    public PlayerInstance? AwayPlayerAtTile(int x, int y) => getPlayerVisAt(1, x, y);

    public PlayerInstance? getPlayerVisAt(int t, int x, int y) =>
        FindPlayer(t, x, y, player => player.VisX == x && player.VisY == y);

    /// <summary>
    /// Goes by the position the match counts with, whereas getPlayerVisAt goes by where a player is
    /// shown. The side must be 0 or 1, since it is used as an index.
    /// </summary>
    public PlayerInstance? getPlayerPosAt(int t, int x, int y) =>
        FindPlayer(t, x, y, player => player.PosX == x && player.PosY == y);

    /// <summary>Whether a player of the side stays on a tile or plans to run there.</summary>
    public bool IsTileQueued(int team, int x, int y)
    {
        var tile = new FPoint(x, y);
        return IsSide(team) && FindPlayer(team, x, y, player => ClaimedTile(player) == tile) is not null;
    }

    public void ResetQueues()
    {
        foreach (var player in AllPlayers)
            player.ResetAction();
    }

    /// <summary>
    /// A runner claims his target and no longer his own tile: on his way from (4, 10) to (6, 12) he
    /// leaves (4, 10) free for a team-mate's plan.
    /// </summary>
    private static FPoint ClaimedTile(PlayerInstance player) =>
        player.IsMoving && player.MoveQueueLength > 0 ? player.MoveTarget : player.Position;

    private PlayerInstance? FindPlayer(int team, int x, int y, Predicate<PlayerInstance> match) =>
        _players is not null && IsOnPitch(x, y) ? Array.Find(_players[team], match) : null;

    private bool IsOnPitch(int x, int y) => x >= 0 && y >= 0 && x < Rules.FieldWidth && y < Rules.FieldLength;

    private PlayerInstance[] InstantiateSide(int side)
    {
        var formation = side == 0 ? HomeFormation : AwayFormation;
        var players = new PlayerInstance[Rules.PlayerCount];
        for (var i = 0; i < players.Length; i++)
        {
            // An empty slot stops the setup. The array is assigned after both sides are complete,
            // so earlier players stay in place.
            var player = formation.GetPlayerPosition(i)?.Player
                ?? throw new FormationValidationException(Rules, formation, $"Position is not set for player ID {i}");
            // Everybody begins at 0, 0 until ResetToFormations or a reader places him.
            players[i] = new PlayerInstance(player, 0, 0);
            players[i].setMatchInfo(this, i, side);
        }

        return players;
    }
}
