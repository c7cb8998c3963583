namespace Zendria.Core.Records.Possessions;

/// <summary>Anything that can be owned: a player, a card, a sticker, a part of a kit or crest, money. The metadata says which.</summary>
public sealed class VorizaItem
{
    public string Id { get; set; } = null!;
    public string Name { get; set; } = null!;
    public string Description { get; set; } = null!;
    public string CategoryId { get; set; } = null!;

    /// <summary>An item that isn't countable is owned once and used without limit.</summary>
    public bool Countable { get; set; }

    public Dictionary<string, string> MetaData { get; set; } = null!;

    public VorizaItem Clone() => new()
    {
        Id = Id, Name = Name, Description = Description, CategoryId = CategoryId, Countable = Countable, MetaData = new(MetaData),
    };
}
