using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.World;

/// <summary>The room where everybody who is here hears everybody. Nothing of it is kept.</summary>
public sealed class ChatRoom(GameWorld world)
{
    /// <summary>So many lines games show.</summary>
    private const int Shown = 30;

    /// <summary>When the next bot speaks.</summary>
    private long _nextLine = world.Elapsed + 5000;
    private bool _isAnswer;

    /// <summary>Somebody has asked who is real here, and no bot has said it yet.</summary>
    private List<string>? _honestAnswers;

    /// <summary>What may still stand on somebody's screen. Bots repeat nothing of it.</summary>
    private readonly Queue<string> _said = [];

    public void Say(Account speaker, string text)
    {
        text = ChatText.Check(text);
        var message = RecordJson.Write(new VorizaChatMessage
        {
            ConversationId = MessageTypes.GlobalChat, SenderId = speaker.Id, SendTime = world.Now.ToUtc(), Message = text,
        });
        _said.Enqueue(text);
        if (_said.Count > Shown) _said.Dequeue();
        // Everybody, the speaker too. Who is away misses it: his events are kept for what concerns him.
        foreach (var listener in world.Presence.Users) world.Events.Tell(listener, MessageTypes.GlobalChat, speaker.Id, message);
        if (speaker.IsBot) return;
        _honestAnswers = world.HonestAnswers.To(text) ?? _honestAnswers;
        if (_honestAnswers is null && Random.Shared.Next(3) == 0) return;
        (_nextLine, _isAnswer) = (world.Elapsed + Random.Shared.Next(3000, 8000), true);
    }

    /// <summary>Bots chat a little as long as somebody listens.</summary>
    public void Chatter()
    {
        if (world.Elapsed < _nextLine) return;
        var speaker = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 ORDER BY random() LIMIT 20").Find(world.Presence.IsOnline);
        // The truth may be said again.
        var line = _honestAnswers?.Shuffle().MinBy(_said.Contains)
            ?? world.Data.Lines[_isAnswer ? "answer" : "room"].Except(_said).Shuffle().FirstOrDefault();
        (_nextLine, _isAnswer, _honestAnswers) = (world.Elapsed + Random.Shared.Next(15_000, 60_000), false, null);
        if (speaker != null && line != null) Say(speaker, line);
    }
}
