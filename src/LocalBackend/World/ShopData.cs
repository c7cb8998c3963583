namespace Zendria.LocalBackend.World;

/// <summary>What the store sells and what it asks for, from the shipped data file.</summary>
/// <param name="Prices">In coins, by kind of part, player and sticker.</param>
/// <param name="Packages">Tags of shirt, shorts and socks that are sold together.</param>
public sealed record ShopData(
    Dictionary<string, int> Prices,
    int EmblemBonds,
    int StickerBundle,
    List<ShopData.ExchangeData> Exchanges,
    ShopData.OffersData Offers,
    List<List<string>> Packages)
{
    public static ShopData Load() => RecordJson.Read<ShopData>(Util.loadDataAsset("DataFiles/backend/shop"));

    /// <summary>What the account gets; what it gives is negative.</summary>
    public sealed record ExchangeData(string Name, string Picture, int Coins, int Bonds);

    /// <summary>Discounts are percent.</summary>
    public sealed record OffersData(int Featured, int PackageDiscount, int SpecialDiscount);
}
