namespace Zendria.Core.Records.Possessions;

/// <summary>A condition for buying a store item or joining a league.</summary>
public abstract class PurchaseTerm
{
    /// <summary>The name by which the backend knows this kind of term.</summary>
    public string TermType => $"Halvex.Qov.Abstraction.Models.Market.{GetType().Name}";

    public virtual string TermName => "";
    public bool Valid { get; set; } = true;
    public virtual string TermDescription { get; set; } = null!;

    /// <summary>Shown when the term isn't met.</summary>
    public virtual string TermError => "";
}
