using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Zendria.LocalBackend.Http;

/// <summary>Signed texts that say whose requests these are, and until when: the end of their hour, or the account's next log-out.</summary>
/// <param name="countLogouts">How often an account has logged out.</param>
public sealed class AccessTokens(byte[] key, TimeSpan life, TimeProvider clock, Func<string, long> countLogouts)
{
    private const string Logouts = "logouts", Start = "start";

    private readonly JsonWebTokenHandler _handler = new() { SetDefaultTimesOnTokenCreation = false };
    private readonly SigningCredentials _signing = new(new SymmetricSecurityKey(key), SecurityAlgorithms.HmacSha256);

    /// <param name="account">Whose requests they are.</param>
    /// <param name="start">Which of his games sends them, if that has a name; see <see cref="GameStarts"/>.</param>
    public string Create(string account, string start = "") => _handler.CreateToken(new SecurityTokenDescriptor
    {
        Claims = new Dictionary<string, object> { [JwtRegisteredClaimNames.Sub] = account, [Logouts] = countLogouts(account), [Start] = start },
        Expires = (clock.GetUtcNow() + life).UtcDateTime,
        SigningCredentials = _signing,
    });

    /// <summary>Which game a genuine one was made for; empty if that has no name.</summary>
    public string StartOf(string token) => _handler.ReadJsonWebToken(token).TryGetPayloadValue(Start, out string? start) ? start ?? "" : "";

    /// <returns>The account of a token that is genuine and still good; else none.</returns>
    public string? Read(string token) => Read(token, out var expired) is { } account && !expired ? account : null;

    /// <returns>The account of a genuine token, however old; else none.</returns>
    public string? Read(string token, out bool expired)
    {
        // The lifetime is compared here, with this clock.
        var result = _handler.ValidateTokenAsync(token, new TokenValidationParameters
        {
            IssuerSigningKey = _signing.Key,
            ValidAlgorithms = [SecurityAlgorithms.HmacSha256],
            ValidateAudience = false,
            ValidateIssuer = false,
            ValidateLifetime = false,
        }).GetAwaiter().GetResult();
        expired = true;
        if (!result.IsValid) return null;
        var known = (JsonWebToken)result.SecurityToken;
        // Those of older versions don't say it.
        var logouts = known.TryGetPayloadValue(Logouts, out long count) ? count : 0;
        expired = known.ValidTo <= clock.GetUtcNow().UtcDateTime || logouts != countLogouts(known.Subject);
        return known.Subject;
    }
}
