namespace Zendria.Client.Figures;

/// <summary>The shipped models that the game can't do without.</summary>
public static class ModelShelf
{
    private static readonly string s_assets = AssetFolder.Find();

    /// <summary>A model by its path below the assets, without the ending.</summary>
    public static Model Get(string path) =>
        DataWrangler.GetModel(path, false) ?? throw new FileNotFoundException($"There is no model '{path}'.");

    public static Mesh GetPart(string path, string part) =>
        Get(path).FindPart(part)?.Mesh ?? throw new ArgumentException($"The model '{path}' has no part '{part}'.");

    public static string PathOf(string path) => Path.Combine(s_assets, path);
}
