using System.Security.Cryptography;
using System.Text;

namespace Zendria.LocalBackend.World;

/// <summary>Accounts of a social network that open a game account. The store has only hashes of their tokens.</summary>
public sealed class Social(GameWorld world)
{
    private const int ShortestToken = 8;

    private readonly byte[] _key = world.Store.TokenKey();

    /// <summary>Refused where strangers come: nobody here can ask the network whether a token is genuine, and for whom it was made.</summary>
    public Account? Find(string token) => world.Options.IsOpen
        ? throw new RefusedException("This sign-in isn't available here.")
        : world.Store.Find<Account>("SELECT * FROM accounts WHERE social = @social", new { social = Hash(token) });

    public void Link(string account, string token)
    {
        if (token.Length < ShortestToken) throw new RefusedException("This isn't a valid token.");
        if (Find(token) is { } other && other.Id != account) throw new RefusedException(("account-id", other.Id));
        world.Store.Execute("UPDATE accounts SET social = @social WHERE id = @account", new { account, social = Hash(token) });
    }

    public void Unlink(string account) => world.Store.Execute("UPDATE accounts SET social = NULL WHERE id = @account", new { account });

    private string Hash(string token) => Convert.ToHexString(HMACSHA256.HashData(_key, Encoding.UTF8.GetBytes(token)));
}
