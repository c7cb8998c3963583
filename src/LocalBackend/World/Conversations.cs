using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>What friends write to each other.</summary>
public sealed class Conversations(GameWorld world)
{
    /// <summary>Of two friends. Nobody ever sees more, so no more are kept.</summary>
    private const int Most = 100;

    /// <summary>Of one sender, to whomever: guests could make thousands of friends only to fill the store.</summary>
    private const int MostOfOne = 1000;

    /// <summary>Unread conversations that a log-in brings to mind. Each has a banner of some seconds, one after the other.</summary>
    private const int MostRecalled = 10;

    // With a plus before the id SQLite looks for the two, instead of going through everybody's messages from the newest on.
    private const string NewestOfPair = "messages WHERE (sender = @sender AND receiver = @receiver OR sender = @receiver AND receiver = @sender) ORDER BY +id DESC";

    /// <summary>The newest messages of the two, oldest first.</summary>
    public List<VorizaChatMessage> Between(string account, string other) => world.Store
        .List<Row>($"SELECT * FROM (SELECT * FROM {NewestOfPair} LIMIT @Most) ORDER BY id", new { sender = account, receiver = other, Most })
        .ConvertAll(row => Show(row.Sender, row.Text, row.SentAt));

    public void Send(string sender, string receiver, string text)
    {
        text = ChatText.Check(text);
        if (!world.Friends.Know(sender, receiver)) throw new RefusedException("Only friends can write to each other.");
        Tell(receiver, sender, text, Leave(sender, receiver, text));
    }

    /// <summary>A message that the receiver finds when he looks.</summary>
    /// <returns>When it was sent: by that he knows it again.</returns>
    public long Leave(string sender, string receiver, string text)
    {
        var values = new { sender, receiver, text, world.Now, Most, MostOfOne };
        world.Store.Execute("INSERT INTO messages (sender, receiver, text, sent_at) VALUES (@sender, @receiver, @text, @Now)", values);
        world.Store.Execute($"DELETE FROM messages WHERE id IN (SELECT id FROM {NewestOfPair} LIMIT -1 OFFSET @Most)", values);
        world.Store.Execute("DELETE FROM messages WHERE id IN (SELECT id FROM messages WHERE sender = @sender ORDER BY +id DESC LIMIT -1 OFFSET @MostOfOne)", values);
        world.Store.Execute("UPDATE friends SET last_message_at = @Now WHERE account = @receiver AND friend = @sender", values);
        // Who writes has the conversation before him.
        MarkSeen(sender, receiver);
        return values.Now;
    }

    public void MarkSeen(string account, string friend) =>
        world.Store.Execute("UPDATE friends SET seen_at = @Now WHERE account = @account AND friend = @friend", new { account, friend, world.Now });

    /// <summary>
    /// A friend's message is told once, and the game shows a mark only of what it was told: whoever closed it without looking would never
    /// see one again. So each log-in tells the last message of every unread conversation. What was there before he first came isn't news.
    /// </summary>
    public void Recall(string account)
    {
        var unread = world.Store.List<Row>(
            """
            SELECT messages.* FROM friends JOIN accounts ON accounts.id = account
            JOIN messages ON messages.id = (SELECT max(id) FROM messages WHERE sender = friend AND receiver = account)
            WHERE account = @account AND sent_at > max(friends.seen_at, created_at + @Minute)
                AND friend NOT IN (SELECT sender FROM events WHERE account = @account AND type = @PrivateMessage)
            ORDER BY messages.id DESC LIMIT @MostRecalled
            """,
            new { account, Minute, MostRecalled, MessageTypes.PrivateMessage });
        unread.Reverse();
        foreach (var row in unread) Tell(account, row.Sender, row.Text, row.SentAt);
    }

    private void Tell(string receiver, string sender, string text, long sentAt) =>
        world.Events.Tell(receiver, MessageTypes.PrivateMessage, sender, RecordJson.Write(Show(sender, text, sentAt)));

    private static VorizaChatMessage Show(string sender, string text, long sentAt) =>
        new() { ConversationId = "", SenderId = sender, SendTime = sentAt.ToUtc(), Message = text };

    private sealed class Row
    {
        public string Sender { get; init; } = "";
        public string Text { get; init; } = "";
        public long SentAt { get; init; }
    }
}
