namespace Zendria.Core.Records;

/// <summary>What an error text of the backend names by four digits in square brackets, so that the game can act on it.</summary>
public static class RefusalCode
{
    /// <summary>The game is too old for the backend.</summary>
    public const int Outdated = 1001;

    /// <summary>The game and the server are of different builds, which can't play with each other.</summary>
    public const int OtherBuild = 1002;

    /// <summary>The match didn't count, and its fees are back.</summary>
    public const int VoidMatch = 2002;

    /// <summary>From here on nothing was refused, but something doesn't work. A <see cref="BackendFault"/> or an HTTP status is added.</summary>
    public const int Faults = 9000;

    public static int Of(BackendFault fault) => Faults + (int)fault;
}
