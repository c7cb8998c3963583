using Zendria.Client.Metagame;

namespace Zendria.Bench.OnlineMatches;

/// <summary>
/// One arena match between the sessions of two new users, or of one and a bot. Some are left, some games are killed,
/// draws may go on with a shoot-out, and some play again.
/// </summary>
internal sealed class SessionMatch
{
    private const int Longest = 10_000;

    private readonly OnlineWorld _world;
    private readonly List<OnlineUser> _users;

    public SessionMatch(OnlineWorld world, int seed)
    {
        _world = world;
        var chance = new Random(seed);
        _users = [.. Enumerable.Range(0, 1 + (seed % 2)).Select(i => world.LogIn((2 * seed) + i))];
        var wantsMore = chance.Next(3) == 0;
        foreach (var user in _users) (user.WantsShootout, user.WantsRematch) = (chance.Next(3) > 0, wantsMore);
        var goes = chance.Next(6) == 0 ? chance.Next(5, 200) : Longest;
        Play(goes, isKilled: chance.Next(2) == 0);
    }

    /// <summary>Between a bot and somebody who stays, and wants a shoot-out and a rematch.</summary>
    public SessionMatch(OnlineWorld world, OnlineUser user)
    {
        (_world, _users) = (world, [user]);
        user.WantsShootout = user.WantsRematch = true;
        Play(Longest, isKilled: false);
    }

    /// <summary>The match, and its rematches.</summary>
    public IReadOnlyCollection<MatchInfo> Played => _users[0].Session.PlayedMatches;

    public IEnumerable<string> Ends => Played.Select(static match => match.IsCanceled() ? "Called off" : $"{match.EndState}");

    public int Turns => _users[0].Hashes.Count;

    public int Differences => _users.Sum(static user => user.Differences) + _users[0].Hashes.Count(turn => _users[^1].Hashes.GetValueOrDefault(turn.Key, turn.Value) != turn.Value);

    /// <summary>Users whose game has booked something else than the backend.</summary>
    public int WrongAccounts { get; private set; }

    private void Play(int seconds, bool isKilled)
    {
        foreach (var user in _users) user.Session.EnterMatchmaking(user.Session.Metagame.Arenas[0]);
        _world.StepUntil(() => _users.TrueForAll(static user => user.Session.HasActiveMatchClient));
        var end = _world.Now.AddSeconds(seconds);
        _world.StepUntil(() => _world.Now > end || _users.TrueForAll(static user => user.IsFree), Longest);
        if (_users[^1].Session.CurrentMatchClient is { State: < MatchState.MatchOver } client)
        {
            if (isKilled && _users.Count > 1) Kill(_users[^1]);
            else client.InitiateLeave();
        }
        // Cut off between two matches, users who always want another would go on for ever.
        foreach (var user in _users) user.WantsRematch = false;
        _world.StepUntil(() => _users.TrueForAll(static user => user.IsFree), Longest);
        WrongAccounts = _users.Count(user => _world.Ask(user) != user.Standing);
        foreach (var user in _users) _world.Kill(user);
    }

    private void Kill(OnlineUser user)
    {
        _world.Kill(user);
        _users.Remove(user);
    }
}
