namespace Zendria.LocalBackend.World;

/// <summary>Who is here now. Bots come and go by the hour, but nobody leaves in the middle of a conversation or a match.</summary>
public sealed class Presence(GameWorld world)
{
    private const long LongestSilence = 30_000, Talk = 10 * Minute;

    private readonly Dictionary<string, long> _lastRequests = [];
    private readonly Dictionary<string, long> _talksUntil = [];

    public void Note(string account) => _lastRequests[account] = world.Now;

    /// <summary>The real accounts that are here.</summary>
    public IEnumerable<string> Accounts => _lastRequests.Where(pair => world.Now - pair.Value < LongestSilence).Select(pair => pair.Key);

    /// <summary>A bot who has just written, or begun to play, stays a while.</summary>
    public void Keep(string bot) => _talksUntil[bot] = world.Now + Talk;

    public void Leave(string account) => _lastRequests.Remove(account);

    public bool IsOnline(Account account) => account.IsBot
        ? world.Now < _talksUntil.GetValueOrDefault(account.Id)
            || world.Dice.Roll("online", account.BotNumber, world.Now / Hour) * 100 < world.Data.Bots.OnlinePercent
        : world.Now - _lastRequests.GetValueOrDefault(account.Id) < LongestSilence;
}
