using Zendria.Client.Backend.Http;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Sends the user's team, with the look of its kits and crest, and the default formation.</summary>
public sealed class PushTeamUpdate : AwaitedRequest
{
    private readonly bool _isAwaited;

    /// <param name="change">Which one of the session it is: a line may bring an earlier one later.</param>
    public PushTeamUpdate(UserTeam team, TeamFormation formation, (string Session, int Number) change, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        _isAwaited = handler is not null;
        RequestData = new()
        {
            ["team"] = $"{team.SerializeToJSON()}", ["formation"] = $"{formation.SerializeToJSON()}",
            ["session"] = change.Session, ["change"] = $"{change.Number}",
        };
    }

    public override string URL => "user/update-team";

    public override RequestTypes RequestType => RequestTypes.SubmitTeamUpdate;

    /// <summary>The session sends it again while it is unsaved, as the team is then.</summary>
    public override int Retries => 0;

    /// <summary>From now on everybody knows the new name and crest, the user's own lists too.</summary>
    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var team = client.Team;
        if (client.MyAccount is { } account)
        {
            (account.UserTeam, account.TeamFormation) = ($"{team.SerializeToJSON()}", $"{client.TeamManager.DefaultFormation.SerializeToJSON()}");
            account.Team = team;
            client.Users.UpdateUser(SimpleUser.GenerateSimpleUser(account, true), reply.Timestamp);
        }
        client.Users.GetUserGroupScore(client.UserID)?.TeamName = team.Name;
        client.Users.GetUserGlobalScore(client.UserID)?.TeamName = team.Name;
        foreach (var score in client.Scoreboard.Where(score => score.UserId == client.UserID))
            (score.TeamName, score.User) = (team.Name, client.MySimpleAccount);
        Accept(client, reply);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        // Meanwhile a player may have come, or another one is on his way: then the team was refused for his sake.
        client.HasUnsavedTeam = !reply.IsJudged || client.Requests.IsSquadChanging || RequestData!["team"] != $"{client.Team.SerializeToJSON()}";
        // The profile tells whether the squad was to blame: then the change is tried again.
        if (!client.HasUnsavedTeam) client.GetUserProfile(client.UserID, _ => TellLoss(client, LocMan.Translate(reply.firstError)));
        base.HandleError(client, reply);
    }

    /// <summary>Once nobody tries any more. Whoever waits for the answer tells it himself.</summary>
    private void TellLoss(MasterClient client, string reason)
    {
        if (_isAwaited || client.HasUnsavedTeam || client.Requests.IsAnswerExpected(RequestType)) return;
        client.InvokeEvent(this, new(MasterClient.ClientEventType.News, ErrorText.Explain(LocMan.Get("TEAM_CHANGE_LOST"), reason)));
    }
}
