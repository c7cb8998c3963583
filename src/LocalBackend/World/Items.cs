using Newtonsoft.Json;

namespace Zendria.LocalBackend.World;

/// <summary>What accounts own.</summary>
public sealed class Items(GameWorld world)
{
    /// <summary>Uncountable items are owned once, however often they are given.</summary>
    public void Give(string account, IItem item, int count = 1) => world.Store.Execute(
        """
        INSERT INTO items VALUES (@account, @Id, @count, @CategoryId, @Name, @Description, @Countable, @metadata)
        ON CONFLICT DO UPDATE SET count = CASE countable WHEN 1 THEN count + @count ELSE 1 END
        """,
        new
        {
            account, item.Id, count = item.Countable ? count : 1, item.CategoryId, item.Name, item.Description, item.Countable,
            metadata = JsonConvert.SerializeObject(item.MetaData),
        });

    /// <summary>Countable items are used up by it. Refused when none is left.</summary>
    public void Use(string account, string itemId)
    {
        if (world.Store.Execute(
            "UPDATE items SET count = count - countable WHERE account = @account AND item_id = @itemId AND count > 0", new { account, itemId }) == 0)
            throw new RefusedException("You don't have any of these left.");
    }

    public List<VorizaUserItem> Of(string account) =>
        world.Store.List<Row>("SELECT * FROM items WHERE account = @account ORDER BY rowid", new { account }).ConvertAll(Show);

    private static VorizaUserItem Show(Row row) => new()
    {
        UserId = row.Account,
        ItemId = row.ItemId,
        Count = row.Count,
        Item = new VorizaItem
        {
            Id = row.ItemId,
            Name = row.Name,
            Description = row.Description,
            CategoryId = row.Category,
            Countable = row.Countable,
            MetaData = JsonConvert.DeserializeObject<Dictionary<string, string>>(row.Metadata)!,
        },
    };

    private sealed class Row
    {
        public string Account { get; init; } = "";
        public string ItemId { get; init; } = "";
        public int Count { get; init; }
        public string Category { get; init; } = "";
        public string Name { get; init; } = "";
        public string Description { get; init; } = "";
        public bool Countable { get; init; }
        public string Metadata { get; init; } = "";
    }
}
