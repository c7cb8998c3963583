/*
 * Shows a 2:2, whose margin of 0 earns both sides a third.
 */
namespace Zendria.Gallery.Screens.Play;

internal sealed class DrawnMatchPage : PostMatchPage
{
    public override string Name => "Screens/PostMatch, drawn";

    protected override (int Own, int Other) Goals => (2, 2);
}
