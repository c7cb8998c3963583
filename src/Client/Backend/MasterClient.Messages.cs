using System.Collections.Concurrent;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    // What has happened before the screens were ready waits for them.
    private readonly Queue<VorizaMessage> _earlyMessages = [];

    /// <summary>Texts of the backend that the user hasn't read yet, oldest first. The hub shows them at home.</summary>
    public List<string> UnreadNews { get; } = [];

    /// <summary>The number of the last event that has arrived and that the backend may still keep; 0 for none.</summary>
    internal long LastKeptEvent { get; set; }

    /// <summary>The backend's time. Lists that are older don't know who has come or gone.</summary>
    internal DateTime LastNews { get; set; }

    /// <summary>For the backend, which keeps what this game hasn't heard, or its user hasn't read.</summary>
    internal string HeardQuery =>
        $"heard={LastKeptEvent}&unread={UnreadNews.Count + _earlyMessages.Count(static message => message.Type == MessageTypes.News)}&ended={KnownEnd}";

    // Whoever pushes may come from another thread.
    private readonly ConcurrentQueue<VorizaMessage> _pushMessageQueue = [];

    /// <summary>Takes a message of the phone's push service; the next update works it off.</summary>
    public void PushNotification(IReadOnlyDictionary<string, string> data)
    {
        if (!data.TryGetValue("message-data", out var text))
        {
            LogWarning("No 'message-data'? Ignoring push message.");
            return;
        }
        try
        {
            _pushMessageQueue.Enqueue(RecordJson.Read<VorizaMessage>(text));
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException)
        {
            LogError($"Parsing PUSH message failed: {failure.Message}");
            LogError($"Parsing PUSH message stack : {failure.StackTrace}");
        }
    }

    /// <summary>The user's last game may have died in a match that goes on.</summary>
    public bool IsLookingForMatch => Requests.IsAnswerExpected(RequestTypes.EventsPoll) || Requests.IsAnswerExpected(RequestTypes.MatchStartFromConfirm);

    /// <summary>What happens meanwhile is asked for every few seconds.</summary>
    public void AskForEvents() => Submit(new EventsPoll(HeardQuery));

    /// <summary>The backend hands them over once: a bad one costs only itself.</summary>
    public void ProcessVorizaEventMessages(JToken? list)
    {
        var messages = RecordJson.ReadList<VorizaMessage>(list);
        if (messages.Count == 0) return;
        Log($"Got {messages.Count} message(s) from server.");
        LastNews = Moment;
        foreach (var message in messages)
        {
            if (EventPollingEnabled || message.Type == MessageTypes.JoinMatch) Guard(() => ProcessVorizaEventMessage(message));
            else _earlyMessages.Enqueue(message);
        }
    }

    public void ProcessVorizaEventMessage(VorizaMessage message)
    {
        switch (message.Type)
        {
            case MessageTypes.FriendRequest: TakeFriendRequest(SenderOf(message)); break;
            case MessageTypes.FriendRequestConfirmed: Befriend(SenderOf(message), message.SendTime); break;
            case MessageTypes.FriendRemoved: Unfriend(SenderOf(message)); break;
            case MessageTypes.MatchRequest: TakeMatchRequest(SenderOf(message)); break;
            case MessageTypes.MatchRequestApproved: TakeMatchApproval(message.Message); break;
            case MessageTypes.JoinMatch: StartMatchFromConfirm(message.Message); break;
            case MessageTypes.MatchRequestCanceled: TakeMatchCancellation(SenderOf(message)); break;
            case MessageTypes.PrivateMessage: TakePrivateMessage(message.Message); break;
            case MessageTypes.News: TakeNews(message.Message); break;
            case MessageTypes.GroupStatusUpdate: TakeGroupNews(message); break;
            case { } type when type.StartsWith("chat-", StringComparison.Ordinal): TakeChatMessage(message); break;
            default: LogWarning($"UNKNOWN VORIZA EVENT MESSAGE : {message.Type}"); break;
        }
    }

    private void TakeNews(string text)
    {
        UnreadNews.Add(LocMan.Translate(text));
        // What it tells of may have happened after the log-in.
        ReloadPossessions();
    }

    private static SimpleUser SenderOf(VorizaMessage message) =>
        message.Sender ?? throw new InvalidDataException($"A message of the type '{message.Type}' has no sender.");

    private void TakeEarlyMessages()
    {
        while (_earlyMessages.TryDequeue(out var message)) Guard(() => ProcessVorizaEventMessage(message));
    }

    private void TakePushMessages()
    {
        if (!_pushMessageQueue.IsEmpty) Log($"We've got {_pushMessageQueue.Count} PUSH messages this tick.");
        while (_pushMessageQueue.TryDequeue(out var message))
        {
            Log($"Processing Voriza event message from PUSH queue ({message.Type})");
            if (!message.Type.StartsWith("M_", StringComparison.Ordinal)) ProcessVorizaEventMessage(message);
            else if (CurrentMatchClient is { } match) match.PushMessage(message);
            else LogError("Got a push message for match client, but it doesn't exist yet!");
        }
    }

    private void TakePrivateMessage(string json)
    {
        Log("Got a private message");
        var chat = RecordJson.Read<VorizaChatMessage>(json);
        if (FindFriend(chat.SenderId, "Message from") is { } friend)
        {
            friend.LastWord = Moment;
            // Whoever has just opened the conversation has it from there.
            if (!friend.Conversation.Exists(known => (known.SenderId, known.SendTime) == (chat.SenderId, chat.SendTime))) friend.Conversation.Add(chat);
        }
        InvokeEvent(this, new(ClientEventType.MessageReceived, chat.SenderId, 0, chat));
        // Only of a loaded conversation it is known what the user has read.
        RequestConversationLoad(chat.SenderId);
    }

    private void TakeChatMessage(VorizaMessage message)
    {
        Log("Got a chat message");
        InvokeEvent(this, new(ClientEventType.ChatMessage, message.Sender?.Name ?? "", 0, RecordJson.Read<VorizaChatMessage>(message.Message)));
    }

    private void TakeGroupNews(VorizaMessage message)
    {
        Log("Group status update");
        var news = new Dictionary<string, string> { ["title"] = "", ["message"] = LocMan.Translate(message.Message) };
        InvokeEvent(this, new(ClientEventType.GroupStatusUpdate, message.Message, 0, news));
        // It may have brought money. When it was written doesn't matter: the clock may have been wrong then.
        ReloadWalletAfter(Moment);
    }
}
