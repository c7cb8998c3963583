/*
 * Creates the pointer surface of the pitch and connects it with the match. The surface asks the
 * tile manager, the selection and the ball through callbacks what a tap may hit. It begins by
 * preferring players of team 0; PlayerHUD changes that with each selection.
 */
namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The surface behind all panels that takes the taps on the pitch.</summary>
internal static class SurfaceLayout
{
    public static void Build(SceneObject canvas, MatchDirector match)
    {
        var surface = canvas.AddCatcher("Pitch").Object;
        match.viewScroller = surface.AddComponent<PitchPointer>(scroller => scroller.camController = match.cameraController);
        match.viewScroller.PreferPlayers(0);
        (match.tileManager.viewScroller, match.tileManager.playerWrangler) = (match.viewScroller, match.playerWrangler);
        // Binds to the present tile manager, which therefore has to exist before Build; the same
        // goes for the selection and the ball below.
        match.viewScroller.isOffered = match.tileManager.IsOffered;
        match.viewScroller.canChoose = match.playerSelection.CanChoose;
        match.viewScroller.isGoal = match.tileManager.IsGoal;
        match.viewScroller.findBall = match.ball.FindAt;
    }
}
