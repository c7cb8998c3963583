namespace Zendria.Core.Records;

public static class ItemExtensions
{
    /// <summary>An entry of the metadata, or none; items without metadata have none at all.</summary>
    public static string? Meta(this IItem item, string key) => item.MetaData?.GetValueOrDefault(key);
}
