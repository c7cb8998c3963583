namespace Zendria.LocalBackend.World;

/// <summary>
/// Matches that go on or end while a user's game is gone. At his next log-in he is led back into his match, or reads how it went.
/// Whoever is still there sees it himself.
/// </summary>
internal sealed class MissedMatches(GameWorld world)
{
    /// <summary>Where users are led to who aren't there yet.</summary>
    private readonly Dictionary<string, HostedMatch> _called = [];

    /// <param name="account">Who has played it.</param>
    /// <param name="text">How it went.</param>
    public void Note(string account, string text)
    {
        world.Events.Forget(account, Events.Held);
        world.Events.Tell(account, Events.Held, text: text);
    }

    /// <summary>He knows, or doesn't want to.</summary>
    public void Forget(string account)
    {
        _called.Remove(account);
        world.Events.Forget(account, Events.Held);
    }

    /// <summary>He has logged in.</summary>
    public void CallBack(string account)
    {
        // Of a match that he can't go to any more.
        world.Events.Forget(account, Events.JoinMatch);
        if (world.Matches.Resume(account) is { } match) _called[account] = match;
        else Tell(account);
    }

    /// <summary>He is about to hear what has happened.</summary>
    public void Visit(string account)
    {
        if (!_called.TryGetValue(account, out var match))
        {
            Forget(account);
            return;
        }
        // He may have heard it before, and not have come through.
        world.Events.Forget(account, Events.JoinMatch);
        if (match.IsOpenTo(account)) world.Events.Tell(account, Events.JoinMatch, text: match.Id);
        else Tell(account);
    }

    /// <summary>He wants to see his match.</summary>
    /// <returns>False when it has ended meanwhile. Then he reads how.</returns>
    public bool Enter(string account, HostedMatch match)
    {
        var isOpen = match.IsOpenTo(account);
        if (isOpen) _called.Remove(account);
        else Tell(account);
        return isOpen;
    }

    private void Tell(string account)
    {
        _called.Remove(account);
        world.Store.Execute("UPDATE events SET type = @News WHERE account = @account AND type = @Held", new { account, Events.Held, Events.News });
    }
}
