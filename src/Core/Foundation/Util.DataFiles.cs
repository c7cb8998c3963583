namespace Zendria.Core.Foundation;

public static partial class Util
{
    /// <summary>The text of a loose file of that name, else of the shipped asset, else the empty text.</summary>
    public static string loadDataAsset(string fileName)
    {
        if (File.Exists(fileName))
            return File.ReadAllText(fileName);

        var name = WithoutEnding(fileName, ".json");
        name = name.EndsWith(".txt", StringComparison.Ordinal) ? WithoutEnding(name, ".txt") : WithoutEnding(name, ".dat");
        if (TextAssets.Source.Find(name) is { } asset)
        {
            Log.Info($"Loaded text asset : '{name}'");
            return asset.Text;
        }
        Log.Warning($"[RW] TextAsset not found for '{name}'");
        Log.Error($"Couldn't load text asset : '{name}'");
        return "";
    }

    /// <summary>Registry paths of the matching text assets. Subfolders always match, whatever <paramref name="recursive"/> says.</summary>
    public static IReadOnlyList<string> indexDataFiles(string directory, string searchPattern, bool recursive = true) =>
        TextAssets.Source.Search(directory, searchPattern);

    /// <summary>Text by bare asset name, in registry order. Two assets of one name are an error.</summary>
    public static IReadOnlyDictionary<string, string> loadAllDataFiles(string directory, string searchPattern, bool recursive = true)
    {
        var texts = new OrderedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var path in indexDataFiles(directory, searchPattern, recursive))
        {
            if (TextAssets.Source.Find(path) is { } asset)
                texts.Add(asset.Name, asset.Text);
        }
        return texts;
    }

    private static string WithoutEnding(string text, string ending) =>
        text.EndsWith(ending, StringComparison.Ordinal) ? text[..^ending.Length] : text;
}
