/*
 * Plays one turn in which player 3 of each team activates a power-up, is ordered one cell along x,
 * and has his side's orders submitted. The script then follows that turn through playback.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Recordings;

namespace Zendria.Gallery.Match.Planning;

/// <summary>Both defenders use their power-up, away from the ball.</summary>
internal sealed class PowerupsPage : PlanningPage
{
    private const int Defender = 3;

    public override string Name => "Match/Power-ups, played";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("both sides send their orders", static () =>
        {
            foreach (var (client, team) in new[] { (GameBootstrapper.netClient, 0), (GameBootstrapper.otherClient, 1) })
            {
                // A side whose client has no match, or whose team has no such player, is passed
                // over and submits nothing.
                if (client?.CurrentMatch is not { } match || match.GetPlayer(team, Defender) is not { } player) continue;
                player.ActivatePowerup();
                player.EnqueueMoveTo(player.PosX + 1, player.PosY, -1);
                RecordingControls.SubmitOrders(client, match, team);
            }
        });
        // Playback must be seen to begin first. During staging the next check would already be
        // true and would end the script early.
        WaitFor(script, MatchState.TurnPlayback);
        script.Until("the turn is over", static () => MatchDirector.State != MatchState.TurnPlayback);
    }
}
