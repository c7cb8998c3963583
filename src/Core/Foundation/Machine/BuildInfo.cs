using System.Globalization;

namespace Zendria.Core.Foundation.Machine;

/// <summary>What a build says about itself. The branch also separates the preferences of different builds.</summary>
/// <param name="BuildID">To be raised whenever games from before and after a change can't play with each other.</param>
public sealed record BuildInfo(string Platform, long BuildID, string Branch)
{
    public static readonly BuildInfo Unknown = new("Unknown", -1, "UNKNOWN");

    private static readonly Lazy<BuildInfo> s_current = new(Read);

    /// <summary>Of the running game or server.</summary>
    public static BuildInfo Current => s_current.Value;

    /// <summary>Reads four lines: platform, build number, a line for people, branch.</summary>
    public static BuildInfo Parse(string? text)
    {
        var lines = text?.Split('\n') ?? [];
        return lines.Length >= 4 && long.TryParse(lines[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var id)
            ? new BuildInfo(lines[0], id, lines[3])
            : Unknown;
    }

    private static BuildInfo Read()
    {
        var build = Parse(TextAssets.Source.Find("build-info")?.Text);
        if (build != Unknown) Log.Info($"Build info : ID = {build.BuildID}, Platform = {build.Platform}, Branch = {build.Branch}");
        return build;
    }
}
