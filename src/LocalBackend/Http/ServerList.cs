namespace Zendria.LocalBackend.Http;

/// <summary>The only document that isn't a reply.</summary>
internal static class ServerList
{
    public const string Text =
        """{"dev-local":{"prefix":"dev","url":"http://zendria.localhost/","region":"local","display-name":"This computer"}}""";
}
