namespace Zendria.LocalBackend.Http;

internal static class SessionRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("user/events", _ => new Reply { ["events"] = new JArray() });
    }
}
