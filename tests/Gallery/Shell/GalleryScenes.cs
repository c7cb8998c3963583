namespace Zendria.Gallery.Shell;

public static class GalleryScenes
{
    /// <summary>All scenes by name.</summary>
    public static IReadOnlyList<IGalleryScene> All { get; } =
    [
        .. typeof(GalleryScenes).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IGalleryScene)))
            .Select(type => (IGalleryScene)Activator.CreateInstance(type)!)
            .OrderBy(scene => scene.Name, StringComparer.OrdinalIgnoreCase),
    ];

    /// <summary>The scene of this name, or the first one whose name contains it.</summary>
    public static IGalleryScene? Find(string name) =>
        All.FirstOrDefault(scene => scene.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? All.FirstOrDefault(scene => scene.Name.Contains(name, StringComparison.OrdinalIgnoreCase));
}
