namespace Zendria.LocalBackend.World;

/// <summary>Who is here now. Persons come and go by the hour.</summary>
public sealed class Presence(GameWorld world)
{
    private const long LongestSilence = 30_000;

    private readonly Dictionary<string, long> _lastRequests = [];

    public void Note(string account) => _lastRequests[account] = world.Now;

    /// <summary>The real accounts that are here.</summary>
    public IEnumerable<string> Accounts => _lastRequests.Where(pair => world.Now - pair.Value < LongestSilence).Select(pair => pair.Key);

    public void Leave(string account) => _lastRequests.Remove(account);

    public bool IsOnline(Account account) => account.IsPerson
        ? world.Dice.Roll("online", account.Person, world.Now / Hour) * 100 < world.Data.Persons.OnlinePercent
        : world.Now - _lastRequests.GetValueOrDefault(account.Id) < LongestSilence;
}
