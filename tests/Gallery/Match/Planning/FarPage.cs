/*
 * Gives the ball to an opponent at the far end and shows the pitch there with nobody selected.
 */
namespace Zendria.Gallery.Match.Planning;

/// <summary>The ball is at the far end, with an opponent behind one's own striker.</summary>
internal sealed class FarPage : PlanningPage
{
    public override string Name => "Match/Far away";

    private protected override void Plan(GalleryScript script)
    {
        script.Do("an opponent has the ball there", static () => MatchPosition.Arrange(static match =>
        {
            // Opponent 3 stands one row beyond the striker in the same column, at (4, 1) against
            // (4, 2).
            match.GetPlayer(0, 1)?.Position = new FPoint(4, 2);
            match.GetPlayer(1, 3)?.Position = new FPoint(4, 1);
            match.PlayerWithBall = match.GetPlayer(1, 3);
        }));
        // This comes after the ball has changed hands, as the camera goes to where the ball is
        // now.
        script.Do("nobody is selected or pointed at", static () =>
        {
            Match.SelectPlayer(null);
            Match.MoveCameraToBall();
            Match.App.Input.Move(Vector2.Zero);
        });
        Wait(script, 90);
    }
}
