using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Zendria.LocalBackend.World;

/// <summary>The long-lived keys of log-ins. The store has only their hashes.</summary>
public sealed class Sessions(GameWorld world)
{
    /// <returns>The refresh token; nobody else ever sees it again.</returns>
    public string Open(string account)
    {
        var token = Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));
        world.Store.Execute("INSERT INTO sessions VALUES (@hash, @account, @now)", new { hash = Hash(token), account, now = world.Now });
        return token;
    }

    public string? FindAccount(string refreshToken) =>
        world.Store.Find<string>("SELECT account FROM sessions WHERE refresh_hash = @hash", new { hash = Hash(refreshToken) });

    public void CloseAll(string account) => world.Store.Execute("DELETE FROM sessions WHERE account = @account", new { account });

    private static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
