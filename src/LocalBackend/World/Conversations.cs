using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>What friends write to each other.</summary>
public sealed class Conversations(GameWorld world)
{
    /// <summary>Of two friends. Nobody ever sees more, so no more are kept.</summary>
    private const int Most = 100;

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
        var sentAt = Leave(sender, receiver, text);
        world.Events.Tell(receiver, "new-message", sender, RecordJson.Write(Show(sender, text, sentAt)));
    }

    /// <summary>A message that the receiver finds when he looks.</summary>
    /// <returns>When it was sent: by that he knows it again.</returns>
    public long Leave(string sender, string receiver, string text)
    {
        var values = new { sender, receiver, text, world.Now, Most };
        world.Store.Execute("INSERT INTO messages (sender, receiver, text, sent_at) VALUES (@sender, @receiver, @text, @Now)", values);
        world.Store.Execute($"DELETE FROM messages WHERE id IN (SELECT id FROM {NewestOfPair} LIMIT -1 OFFSET @Most)", values);
        world.Store.Execute("UPDATE friends SET last_message_at = @Now WHERE account = @receiver AND friend = @sender", values);
        // Who writes has the conversation before him.
        MarkSeen(sender, receiver);
        return values.Now;
    }

    public void MarkSeen(string account, string friend) =>
        world.Store.Execute("UPDATE friends SET seen_at = @Now WHERE account = @account AND friend = @friend", new { account, friend, world.Now });

    private static VorizaChatMessage Show(string sender, string text, long sentAt) =>
        new() { ConversationId = "", SenderId = sender, SendTime = sentAt.ToUtc(), Message = text };

    private sealed class Row
    {
        public string Sender { get; init; } = "";
        public string Text { get; init; } = "";
        public long SentAt { get; init; }
    }
}
