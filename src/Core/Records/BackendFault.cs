namespace Zendria.Core.Records;

/// <summary>What keeps the backend of this machine from its work: its exit code and, added to <see cref="RefusalCode.Faults"/>, the code in an error text.</summary>
public enum BackendFault
{
    DiskFull = 10,

    /// <summary>Its folder can't be read or written.</summary>
    NoAccess = 11,

    /// <summary>The store can't be read, and nothing could take its place.</summary>
    Damaged = 12,

    /// <summary>The computer lacks the ASP.NET Core runtime.</summary>
    NoRuntime = 13,

    /// <summary>The program is missing, or ends or hangs for a reason that only its log knows.</summary>
    NotStarting = 14,

    /// <summary>It has ended or fallen silent in the middle of a request: nobody knows whether that was done.</summary>
    Interrupted = 15,

    /// <summary>Another program keeps the game's own files to itself.</summary>
    InUse = 16,

    /// <summary>Its program file has no right to run, and the game may not give it.</summary>
    NoRightToRun = 17,

    /// <summary>Windows can't reach files so deep in folders.</summary>
    PathTooLong = 18,

    /// <summary>Another program keeps the store to itself.</summary>
    StoreInUse = 19,
}
