/*
 * Reports a refused name, which must not be null because the base constructor calls GetType on it.
 */
namespace Zendria.Core.Model;

public sealed class NameValidationException(GameRules rules, string name, string message) : ValidationException(rules, name, message)
{
    public string Name => (string)ValidatingObject;

    public override string ToString() => $"Invalid name \"{Name}\" : {Message}";
}
