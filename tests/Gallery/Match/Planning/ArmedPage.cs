/*
 * Gives home player 0 another type, taps him and presses the power-up button.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match.Planning;

/// <summary>Whoever has the ball is about to kick it further than usual.</summary>
internal sealed class ArmedPage : PlanningPage
{
    public override string Name => "Match/An armed power-up";

    private protected override void Plan(GalleryScript script)
    {
        // The type comes before the tap, so he already has it when he is selected and his button
        // is clicked.
        script.Do("he has a powerful kick", static () => MatchDirector.match.GetPlayer(0, 0)!.BasePlayer.Type = MatchDirector.rules.GetPlayerType("atk0-0-0"));
        Tap(script, "the player with the ball", static () => PlaceOf(0));
        script.Click("the power-up", static () => Match.playerHUD.btnActivatePowerup.Object);
        Wait(script, 30);
    }
}
