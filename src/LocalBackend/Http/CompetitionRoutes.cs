/*
 * Answers two reads for the calling account, its group and the scores, from the world's Groups and
 * Scores.
 */
namespace Zendria.LocalBackend.Http;

/// <summary>Groups and scores.</summary>
internal static class CompetitionRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Get("user/group", call => new() { ["group"] = Groups.ToJson(call.World.Groups.Of(call.World.Accounts.Get(call.Account))) });
        routes.Get("game/score", Scores);
    }

    private static Reply Scores(Call call)
    {
        // One lookup gives both parts; the position is the own entry's ordinal.
        var (top, own) = call.World.Scores.Of(call.Account);
        return new() { ["top-scores"] = top, ["user-score"] = own, ["user-position"] = new JValue(own.Ordinal) };
    }
}
