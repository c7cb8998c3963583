using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The sides' colours in the statistics: each is told from the card round its bar, and from the other one.</summary>
internal static class BarColors
{
    private const float LeastDifference = 22, MostOfBlack = 0.12f;

    private static readonly Color s_card = Theme.Panels.Card.Upper;

    public static (Color Left, Color Right) Choose(TeamColors left, TeamColors right)
    {
        var first = Choose(left, s_card);
        return (first, Choose(right, s_card, first));
    }

    // Black is for dark ground turned into grey, with which a bar looks empty.
    private static Color Choose(TeamColors kit, params Color[] others) =>
        Util.getLuma(kit.Primary) < MostOfBlack ? kit.Primary : TeamDisc.ChooseOnDark(kit, LeastDifference, others) ?? Theme.Colors.SunDeep;
}
