namespace Zendria.Core.Records.Possessions;

/// <summary>The one kind of term that the game knows: the backend has checked it already.</summary>
public sealed class PurchaseTermDummy : PurchaseTerm;
