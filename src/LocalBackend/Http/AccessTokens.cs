using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Zendria.LocalBackend.Http;

/// <summary>Signed texts that say whose requests these are, and until when.</summary>
public sealed class AccessTokens(byte[] key, TimeSpan life, TimeProvider clock)
{
    private readonly JsonWebTokenHandler _handler = new() { SetDefaultTimesOnTokenCreation = false };
    private readonly SigningCredentials _signing = new(new SymmetricSecurityKey(key), SecurityAlgorithms.HmacSha256);

    public string Create(string account) => _handler.CreateToken(new SecurityTokenDescriptor
    {
        Claims = new Dictionary<string, object> { [JwtRegisteredClaimNames.Sub] = account },
        Expires = (clock.GetUtcNow() + life).UtcDateTime,
        SigningCredentials = _signing,
    });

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
        expired = !result.IsValid || result.SecurityToken.ValidTo <= clock.GetUtcNow().UtcDateTime;
        return result.IsValid ? ((JsonWebToken)result.SecurityToken).Subject : null;
    }
}
