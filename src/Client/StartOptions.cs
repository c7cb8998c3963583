using Zendria.Client.Backend;

namespace Zendria.Client;

/// <summary>What the game can be started with: names, each with a value behind it.</summary>
public static class StartOptions
{
    public const string Profile = "--profile";
    public const string Picture = "--picture";

    private static readonly string[] s_all = [NamedServer.Option, Profile, Picture];

    /// <returns>False when there is anything else, and the player has been told.</returns>
    public static bool Check(string[] arguments)
    {
        if (FindUnknown(arguments) is not { } unknown) return true;
        FailedStart.Tell($"""
            The game doesn't know "{unknown}". It can be started with:
            {NamedServer.Option} ADDRESS (plays on that server)
            {Profile} NAME (for a second player on this computer)
            {Picture} FILE (saves the first picture and ends)

            Gra nie zna opcji "{unknown}". Można ją uruchomić z:
            {NamedServer.Option} ADRES (gra na tym serwerze)
            {Profile} NAZWA (dla drugiego gracza na tym komputerze)
            {Picture} PLIK (zapisuje pierwszy obraz i kończy)
            """);
        return false;
    }

    /// <returns>The first argument that is no name with a value behind it. A missing address is told by <see cref="NamedServer"/>.</returns>
    public static string? FindUnknown(string[] arguments) =>
        arguments.Chunk(2).FirstOrDefault(static pair => !s_all.Contains(pair[0]) || pair is [Profile or Picture])?[0];
}
