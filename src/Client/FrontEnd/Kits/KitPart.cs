using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>One of the four parts of a kit.</summary>
/// <param name="Slot">Its slot in a team's look.</param>
/// <param name="Title">The key of its name.</param>
/// <param name="Height">Where the camera looks to see it, above the stand.</param>
/// <param name="Fov">How much of the footballer it sees then: his whole head, or nothing above his collar.</param>
/// <param name="IsNew">Whether the user owns one that he hasn't tried yet.</param>
internal sealed record KitPart(string Slot, string Title, float Height, float Fov, Func<UserInventory, bool> IsNew)
{
    public static readonly KitPart
        Shirt = new("jersey-shirt", "DESIGN_KIT_SHIRT", 0.9f, 52, static items => items.AnyNewJerseyShirts),
        Shorts = new("jersey-shorts", "DESIGN_KIT_SHORTS", 0.36f, 30, static items => items.AnyNewJerseyShorts),
        Socks = new("jersey-socks", "DESIGN_KIT_SOCKS", 0.25f, 30, static items => items.AnyNewJerseySocks),
        Cleats = new("jersey-cleats", "DESIGN_KIT_CLEATS", 0.15f, 30, static items => items.AnyNewJerseyCleats);

    public static readonly IReadOnlyList<KitPart> All = [Shirt, Shorts, Socks, Cleats];
}
