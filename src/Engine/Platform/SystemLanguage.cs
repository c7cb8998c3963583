using System.Runtime.InteropServices;

namespace Zendria.Engine.Platform;

/// <summary>
/// What the user's system speaks, as two letters: "en" if it doesn't say. The runtime's own answer is always "invariant",
/// as the game's numbers and files never depend on a language.
/// </summary>
internal static partial class SystemLanguage
{
    private const int LongestName = 85;

    private static readonly string[] s_variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    public static string Read()
    {
        var name = OperatingSystem.IsWindows() ? ReadWindows() : ReadVariables();
        return name.Length >= 2 && char.IsAsciiLetter(name[0]) && char.IsAsciiLetter(name[1]) && (name.Length == 2 || !char.IsAsciiLetter(name[2]))
            ? name[..2].ToLowerInvariant()
            : "en";
    }

    // The first one that is set holds; "pl_PL.UTF-8" or "pl:en".
    private static string ReadVariables()
    {
        var names = s_variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static name => !string.IsNullOrEmpty(name)) ?? "";
        // A system without a language ignores the list of wished ones.
        return names is "" or "C" or "POSIX" || names.StartsWith("C.", StringComparison.Ordinal) ? ""
            : Environment.GetEnvironmentVariable("LANGUAGE") is { Length: > 0 } wished ? wished
            : names;
    }

    private static string ReadWindows()
    {
        Span<ushort> name = stackalloc ushort[LongestName];
        return LCIDToLocaleName(GetUserDefaultUILanguage(), name, name.Length, 0) is > 1 and var length ? MemoryMarshal.Cast<ushort, char>(name[..(length - 1)]).ToString() : "";
    }

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();

    [LibraryImport("kernel32")]
    private static partial int LCIDToLocaleName(uint locale, Span<ushort> name, int size, uint flags);
}
