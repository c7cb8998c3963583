using System.Security.Cryptography;
using System.Text;

namespace Zendria.Client.MatchNetwork.Server;

internal static class JoinPassword
{
    /// <param name="hash">64 lower-case hexadecimal digits over the password followed by the salt.</param>
    public static bool Verify(string password, string hash, string salt)
    {
        var expected = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(password + salt)));
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(hash));
    }
}
