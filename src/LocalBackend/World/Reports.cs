namespace Zendria.LocalBackend.World;

/// <summary>Keeps the newest problem reports as files.</summary>
public sealed class Reports(GameWorld world)
{
    private const int Most = 20;

    public void Keep(params (string Title, string Text)[] parts)
    {
        var folder = Directory.CreateDirectory(Path.Combine(world.Options.Folder, "reports"));
        var text = string.Join("\n\n", parts.Select(part => $"# {part.Title}\n{part.Text}"));
        File.WriteAllText(Path.Combine(folder.FullName, $"{world.Clock.GetUtcNow():yyyy-MM-dd-HHmmss-fffffff}.txt"), text);
        foreach (var old in folder.GetFiles("*.txt").OrderByDescending(file => file.Name, StringComparer.Ordinal).Skip(Most)) old.Delete();
    }
}
