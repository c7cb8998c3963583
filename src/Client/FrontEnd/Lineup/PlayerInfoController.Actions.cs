/*
 * Carries out the card's actions that edit nothing: explaining a power-up, closing the card and
 * opening the store with the players on offer. CanBuyMore and OnBuyMore each ask FindOffers anew,
 * so neither relies on an earlier answer.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Lineup;

public sealed partial class PlayerInfoController
{
    /// <summary>The store sells players.</summary>
    public static bool CanBuyMore => FindOffers().Count > 0;

    public void OnShowPowerupInfo()
    {
        if (_myPlayer is { } player) Explain(player.Type.Powerup);
    }

    /// <summary>Tells what a power-up does, if it is one.</summary>
    public static void Explain(PowerupDefinition powerup)
    {
        if (powerup is not { IsPowerup: true, Description.Length: > 0 }) return;
        // Costs are kept at ten times the points shown: 50 reads as 5. ShowPowerup divides the
        // same way, so change both together.
        var cost = LocMan.Format("GENERIC_PTS_COUNT", powerup.Cost / 10);
        UIManager.DialogMgr.ShowMessageBox($"{LocMan.Get(powerup.FrontEndName)} ({cost}) - {LocMan.Get(powerup.Description)}");
    }

    public static void OnBuyMore()
    {
        var offers = FindOffers();
        if (offers.Count > 0) StoreListPanelController.Open(LocMan.Get("GENERIC_BUY_UCASE"), offers);
    }

    public void OnClose() => parentPanel.DeselectPlayer();

    private static List<IMarketItem> FindOffers() =>
        StoreUtils.GetPlayerItems(Session.Store.MarketItems, true, true, GameRules.DefaultRules ?? Session.ServerRules);
}
