/*
 * Claims the reward for a watched ad and adds the amounts to the local wallet. They are added to
 * what is there, not set as a new balance, and the booking is then noted with the reply's time.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>The caller gets the amounts, if there are any.</summary>
public sealed class ClaimAdReward(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "user/reward-ads";

    public override HttpMethod Method => HttpMethod.POST;

    public override RequestTypes RequestType => RequestTypes.ClaimAdReward;

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log("ClaimAdReward succeeded!");
        if (reply.Data["rewards"] is not { } json)
        {
            client.LogError($"We didn't get anything for watching an ad?\n{reply.RawText}");
            return;
        }
        var rewards = RecordJson.ReadList<VorizaMoneyValue>(json);
        foreach (var amount in rewards) client.Log($"Got {amount.Value} of {amount.Currency.CurrencyName}(s)!");
        // With an empty list ResponseData stays unset, and neither the wallet nor the booking is
        // touched.
        if (rewards.Count == 0) return;
        ResponseData = rewards;
        client.Wallet.Add(rewards);
        client.NoteBooking(reply.Timestamp);
    }

    /// <summary>
    /// A failure leaves only this log line; the wallet stays as it was.
    /// </summary>
    protected override void HandleError(MasterClient client, ServerResponse reply) => client.LogError("We don' goofed with ad rewards!");
}
