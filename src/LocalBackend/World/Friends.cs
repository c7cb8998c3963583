namespace Zendria.LocalBackend.World;

/// <summary>Who knows whom, and who would like to.</summary>
public sealed class Friends(GameWorld world)
{
    public Dictionary<string, FriendSimpleUser> Of(string account) => world.Store
        .List<Row>("SELECT friend, seen_at, last_message_at FROM friends WHERE account = @account ORDER BY rowid", new { account })
        .ToDictionary(row => row.Friend, row => new FriendSimpleUser(world.Accounts.Summary(world.Accounts.Get(row.Friend)))
        {
            LastMessageCheckTime = row.SeenAt,
            LastMessageSendTime = row.LastMessageAt,
        });

    /// <summary>Who has asked this account.</summary>
    public Dictionary<string, SimpleUser> Asking(string account) =>
        Summaries("SELECT sender FROM requests WHERE kind = 'friend' AND receiver = @account ORDER BY created_at", account);

    /// <summary>Whom this account has asked.</summary>
    public Dictionary<string, SimpleUser> Asked(string account) =>
        Summaries("SELECT receiver FROM requests WHERE kind = 'friend' AND sender = @account ORDER BY created_at", account);

    private Dictionary<string, SimpleUser> Summaries(string sql, string account) =>
        world.Store.List<string>(sql, new { account }).ToDictionary(id => id, id => world.Accounts.Summary(world.Accounts.Get(id)));

    private sealed class Row
    {
        public string Friend { get; init; } = "";
        public long SeenAt { get; init; }
        public long LastMessageAt { get; init; }
    }
}
