/*
 * Opens a card pack and books its contents. TakeContents puts the cards into the inventory and the
 * money into the wallet, and then the packs that are left refresh the slots. Either part may be
 * missing from the reply without stopping the other, and the request is accepted in each case.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Opens a pack. The caller gets it with its contents.</summary>
public sealed class ClaimCardPackRequest(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData)
    : CardPackRequest(pack, handler, fwData)
{
    public override string URL => "user/collect-pack";

    public override RequestTypes RequestType => RequestTypes.ClaimCardPack;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["pack"] is { } opened) TakeContents(client, RecordJson.Read<CardPack>(opened));
        client.NoteBooking(reply.Timestamp);
        if (reply.Data["user-packs"] is { } left)
        {
            client.Log("Getting packs from data");
            // The packs come as a map here, hence Values; GetCardPacksRequest reads a plain list.
            client.CardSlots.UpdatePacks(RecordJson.ReadMap<CardPack>(left).Values);
        }
        else client.LogError($"Didn't claim the pack:\n{reply.RawText}");
        Accept(client, reply);
    }

    private void TakeContents(MasterClient client, CardPack opened)
    {
        ResponseData = opened;
        client.Inventory.Receive(opened.Cards.Cast<VorizaUserItem>());
        client.Wallet.Add(opened.Money.Values);
        // Notes at how many wins the last such pack was opened. Without a global score the old
        // count stays.
        if (opened.Origin == CardPackOriginEnum.WinnersPack && client.MyGlobalScore is { } score) client.LastWinPackWinsCount = score.Wins;
        client.Log("Card pack rewards processed");
    }
}
