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

    /// <summary>From here on nothing was refused, but something doesn't work: one of the next, a <see cref="BackendFault"/> or an HTTP status is added.</summary>
    public const int Faults = 9000;

    /// <summary>No answer has come.</summary>
    public const int NoConnection = Faults + 1;
    public const int TimedOut = Faults + 2;
    public const int UnknownName = Faults + 3;

    /// <summary>The server can't prove by its certificate who it is.</summary>
    public const int NotTrusted = Faults + 4;

    /// <summary>Somebody else answers at this address.</summary>
    public const int NoServer = Faults + 5;

    /// <summary>The server has answered, but this game can't make sense of it.</summary>
    public const int Unreadable = Faults + 6;

    /// <summary>Too many new teams have come from the user's network. He can try again later, and the text says when.</summary>
    public const int ManyTeams = Faults + 100;

    public static int Of(BackendFault fault) => Faults + (int)fault;
}
