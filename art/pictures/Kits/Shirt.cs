namespace Zendria.Pictures.Kits;

/// <summary>A shirt by what it shows on its front and on the sleeves. The back mirrors the front, so patterns meet at the sides.</summary>
internal sealed record Shirt(Action<KitPen> Front, Action<KitPen>? Sleeve = null, bool SecondHem = false);
