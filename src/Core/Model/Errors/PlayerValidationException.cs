/*
 * Reports a player who breaks the rules, and names him by TeamID and name in its text.
 */
namespace Zendria.Core.Model;

public sealed class PlayerValidationException(GameRules rules, TeamPlayer player, string message)
    : ValidationException(rules, player, message)
{
    public TeamPlayer Player => (TeamPlayer)ValidatingObject;

    public override string ToString() => $"Invalid player [ID={Player.TeamID}, {Player.Name}] : {Message}";
}
