/*
 * Carries the failure's message and cause, plus whatever is known of the player, the team and its
 * number. The constructors fill in as much as they are given, and OffendingSide works the side out
 * from that on each call.
 */
namespace Zendria.Core.Simulation;

/// <summary>A turn can't be resolved. It names the side to blame where that is known.</summary>
public class TurnProcessingException : Exception
{
    public TurnProcessingException(string message, Exception? inner = null) : base(message, inner)
    {
    }

    public TurnProcessingException(string message, PlayerInstance player, Exception? inner = null) : base(message, inner)
    {
        OffendingPlayer = player;
        OffendingTeamID = player.MatchTeamID;
        OffendingTeam = player.BasePlayer.Team;
    }

    public TurnProcessingException(string message, int teamID, UserTeam team, Exception? inner = null) : base(message, inner)
    {
        OffendingTeamID = teamID;
        OffendingTeam = team;
    }

    public int OffendingTeamID { get; set; } = -1;

    public UserTeam? OffendingTeam { get; set; }

    public PlayerInstance? OffendingPlayer { get; set; }

    /// <summary>
    /// The team's number goes first: 1 gives Away. The default -1 matches no side, so the player's
    /// team decides, and without a player it is Uninitialized.
    /// </summary>
    public UserSide OffendingSide => SideOf(OffendingTeamID) ?? SideOf(OffendingPlayer?.MatchTeamID) ?? UserSide.Uninitialized;

    private static UserSide? SideOf(int? team) => team switch
    {
        0 => UserSide.Home,
        1 => UserSide.Away,
        _ => null,
    };
}
