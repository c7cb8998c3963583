/*
 * Fetches the wallet and refreshes the local one by force, unless NoteBalance turns the timestamp
 * down: then it is asked for again. EndDoubt comes first, even if the reply holds no wallet.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Possessions;

public sealed class WalletReload : VorizaRequest
{
    public override string URL => "user/wallet";

    public override RequestTypes RequestType => RequestTypes.WalletReload;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.EndDoubt(RequestType);
        if (reply.Data["wallet"] is not { } wallet) client.LogError("We're poor.");
        else if (client.NoteBalance(reply.Timestamp)) client.Wallet.RefreshWith(wallet, reply.Timestamp, force: true);
        else client.RequestWalletReload();
    }
}
