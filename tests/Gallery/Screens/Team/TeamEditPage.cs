/*
 * Shows the line-up editor on a sample session and plays a script that moves a player, reads his
 * details and swaps him for somebody from the bench. IsReady holds the script back until the
 * players' controllers are ready, and IsStill until the info shutter and the camera rest. TileOf
 * and PlaceOf find what to click and where to drag.
 */
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Engine.Input;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Team;

internal sealed class TeamEditPage : ScreenPage<TeamEditPanel>
{
    /// <summary>
    /// A missing view or controller counts as ready, because null differs from false.
    /// </summary>
    private static bool IsReady => Screen.playerWrangler.allMgrs.All(static view => view?.custController?.ready != false);

    private static bool IsStill => !Screen.infoController.myShutter.IsTransitioning && !Screen.camController.IsMovingToTarget;

    protected override void Prepare(TeamEditPanel screen)
    {
        SampleSession.Open(screen.Object.Scene);
        screen.Object.Parent?.GetComponent<UIManager>()?.AddScreen<Hub.DemoScreen>("store-list", layer: 2);
    }

    protected override void Play(GalleryScript script)
    {
        script.Until("everybody is dressed", static () => IsReady);
        Tap(script, 2);
        script.Drag("him to the wing", static () => PlaceOf(6, 9), static () => PlaceOf(7, 11));
        script.Until("he has landed", static () => IsStill);
        script.Click("what he can do", static () => Screen.infoController.btnDetails.Object);
        script.Until("it is told", static () => Screen.Object.GetComponentInChildren<PlayerDetailsPanel>()?.ptype is not null);
        script.Press("back to his card", Key.Escape);
        script.Click("swap", static () => Screen.infoController.btnSwap.Object);
        script.Do("bring the bench into sight", static () => Screen.Object.GetComponentInChildren<LineupItemList>()?.myScroller?.HorizontalPosition = 0.5f);
        script.Click("somebody from the bench", static () => TileOf(5));
        script.Until("the newcomer is shown", static () => IsStill);
        Tap(script, 6);
    }

    /// <summary>
    /// Adds two steps, so that whatever follows finds a player selected and nothing moving.
    /// </summary>
    private static void Tap(GalleryScript script, int tile)
    {
        script.Click($"player {tile} in the strip", () => TileOf(tile));
        script.Until("he is shown", static () => Screen.activePlayer is not null && IsStill);
    }

    /// <summary>
    /// Goes by MyIndex and not by the order of the children; none or two of the same number throw.
    /// </summary>
    private static SceneObject TileOf(int number) =>
        Screen.Object.GetComponentsInChildren<LineupItemController>().Single(tile => tile.MyIndex == number).Object;

    /// <summary>
    /// Aims 0.3 units above the cell's ground point and projects that through the scene camera.
    /// </summary>
    private static Vector2 PlaceOf(int column, int row) =>
        Screen.sceneCamera.WorldToScreen(Screen.tileManager.FieldToWorldCoords(column, row) + new Vector3(0, 0.3f, 0));
}
