using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Zendria.LocalBackend.Http;

/// <summary>Signed texts that say whose requests these are, and until when: the end of their hour, or the account's next log-out.</summary>
/// <param name="countLogouts">How often an account has logged out.</param>
public sealed class AccessTokens(byte[] key, TimeSpan life, TimeProvider clock, Func<string, long> countLogouts)
{
    private const string Logouts = "logouts";

    private readonly JsonWebTokenHandler _handler = new() { SetDefaultTimesOnTokenCreation = false };
    private readonly SigningCredentials _signing = new(new SymmetricSecurityKey(key), SecurityAlgorithms.HmacSha256);

    public string Create(string account) => _handler.CreateToken(new SecurityTokenDescriptor
    {
        Claims = new Dictionary<string, object> { [JwtRegisteredClaimNames.Sub] = account, [Logouts] = countLogouts(account) },
        Expires = (clock.GetUtcNow() + life).UtcDateTime,
        SigningCredentials = _signing,
    });

    /// <summary>When a genuine one was made, to the second.</summary>
    public DateTime TimeOf(string token) => _handler.ReadJsonWebToken(token).ValidTo - life;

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
