namespace Zendria.LocalBackend.Http;

/// <param name="Method">GET or POST.</param>
/// <param name="Path">Below the programming interface, for example "user/wallet".</param>
/// <param name="Values">The form's fields and the query's values together.</param>
/// <param name="Token">The access token, or the empty text.</param>
/// <param name="Caller">See <see cref="Http.Caller"/>.</param>
public sealed record ClientRequest(string Method, string Path, IReadOnlyDictionary<string, string> Values, string Token = "", string Caller = "");
