/*
 * Buys one store item and books the result. The constructor builds the form, which is sent as
 * RequestData and read again by Report for the analytics. On success the items from the reply go
 * into the inventory and BuySuccess is raised; on failure BuyFail carries the translated error and
 * the catalogue is loaded again.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Buys something in the store for the money of the game.</summary>
public sealed class BuyMarketItem : VorizaRequest
{
    private readonly IMarketItem _myMarketItem;
    /// <summary>
    /// The same dictionary as RequestData, kept in a field that can't be null, so Report logs just
    /// what was sent.
    /// </summary>
    private readonly Dictionary<string, string> _form;

    public BuyMarketItem(IMarketItem item, bool isSpecialOffer, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        _myMarketItem = item;
        // An item without a category sends an empty one. The flag is formatted as 'True' or
        // 'False', with a capital.
        RequestData = _form = new() { ["marketItemId"] = item.Id, ["categoryId"] = item.CategoryId ?? "", ["offer"] = $"{isSpecialOffer}" };
    }

    public override string URL => "market/buy-item";

    public override RequestTypes RequestType => RequestTypes.BuyMarketItem;

    public override bool ChangesPossessions => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        Report(QAEv.PurchaseSuccess, client);
        client.Log($"Purchase response:\n{reply.RawText}");
        // The reply says what was received, the stored market item what it was bought as.
        client.Inventory.ProcessNewPurchase(_myMarketItem, RecordJson.ReadList<VorizaUserItem>(reply.Data.ArrayValue("items")));
        client.NoteBooking(reply.Timestamp);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.BuySuccess, "ok", reply.RequestID));
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        Report(QAEv.PurchaseFail, client);
        client.LogError($"{RequestType} request failed, error : {reply.firstError}");
        client.InvokeEvent(this, new(MasterClient.ClientEventType.BuyFail, LocMan.Translate(reply.firstError), reply.RequestID));
        // The offer may be over.
        client.GetAllMarketItems();
    }

    private void Report(QAEv ev, MasterClient client) => Qovlytics.Log(ev, SignedReport.By(
        client, ("store.item.id", _form["marketItemId"]), ("store.item.category", _form["categoryId"]), ("store.item.specialOffer", _form["offer"])));
}
