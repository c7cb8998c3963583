namespace Zendria.Core.Simulation;

/// <summary>The side that a party of a match plays.</summary>
public enum UserSide
{
    Uninitialized = -2,
    Spectator = -1,
    Home = 0,
    Away = 1,
}
