namespace Zendria.Client.Figures;

/// <summary>What colours the kinds of players have wherever their names stand.</summary>
public static class PlayerTypeColors
{
    private static readonly Color s_attack = new(1, 0, 0), s_middle = new(1, 0.5f, 0), s_defence = new(0, 0, 1), s_goal = new(0.5f, 0, 1);
    private static readonly Color s_other = new(0.3f, 0.3f, 0.3f);

    public static Color OfSymbol(string symbol) => symbol switch
    {
        "ATK" => s_attack,
        "MID" => s_middle,
        "DEF" => s_defence,
        "GLK" or "GK" => s_goal,
        _ => s_other,
    };

    public static Color OfTag(string tag) => tag.Length < 3 ? s_other : OfSymbol(tag[..3] is "atk" or "mid" or "def" or "glk" ? tag[..3].ToUpperInvariant() : "");

    /// <summary>By the symbol; types with a symbol of their own go by the tag.</summary>
    public static Color Of(PlayerType type) => OfSymbol(type.SymbolicName) is var color && color != s_other ? color : OfTag(type.Tag);
}
