/*
 * Brings a match to the staging of a turn and gives the planning tests their means to act: real
 * presses through the input, and shortcuts that call the scene directly. The constructor runs
 * before each test, so planning starts with nobody on the ball and nobody selected. The static
 * accessors look into the running scene and need that constructor to have finished. A test selects
 * a player, arms or orders something, and may end with Played, after which the turn can no longer
 * be planned.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Planning.Tests;

/// <summary>Plans turns as a player does: by tapping on the pitch and on the panels.</summary>
public abstract class PlanningFixture : IDisposable
{
    private protected PlanningFixture()
    {
        Game.Until(MatchState.Intro);
        MatchDirector.netClient?.Submit();
        Game.Until(MatchState.TurnStaging);
        Game.Host.App.Platform.IsPhone = false;
        // The draw gave the ball to anybody.
        MatchPosition.Arrange(static match => match.ResetBall(-1));
        Scene.SelectPlayer(null);
        Game.Host.Step(90);
    }

    private protected SceneFixture Game { get; } = new();

    private protected static MatchDirector Scene => SceneFixture.Scene;

    private protected static MatchSnapshot Match => SceneFixture.Match;

    private protected static PlayerInstance? Selected => Scene.playerSelection.SelectedPlayerInstance;

    private protected static PlayerHUD Panel => Scene.playerHUD;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Reads the team anew on each call, so the same number means another player once the side has
    /// changed.
    /// </summary>
    private protected static PlayerInstance Own(int player) =>
        Match.GetPlayer(MatchDirector.MyTeamID, player) ?? throw new ArgumentException($"There is no player {player}.");

    /// <summary>
    /// Single throws unless exactly one player of the side keeps goal.
    /// </summary>
    private protected static PlayerInstance OwnGoalkeeper => Enumerable.Range(0, Match.Rules.PlayerCount).Select(Own).Single(static player => player.IsGoalkeeper);

    /// <summary>The nearest cell where the selected player is offered this.</summary>
    private protected static FPoint Offered(int icon) => Scene.tiles.SelectMany(static column => column)
        .Where(tile => tile.GetMainIcon() == icon)
        .MinBy(static tile => Vector3.Distance(tile.position, Scene.playerSelection.SelectedPlayer!.Transform.Position))!.Cell;

    private protected static SceneObject Marker(string name) =>
        Scene.actionPaths.objPathMarkersContainer!.Children.Single(marker => marker.Name == name);

    /// <summary>
    /// Looks the player up by match code in the match that Arrange hands over; if he is not there,
    /// nothing is written.
    /// </summary>
    private protected static void Place(PlayerInstance player, FPoint cell) =>
        MatchPosition.Arrange(match => match.GetPlayer(player.MatchCode)?.Position = cell);

    /// <returns>Whoever has the ball. He is selected.</returns>
    private protected static PlayerInstance ArmLongPass()
    {
        var passer = Own(0);
        passer.BasePlayer.Type = Match.Rules.GetPlayerType("atk0-0-0");
        MatchPosition.Arrange(static match => match.AwardPowerupPts(0, 70));
        Scene.SelectPlayer(passer);
        Panel.OnActivatePowerup();
        return passer;
    }

    private protected void Order(PlayerInstance player, Func<FPoint> target)
    {
        // Tiles are offered only for a selected player, so the target is worked out after the
        // selection has had 30 frames.
        Scene.SelectPlayer(player);
        Game.Host.Step(30);
        var cell = target();
        Scene.SelectGroundTile(cell.X, cell.Y);
    }

    /// <summary>Ends the planning and returns what the match has made of it.</summary>
    private protected PlayerAction[] Played()
    {
        Scene.turnPanel.OnSubmit();
        Game.Until(MatchState.TurnPlayback);
        // Without a result the array is empty, so indexing a player's order fails the test.
        return MatchDirector.netClient?.LatestTurnResult?.Actions[MatchDirector.MyTeamID] ?? [];
    }

    private protected void Tap(FPoint cell) => Tap(MatchPosition.PixelOf(cell));

    private protected void Tap(Vector2 pixel) => Press(pixel, pixel, 1);

    private protected void Press(Vector2 from, Vector2 to, int frames)
    {
        var input = Game.Host.App.Input;
        input.Move(from);
        // The pointer rests at its start for a frame before the button goes down; the move to the
        // end and the release then fall into the same frame.
        Game.Host.Step();
        input.Press(MouseButton.Left);
        Game.Host.Step(frames);
        input.Move(to);
        input.Release(MouseButton.Left);
        Game.Host.Step(30);
    }
}
