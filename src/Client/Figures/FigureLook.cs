namespace Zendria.Client.Figures;

/// <summary>A player's own looks: what no kit changes.</summary>
public sealed record FigureLook(Color Skin, Color Hair, string? HairStyle, string? Beard, string Eyes, string Brows, string Mouth)
{
    private static readonly uint[] s_skins = [0xFFD9B8, 0xF3BE93, 0xDB9A6A, 0xB0714A, 0x85502F, 0x5E3822];
    private static readonly uint[] s_fairHair = [0x5A3420, 0x9A5A2A, 0xE8B04A, 0xD8622C, 0x33221C, 0xE9E2D6, 0x8E2F1E, 0xB9A083];
    private static readonly uint[] s_darkHair = [0x33221C, 0x1E1C26, 0x4A2C1C, 0x6E3B1C, 0x33221C, 0x1E1C26, 0xD9A03C];
    private static readonly uint[] s_dyedHair = [0x2FA7A0, 0xE0558C, 0x4C63D2];

    // Their number has no divisor: whatever the step from player to player, all come in turn.
    private static readonly string?[] s_styles =
    [
        "HairQuiff", "HairCurls", "HairBun", "HairMohawk", "HairLong", "HairCrop", "HairSideParting", "HairSpikes",
        "HairBraids", "HairPonyTail", "HairBowl", "HairAfro", "HairSpaceBuns", "HairBob", "HairWreath", "HairDreads", null,
    ];
    private static readonly string[] s_beards = ["BeardFull", "BeardGoatee", "BeardMoustache"];
    private static readonly string[] s_eyeColors = ["Brown", "Blue", "Green"];
    private static readonly string[] s_browShapes = ["BrowsSoft", "BrowsBold", "BrowsThin"];
    private static readonly string[] s_mouths = ["MouthSmile", "MouthCalm", "MouthGrin"];
    private static readonly string[] s_longStyles = ["HairBun", "HairLong", "HairBraids", "HairPonyTail", "HairSpaceBuns", "HairBob"];

    /// <summary>Freckles or stubble.</summary>
    public string? Marks { get; init; }

    /// <summary>
    /// A squad player stays himself for everybody who sees him, whatever his manager calls him, his team and his number, and
    /// whatever he learns.
    /// </summary>
    public static FigureLook Of(TeamPlayer player) => For(player.Team?.Owner ?? player.Team?.Name ?? "", player.TeamID);

    /// <param name="squad">Each has people of its own.</param>
    /// <param name="place">Team mates differ in their hair.</param>
    public static FigureLook For(string squad, int place)
    {
        var family = squad.Aggregate(2166136261u, static (hash, letter) => (hash ^ letter) * 16777619u);
        var step = 1 + (int)(Mix(family) % (uint)(s_styles.Length - 1));
        var style = s_styles[(int)((Mix(family + 1) + (uint)(place * step)) % (uint)s_styles.Length)];
        var chance = family + (uint)place * 2654435761u;
        var skin = Pick(s_skins.Length);
        var hair = Pick(14) == 0 ? s_dyedHair : skin < 3 ? s_fairHair : s_darkHair;
        var isLong = s_longStyles.Contains(style);
        // Without any hair he would look unfinished.
        var bearded = !isLong && Pick(style is null or "HairWreath" ? 2 : 4) == 0;
        return new FigureLook(
            Color.Hex(s_skins[skin]), Color.Hex(hair[Pick(hair.Length)]), style, bearded ? s_beards[Pick(s_beards.Length)] : null,
            $"Eyes{s_eyeColors[skin >= 3 ? 0 : Pick(s_eyeColors.Length)]}{(isLong ? "Lashes" : Pick(3) == 0 ? "Calm" : "")}",
            s_browShapes[Pick(s_browShapes.Length)], s_mouths[Pick(s_mouths.Length)])
        {
            Marks = Pick(4) > 0 ? null : skin < 2 ? "Freckles" : isLong || bearded ? null : "Stubble",
        };

        int Pick(int count) => (int)(Mix(chance++) % (uint)count);
    }

    private static uint Mix(uint number)
    {
        number = (number ^ number >> 16) * 0x7FEB352Du;
        number = (number ^ number >> 15) * 0x846CA68Bu;
        return number ^ number >> 16;
    }
}
