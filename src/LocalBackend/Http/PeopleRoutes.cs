/*
 * Each handler takes the asking user from call.Account and reads the other person's id from the
 * path or the form. It lets the world's Friends, Accounts and Groups do the work and wraps the
 * result in a Reply. Add binds the handlers to their paths; those that change something for
 * somebody else, except cancelling, are registered as ReachesOthers.
 */
namespace Zendria.LocalBackend.Http;

/// <summary>Friends, and other users.</summary>
internal static class PeopleRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("user/friends", call => new() { ["friends"] = call.World.Friends.Of(call.Account) });
        routes.Get("user/friends/add/{id}", Ask, RequestCost.ReachesOthers);
        routes.Get("user/friends/approve-request", Approve, RequestCost.ReachesOthers);
        routes.Get("user/friends/cancel-request", Cancel);
        routes.Get("user/friends/remove/{id}", Remove, RequestCost.ReachesOthers);
        routes.Post("user/search", call => new() { ["users"] = call.World.Accounts.Search(call.Text("username"), call.Account) });
        // Fixed paths win, so user/friends goes to its own handler and doesn't arrive here with
        // "friends" as the id.
        routes.Get("user/{id}", Show);
    }

    private static Reply Ask(Call call)
    {
        var receiver = call.World.Accounts.Get(call.Id("id"));
        call.World.Friends.Ask(call.Account, receiver.Id);
        return new() { ["user"] = call.World.Accounts.Summary(receiver) };
    }

    /// <summary>
    /// Both ids come from the request, so the receiver must equal the asking account; otherwise a
    /// user could accept a request in another's name.
    /// </summary>
    private static Reply Approve(Call call)
    {
        if (call.Text("receiverId") != call.Account) throw new RefusedException("Only the person who was asked can accept.");
        var sender = call.World.Accounts.Get(call.Text("senderId"));
        call.World.Friends.Approve(sender.Id, call.Account);
        return new() { ["user"] = call.World.Accounts.Summary(sender) };
    }

    /// <summary>
    /// Either side may end a request. When nothing was withdrawn, only a sender who is a friend by
    /// now is refused; everybody else gets an empty success, so repeating a cancellation does no
    /// harm.
    /// </summary>
    private static Reply Cancel(Call call)
    {
        var (sender, receiver) = (call.Text("senderId"), call.Text("receiverId"));
        if (call.Account != sender && call.Account != receiver) throw new RefusedException("This request isn't yours.");
        // He has accepted it in this moment.
        if (!call.World.Friends.Withdraw(sender, receiver) && call.Account == sender && call.World.Friends.Know(sender, receiver))
            throw new RefusedException("You are friends already.");
        return new();
    }

    private static Reply Remove(Call call)
    {
        call.World.Friends.Part(call.Account, call.Id("id"));
        return new();
    }

    private static Reply Show(Call call)
    {
        var account = call.World.Accounts.Get(call.Id("id"));
        var isOwn = account.Id == call.Account;
        // One's own group is taken as given below, while another user may have none: then the id
        // is "" and the reply has no group record.
        var group = isOwn ? call.World.Groups.Of(account) : call.World.Groups.Find(account);
        var reply = new Reply
        {
            ["user"] = isOwn ? call.World.Accounts.Whole(account, group!.Id) : call.World.Accounts.Public(account, group?.Id ?? ""),
            ["user-score"] = call.World.Accounts.Score(account),
        };
        if (group != null) reply["group"] = Groups.ToJson(group);
        return reply;
    }
}
