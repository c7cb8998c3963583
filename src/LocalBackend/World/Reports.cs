namespace Zendria.LocalBackend.World;

/// <summary>Keeps the newest of what games send for the host to read, as files. Whatever comes more often than problem reports has a folder of its own.</summary>
public sealed class Reports(GameWorld world, string folderName)
{
    private const int Most = 20;

    public void Keep(params (string Title, string Text)[] parts)
    {
        var folder = Directory.CreateDirectory(Path.Combine(world.Options.Folder, folderName));
        var text = string.Join("\n\n", parts.Select(part => $"# {part.Title}\n{part.Text}"));
        File.WriteAllText(Path.Combine(folder.FullName, $"{world.Clock.GetUtcNow():yyyy-MM-dd-HHmmss-fffffff}.txt"), text);
        foreach (var old in folder.GetFiles("*.txt").OrderByDescending(file => file.Name, StringComparer.Ordinal).Skip(Most)) old.Delete();
    }
}
