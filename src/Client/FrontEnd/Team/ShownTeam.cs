using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>The team and the formation of somebody's account. What can't be read is missing, and spoils nothing else.</summary>
internal sealed class ShownTeam
{
    private readonly string _teamText;
    private readonly string _formationText;

    private ShownTeam(VorizaUser user, GameRules rules)
    {
        (_teamText, _formationText) = (user.UserTeam, user.TeamFormation);
        try
        {
            Team = new UserTeam(rules, JsonText.ParseObject(_teamText)) { Owner = user.ID };
            Formation = new TeamFormation(rules, Team, JsonText.ParseObject(_formationText));
        }
        catch (Exception damage)
        {
            EngineLog.Warning($"The team of '{user.ID}' can't be read: {damage.Message}");
        }
    }

    public UserTeam? Team { get; }

    public TeamFormation? Formation { get; }

    /// <summary>The one that is shown already, unless something has changed: new players would have to be photographed.</summary>
    public static ShownTeam Read(VorizaUser user, GameRules rules, ShownTeam? shown) =>
        shown is not null && shown._teamText == user.UserTeam && shown._formationText == user.TeamFormation ? shown : new(user, rules);
}
