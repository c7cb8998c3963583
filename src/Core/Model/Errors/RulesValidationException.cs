/*
 * Reports faulty rules, which go to the base twice: as the rules and as the validated object.
 */
namespace Zendria.Core.Model;

public sealed class RulesValidationException(GameRules rules, string message) : ValidationException(rules, rules, message)
{
    public override string ToString() => $"Invalid rules : {Message}";
}
