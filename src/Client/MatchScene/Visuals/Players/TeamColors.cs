using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>A team's colours, and one that is readable on the first of them.</summary>
public readonly record struct TeamColors(Color Primary, Color Secondary, Color Contrast)
{
    /// <param name="replacement">What the team wears instead of its own shirts.</param>
    /// <param name="set">Players and goalkeeper have one each.</param>
    internal static TeamColors Of(UserTeam team, PlayerWrangler.ColorsOverride replacement, string set = KitLook.PlayersSet)
    {
        Util.computeTeamColors(team.Customization, set, out var primary, out var secondary, out var contrast);
        return replacement switch
        {
            PlayerWrangler.ColorsOverride.ForceBlack => new(Color.Black, Color.Black, Color.White),
            PlayerWrangler.ColorsOverride.ForceWhite => new(Color.White, Color.White, Color.Black),
            _ => new(primary, secondary, contrast),
        };
    }
}
