namespace Zendria.Client.Backend.Http;

/// <summary>What goes over the wire. No record: nobody shall print the token or the form.</summary>
public sealed class HttpCall(string url, bool post, IReadOnlyDictionary<string, string>? form, string accessToken)
{
    public string Url { get; } = url;

    public bool Post { get; } = post;

    public IReadOnlyDictionary<string, string>? Form { get; } = form;

    /// <summary>Empty for a call without authorisation.</summary>
    public string AccessToken { get; } = accessToken;
}
