/*
 * Shows a match lost 1:4 whose snapshot is put into a penalty shootout before the margin is taken.
 */
using Zendria.Core.Model;

namespace Zendria.Gallery.Screens.Play;

internal sealed class ShootoutLostPage : PostMatchPage
{
    public override string Name => "Screens/PostMatch, lost on penalties";

    protected override (int Own, int Other) Goals => (1, 4);

    protected override void Change(MatchSnapshot match) => match.StartPenaltyShootout(false);
}
