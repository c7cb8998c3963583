namespace Zendria.Core.Model;

// Everybody in a match compares these after each turn: what goes in, and in which order, is fixed.
public sealed partial class MatchSnapshot
{
    public static uint hash(uint x) => Util.hash(x);

    /// <summary>A number of 31 bits that is equal where the states of a match are.</summary>
    public int GetStateHash()
    {
        var h = 13u;
        foreach (var player in AllPlayers)
            Mix(player.PosX, player.PosY);

        h = hash(h + (uint)TurnID);
        MixPlayer(_playerWithBall);
        MixPlayer(_lastPossesion);
        Mix(HomeScore, AwayScore);
        return (int)(h & 0x7FFFFFFF);

        void Mix(int a, int b) => h = hash(hash(h + (uint)a) + (uint)b);

        void MixPlayer(PlayerInstance? player)
        {
            if (player is not null)
                Mix(player.MatchTeamID, player.MatchPlayerID);
        }
    }

    /// <summary>What goes into the hash, for the log.</summary>
    public string GetStateInfoHash()
    {
        var sides = RequiredPlayers.Select(side =>
            $"{{{string.Join('|', side.Select(player => $"{player.PosX},{player.PosY}"))}}}");
        var holder = _playerWithBall is null ? "" : $"PWB={_playerWithBall.MatchCode},";
        var last = _lastPossesion is null ? "" : $"LP={_lastPossesion.MatchCode},";
        return $"{{{string.Join(',', sides)}}},T={TurnID},{holder}{last}Home={HomeScore},Away={AwayScore}";
    }
}
