using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Control;

/// <summary>A team's colours, and one that is readable on the first of them.</summary>
public readonly record struct TeamColors(Color Primary, Color Secondary, Color Contrast)
{
    /// <param name="replacement">What the team wears instead of its own shirts.</param>
    internal static TeamColors Of(UserTeam team, PlayerWrangler.ColorsOverride replacement)
    {
        Util.computeTeamColors(team.Customization, KitLook.PlayersSet, out var primary, out var secondary, out var contrast);
        return replacement switch
        {
            PlayerWrangler.ColorsOverride.ForceBlack => new(Color.Black, Color.Black, Color.White),
            PlayerWrangler.ColorsOverride.ForceWhite => new(Color.White, Color.White, Color.Black),
            _ => new(primary, secondary, contrast),
        };
    }
}
