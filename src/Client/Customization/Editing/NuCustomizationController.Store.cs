using Zendria.Client.Metagame;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

public sealed partial class NuCustomizationController
{
    private ResourceNode? _shopMyNode;

    /// <summary>After a visit to the store: what the user went to buy is chosen, if he did.</summary>
    public void RecheckAvailability()
    {
        if (_myNodes is null || IUserSession.Current is not { } session) return;
        if (!session.IsStoreReady)
        {
            session.GetAllMarketItems();
            return;
        }
        foreach (var row in CustItems) row.RecheckAvailability();
        if (_shopMyNode is not { } wanted) return;
        EngineLog.Info("We have a remembered node!");
        _shopMyNode = null;
        if (!IsOwned(wanted) || CustItems.FirstOrDefault(row => row.MyItem == wanted) is not { } bought) return;
        EngineLog.Info("Available now!");
        bought.OnClick();
    }

    /// <summary>The user goes to the store for this.</summary>
    internal void OnCustItemShop(ResourceNode node)
    {
        if (_mySlot?.BaseSlot.IsResourceSwitchable == true) _shopMyNode = node;
    }
}
