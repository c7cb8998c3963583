namespace Zendria.LocalBackend.Http;

/// <summary>What one can play on. The only document that isn't a reply.</summary>
internal static class ServerList
{
    public const string Path = "/server-list.json";

    public const string ThisMachine =
        """{"dev-local":{"prefix":"dev","url":"http://zendria.localhost/","region":"local","display-name":"This computer"}}""";

    /// <summary>A server that other computers reach: each is told the address that it has used itself.</summary>
    public static string Of(string tag, HttpRequest request) => new VorizaServerInfo
    {
        tag = tag,
        prefix = "dev",
        url = $"{request.Scheme}://{request.Host}/",
        region = "local",
        displayName = Environment.MachineName,
        Build = BuildInfo.Current.BuildID,
    }.SerializeToSingleJSON().ToString();
}
