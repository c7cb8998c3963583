namespace Zendria.Client.FrontEnd.Replays;

/// <summary>
/// Where recorded matches lie: in the folder that the game was started from, if somebody has put some there, or else
/// among the user's files, which begin with two that come with the game.
/// </summary>
internal static class ReplayFolder
{
    public const string Name = "Replays";

    public const string Files = "*.zuvo";

    public static string Find(string dataFolder)
    {
        if (Directory.Exists(Name) && Directory.EnumerateFiles(Name, Files).Any()) return Name;
        var own = Path.Combine(dataFolder, Name);
        if (!Directory.Exists(own)) Fill(own);
        return own;
    }

    // Only once: those that the user deletes stay away.
    private static void Fill(string folder)
    {
        var shipped = Path.Combine(AssetFolder.Find(), Name);
        if (!Directory.Exists(shipped)) return;
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.GetFiles(shipped, Files)) File.WriteAllBytes(Path.Combine(folder, Path.GetFileName(file)), File.ReadAllBytes(file));
    }
}
