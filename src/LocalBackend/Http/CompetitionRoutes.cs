namespace Zendria.LocalBackend.Http;

/// <summary>Groups, scores and leagues.</summary>
internal static class CompetitionRoutes
{
    public static void Add(RouteTable routes) =>
        routes.Get("user/group", call => new() { ["group"] = Groups.ToJson(call.World.Groups.Of(call.World.Accounts.Get(call.Account))) });
}
