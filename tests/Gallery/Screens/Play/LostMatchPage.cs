/*
 * Shows a 1:2, which earns no coins and costs rating.
 */
namespace Zendria.Gallery.Screens.Play;

internal sealed class LostMatchPage : PostMatchPage
{
    public override string Name => "Screens/PostMatch, lost";

    protected override (int Own, int Other) Goals => (1, 2);
}
