/*
 * Shows turn staging with 24 match seconds and 5 state seconds.
 */
namespace Zendria.Gallery.Match;

internal sealed class LastSecondsPage() : HudPage("Last seconds", MatchState.TurnStaging)
{
    protected override (int Match, int State) Times => (24, 5);
}
