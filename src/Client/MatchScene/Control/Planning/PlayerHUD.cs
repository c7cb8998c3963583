/*
 * Opens, fills and closes the panel as the selection and the state of the match change. OnCreated
 * waits for the match's gameInit, and OnInit then subscribes to the scene's events. A new
 * selection goes to PrepareTurn or, in penalty mode, to PreparePenalty; both set up the switch,
 * the cancel button, the power-up box and the tiles. Changes of orders go through
 * Scene.ChangeOrders, after which the parts that show the order are refreshed by hand.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// The panel of the selected player: run or kick, cancel, power-up. It decides what the tiles offer; the orders
/// themselves come from taps on them.
/// </summary>
public sealed partial class PlayerHUD : Component
{
    private static MatchDirector Scene => MatchDirector.Current;

    /// <summary>
    /// Null without a selection, which the handlers have to check before they touch an order.
    /// </summary>
    private PlayerInstance? Selected => playerSelection.SelectedPlayerInstance;

    public void OnInit()
    {
        Scene.playerSelectionChanged += OnSelectionChange;
        Scene.gamestateChanged += OnStateChange;
        Scene.turnSubmitted += OnTurnSubmit;
        Enabled = true;
    }

    public void OnTurnSubmit() { }

    public void OnSelectionChange(PlayerManager? player)
    {
        // Comes before everything else: the armed power-up and its masks belong to the player
        // selected before.
        Disarm();
        if (player?.PlayerInstance is not { } chosen)
        {
            myShutter.Hide();
            Scene.viewScroller.PreferPlayers(MatchDirector.MyTeamID);
            return;
        }
        if (MatchDirector.match.PenaltyMode) PreparePenalty(chosen);
        else PrepareTurn(chosen);
        Scene.viewScroller.PreferTiles(MatchDirector.MyTeamID);
        myShutter.Show();
    }

    public void OnStateChange(MatchState oldState, MatchState state)
    {
        // Orders are planned in TurnStaging alone, so any other state closes an open panel and
        // gives up the selection.
        if (state == MatchState.TurnStaging || !myShutter.IsOpen) return;
        myShutter.Hide();
        playerSelection.SetSelection(null);
    }

    /// <summary>Takes the selected player's order back.</summary>
    public void OnCancelAction()
    {
        if (Selected is not { } player || MatchDirector.match.PenaltyMode || MatchDirector.netClient is not { State: MatchState.TurnStaging, CanStillSubmit: true }) return;
        Disarm();
        Scene.ChangeOrders(player, player.ResetAction);
        cancelShutter.Hide();
        // Has to follow the reset, as the glow and the price check read the planned power-up from
        // the order.
        ShowPowerups();
        ShowTiles(player, tileManager.PlayerKickShown && player.BallPossesion);
    }

    internal void PlaceSwitch()
    {
        var besidePowerup = Selected is { } player && HasPowerup(player);
        // A wide window has the switch beside the turn's bar whether there is a power-up or not.
        // Otherwise it moves to the middle when no power-up needs the room.
        var x = App.Graphics.IsWide ? PlayerHudLayout.BesideBar : besidePowerup ? PlayerHudLayout.BesidePowerup : PlayerHudLayout.Alone;
        pnlMoveKick.Object.Rect.AnchoredPosition = new Vector2(x, PlayerHudLayout.SwitchHeight);
    }

    protected override void OnCreated() => Scene.gameInit += OnInit;

    private void PrepareTurn(PlayerInstance player)
    {
        if (player.BallPossesion)
        {
            PlaceSwitch();
            // Each selection begins with runs, whatever side was chosen for the last player.
            kickSwitch.SetRightSelected(false);
            kickSwitch.isShotNear = tileManager.CanShoot(player);
            pnlMoveKick.Show();
            pnlMoveOnly.Hide();
        }
        else
        {
            pnlMoveKick.Hide();
            TellWhatToTap(kicks: false);
            pnlMoveOnly.Show();
        }
        ShowCancel(player);
        // The grid itself shows the tiles of a new selection.
        tileManager.KillHover();
        ShowPowerups();
    }

    // The taker can only shoot, the keeper may also stay.
    private void PreparePenalty(PlayerInstance player)
    {
        pnlMoveKick.Hide();
        pnlMoveOnly.Hide();
        cancelShutter.InstantHide();
        tileManager.KillHover();
        tileManager.Deselect();
        // True for the taker's side, who gets kick tiles; the keeper's side gets movement tiles.
        kickSwitch.rightSelected = MatchDirector.match.PenaltyTeam == MatchDirector.MyTeamID;
        if (kickSwitch.rightSelected) tileManager.ShowPlayerKickTiles(player);
        else tileManager.ShowPlayerMovementTiles(player, true);
        HideAllPowerups();
    }

    private void ShowCancel(PlayerInstance player)
    {
        if (player.IsIdle)
        {
            cancelShutter.InstantHide();
            return;
        }
        // Not idle and not moving is taken for a kick.
        cancelIcon.Sprite = player.IsMoving ? icoMove : icoKick;
        cancelShutter.Show();
    }

    private void ShowTiles(PlayerInstance player, bool kicks)
    {
        TellWhatToTap(kicks);
        if (kicks) tileManager.ShowPlayerKickTiles(player);
        else tileManager.ShowPlayerMovementTiles(player, false);
    }

    // Without the ball he has no choice between both: only some power-ups let him kick.
    private void TellWhatToTap(bool kicks)
    {
        onlyIcon.Sprite = kicks ? icoKick : icoMove;
        lblOnly.Text = LocMan.Get(kicks ? "GAME_PLAN_KICK_ONLY" : "GAME_PLAN_RUN_ONLY");
    }

    /// <summary>
    /// Ends the armed state as a whole. -1 means no override; a mask left behind would widen the
    /// tiles of the next player.
    /// </summary>
    private void Disarm()
    {
        (GroundTileData.rainbow, powerupPrimed) = (false, -1);
        (tileManager.kickMaskOverride, tileManager.moveMaskOverride) = (-1, -1);
    }
}
