namespace Zendria.LocalBackend.Http;

/// <summary>Money, items, packs, the team and the store.</summary>
internal static class PossessionRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("user/wallet", call => new() { ["wallet"] = call.World.Accounts.Wallet(call.World.Accounts.Get(call.Account)) });
        routes.Get("user/items", call => new() { ["items"] = call.World.Items.Of(call.Account) });
        routes.Get("user/get-packs", call => new() { ["packs"] = call.World.Packs.Of(call.Account).Values });
        routes.Post("user/start-pack-unlocking", call => new() { ["pack"] = call.World.Packs.StartUnlocking(call.Account, call.Text("packId")) });
        routes.Post("user/collect-pack", call => new()
        {
            ["pack"] = call.World.Packs.Open(call.Account, call.Text("packId")),
            ["user-packs"] = call.World.Packs.Of(call.Account),
        });
        routes.Post("user/update-team", call =>
        {
            // Games of earlier versions don't number them.
            var number = call.Text("change") == "" ? 0 : call.Number("change");
            call.World.Teams.Change(call.Account, call.Text("team"), call.Text("formation"), (call.Text("session"), number));
            return new();
        });
        routes.Get("market/all-market-items", call => new()
        {
            ["items"] = call.World.Catalogue.Items,
            ["featured-items"] = call.World.DailyOffers.Featured(call.Account),
            ["special-offers"] = call.World.DailyOffers.Special(call.Account),
        });
        // What it costs is the store's matter: the other values only say where the client has found it.
        routes.Post("market/buy-item", call => new() { ["items"] = call.World.Market.Buy(call.Account, call.Text("marketItemId")) });
        routes.Post("market/upgrade-player", call => new() { ["player"] = call.World.Upgrades.Upgrade(call.Account, call.Text("userPlayerItemId")) });
        // There are no ads on a desktop.
        routes.Post("user/reward-ads", _ => new() { ["rewards"] = new JArray() });
        // Nobody needs it, and it would give packs away.
        routes.Post("user/generate-slot-pack", _ => throw new RefusedException("Packs are won in matches."));
    }
}
