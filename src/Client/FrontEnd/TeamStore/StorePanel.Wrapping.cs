using Zendria.Client.Metagame;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.TeamStore;

// The lists of the store, of prizes and of rewards all show the same kind of entry.
public sealed partial class StorePanel
{
    public static List<MarketItemWrapper> WrapItems(IEnumerable<IMarketItem>? items) => Wrap(items, static item => new(item));

    public static List<MarketItemWrapper> WrapItems(IEnumerable<VorizaItemCount>? items) => Wrap(items, static item => new(item));

    public static List<MarketItemWrapper> WrapItems(IEnumerable<IItemCount>? items) => Wrap(items, static item => new(item));

    public static List<MarketItemWrapper> WrapItems(IEnumerable<VorizaUserItem>? items) => Wrap(items, static item => new(item));

    private static List<MarketItemWrapper> Wrap<T>(IEnumerable<T>? items, Func<T, MarketItemWrapper> wrap) => [.. (items ?? []).Select(wrap)];
}
