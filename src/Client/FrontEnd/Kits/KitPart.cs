using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>One of the four parts of a kit.</summary>
/// <param name="Slot">Its slot in a team's look.</param>
/// <param name="Title">The key of its name.</param>
/// <param name="Height">Where the camera looks to see it, above the stand.</param>
/// <param name="IsNew">Whether the user owns one that he hasn't tried yet.</param>
internal sealed record KitPart(string Slot, string Title, float Height, Func<UserInventory, bool> IsNew)
{
    public static readonly KitPart
        Shirt = new("jersey-shirt", "DESIGN_KIT_SHIRT", 0.55f, static items => items.AnyNewJerseyShirts),
        Shorts = new("jersey-shorts", "DESIGN_KIT_SHORTS", 0.45f, static items => items.AnyNewJerseyShorts),
        Socks = new("jersey-socks", "DESIGN_KIT_SOCKS", 0.25f, static items => items.AnyNewJerseySocks),
        Cleats = new("jersey-cleats", "DESIGN_KIT_CLEATS", 0.15f, static items => items.AnyNewJerseyCleats);

    public static readonly IReadOnlyList<KitPart> All = [Shirt, Shorts, Socks, Cleats];
}
