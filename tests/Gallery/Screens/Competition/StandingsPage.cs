/*
 * Plays a win of 320 points in the standings, pictures the climb, and then visits the ladder and
 * returns.
 */
namespace Zendria.Gallery.Screens.Competition;

/// <summary>A win takes the user from the twelfth place to the fifth.</summary>
internal sealed class StandingsPage : CompetitionPage
{
    public override string Name => "Screens/Standings";

    protected override void Open() => FinishMatch(320);

    protected override void Play(GalleryScript script)
    {
        // The screen can stand still while its animation still runs, hence both conditions.
        script.Until("he has arrived", static () => UIManager.IsAt("group-scores") && IsFree);
        // From the twelfth place to the fifth is 12 - 5 = 7 places. The space after the digit
        // keeps out texts such as "70".
        script.Until("his climb is told", static () => Standings.Object.GetComponentsInChildren<Label>().Exists(static label => label.Text.StartsWith("7 ", StringComparison.Ordinal)));
        script.Photograph("the climb");
        script.Do("look at the ladder", Client.FrontEnd.Standings.GroupPanel.OnDivisions);
        script.Until("it is shown", static () => UIManager.IsAt("divisions"));
        script.Press("back", Zendria.Engine.Input.Key.Escape);
        script.Until("the table stands still", static () => UIManager.IsAt("group-scores") && IsFree);
    }
}
