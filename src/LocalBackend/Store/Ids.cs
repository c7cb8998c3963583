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

    private static string New(char kind) => kind + RandomNumberGenerator.GetHexString(16, lowercase: true);
}
