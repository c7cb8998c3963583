namespace Zendria.LocalBackend.World;

/// <summary>Whose game was gone when his match ended learns of it at his next log-in. Whoever is still there sees it himself.</summary>
internal sealed class MissedMatches(GameWorld world)
{
    // No game knows this type, and none ever gets it.
    private const string Held = "missed-match";

    public void Note(string account, string text)
    {
        Forget(account);
        world.Events.Tell(account, Held, text: text);
    }

    public void Forget(string account) => world.Events.Forget(account, Held);

    public void Tell(string account) =>
        world.Store.Execute("UPDATE events SET type = @News WHERE account = @account AND type = @Held", new { account, Held, Events.News });
}
