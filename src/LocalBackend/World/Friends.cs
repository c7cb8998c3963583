/*
 * Keeps friendships as two rows, one for each direction, and open requests as one row from sender
 * to receiver. Ask leaves a request, or makes friends at once if the other one has asked before;
 * Approve turns a request into a friendship. Both take the request away by Withdraw before Connect
 * writes the two rows, and Part deletes both again. The requests table also holds planned matches,
 * so each query on it has to name the kind.
 */
using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>Who knows whom, and who would like to.</summary>
public sealed class Friends(GameWorld world)
{
    /// <summary>Who wait for one account's answer. The oldest give way, or strangers could make its list endless.</summary>
    private const int MostAsking = 100;

    /// <summary>
    /// A friend's id is the key, so a second row for the same pair would make this throw, and so
    /// would a friend whose account is gone.
    /// </summary>
    public Dictionary<string, FriendSimpleUser> Of(string account) => world.Store
        .List<Row>("SELECT friend, seen_at, last_message_at FROM friends WHERE account = @account ORDER BY rowid", new { account })
        .ToDictionary(row => row.Friend, row => new FriendSimpleUser(world.Accounts.Summary(world.Accounts.Get(row.Friend)))
        {
            // Both times come from this account's own row: when it last looked, and when the
            // friend last wrote to it. Its own messages don't move the second one, so a send time
            // above the check time means something unread.
            LastMessageCheckTime = row.SeenAt,
            LastMessageSendTime = row.LastMessageAt,
        });

    /// <summary>Who has asked this account.</summary>
    public Dictionary<string, SimpleUser> Asking(string account) =>
        Summaries("SELECT sender FROM requests WHERE kind = 'friend' AND receiver = @account ORDER BY created_at", account);

    /// <summary>Whom this account has asked.</summary>
    public Dictionary<string, SimpleUser> Asked(string account) =>
        Summaries("SELECT receiver FROM requests WHERE kind = 'friend' AND sender = @account ORDER BY created_at", account);

    /// <summary>
    /// One direction is enough, since Connect and Part write and delete both.
    /// </summary>
    public bool Know(string account, string other) =>
        world.Store.One<bool>("SELECT EXISTS (SELECT 1 FROM friends WHERE account = @account AND friend = @other)", new { account, other });

    public void Ask(string sender, string receiver)
    {
        if (sender == receiver) throw new RefusedException("That's you.");
        if (Know(sender, receiver)) throw new RefusedException("You are friends already.");
        // The two are swapped on purpose: this looks for a request the other way round. If A has
        // asked B and B now asks A, A's request is deleted and they are friends without an
        // approval.
        if (Withdraw(receiver, sender))
        {
            Connect(sender, receiver);
            // Each has asked, so both hear that the other one wants it too.
            world.Events.Tell(receiver, MessageTypes.FriendRequestConfirmed, sender);
            world.Events.Tell(sender, MessageTypes.FriendRequestConfirmed, receiver);
            return;
        }
        // A request that exists already is ignored and counts as 0 rows, which tells a repeated
        // one from a new one.
        var isNew = world.Store.Execute(
            "INSERT OR IGNORE INTO requests (kind, sender, receiver, created_at) VALUES ('friend', @sender, @receiver, @Now)",
            new { sender, receiver, world.Now });
        if (isNew == 0) throw new RefusedException("You have asked already.");
        // Skips the newest 100 and deletes the rest; LIMIT -1 means no limit in SQLite. With 101
        // waiting, the oldest one goes. The rowid decides between requests of the same moment.
        world.Store.Execute(
            """
            DELETE FROM requests WHERE kind = 'friend' AND receiver = @receiver AND sender IN (
                SELECT sender FROM requests WHERE kind = 'friend' AND receiver = @receiver ORDER BY created_at DESC, rowid DESC LIMIT -1 OFFSET @MostAsking)
            """,
            new { receiver, MostAsking });
        world.Events.Tell(receiver, MessageTypes.FriendRequest, sender);
    }

    public void Approve(string sender, string receiver)
    {
        // He hasn't heard of it, or each has asked the other.
        if (Know(sender, receiver)) return;
        // Deleting is also the test: a request that was withdrawn, or pushed out by newer ones,
        // yields false, and no friendship arises without one.
        if (!Withdraw(sender, receiver)) throw new RefusedException("This request isn't there anymore.");
        Connect(sender, receiver);
        world.Events.Tell(sender, MessageTypes.FriendRequestConfirmed, receiver);
    }

    /// <returns>Whether there was such a request.</returns>
    public bool Withdraw(string sender, string receiver) =>
        world.Store.Execute("DELETE FROM requests WHERE kind = 'friend' AND sender = @sender AND receiver = @receiver", new { sender, receiver }) > 0;

    /// <summary>
    /// Checks nothing itself: Ask and Approve make sure beforehand that the two aren't friends yet.
    /// </summary>
    public void Connect(string account, string friend) =>
        world.Store.Execute("INSERT INTO friends (account, friend) VALUES (@account, @friend), (@friend, @account)", new { account, friend });

    /// <summary>Ends a friendship, and with it whatever match the two have planned.</summary>
    public void Part(string account, string friend)
    {
        const string pair = "(@account, @friend), (@friend, @account)";
        var rows = world.Store.Execute($"DELETE FROM friends WHERE (account, friend) IN (VALUES {pair})", new { account, friend });
        // They weren't friends, so nobody is told that a friendship has ended.
        if (rows == 0) return;
        // Either of the two may have proposed the match, so both directions are deleted.
        world.Store.Execute($"DELETE FROM requests WHERE kind = 'match' AND (sender, receiver) IN (VALUES {pair})", new { account, friend });
        world.Events.Tell(friend, MessageTypes.FriendRemoved, account);
    }

    private Dictionary<string, SimpleUser> Summaries(string sql, string account) =>
        world.Store.List<string>(sql, new { account }).ToDictionary(id => id, id => world.Accounts.Summary(world.Accounts.Get(id)));

    private sealed class Row
    {
        public string Friend { get; init; } = "";
        public long SeenAt { get; init; }
        public long LastMessageAt { get; init; }
    }
}
