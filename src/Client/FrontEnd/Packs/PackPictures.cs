using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Packs;

/// <summary>The bags as they look on the stage where they are opened.</summary>
public static class PackPictures
{
    /// <summary>For packs that come without waiting in a slot.</summary>
    public static Sprite? Plain => Find("plain");

    /// <returns>None for a kind that never waits in a slot.</returns>
    public static Sprite? Of(CardPackType type) => type switch
    {
        CardPackType.Regular => Find("bronze"),
        CardPackType.Rare => Find("silver"),
        CardPackType.Legendary => Find("gold"),
        _ => null,
    };

    private static Sprite? Find(string name) => DataWrangler.GetSprite($"Pictures/packs/{name}");
}
