namespace Zendria.LocalBackend.Matches;

/// <summary>
/// Matches that go on or end while a user's game is gone. At his next log-in he is led back into his match, or reads how it went.
/// Whoever is still there sees it himself.
/// </summary>
internal sealed class MissedMatches(GameWorld world)
{
    /// <param name="account">Who has played it.</param>
    /// <param name="text">How it went.</param>
    public void Note(string account, string text)
    {
        Forget(account);
        world.Events.Tell(account, Events.Held, text: text);
    }

    /// <summary>He knows, or doesn't want to.</summary>
    public void Forget(string account) => world.Events.Forget(account, Events.Held);

    /// <summary>He has logged in.</summary>
    public void CallBack(string account)
    {
        // Of a match that he can't go to any more.
        world.Events.Forget(account, Events.JoinMatch);
        if (!world.Matches.Resume(account)) Tell(account);
    }

    /// <summary>He is about to hear what has happened.</summary>
    public void Visit(string account)
    {
        if (world.Matches.FindCalled(account) is not { } match)
        {
            Forget(account);
            return;
        }
        // He may have heard it before, and not have come through.
        world.Events.Forget(account, Events.JoinMatch);
        if (match.IsOpenTo(account))
        {
            world.Events.Tell(account, Events.JoinMatch, text: match.Id);
            return;
        }
        match.Seats[match.SideOf(account)].IsCalled = false;
        Tell(account);
    }

    private void Tell(string account) =>
        world.Store.Execute("UPDATE events SET type = @News WHERE account = @account AND type = @Held", new { account, Events.Held, Events.News });
}
