/*
 * Shows the intro with 300 match seconds and 10 state seconds.
 */
namespace Zendria.Gallery.Match;

internal sealed class IntroPage() : HudPage("Intro", MatchState.Intro)
{
    protected override (int Match, int State) Times => (300, 10);
}
