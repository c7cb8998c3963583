using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.Matches;

/// <summary>Who follows a match besides those who play, and what is said in it.</summary>
public sealed class Audience(TimeProvider clock)
{
    /// <summary>In one answer, as a slow line has to bring it in time.</summary>
    private const int MostAtOnce = 50;

    private static readonly TimeSpan s_longestSilence = TimeSpan.FromSeconds(10);

    private readonly List<VorizaMessage> _messages = [];

    /// <summary>How many of the messages each listener has had.</summary>
    private readonly Dictionary<string, int> _heard = [];

    private readonly Dictionary<string, DateTime> _lastPolls = [];

    private DateTime Now => clock.GetUtcNow().UtcDateTime;

    public int Spectators => _lastPolls.Values.Count(poll => Now - poll < s_longestSilence);

    /// <summary>Whoever comes later doesn't hear what was said before.</summary>
    public void Watch(string account)
    {
        _lastPolls[account] = Now;
        _heard.TryAdd(account, _messages.Count);
    }

    public void Leave(string account) => _lastPolls.Remove(account);

    public void Say(SimpleUser sender, string type, string text)
    {
        // The client drops what isn't newer than the last message.
        var time = _messages.Count > 0 && _messages[^1].SendTime >= Now ? _messages[^1].SendTime.AddTicks(1) : Now;
        _messages.Add(new() { Sender = sender, SendTime = time, Type = type, Message = text });
    }

    /// <returns>What others have said since, and how many messages will have been heard with it.</returns>
    public (List<VorizaMessage> Messages, int Heard) Unheard(string account)
    {
        var heard = _heard.GetValueOrDefault(account);
        var next = _messages.Skip(heard).Take(MostAtOnce).ToList();
        return (next.FindAll(message => message.Sender!.UserID != account), heard + next.Count);
    }

    /// <summary>To be called when the messages have arrived.</summary>
    public void Hear(string account, int heard) => _heard[account] = Math.Max(heard, _heard.GetValueOrDefault(account));
}
