namespace Zendria.Core.Model;

/// <summary>Something breaks the rules. There is one kind for each validated thing.</summary>
public abstract class ValidationException(GameRules rules, object obj, string message) : Exception(message)
{
    public Type ObjectType { get; } = obj.GetType();

    public object ValidatingObject { get; } = obj;

    public GameRules Rules { get; } = rules;
}

