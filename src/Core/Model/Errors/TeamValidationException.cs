/*
 * Reports a team that breaks the rules, and hands it back typed through a cast of
 * ValidatingObject.
 */
namespace Zendria.Core.Model;

public sealed class TeamValidationException(GameRules rules, UserTeam team, string message)
    : ValidationException(rules, team, message)
{
    public UserTeam Team => (UserTeam)ValidatingObject;

    public override string ToString() => $"Invalid team [{Team.Name}] : {Message}";
}
