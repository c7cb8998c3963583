/*
 * Starts a shoot-out with the away side first, moves it four turns on and sets three states before
 * preparing the penalty.
 */
namespace Zendria.Gallery.Match;

internal sealed class ShootoutPage() : HudPage("Shoot-out", MatchState.TurnStaging)
{
    protected override void Prepare(MatchSnapshot match)
    {
        match.StartPenaltyShootout(awayShootsFirst: true);
        match.TurnID += 4;
        match.SetShootoutState(0, 0, true);
        match.SetShootoutState(1, 0, true);
        match.SetShootoutState(1, 2, true);
        match.PrepareForPenalty(0);
    }
}
