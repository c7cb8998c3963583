namespace Zendria.Gallery.Match;

/// <summary>The other side has left in the middle of the match.</summary>
internal sealed class DesertedPage() : HudPage("Opponent left", MatchState.MatchAborted)
{
    protected override (int Match, int State) Times => (143, 25);
}
