using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Packs;

/// <summary>From a press on a pack to the screen that opens it.</summary>
internal static class PackClaim
{
    /// <param name="type">What kind of pack it is.</param>
    /// <param name="request">Sends the claim with the given handler for its answer.</param>
    /// <param name="open">Gets the pack with all that was in it.</param>
    public static void Start(CardPackType type, Action<VorizaRequest.ResponseHandler> request, Action<CardPack> open) =>
        request(UIManager.DialogMgr.AwaitReply(LocMan.Get("PLAY_COLLECTING_REWARDS"), answer =>
        {
            if (answer is { success: true, responseData: CardPack opened }) open(opened);
            else UIManager.DialogMgr.ShowMessageBox(ErrorText.ExplainOr(LocMan.Get("PLAY_ERROR_GETTING_STICKERS"), answer.message));
        }, emblem => emblem.Sprite = PackPictures.Of(type) ?? PackPictures.Plain));

    /// <summary>Opens a pack that shows what kind it is.</summary>
    public static void OpenTyped(CardPack pack) => RewardsPanel.Open(pack, pack.CardPackType, RewardsPanel.RewardMode.GenericSticker);
}
