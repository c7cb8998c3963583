using System.Security.Cryptography;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    private const int SaltLength = 16;

    /// <summary>Letters and digits that make the hash of a join password differ each time.</summary>
    public static string GenerateSalt() => string.Create(SaltLength, 0, static (salt, _) =>
    {
        foreach (ref var character in salt)
        {
            character = RandomNumberGenerator.GetInt32(7) switch
            {
                < 3 => (char)('a' + RandomNumberGenerator.GetInt32(26)),
                < 6 => (char)('A' + RandomNumberGenerator.GetInt32(26)),
                _ => (char)('0' + RandomNumberGenerator.GetInt32(10)),
            };
        }
    });
}
