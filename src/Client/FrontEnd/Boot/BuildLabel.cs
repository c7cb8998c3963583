using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>The small print on the first screens: what to name when something is wrong.</summary>
internal static class BuildLabel
{
    private const string Tag = "Season 1";

    public static string Text => $"{UIManager.Branch}/{UIManager.BuildID} | {UIManager.Platform} | Proto {MasterClient.PROTOCOL_VERSION} | {Tag}";
}
