namespace Zendria.LocalBackend.World;

/// <summary>Who is here now. Bots come and go by the hour, but nobody leaves in the middle of a conversation or a match.</summary>
public sealed class Presence(GameWorld world)
{
    private const long LongestSilence = 30_000, Talk = 10 * Minute;

    private readonly Dictionary<string, long> _lastRequests = [];
    private readonly Dictionary<string, long> _talksUntil = [];

    /// <summary>A user has started the game.</summary>
    public void Come(string user)
    {
        Note(user);
        world.Store.Execute("UPDATE accounts SET seen_at = @Now WHERE id = @user", new { world.Now, user });
        // Everybody else has long gone on talking.
        world.Events.Forget(user, MessageTypes.GlobalChat);
    }

    public void Note(string user) => _lastRequests[user] = world.Elapsed;

    public IEnumerable<string> Users => _lastRequests.Keys.Where(IsHere);

    /// <summary>A bot who has just written, or begun to play, stays a while.</summary>
    public void Keep(string bot) => _talksUntil[bot] = world.Elapsed + Talk;

    public void Leave(string user) => _lastRequests.Remove(user);

    public bool IsOnline(Account account) => account.IsBot ? HasStayed(account, since: world.Now) : IsHere(account.Id);

    /// <summary>Whether a bot is here, and has been all the time.</summary>
    public bool HasStayed(Account bot, long since)
    {
        if (world.Elapsed < _talksUntil.GetValueOrDefault(bot.Id)) return true;
        for (var hour = since / Hour; hour <= world.Now / Hour; hour++)
            if (world.Dice.Roll("online", bot.BotNumber, hour) * 100 >= world.Data.Bots.OnlinePercent) return false;
        return true;
    }

    private bool IsHere(string user) => _lastRequests.TryGetValue(user, out var last) && world.Elapsed - last < LongestSilence;
}
