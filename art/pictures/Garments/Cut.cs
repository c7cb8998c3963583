namespace Zendria.Pictures.Garments;

/// <summary>The lines of a flat garment, as paths in the icon box. <paramref name="Outline"/> may have several parts.</summary>
internal sealed record Cut(string Outline)
{
    /// <summary>Dark lines where pieces of cloth meet.</summary>
    public string Seams { get; init; } = "";

    /// <summary>Soft creases in the cloth.</summary>
    public string Folds { get; init; } = "";

    /// <summary>Bands on which the light shines.</summary>
    public string Gloss { get; init; } = "";

    /// <summary>White cords.</summary>
    public string Laces { get; init; } = "";
}
