namespace Zendria.LocalBackend.Http;

/// <summary>What keeps a session going, and what ends it.</summary>
internal static class SessionRoutes
{
    /// <summary>The number of the last event that a game has heard.</summary>
    private const string Heard = "heard";

    /// <summary>The last match of which its user knows how it has ended.</summary>
    private const string Ended = "ended";

    public static void Add(RouteTable routes)
    {
        routes.Get("user/events", Events);
        routes.Get("user/leave", Leave);
        routes.Get("user/logout", LogOut);
        // A success would stop the event polls for good: nobody here can push messages.
        routes.Post("user/notifications/update-token/{token}", _ => new Reply { Status = ReplyStatus.Wait });
        routes.Post("user/link-fb", LinkSocialAccount);
        routes.Post("user/disconnect-fb", UnlinkSocialAccount);
        routes.Post("user/finish-tutorial", FinishTutorial);
        routes.Post("instrumentation/send-logs", KeepReport);
    }

    private static Reply Events(Call call)
    {
        var account = call.World.Accounts.Get(call.Account);
        call.World.Groups.Enter(account);
        call.World.LeagueRegister.Update();
        call.World.BotLife.Visit(account);
        call.World.Challenges.EndForgotten(account.Id);
        // By now a bot may have confirmed one.
        call.World.MissedMatches.FollowReturn(account.Id, call.Find(Ended));
        var (messages, last, hasMore) = call.World.Events.Waiting(account.Id, Hear(call));
        return new()
        {
            ["events"] = messages,
            ["last"] = last,
            ["more"] = new JValue(hasMore),
            // Games of earlier versions don't say what they have heard.
            Delivered = call.Text(Heard) != "" || messages.Count == 0 ? null : () => call.World.Events.Hear(account.Id, last),
        };
    }

    /// <summary>An answer that has left may still get lost, so a game says what it has heard.</summary>
    private static long Hear(Call call)
    {
        _ = int.TryParse(call.Text("unread"), out var unread);
        return call.Text(Heard) == "" ? 0 : call.World.Events.Hear(call.Account, call.Number(Heard), unread);
    }

    private static Reply Leave(Call call)
    {
        Hear(call);
        call.World.GameStarts.Close(call.Account, call.Start);
        call.World.MissedMatches.Close(call.Account, call.Find(Ended));
        return new();
    }

    private static Reply LogOut(Call call)
    {
        call.World.Sessions.Close(call.World.Accounts.Get(call.Account));
        return Leave(call);
    }

    private static Reply LinkSocialAccount(Call call)
    {
        call.World.Social.Link(call.Account, call.Text("facebook_access_token"));
        var account = call.World.Accounts.Get(call.Account);
        return new() { ["user"] = call.World.Accounts.Whole(account, call.World.Groups.Of(account).Id) };
    }

    private static Reply UnlinkSocialAccount(Call call)
    {
        call.World.Social.Unlink(call.Account);
        return new();
    }

    private static Reply FinishTutorial(Call call) =>
        call.World.Tutorial.Finish(call.Account) is { } rewards ? new() { ["match-rewards"] = rewards } : new();

    private static Reply KeepReport(Call call)
    {
        call.World.Reports.Keep(
            ("Report", call.Text("bugInfo")), ("Log", call.Text("currentLog")), ("Log of the time before", call.Text("previousLog")));
        return new();
    }
}
