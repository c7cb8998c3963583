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

    /// <returns>Whose genuine token it is, however old; else nobody.</returns>
    public TokenHolder? Read(string token)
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
        if (!result.IsValid) return null;
        var known = (JsonWebToken)result.SecurityToken;
        // Those of older versions say neither.
        var logouts = known.TryGetPayloadValue(Logouts, out long count) ? count : 0;
        var start = known.TryGetPayloadValue(Start, out string? name) ? name ?? "" : "";
        return new(known.Subject, start, known.ValidTo <= clock.GetUtcNow().UtcDateTime || logouts != countLogouts(known.Subject));
    }
}

/// <param name="Account">Whose requests they are.</param>
/// <param name="Start">Which of his games sends them; empty if that has no name.</param>
/// <param name="IsExpired">Good for a new log-in with its refresh token, but for no other request.</param>
public sealed record TokenHolder(string Account, string Start, bool IsExpired);
