using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>What users are told at their next poll.</summary>
public sealed class Events(GameWorld world)
{
    /// <summary>Of one type, so that a flood of messages pushes out no match that begins.</summary>
    private const int MostWaiting = 200;

    /// <summary>In one answer, which a slow line has to bring in time: whoever gets none would be told the same for ever.</summary>
    private const int MostAtOnce = 50;

    /// <summary>
    /// Nobody tells bots anything: they see for themselves. What somebody does again replaces his last one, and only what he
    /// writes can be read twice.
    /// </summary>
    public void Tell(string account, string type, string? sender = null, string text = "")
    {
        world.Store.Execute(
            """
            DELETE FROM events WHERE account = @account AND type = @type AND sender = @sender AND type NOT IN (@PrivateMessage, @GlobalChat);
            INSERT INTO events (account, type, sender, text, sent_at)
            SELECT @account, @type, @sender, @text, @now WHERE EXISTS (SELECT 1 FROM accounts WHERE id = @account AND person = 0);
            DELETE FROM events WHERE account = @account AND type = @type
                AND id <= (SELECT id FROM events WHERE account = @account AND type = @type ORDER BY id DESC LIMIT 1 OFFSET @MostWaiting)
            """,
            new { account, type, sender, text, now = world.Now, MostWaiting, MessageTypes.PrivateMessage, MessageTypes.GlobalChat });
    }

    /// <summary>Of a text that its reader gets only when something makes news of it.</summary>
    public const string Held = "missed-match";

    /// <summary>Of one that he knows of, if his game has heard the answer to its farewell.</summary>
    public const string Known = "known-match";

    /// <summary>Shows everybody who plays here a text.</summary>
    public void TellAll(string text)
    {
        foreach (var account in world.Store.List<string>("SELECT id FROM accounts WHERE person = 0")) Tell(account, MessageTypes.News, text: text);
    }

    /// <summary>What comes after the last that he has heard, oldest first.</summary>
    /// <returns>The messages, the number of the last one, and whether more are waiting.</returns>
    public (List<VorizaMessage> Messages, long Last, bool HasMore) Waiting(string account, long heard = 0)
    {
        var rows = world.Store.List<Row>(
            """
            SELECT id, type, sender, text, sent_at FROM events
            WHERE account = @account AND id > @heard AND type NOT IN (@Held, @Known) ORDER BY id LIMIT @MostAtOnce + 1
            """,
            new { account, heard, Held, Known, MostAtOnce });
        var hasMore = rows.Count > MostAtOnce;
        if (hasMore) rows.RemoveAt(MostAtOnce);
        return (rows.ConvertAll(Show), rows.LastOrDefault()?.Id ?? heard, hasMore);
    }

    /// <summary>
    /// Messages count as told once they have arrived, and news once they are read: a box may wait behind others, or go with a game that dies.
    /// </summary>
    /// <param name="account">Who has heard them.</param>
    /// <param name="last">The number of the last one.</param>
    /// <param name="unread">How many of the news he hasn't read yet: the newest.</param>
    /// <returns>The last one that he needn't be told although it is kept; 0 for none.</returns>
    public long Hear(string account, long last, int unread = 0)
    {
        // A higher number than any is of a store that was replaced by an older copy: nobody has heard what waits in this one.
        if (last == 0 || last > world.Store.Find<long>("SELECT seq FROM sqlite_sequence WHERE name = 'events'")) return 0;
        world.Store.Execute(
            """
            DELETE FROM events WHERE account = @account AND id <= @last AND type NOT IN (@Held, @Known)
                AND id NOT IN (SELECT id FROM events WHERE account = @account AND id <= @last AND type = @News ORDER BY id DESC LIMIT @unread)
            """,
            new { account, last, Held, Known, MessageTypes.News, unread });
        return unread > 0 ? last : 0;
    }

    /// <summary>After the loss of a store. Games that play on have heard later numbers than its copy knows.</summary>
    public void SkipNumbers() => world.Store.Execute("UPDATE sqlite_sequence SET seq = seq + 1000000 WHERE name = 'events'");

    public void Forget(string account, string type) => world.Store.Execute("DELETE FROM events WHERE account = @account AND type = @type", new { account, type });

    /// <summary>What is of one type is of another one from now on.</summary>
    public void Turn(string account, string type, string into) =>
        world.Store.Execute("UPDATE events SET type = @into WHERE account = @account AND type = @type", new { account, type, into });

    private VorizaMessage Show(Row row) => new()
    {
        Type = row.Type,
        Message = row.Text,
        SendTime = row.SentAt.ToUtc(),
        Sender = row.Sender is null ? null : world.Accounts.Summary(world.Accounts.Get(row.Sender)),
    };

    private sealed class Row
    {
        public long Id { get; init; }
        public string Type { get; init; } = "";
        public string? Sender { get; init; }
        public string Text { get; init; } = "";
        public long SentAt { get; init; }
    }
}
