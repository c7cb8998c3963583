namespace Zendria.Core.Foundation.Texts;

/// <summary>A source of shipped text files. Paths use "/" and are compared exactly.</summary>
public interface ITextAssets
{
    /// <summary>The asset under a path without extension, or none.</summary>
    TextAsset? Find(string path);

    /// <summary>
    /// The paths (without extension) of the assets whose full path lies below <paramref name="basePath"/> and
    /// matches the pattern, in registry order; "*" stands for any run of characters, "/" included.
    /// </summary>
    IReadOnlyList<string> Search(string basePath, string searchPattern);
}
