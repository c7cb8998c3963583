using System.Net;
using System.Net.Sockets;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>Somebody's own server, which the player has named instead of playing at home.</summary>
public static class NamedServer
{
    /// <summary>What comes before the address when the game is started.</summary>
    public const string Option = "--server";

    private const string FileName = "server.txt";

    /// <summary>Where it is, with a last slash: the path of a request follows at once. None for who plays at home.</summary>
    public static Uri? Address { get; set; }

    public static string Name => Address is null ? "" : NameOf(Address);

    /// <summary>What has named it: without that, the game starts at home.</summary>
    public static string Source { get; private set; } = "";

    /// <summary>
    /// What a host gives to his friends with the game: a text with the address. It lies beside the program, which stands above the
    /// published game.
    /// </summary>
    private static string File
    {
        get
        {
            var folder = new DirectoryInfo(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory));
            return Path.Combine(folder is { Name: "game", Parent: { } above } ? above.FullName : folder.FullName, FileName);
        }
    }

    /// <param name="named">What the player has written when he started the game. Otherwise the host's file counts.</param>
    /// <returns>False when it is no address, and the player has been told.</returns>
    public static bool TryFind(string? named)
    {
        Source = named is null ? FileName : Option;
        named ??= Read(File);
        if (named is null) return true;
        Address = Parse(named);
        if (Address is not null) return true;
        var (problem, polish) = string.IsNullOrWhiteSpace(named)
            ? ($"The address of the server is missing after {Option}.", $"Po {Option} brakuje adresu serwera.")
            : ($"This is no address of a server: {named.Trim()}", $"To nie jest adres serwera: {named.Trim()}");
        FailedStart.Tell($"""
            {problem}
            It should look like 192.168.1.5 or https://host.name. Ask whoever runs the server.

            {polish}
            Powinien wyglądać tak: 192.168.1.5 albo https://nazwa.serwera. Zapytaj o niego właściciela serwera.
            """);
        return false;
    }

    /// <summary>An address as people say it.</summary>
    public static string NameOf(Uri address) => address.Port == VorizaServerInfo.UsualPort ? address.Host : address.Authority;

    /// <summary>Windows hides how names end, so the file of many a host has the ending twice.</summary>
    /// <returns>The file's first line that isn't blank; none without one.</returns>
    public static string? Read(string file) => new[] { file, $"{file}.txt" }
        .Where(System.IO.File.Exists).SelectMany(System.IO.File.ReadLines).FirstOrDefault(static line => !string.IsNullOrWhiteSpace(line));

    /// <summary>Understands "192.168.1.5", "host.name:8080" and "https://host.name/zendria". What has a scheme is taken as it stands.</summary>
    /// <returns>None for what is no address.</returns>
    public static Uri? Parse(string text)
    {
        text = text.Trim().TrimEnd('/');
        if (!text.StartsWith('[') && IPAddress.TryParse(text, out var number) && number.AddressFamily == AddressFamily.InterNetworkV6) text = $"[{text}]";
        var hasScheme = text.Contains("://");
        // A scheme without a usual port of its own tells whether the text names one.
        if (!Uri.TryCreate((hasScheme ? "" : "server://") + text + "/", UriKind.Absolute, out var address) || address.Host.Length == 0) return null;
        if (hasScheme) return address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps ? address : null;
        return new UriBuilder(address) { Scheme = Uri.UriSchemeHttp, Port = address.Port < 0 ? VorizaServerInfo.UsualPort : address.Port }.Uri;
    }
}
