/*
 * Collects a league's prize and books it from the reply itself: items go to the inventory, money
 * to the wallet, with no reload asked for here. Then the reply's time is noted as that of the
 * booking, and the caller gets both lists.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>Takes the prize for a place among the first. The caller gets <see cref="Rewards"/>.</summary>
public sealed class CollectLeagueRewards(string leagueID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"league/{Uri.EscapeDataString(leagueID)}/collect-rewards";

    public override RequestTypes RequestType => RequestTypes.CollectLeagueRewards;

    public override bool ChangesPossessions => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"Claim response :\n{reply.RawText}");
        var rewards = new Rewards(
            RecordJson.ReadList<VorizaUserItem>(reply.Data["rewards-items"]), RecordJson.ReadList<VorizaMoneyValue>(reply.Data["rewards-money"]));
        client.Log($"Got {rewards.items.Count} item rewards and {rewards.money.Count} money rewards from league!");
        client.Inventory.Receive(rewards.items);
        client.Wallet.Add(rewards.money);
        client.NoteBooking(reply.Timestamp);
        // Set before Accept, so the result is in place when the request is accepted.
        ResponseData = rewards;
        Accept(client, reply);
    }

    /// <summary>
    /// Items and money stay apart because the inventory takes the one and the wallet the other.
    /// </summary>
    public sealed record Rewards(List<VorizaUserItem> items, List<VorizaMoneyValue> money);
}
