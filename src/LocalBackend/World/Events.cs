using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>What users are told at their next poll.</summary>
public sealed class Events(GameWorld world)
{
    /// <summary>Of one type, so that a flood of messages pushes out no match that begins.</summary>
    private const int MostWaiting = 200;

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

    /// <summary>Shows everybody who plays here a text.</summary>
    public void TellAll(string text)
    {
        foreach (var account in world.Store.List<string>("SELECT id FROM accounts WHERE person = 0")) Tell(account, MessageTypes.News, text: text);
    }

    /// <returns>The messages, oldest first, and the number of the last one.</returns>
    public (List<VorizaMessage> Messages, long Last) Waiting(string account)
    {
        var rows = world.Store.List<Row>("SELECT id, type, sender, text, sent_at FROM events WHERE account = @account AND type <> @Held ORDER BY id", new { account, Held });
        return (rows.ConvertAll(Show), rows.LastOrDefault()?.Id ?? 0);
    }

    /// <summary>They count as told once they have arrived.</summary>
    public void Forget(string account, long last) =>
        world.Store.Execute("DELETE FROM events WHERE account = @account AND id <= @last AND type <> @Held", new { account, last, Held });

    public void Forget(string account, string type) => world.Store.Execute("DELETE FROM events WHERE account = @account AND type = @type", new { account, type });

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
