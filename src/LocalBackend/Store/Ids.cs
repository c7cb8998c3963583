using System.Security.Cryptography;

namespace Zendria.LocalBackend.Store;

/// <summary>A letter for the kind and 16 hex digits: safe in every path, and equal to no fixed word of one.</summary>
internal static class Ids
{
    public static string NewAccount() => New('u');
    public static string NewPack() => New('p');
    public static string NewLeague() => New('l');
    public static string NewMatch() => New('m');
    public static string NewItem() => New('i');

    /// <summary>Draws so many hex digits. A test that repeats itself draws the same again.</summary>
    public static Func<int, string> Draw { get; set; } = static length => RandomNumberGenerator.GetHexString(length, lowercase: true);

    private static string New(char kind) => kind + Draw(16);
}
