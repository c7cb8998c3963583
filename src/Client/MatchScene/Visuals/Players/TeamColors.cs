using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>A team's colours, and one that is readable on the first of them.</summary>
public readonly record struct TeamColors(Color Primary, Color Secondary, Color Contrast)
{
    /// <summary>Of cloth: on nothing darker do light and gloss show.</summary>
    private static readonly Color s_black = Color.Hex(0x1B1D21);

    /// <summary>Both colours of a flag, which has a pattern also when the shirts have none.</summary>
    public (Color First, Color Second) Flag => (Primary, Secondary == Primary ? Contrast : Secondary);

    /// <param name="replacement">What the team wears instead of its own shirts.</param>
    /// <param name="set">Players and goalkeeper have one each.</param>
    internal static TeamColors Of(UserTeam team, PlayerWrangler.ColorsOverride replacement, string set = KitLook.PlayersSet)
    {
        Util.computeTeamColors(team.Customization, set, out var primary, out var secondary, out var contrast);
        return replacement switch
        {
            PlayerWrangler.ColorsOverride.ForceBlack => new(s_black, s_black, Color.White),
            PlayerWrangler.ColorsOverride.ForceWhite => new(Color.White, Color.White, Color.Black),
            _ => new(primary, secondary, contrast),
        };
    }
}
