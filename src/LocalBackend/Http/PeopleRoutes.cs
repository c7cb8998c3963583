namespace Zendria.LocalBackend.Http;

/// <summary>Friends, other users and chat.</summary>
internal static class PeopleRoutes
{
    public static void Add(RouteTable routes) =>
        routes.Get("user/friends", call => new() { ["friends"] = call.World.Friends.Of(call.Account) });
}
