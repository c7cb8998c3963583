namespace Zendria.Client.Figures;

/// <summary>A player's own looks: what no kit changes.</summary>
public sealed record FigureLook(Color Skin, Color Hair, string? HairStyle, string? Beard, string Eyes, string Brows, string Mouth)
{
    private static readonly uint[] Skins = [0xFFD9B8, 0xF3BE93, 0xDB9A6A, 0xB0714A, 0x85502F, 0x5E3822];
    private static readonly uint[] FairHair = [0x5A3420, 0x9A5A2A, 0xE8B04A, 0xD8622C, 0x33221C, 0xE9E2D6];
    private static readonly uint[] DarkHair = [0x33221C, 0x1E1C26, 0x4A2C1C];
    private static readonly string[] Styles =
    [
        "HairQuiff", "HairCurls", "HairBun", "HairMohawk", "HairLong", "HairCrop", "HairSideParting", "HairSpikes",
        "HairBraids", "HairPonyTail", "HairBowl",
    ];
    private static readonly string[] Beards = ["BeardFull", "BeardGoatee", "BeardMoustache"];
    private static readonly string[] EyeColors = ["Brown", "Blue", "Green"];
    private static readonly string[] BrowShapes = ["BrowsSoft", "BrowsBold", "BrowsThin"];
    private static readonly string[] Mouths = ["MouthSmile", "MouthCalm", "MouthGrin"];
    private static readonly string[] LongStyles = ["HairBun", "HairLong", "HairBraids", "HairPonyTail"];

    // Where the two squads begin, so that neither has twins among its first.
    private const int OwnFaces = 714, OtherFaces = 1316;

    /// <summary>A squad player stays himself, whatever his manager calls him, his team and his number.</summary>
    public static FigureLook Of(TeamPlayer player, bool isOwnTeam) => For(player.TeamID + (isOwnTeam ? OwnFaces : OtherFaces));

    /// <summary>The same number always gives the same looks.</summary>
    public static FigureLook For(int number)
    {
        // Neighbouring numbers belong to team mates, who should differ in everything.
        var mixed = (uint)number * 2654435761u;
        mixed ^= mixed >> 15;
        mixed *= 2246822519u;
        mixed ^= mixed >> 13;
        int Pick(int count, int from) => (int)(mixed >> from) % count;
        var skin = Pick(Skins.Length, 3);
        var hair = skin < 3 ? FairHair : DarkHair;
        var style = Styles[Pick(Styles.Length, 8)];
        var bearded = !LongStyles.Contains(style) && Pick(3, 15) == 0;
        var eyes = EyeColors[skin >= 3 ? 0 : Pick(EyeColors.Length, 13)];
        return new FigureLook(
            Color.Hex(Skins[skin]), Color.Hex(hair[Pick(hair.Length, 18)]), style,
            bearded ? Beards[Pick(Beards.Length, 20)] : null,
            $"Eyes{eyes}{(LongStyles.Contains(style) ? "Lashes" : "")}",
            BrowShapes[Pick(BrowShapes.Length, 10)],
            Mouths[Pick(Mouths.Length, 5)]);
    }
}
