/*
 * Shows a match broken off at 0:0, which still counts as won by the user and offers no rematch.
 */
namespace Zendria.Gallery.Screens.Play;

internal sealed class ForsakenMatchPage : PostMatchPage
{
    public override string Name => "Screens/PostMatch, opponent left";

    protected override (int Own, int Other) Goals => (0, 0);

    protected override AbortReason AbortReason => AbortReason.AwayDisconnected;

    protected override int[] Ratings => [0, 4];
}
