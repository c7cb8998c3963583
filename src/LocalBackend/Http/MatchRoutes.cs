namespace Zendria.LocalBackend.Http;

/// <summary>Finding an opponent, and playing.</summary>
internal static class MatchRoutes
{
    public static void Add(RouteTable routes) => routes.Get("game/match-requests", call => new()
    {
        ["requests"] = call.World.Challenges.To(call.Account),
        ["sent-requests"] = call.World.Challenges.From(call.Account),
    });
}
