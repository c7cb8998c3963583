namespace Zendria.LocalBackend.World;

/// <summary>Everything that the requests work on. Used by one request at a time, inside its transaction.</summary>
public sealed class GameWorld(Database store, BackendOptions options, TimeProvider clock)
{
    public Database Store => store;

    public BackendOptions Options => options;

    public TimeProvider Clock => clock;

    public long Now => clock.GetUtcNow().ToUnixTimeMilliseconds();

    public AccessTokens Tokens { get; } = new(store.TokenKey(), options.TokenLife, clock);
}
