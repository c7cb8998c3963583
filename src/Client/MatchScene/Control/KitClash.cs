/*
 * Decides who plays in plain black or white, by comparing kits as KitLook values. Resolve settles
 * the players' kits; ResolveKeeper takes such overrides for both teams, so it has to come after
 * that choice. Both use Worn to turn an override into the look really seen, and Against to pick a
 * replacement. A default override means that the own kit stays.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Control;

/// <summary>Whether both teams' shirts look alike. Then the user's opponent plays in plain black or white.</summary>
public static class KitClash
{
    private static readonly KitLook s_black = KitLook.Grey(0.05f), s_white = KitLook.Grey(0.95f);

    /// <summary>What each side wears instead of its own colours, home first.</summary>
    public static (PlayerWrangler.ColorsOverride Home, PlayerWrangler.ColorsOverride Away) Resolve(
        UserTeam home, UserTeam away, UserSide mySide)
    {
        EngineLog.Info("[BOOT] Checking jersey color similarity...");
        var differences = LookOf(home).CompareColors(LookOf(away));
        EngineLog.Info($"[BOOT] {string.Join(", ", differences)}");
        EngineLog.Info($"[BOOT] PC1({Describe(home)}) - PC2({Describe(away)}) = {differences[0]}");
        // This verdict decides; the sum and threshold below are only logged.
        var clashes = LookOf(home).ClashesWith(LookOf(away));
        EngineLog.Info($"[BOOT] Total color difference ({differences.Sum()}) is {(clashes ? "under" : "over")} threshold ({KitLook.LeastSum}), "
            + (clashes ? "using replacement jerseys" : "jerseys remain intact"));
        if (!clashes) return default;
        // The replacement is judged against the user's own kit and goes to the other side. Any
        // side but Away counts as home here.
        return mySide == UserSide.Away ? (Against(away), default) : (default, Against(home));
    }

    /// <summary>What a goalkeeper wears instead of his own colours, so that nobody takes him for a player of the other side.</summary>
    public static PlayerWrangler.ColorsOverride ResolveKeeper(
        UserTeam team, PlayerWrangler.ColorsOverride wears, UserTeam other, PlayerWrangler.ColorsOverride otherWears)
    {
        var opponents = Worn(LookOf(other), otherWears);
        // The keeper keeps his team's override if that look, or his own goalkeeper set when there
        // is none, stands out from the opponents. Otherwise the replacement must also stand apart
        // from his own team's players.
        if (Worn(LookOf(team, KitLook.GoalkeeperSet), wears).DiffersFrom(opponents)) return wears;
        return Against(opponents, Worn(LookOf(team), wears));
    }

    private static PlayerWrangler.ColorsOverride Against(UserTeam own)
    {
        var chosen = Util.getLuma(FirstOf(own)) > 0.5f ? PlayerWrangler.ColorsOverride.ForceBlack : PlayerWrangler.ColorsOverride.ForceWhite;
        // Luma saw only the shirt's main colour, so the choice is checked against the whole kit,
        // and measured anew if it is too close.
        return Worn(LookOf(own), chosen).DiffersFrom(LookOf(own)) ? chosen : Against(LookOf(own));
    }

    /// <summary>
    /// The colour whose nearest kit is farther away wins, and a tie gives black. With distances 0.2
    /// and 0.9 for black, 0.5 and 0.6 for white, 0.2 loses to 0.5: white.
    /// </summary>
    private static PlayerWrangler.ColorsOverride Against(params KitLook[] kits) =>
        kits.Min(s_black.DifferenceTo) >= kits.Min(s_white.DifferenceTo) ? PlayerWrangler.ColorsOverride.ForceBlack : PlayerWrangler.ColorsOverride.ForceWhite;

    private static KitLook Worn(KitLook own, PlayerWrangler.ColorsOverride replacement) => replacement switch
    {
        PlayerWrangler.ColorsOverride.ForceBlack => s_black,
        PlayerWrangler.ColorsOverride.ForceWhite => s_white,
        _ => own,
    };

    private static KitLook LookOf(UserTeam team, string set = KitLook.PlayersSet) => KitLook.Of(team.Customization, set);

    private static Color FirstOf(UserTeam team) =>
        Util.fromPreset(team.Customization?.getSlotData("jersey-shirt", KitLook.PlayersSet)?.getColor("primary"));

    private static string Describe(UserTeam team) => FirstOf(team) is var color ? $"{color.R * 255}, {color.G * 255}, {color.B * 255}" : "";
}
