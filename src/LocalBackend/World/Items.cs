using Newtonsoft.Json;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>What accounts own.</summary>
public sealed class Items(GameWorld world)
{
    /// <summary>Uncountable items are owned once, however often they are given.</summary>
    /// <returns>What has been given, with the number of it.</returns>
    public VorizaUserItem Give(string account, VorizaItem item, int count = 1)
    {
        world.Store.Execute(
            """
            INSERT INTO items VALUES (@account, @Id, @count, @CategoryId, @Name, @Description, @Countable, @metadata)
            ON CONFLICT DO UPDATE SET count = CASE countable WHEN 1 THEN count + @count ELSE 1 END
            """,
            new
            {
                account, item.Id, count = item.Countable ? count : 1, item.CategoryId, item.Name, item.Description, item.Countable,
                metadata = JsonConvert.SerializeObject(item.MetaData),
            });
        return new() { UserId = account, ItemId = item.Id, Count = count, Item = item };
    }

    /// <summary>
    /// Uses an item, which takes only countable ones away. What is used up stays in the list with a count of 0: the client
    /// would keep an item that the list leaves out.
    /// </summary>
    /// <returns>Whether there was enough of it.</returns>
    public bool Take(string account, string itemId, int count = 1) => world.Store.Execute(
        "UPDATE items SET count = count - @count * countable WHERE account = @account AND item_id = @itemId AND count >= @count",
        new { account, itemId, count }) > 0;

    /// <summary>Gives an owned item another name, description and metadata.</summary>
    public void Change(string account, VorizaItem item) => world.Store.Execute(
        "UPDATE items SET name = @Name, description = @Description, metadata = @metadata WHERE account = @account AND item_id = @Id",
        new { account, item.Id, item.Name, item.Description, metadata = JsonConvert.SerializeObject(item.MetaData) });

    /// <summary>The ids of everything that the account has.</summary>
    public HashSet<string> Owned(string account) =>
        [.. world.Store.List<string>("SELECT item_id FROM items WHERE account = @account AND count > 0", new { account })];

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
