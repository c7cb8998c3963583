/*
 * Closes the generic list container over MarketItemWrapper and adds nothing.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.TeamStore.Shop;

public sealed class MarketItemList : QovListContainer<MarketItemWrapper>;
