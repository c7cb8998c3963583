/*
 * Turns taps, hovers and right clicks on the pitch into selections, orders and camera moves. A tap
 * enters at ProcessSelection, which checks the match state and whose player was hit, then passes
 * it to Taps. The selection itself lives in playerSelection, which several helpers share. The
 * helpers are built at first use from the scene parts, so those must be set by then. News goes out
 * again through OnPlayerActionUpdated and its neighbours, which hand it to Tell.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// What the player's taps do.
public sealed partial class MatchDirector : PitchPointer.GameplaySelectionProcessor
{
    private TeamOrders Orders => field ??= new(playerWrangler, OnPlayerActionUpdated);

    private TileOrders TileOrders => field ??= new(tileManager, playerHUD, Orders, sounds);

    private OrderPreview Preview => field ??= new(TileOrders, actionPaths, tileManager);

    private OwnPlayers Own => field ??= new(playerSelection, playerWrangler, tileManager);

    private PitchTaps Taps => field ??= new(playerSelection, Own, TileOrders, viewScroller, turnPanel, new(tileManager, playerHUD, CreatePopup));

    /// <summary>
    /// Hovers through ProcessHover, so a lesson that hides the pointer keeps this hover away too.
    /// </summary>
    private OpponentReach Reach => field ??= new(playerWrangler, playerSelection, ProcessHover);

    /// <summary>The user's players, the nearest to the ball first. Empty for spectators.</summary>
    public PlayerInstance[] myPlayers => Own.All;

    public PlayerInstance? prevSelectedPlayer => Own.Last;

    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y)
    {
        if (netClient?.State != MatchState.TurnStaging) return;
        if (player != null && ActivePlayerMode && player.MatchTeamID != MyTeamID)
        {
            // Comes before the check for a submitted turn, so an opponent's reach can still be
            // looked at after submitting. On a phone the tap ends there; elsewhere it goes on as a
            // tap on the tile, without a player.
            Reach.Show(player);
            if (App.Platform.IsPhone) return;
            player = null;
        }
        if (!SpectatorMode && !SubmittedThisTurn) Taps.Take(player, tile, x, y);
    }

    public void ProcessHover(PlayerInstance? player) =>
        playerSelection.SetHover(tutRunner is { HidesPointer: true } ? null : playerWrangler.Get(player));

    public void ProcessRightClick()
    {
        if (playerSelection.SelectedPlayerInstance is { BallPossesion: true }) playerHUD.kickSwitch.OnSwitch();
    }

    public void SelectGroundTile(int x, int y)
    {
        if (netClient?.State == MatchState.TurnStaging) Taps.TellSelected(x, y);
    }

    public void SelectPlayer(PlayerInstance? player) => Own.Select(player);

    public void OnNextPlayer() => SelectNeighbour(1);

    public void OnPrevPlayer() => SelectNeighbour(-1);

    internal void ChangeOrders(PlayerInstance player, Action change) => Orders.Change(player, change);

    public void OnPlayerActionUpdated(PlayerManager? view) => Tell(playerActionUpdated, view);

    public void OnPlayerSelectionChange(PlayerManager? view) => Tell(playerSelectionChanged, view);

    public void OnPlayerHoverChange(PlayerManager? view) => Tell(playerHoverChanged, view);

    private void SelectNeighbour(int step)
    {
        // Null means that there is nobody to step to, and the camera stays where it is.
        if (Own.SelectNeighbour(step) is not { } chosen) return;
        // Nothing moves away under the pointer, unless the user has looked elsewhere.
        var stands = !cameraController.animInterrupted && playerWrangler.Get(chosen) is { } view && PlayCamera.Shows(view);
        // Reset after stands has been worked out, since that reads animInterrupted.
        cameraController.resetInterruption();
        if (!stands) MoveCameraToPlayer(chosen);
    }

    // In lessons only one click gives any order.
    private void PreviewOrder()
    {
        var isOffered = viewScroller is { Enabled: true, Target: not null } && !TutorialActive && !SubmittedThisTurn && !debuggingEnabled;
        // Called either way: with nothing on offer it gets null as the player, and a missing
        // target becomes default.
        Preview.Show(isOffered ? playerSelection.SelectedPlayerInstance : null, viewScroller.Target ?? default);
    }
}
