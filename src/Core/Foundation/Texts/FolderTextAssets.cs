/*
 * Scans the folder tree once in the constructor and indexes each file by its relative path without
 * extension. Find looks a path up there and reads the file anew at each call, while Search filters
 * the entries in their sorted order.
 */
namespace Zendria.Core.Foundation.Texts;

/// <summary>Reads text assets straight from a folder. The list of files is made once; texts are read when asked for.</summary>
public sealed class FolderTextAssets : ITextAssets
{
    /// <summary>
    /// Compared exactly, so a file ending in ".JSON" is left out.
    /// </summary>
    private static readonly HashSet<string> s_extensions = [".json", ".txt", ".dat", ".csv"];

    private readonly string _root;
    private readonly List<(string Path, string FullPath)> _entries = [];
    private readonly Dictionary<string, string> _fullPaths = new(StringComparer.Ordinal);

    public FolderTextAssets(string root)
    {
        _root = root;
        var files = Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
            .Where(file => s_extensions.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
        foreach (var fullPath in files)
        {
            var path = fullPath[..^Path.GetExtension(fullPath).Length];
            // The first in ordinal order wins: of "a/x.json" and "a/x.txt" only the former is
            // kept, for Find and Search alike.
            if (_fullPaths.TryAdd(path, fullPath))
                _entries.Add((path, fullPath));
        }
    }

    public TextAsset? Find(string path) =>
        _fullPaths.TryGetValue(path, out var fullPath)
            ? new TextAsset(path, Path.GetFileName(path), File.ReadAllText(Path.Combine(_root, fullPath)))
            : null;

    public IReadOnlyList<string> Search(string basePath, string searchPattern)
    {
        var pattern = PathPattern.Below(basePath, searchPattern);
        // The pattern sees the extension, the result drops it.
        return [.. _entries.Where(entry => pattern.IsMatch(entry.FullPath)).Select(entry => entry.Path)];
    }
}
