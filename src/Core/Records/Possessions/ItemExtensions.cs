namespace Zendria.Core.Records.Possessions;

public static class ItemExtensions
{
    /// <summary>An entry of the metadata, or none; a missing item and one without metadata have none.</summary>
    public static string? Meta(this VorizaItem? item, string key) => item?.MetaData?.GetValueOrDefault(key);
}
