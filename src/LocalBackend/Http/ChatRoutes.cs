/*
 * Connects the chat paths to the world's Conversations, for talks between two accounts, and to its
 * ChatRoom. The sender is the call's own account, not a field of the request. Both ways of sending
 * are entered with RequestCost.ReachesOthers.
 */
namespace Zendria.LocalBackend.Http;

/// <summary>Private conversations and the room.</summary>
internal static class ChatRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("chat/get-messages", call => new() { ["messages"] = call.World.Conversations.Between(call.Account, call.Text("user_id")) });
        routes.Post("chat/send-message", Send, RequestCost.ReachesOthers);
        routes.Post("chat/seen", MarkSeen);
        routes.Post("chat/topic/{topic}/send", SendToRoom, RequestCost.ReachesOthers);
    }

    private static Reply Send(Call call)
    {
        call.World.Conversations.Send(call.Account, call.Text("user_id"), call.Text("message"));
        return new();
    }

    private static Reply MarkSeen(Call call)
    {
        call.World.Conversations.MarkSeen(call.Account, call.Text("userId"));
        return new();
    }

    private static Reply SendToRoom(Call call)
    {
        // GlobalChat is the one topic with a room; any other is refused before anything is said.
        if (call.Id("topic") != MessageTypes.GlobalChat) throw new RefusedException("There is no such room.");
        call.World.ChatRoom.Say(call.World.Accounts.Get(call.Account), call.Text("message"));
        return new();
    }
}
