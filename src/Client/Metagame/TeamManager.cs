using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>The signed-in user's team and formation. Screens change them in place, the session sends them to the backend.</summary>
public sealed class TeamManager : SessionComponent
{
    public TeamManager(IMetagameSession session, VorizaUser myAccount) : base(session)
    {
        var rules = session.ServerRules;
        Team = new UserTeam(rules, JsonText.ParseObject(myAccount.UserTeam));
        DefaultFormation = new TeamFormation(rules, Team, JsonText.ParseObject(myAccount.TeamFormation));
        rules.ValidateTeam(Team);
        rules.ValidateFormation(DefaultFormation);
    }

    public UserTeam Team { get; }
    public TeamFormation DefaultFormation { get; }

    /// <summary>Takes the team as the backend has it. Players are made anew, so the formation has to follow.</summary>
    public void Reload(VorizaUser myAccount)
    {
        Team.DeserializeFromJSON(JsonText.ParseObject(myAccount.UserTeam));
        DefaultFormation.DeserializeFromJSON(JsonText.ParseObject(myAccount.TeamFormation));
        Session.ServerRules.ValidateFormation(DefaultFormation);
    }
}
