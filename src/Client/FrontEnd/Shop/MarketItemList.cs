/*
 * Closes the generic list container over MarketItemWrapper and adds no behaviour itself.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Shop;

public sealed class MarketItemList : QovListContainer<MarketItemWrapper>;
