namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>What the members of a league can do, in the order of time.</summary>
public enum LeaguePhase
{
    Announced,
    Registration,
    Closed,
    Played,
    Over,
}
