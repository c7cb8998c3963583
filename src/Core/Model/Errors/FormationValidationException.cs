/*
 * Reports a formation that breaks the rules; the constructor takes only a TeamFormation, so the
 * cast back from ValidatingObject holds.
 */
namespace Zendria.Core.Model;

public sealed class FormationValidationException(GameRules rules, TeamFormation formation, string message)
    : ValidationException(rules, formation, message)
{
    public TeamFormation Formation => (TeamFormation)ValidatingObject;

    /// <summary>
    /// Replaces the usual exception text, so the stack trace is not part of it.
    /// </summary>
    public override string ToString() => $"Invalid formation [{Formation.Team?.Name ?? "N/A"}] : {Message}";
}
