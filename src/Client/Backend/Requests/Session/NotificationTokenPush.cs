/*
 * Posts a push token as part of the path, without a form, and switches the client's push flag on
 * only when the reply's status code is Success.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Session;

/// <summary>Tells the backend where to push messages to.</summary>
public sealed class NotificationTokenPush(string token) : VorizaRequest
{
    public override string URL => "user/notifications/update-token/" + token;

    /// <summary>
    /// Needed because RequestData stays null here, and the inherited Method would then be GET.
    /// </summary>
    public override HttpMethod Method => HttpMethod.POST;

    public override RequestTypes RequestType => RequestTypes.NotificationTokenPush;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"Push token sent, status = {reply.statusCode}");
        if (reply.statusCode == ServerStatusCode.Success) client.PushNotificationsActive = true;
    }
}
