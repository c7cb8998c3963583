using Zendria.Core.Foundation;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The shipped models, each read once.</summary>
public static class ModelShelf
{
    private static readonly string Assets = AssetFolder.Find();
    private static readonly Dictionary<string, Model> Known = [];

    /// <summary>A model by its path below the assets, without the ending.</summary>
    public static Model Get(string path)
    {
        if (!Known.TryGetValue(path, out var model)) Known[path] = model = Model.Load(PathOf(path + ".glb"));
        return model;
    }

    public static Mesh GetPart(string path, string part) =>
        Get(path).FindPart(part)?.Mesh ?? throw new ArgumentException($"The model '{path}' has no part '{part}'.");

    public static string PathOf(string path) => Path.Combine(Assets, path);
}
