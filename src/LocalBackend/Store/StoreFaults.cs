using Microsoft.Data.Sqlite;

namespace Zendria.LocalBackend.Store;

/// <summary>Tells the troubles of the user's computer from our own faults.</summary>
internal static class StoreFaults
{
    // What SQLite calls them.
    private const int NoPermission = 3;
    private const int Busy = 5;
    private const int ReadOnly = 8;
    private const int BadTransfer = 10;
    private const int Corrupt = 11;
    private const int Full = 13;
    private const int CanNotOpen = 14;
    private const int NoStore = 26;
    private const int NoRoomForSideFile = 4874;

    // What Linux and Windows (twice) say of a full disk.
    private const int NoSpace = 28;
    private const int HandleDiskFull = 39;
    private const int DiskFull = 112;

    public static BackendFault? Of(Exception failure) => failure switch
    {
        SqliteException { SqliteExtendedErrorCode: NoRoomForSideFile } => BackendFault.DiskFull,
        SqliteException store => store.SqliteErrorCode switch
        {
            Full => BackendFault.DiskFull,
            Corrupt or NoStore => BackendFault.Damaged,
            Busy => BackendFault.StoreInUse,
            NoPermission or ReadOnly or CanNotOpen or BadTransfer => BackendFault.NoAccess,
            _ => null,
        },
        IOException when (failure.HResult & 0xFFFF) is NoSpace or HandleDiskFull or DiskFull => BackendFault.DiskFull,
        PathTooLongException => BackendFault.PathTooLong,
        IOException file when OwnFolder.IsInUse(file) => BackendFault.StoreInUse,
        IOException or UnauthorizedAccessException => BackendFault.NoAccess,
        _ => null,
    };

    /// <summary>For whoever reads the log. SQLite doesn't say which file is locked.</summary>
    public static string Describe(Exception failure, string folder) =>
        failure is SqliteException && Of(failure) == BackendFault.StoreInUse ? $"Another program is using {OwnFolder.StoreIn(folder)}." : failure.Message;
}
