using Zendria.Core.Customization;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>The signed-in user's team and formation. Screens change them in place, the session sends them to the backend.</summary>
public sealed class TeamManager : SessionComponent
{
    public TeamManager(IMetagameSession session, VorizaUser myAccount) : base(session)
    {
        var rules = session.ServerRules;
        Team = new UserTeam(rules, JsonText.ParseObject(myAccount.UserTeam)) { Owner = myAccount.ID };
        DefaultFormation = new TeamFormation(rules, Team, JsonText.ParseObject(myAccount.TeamFormation));
        rules.ValidateTeam(Team);
        rules.ValidateFormation(DefaultFormation);
    }

    public UserTeam Team { get; }
    public TeamFormation DefaultFormation { get; }

    /// <summary>
    /// Takes over what only the backend changes: who is in the squad, and as what, and a name that was chosen for good.
    /// All that the user has edited stays.
    /// </summary>
    /// <returns>Whether there was anything new.</returns>
    public bool TakeSquad(VorizaUser myAccount)
    {
        var theirs = new UserTeam(Session.ServerRules, JsonText.ParseObject(myAccount.UserTeam));
        var isChanged = myAccount.TeamNameChangeTime > DateTime.MinValue && Team.Name != theirs.Name;
        if (isChanged) Team.Name = theirs.Name;
        foreach (var player in theirs.Players)
        {
            if (Team.GetPlayer(player.TeamID) is not { } known)
            {
                player.Name = StoreUtils.FreeName(Team, player.Name);
                if (Team.IsSquadNumberTaken(player.SquadNumber)) player.SquadNumber = StoreUtils.FreeSquadNumber(Team, Session.ServerRules);
                isChanged |= Team.AddPlayer(player);
            }
            else if (known.Type != player.Type)
            {
                known.Type = player.Type;
                isChanged |= TypeMapping.Apply(known);
            }
        }
        return isChanged;
    }

    /// <summary>Takes the team as the backend has it. Players are made anew, so the formation has to follow.</summary>
    public void Reload(VorizaUser myAccount)
    {
        Team.DeserializeFromJSON(JsonText.ParseObject(myAccount.UserTeam));
        DefaultFormation.DeserializeFromJSON(JsonText.ParseObject(myAccount.TeamFormation));
        Session.ServerRules.ValidateFormation(DefaultFormation);
    }
}
