/*
 * Leads a live match into turn staging with the ball at the home side, then lets each page add its
 * own steps through Plan. The helpers tap cells, switch to kicks and wait; they only add steps to
 * the script, which run later in that order.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match.Planning;

/// <summary>A match against the bot, in which a turn is planned by tapping. The script leads to one moment of it.</summary>
internal abstract class PlanningPage : LiveMatchPage
{
    public override void Script(GalleryScript script)
    {
        WaitFor(script, MatchState.TurnStaging);
        script.Do("the home side has the ball", static () => MatchPosition.Arrange(static match => match.ResetBall(-1)));
        Wait(script, 90);
        Plan(script);
        Wait(script, 45);
    }

    /// <summary>
    /// Both sides' planning starts from these rules: 80 power-up points and a turn time of one
    /// minute.
    /// </summary>
    private protected override void Change(JObject rules) => (rules["powerupPtsStart"], rules["turnTime"]) = (80, "1:00");

    private protected abstract void Plan(GalleryScript script);

    private protected static FPoint PlaceOf(int player) => MatchDirector.match.GetPlayer(0, player)?.Position ?? default;

    private protected static void Tap(GalleryScript script, string name, Func<FPoint> cell)
    {
        // The cell is asked for when the step runs, so a tap finds a player where earlier steps
        // have put him.
        script.ClickAt(name, () => MatchPosition.PixelOf(cell()));
        Wait(script, 60);
    }

    private protected static void ChooseKicks(GalleryScript script)
    {
        script.Click("kicks", static () => Match.playerHUD.kickSwitch.rightText!.Object);
        Wait(script, 30);
    }

    private protected static void ChooseKicksOfHolder(GalleryScript script)
    {
        // The camera moves before the selection and gets 60 frames for it; the holder is read only
        // then, after Plan has given him the ball.
        script.Do("the camera goes there", static () => Match.MoveCameraToBall());
        Wait(script, 60);
        script.Do("the one with the ball is chosen", static () => Match.SelectPlayer(MatchDirector.match.PlayerWithBall));
        Wait(script, 30);
        ChooseKicks(script);
    }

    /// <summary>Lets things move into place.</summary>
    private protected static void Wait(GalleryScript script, int frames)
    {
        // Every wait has its own counter, which drops by one at each check: 30 fails thirty times
        // and passes at the next, and 0 passes at once.
        var left = frames;
        script.Until("all is in place", () => left-- <= 0);
    }
}
