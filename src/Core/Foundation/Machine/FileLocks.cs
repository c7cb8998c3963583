namespace Zendria.Core.Foundation.Machine;

/// <summary>The engine doesn't know this project, and compiles this file itself.</summary>
internal static class FileLocks
{
    // What Windows (twice) and Linux say of a file that another program uses.
    private const int SharingViolation = 32;
    private const int LockViolation = 33;
    private const int WouldBlock = 11;

    public static bool IsReason(Exception failure) =>
        failure is IOException && (failure.HResult & 0xFFFF) is SharingViolation or LockViolation or WouldBlock;
}
