namespace Zendria.Core.Foundation.Machine;

public static class AssetFolder
{
    private const string Name = "assets";

    /// <summary>The folder of shipped assets: beside the executable, or in the nearest parent folder that has one.</summary>
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var candidate = Path.Combine(folder.FullName, Name);
            if (Directory.Exists(candidate))
                return candidate;
        }
        throw new DirectoryNotFoundException($"There is no folder '{Name}' beside {AppContext.BaseDirectory} or above it.");
    }
}
