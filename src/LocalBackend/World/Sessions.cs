using System.Security.Cryptography;
using System.Text;

namespace Zendria.LocalBackend.World;

/// <summary>The long-lived keys of log-ins. The store has only their hashes.</summary>
public sealed class Sessions(GameWorld world)
{
    /// <returns>The refresh token; nobody else ever sees it again.</returns>
    public string Open(string account)
    {
        // Not by Ids: whoever can foresee those mustn't foresee a key.
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        world.Store.Execute("INSERT INTO sessions VALUES (@hash, @account, @now)", new { hash = Hash(token), account, now = world.Now });
        return token;
    }

    public string? FindAccount(string refreshToken) =>
        world.Store.Find<string>("SELECT account FROM sessions WHERE refresh_hash = @hash", new { hash = Hash(refreshToken) });

    public long CountLogouts(string account) => world.Store.Find<long>("SELECT logouts FROM accounts WHERE id = @account", new { account });

    /// <summary>All keys of the account lose their worth, but for a guest's refresh token: he has no other way to his team.</summary>
    public void Close(Account account)
    {
        world.Store.Execute("UPDATE accounts SET logouts = logouts + 1 WHERE id = @Id", new { account.Id });
        if (!account.Guest) world.Store.Execute("DELETE FROM sessions WHERE account = @Id", new { account.Id });
    }

    private static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
