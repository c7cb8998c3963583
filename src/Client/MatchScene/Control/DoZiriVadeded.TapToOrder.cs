using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// How a tap on the pitch becomes an order for the turn that is planned. Which are legal only the player himself knows.
public sealed partial class DoZiriVadeded
{
    /// <summary>A tap on the pitch: an order for whoever is selected and can get there, otherwise another selection.</summary>
    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y)
    {
        if (netClient?.State != MatchState.TurnStaging) return;
        if (player != null && ActivePlayerMode && player.MatchTeamID != MyTeamID)
        {
            ShowReach(player);
            if (App.Platform.IsPhone) return;
            player = null;
        }
        if (SpectatorMode || SubmittedThisTurn) return;
        var selected = playerSelection.SelectedPlayerInstance;
        if (selected != null && tile && CanBeTold(selected, x, y)) SelectGroundTile(x, y);
        else if (!match.PenaltyMode && (player == null || player != selected)) SwitchSelection(player);
    }

    /// <summary>Tells the selected player to run or to kick to a tile, whichever the tiles offer now.</summary>
    public void SelectGroundTile(int x, int y)
    {
        if (netClient?.State != MatchState.TurnStaging) return;
        if (playerSelection.SelectedPlayerInstance is not { } player || !CanBeTold(player, x, y))
        {
            if (!match.PenaltyMode) SelectPlayer(null);
            return;
        }
        var isKick = tileManager.PlayerKickShown;
        var (isTaken, order) = (false, $"{(isKick ? "KICK" : "MOVE")} to tile {x}, {y}");
        ChangeOrders(player, () => isTaken = Enqueue(player, isKick, x, y));
        if (!isTaken)
        {
            EngineLog.Warning("Couldn't enqueue " + order);
            return;
        }
        EngineLog.Info("Enqued " + order);
        playerHUD.powerupPrimed = -1;
        TileHighlighter.FlashTile(x, y);
        UIManager.GUIAudio?.PlayOnce(SoundOf(player.Action, isKick));
        SelectPlayer(null);
        if (match.PenaltyMode) turnPanel.OnSubmit();
    }

    /// <summary>
    /// Changes the order of a player, and those of team-mates who counted on the old one. The match client and the scene
    /// hear of everybody whose order is another one now: an order that isn't shown any more must not be submitted.
    /// </summary>
    internal void ChangeOrders(PlayerInstance player, Action change)
    {
        var team = playerWrangler.teamMgrs[player.MatchTeamID];
        var before = Array.ConvertAll(team, static view => view.PlayerInstance is { } mate ? PlannedOrder.Of(mate) : default);
        change();
        foreach (var view in team)
            if (view.PlayerInstance is { } mate && mate != player && !match.IsActionValid(mate)) mate.ResetAction();
        for (var i = 0; i < team.Length; i++)
        {
            if (team[i].PlayerInstance is not { } mate || mate != player && PlannedOrder.Of(mate) == before[i]) continue;
            netClient?.UpdateActionPreview(mate);
            OnPlayerActionUpdated(team[i]);
        }
    }

    private bool CanBeTold(PlayerInstance player, int x, int y) => tileManager.PlayerKickShown
        ? player.GetKickValueForField(x, y, tileManager.kickMaskOverride) >= 1
        : player.GetMoveValueForField(x, y, tileManager.moveMaskOverride, true) >= 1;

    private bool Enqueue(PlayerInstance player, bool isKick, int x, int y)
    {
        var isArmed = playerHUD.powerupPrimed >= 0;
        if (isArmed) player.ActivatePowerup();
        var isTaken = isKick ? player.EnqueueKickTo(x, y, -1) : player.EnqueueMoveTo(x, y, -1);
        if (!isTaken && isArmed) player.CancelPowerup();
        return isTaken;
    }

    private AudioClip? SoundOf(PlayerAction order, bool isKick) =>
        order.Powerup.IsPowerup ? sounds.powerupReady
        : !isKick ? sounds.move
        : order.IsHighKicking ? sounds.kickHigh
        : sounds.kickLow;

    // A mouse over an offered tile shows the order that a click would give. In lessons only one click gives any.

    private PlayerInstance? _previewed;
    private FPoint _previewTile;

    private void PreviewOrder()
    {
        var tile = viewScroller.Tile;
        var player = viewScroller.Enabled && !TutorialActive && viewScroller.HasTile && !SubmittedThisTurn && !debuggingEnabled ? playerSelection.SelectedPlayerInstance : null;
        if (player != null && (tile == player.Position || !CanBeTold(player, tile.X, tile.Y))) player = null;
        if (player == _previewed && tile == _previewTile) return;
        if (_previewed is { } last) actionPaths.UpdateActionFor(last);
        (_previewed, _previewTile) = (player, tile);
        if (player == null) return;
        // Only the drawing hears of this order.
        var real = new PlayerAction(player.Action);
        if (Enqueue(player, tileManager.PlayerKickShown, tile.X, tile.Y)) actionPaths.UpdateActionFor(player);
        player.ApplyAction(real);
    }
}
