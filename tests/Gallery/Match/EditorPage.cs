/*
 * Leads a live match into the editor: it opens it with a key chord, chooses a defender, and clicks
 * a cell near him with Shift and Alt held. Positions are looked up when a step runs, not when the
 * script is written.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Gallery.Match;

/// <summary>A developer changes the reach of a player in the middle of a match.</summary>
internal sealed class EditorPage : LiveMatchPage
{
    public override string Name => "Match/Editor";

    public override void Script(GalleryScript script)
    {
        WaitFor(script, MatchState.TurnStaging);
        Hold(script, [Key.LeftControl, Key.LeftAlt], () => script.Press("open the editor", Key.B));
        script.ClickAt("choose a defender", static () => MatchPosition.PixelOf(Defender.Position));
        script.Press("edit where he can run", Key.F2);
        Hold(script, [Key.LeftShift, Key.LeftAlt], () => script.ClickAt(
            "change four cells", static () => MatchPosition.PixelOf(new FPoint(Defender.PosX - 1, Defender.PosY + 2))));
        // Nothing lets go of these keys afterwards, so the script ends with both held.
        script.Do("hold Shift and Alt", static () => Array.ForEach([Key.LeftShift, Key.LeftAlt], Match.App.Input.Press));
    }

    private static PlayerInstance Defender => MatchDirector.match.GetPlayer(0, 3) ?? throw new InvalidOperationException("Nobody defends.");

    private static void Hold(GalleryScript script, Key[] keys, Action steps)
    {
        // The steps action runs at once but only adds to the script, so its steps stand between
        // pressing and letting go.
        script.Do("hold " + string.Join(" and ", keys), () => Array.ForEach(keys, Match.App.Input.Press));
        steps();
        script.Do("let go", () => Array.ForEach(keys, Match.App.Input.Release));
    }
}
