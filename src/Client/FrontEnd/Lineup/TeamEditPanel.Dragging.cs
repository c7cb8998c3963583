/*
 * Lets the selected player be dragged from tile to tile and dropped. The calls come as start,
 * tiles, end, and _movingPlayer ties them together: without an accepted start, tiles and the end
 * do nothing. On the way just his view and PlayerInstance move. The formation learns of the new
 * place in Drop, which otherwise puts him back on _playerStart.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Audio;

namespace Zendria.Client.FrontEnd.Lineup;

// A player is carried to another place of the own half.
public sealed partial class TeamEditPanel
{
    /// <summary>
    /// Fails both IsOnField and IsValid, so a drag that ends before a tile came sends him back to
    /// _playerStart.
    /// </summary>
    private static readonly FPoint s_nowhere = new(-1, -1);

    private bool _movingPlayer;
    private FPoint _playerStart;
    private FPoint _playerLast = s_nowhere;
    private float _dragStartTime = float.MinValue;

    public bool IsMovingPlayer => _movingPlayer || _isCarrying;

    /// <summary>A carried player comes over another tile.</summary>
    public AudioClip? sndDragPlayer { get; set; } = DataWrangler.GetSound("Sounds/step-grass-2");

    public void SpecialDragStart(int x, int y)
    {
        if (playerSelection.SelectedPlayer is not { PlayerInstance: { } player } view) return;
        var rules = Need(myRules);
        var isCentral = player.Position == new FPoint(rules.FieldWidth / 2, rules.HalfLength);
        if (isCentral || player.BasePlayer.Type.IsGoalkeeper)
        {
            // _movingPlayer is still false here, so a tile or an end that came after all would be
            // ignored.
            View.Scroller.CancelSpecialDrag();
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get(isCentral ? "LINEUP_CANT_MOVE_CENTRAL" : "LINEUP_CANT_MOVE_KEEPER"));
            return;
        }
        camController.specialEdgeScroll = true;
        // Selecting him has already clicked; a drag that grows out of the same press shouldn't
        // click twice.
        if (App.Clock.RealTime - _selectionTime > 0.3f) UIManager.PlayClick();
        _dragStartTime = App.Clock.RealTime;
        _movingPlayer = true;
        _playerStart = player.Position;
        _playerLast = s_nowhere;
        _marker?.ShowMoving(true);
        _acting?.Lift(view);
        view.PulseAuraOutward();
    }

    public void SpecialDragTile(int x, int y)
    {
        if (!_movingPlayer || !IsOnField(x, y) || playerSelection.SelectedPlayer is not { PlayerInstance: { } player } view) return;
        var cell = new FPoint(x, y);
        if (cell != _playerLast) UIManager.GUIAudio?.PlayOnce(sndDragPlayer);
        _playerLast = cell;
        // He stands even on a tile that isn't valid; the marker tells, and Drop decides.
        Stand(view, player, cell);
        tileManager.ShowPlayerMovementAndKickTiles(player);
        _marker?.ShowValid(IsValid(player.BasePlayer, cell));
    }

    public void SpecialDragEnd(int x, int y)
    {
        // The last tile on the field counts, not x and y, so letting go outside the field still
        // drops him there.
        if (_movingPlayer) Drop(playerSelection.SelectedPlayerInstance is { } player && IsValid(player.BasePlayer, _playerLast));
    }

    private void Drop(bool isValid)
    {
        (camController.specialEdgeScroll, _movingPlayer) = (false, false);
        _marker?.ShowMoving(false);
        _acting?.PutDown(isValid);
        if (playerSelection.SelectedPlayer is not { PlayerInstance: { } player } view) return;
        Stand(view, player, isValid ? _playerLast : _playerStart);
        if (isValid)
        {
            // The formation counts rows from the halfway line: with a HalfLength of 10, tile row
            // 14 is its row 4.
            myFormation?.PutPlayer(player.BasePlayer, _playerLast.X, _playerLast.Y - Need(myRules).HalfLength);
            MarkDirty();
            view.PulseAuraOutward();
        }
        else
        {
            view.PulseAuraInward();
        }
        if (App.Clock.RealTime - _dragStartTime > 0.5f) UIManager.PlayClick();
        (View.Scroller.specDragStartX, View.Scroller.specDragStartY) = (player.PosX, player.PosY);
        tileManager.ShowPlayerMovementAndKickTiles(player);
        camController.resetInterruption();
        camController.MoveToTarget(tileManager.FieldToWorldCoords(player.PosX, player.PosY), 1);
    }

    /// <summary>
    /// Without rules the comparison with null is false, so no tile is on the field.
    /// </summary>
    private bool IsOnField(int x, int y) => x >= 0 && y >= 0 && x < myRules?.FieldWidth && y < myRules.FieldLength;

    private bool IsValid(TeamPlayer player, FPoint cell) =>
        cell.X >= 0 && myFormation?.IsPositionValidForPlayer(player, cell.X, cell.Y - Need(myRules).HalfLength, ignoreOverlap: false) == true;

    private void Stand(PlayerManager view, PlayerInstance player, FPoint cell)
    {
        player.Position = cell;
        (player.VisX, player.VisY) = (cell.X, cell.Y);
        view.Transform.LocalPosition = tileManager.FieldToWorldCoords(cell.X, cell.Y);
    }
}
