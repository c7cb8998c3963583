using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Control;

/// <summary>Whether both teams' shirts look alike. Then the user's opponent plays in plain black or white.</summary>
public static class KitClash
{
    internal const string ShirtSet = "jersey-primary";
    private const float LeastDifference = 60;

    /// <summary>However much the second colours differ, the first ones must be this far apart.</summary>
    private const float LeastPrimaryDifference = 25;

    /// <summary>What each side wears instead of its own colours, home first.</summary>
    public static (PlayerWrangler.ColorsOverride Home, PlayerWrangler.ColorsOverride Away) Resolve(
        UserTeam home, UserTeam away, UserSide mySide)
    {
        EngineLog.Info("[BOOT] Checking jersey color similarity...");
        var (homeFirst, homeSecond) = ShirtOf(home.Customization);
        var (awayFirst, awaySecond) = ShirtOf(away.Customization);
        float[] differences =
        [
            Difference(homeFirst, awayFirst), Difference(homeFirst, awaySecond) * 0.5f,
            Difference(homeSecond, awaySecond) * 0.25f, Difference(homeSecond, awayFirst) * 0.5f,
        ];
        EngineLog.Info($"[BOOT] {string.Join(", ", differences)}");
        EngineLog.Info($"[BOOT] PC1({Describe(homeFirst)}) - PC2({Describe(awayFirst)}) = {differences[0]}");
        if (!Clashes(differences)) return default;
        return mySide == UserSide.Away ? (Against(awayFirst), default) : (default, Against(homeFirst));
    }

    public static bool Clashes(float[] differences)
    {
        var sum = differences.Sum();
        var clashes = sum < LeastDifference || differences[0] < LeastPrimaryDifference;
        EngineLog.Info(clashes
            ? $"[BOOT] Total color difference ({sum}) is under threshold ({LeastDifference}), using replacement jerseys"
            : $"[BOOT] Total color difference ({sum}) is over threshold ({LeastDifference}), jerseys remain intact");
        return clashes;
    }

    private static PlayerWrangler.ColorsOverride Against(Color own) =>
        Util.getLuma(own) > 0.5f ? PlayerWrangler.ColorsOverride.ForceBlack : PlayerWrangler.ColorsOverride.ForceWhite;

    private static (Color First, Color Second) ShirtOf(CustomizationInstance? customization)
    {
        var shirt = customization?.getSlotData("jersey-shirt", ShirtSet);
        return (Util.fromPreset(shirt?.getColor("primary")), Util.fromPreset(shirt?.getColor("secondary")));
    }

    private static float Difference(Color a, Color b) => Util.deltaE2k(Util.rgb2lab(a), Util.rgb2lab(b));

    private static string Describe(Color color) => $"{color.R * 255}, {color.G * 255}, {color.B * 255}";
}
