namespace Zendria.Core.Records;

/// <summary>The one kind of term that the game knows: the backend has checked it already.</summary>
public sealed class PurchaseTermDummy : PurchaseTerm;
