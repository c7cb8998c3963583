/*
 * Takes its address, overlap mode and reply hook from the constructor, and adds a line such as
 * "once:True:" to the shared list when the base class reports a response, so that tests can
 * compare results and their order.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Tests;

/// <summary>Notes how it ends.</summary>
internal sealed class TestRequest(string url, OverlapMode overlap, List<string> ends, Action? onReply = null)
    : VorizaRequest(response => ends.Add($"{url}:{response.success}:{response.message}"))
{
    public override string URL => url;

    public override RequestTypes RequestType => RequestTypes.Generic;

    public override OverlapMode Overlapping => overlap;

    public override bool IsOnce => url == "once";

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => onReply?.Invoke();

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
    }
}
