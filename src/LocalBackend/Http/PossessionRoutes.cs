namespace Zendria.LocalBackend.Http;

/// <summary>Money, items, packs, the team and the store.</summary>
internal static class PossessionRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("user/wallet", call => new() { ["wallet"] = call.World.Accounts.Wallet(call.World.Accounts.Get(call.Account)) });
        routes.Get("user/items", call => new() { ["items"] = call.World.Items.Of(call.Account) });
        routes.Get("user/get-packs", call => new() { ["packs"] = call.World.Packs.Of(call.Account).Values });
        // There are no ads on a desktop.
        routes.Post("user/reward-ads", _ => new() { ["rewards"] = new JArray() });
        // Nobody needs it, and it would give packs away.
        routes.Post("user/generate-slot-pack", _ => throw new RefusedException("Packs are won in matches."));
    }
}
