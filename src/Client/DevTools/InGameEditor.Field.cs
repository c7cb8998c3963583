/*
 * Turns clicks, hovers and keys into edits of the selected player, as the listener that Open gives
 * to the pitch's pointer. OnFrame keeps telling both mask editors which cell lies under the
 * pointer; a click then changes that cell, teleports the player while Ctrl is held, or selects
 * someone else. editModeSlot decides which masks take the click, and ShowTiles redraws the result.
 * Mask edits only set dirty and wait for a complete push, while a teleport is pushed at once.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

// What the pointer and the keys do on the pitch.
public sealed partial class InGameEditor : PitchPointer.GameplaySelectionProcessor
{
    /// <summary>
    /// A mode is also the index of its key in s_modeKeys and, less one, of its masks in _masks:
    /// EDIT_KICK is 2, so it has F3 and _masks[1].
    /// </summary>
    public const int EDIT_NONE = 0, EDIT_MOVE = 1, EDIT_KICK = 2;

    private static readonly Key[] s_modeKeys = [Key.F1, Key.F2, Key.F3];

    private EditedMasks[] _masks = [];

    public int editModeSlot { get; private set; }

    private EditedMasks? Edited => editModeSlot == EDIT_NONE ? null : _masks[editModeSlot - 1];

    private bool MirrorsColumn => App.Input.IsHeld(Key.LeftShift);

    private bool MirrorsRow => App.Input.IsHeld(Key.LeftAlt);

    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y)
    {
        var selected = Selected?.PlayerInstance;
        if (tile && App.Input.IsHeld(Key.LeftControl))
        {
            if (selected != null) DebugTeleport(selected, x, y);
        }
        else if (tile && selected != null && Edited is { } masks)
        {
            // Toggle works on the cell that Point remembered in OnFrame, not on x and y. Outside
            // the mask it changes nothing, so nothing becomes dirty.
            if (!masks.Toggle(selected.BasePlayer.Type, MirrorsColumn, MirrorsRow)) return;
            dirty = true;
            ShowTiles();
        }
        else Select(player);
    }

    public void ProcessHover(PlayerInstance? player) => Scene.playerSelection.SetHover(Scene.playerWrangler.Get(player));

    public void ProcessRightClick()
    {
        if (Selected != null) SetEditMode((editModeSlot + 1) % s_modeKeys.Length);
    }

    public void SetEditMode(int mode)
    {
        editModeSlot = mode;
        updateEditMode();
    }

    public void updateEditMode()
    {
        // With EDIT_NONE, Edited is null and both kinds are shown; otherwise the edited one alone.
        foreach (var masks in _masks) masks.IsShown = Edited == null || masks == Edited;
        ShowTiles();
    }

    /// <summary>Draws the reach of the selected player anew.</summary>
    public void ShowTiles()
    {
        if (Selected is not { PlayerInstance: { } player } view) return;
        foreach (var masks in _masks) masks.ShowOnTiles(player.BasePlayer.Type);
        Tiles.ShowAutoTilesFor(view);
        // Tiles with kicks ask to be preferred. Here every tile counts, whoever stands on it.
        Scene.viewScroller.selectionPriority = PitchPointer.SelectionPriorityMode.AllEqual;
    }

    public static void HideOtherPlayers()
    {
        // This hides the ball too, and it stays hidden when the selected player comes back.
        ShowViews(false);
        ShowView(Selected?.PlayerInstance, true);
    }

    public static void ShowAllPlayers() => ShowViews(true);

    protected override void OnFrame()
    {
        var (scroller, selected) = (Scene.viewScroller, Selected?.PlayerInstance);
        if (scroller.HasTile)
        {
            // Both kinds are kept up to date, so a change of mode finds the right cell before the
            // pointer moves again.
            if (selected != null)
                foreach (var masks in _masks) masks.Point(selected, scroller.Tile);
            _selectors?.Show(scroller.Tile, selected?.Position, MirrorsColumn, MirrorsRow);
        }
        else _selectors?.Hide();
        if (selected != null) HandleKeys();
    }

    private void HandleKeys()
    {
        var mode = Array.FindIndex(s_modeKeys, App.Input.WasPressed);
        if (mode < 0) return;
        if (!App.Input.Shift)
        {
            SetEditMode(mode);
            return;
        }
        // Read before the loop changes it. Shift+F1 hides both kinds only when both are shown, so
        // with one of them hidden it shows both; Shift+F2 and Shift+F3 flip one kind.
        var areShown = Array.TrueForAll(_masks, static masks => masks.IsShown);
        for (var i = 0; i < _masks.Length; i++)
        {
            if (mode == EDIT_NONE) _masks[i].IsShown = !areShown;
            else if (mode == i + 1) _masks[i].IsShown = !_masks[i].IsShown;
        }
        ShowTiles();
    }

    private void ShowEditModes(ToolGui gui, PlayerType type)
    {
        var place = new Rect((int)(gui.Size.X / 2) - 150, 0, 300, 50);
        // "None" comes first so that the toolbar's index equals the mode.
        var mode = gui.Toolbar(place, editModeSlot, ["None", .. _masks.Select(masks => masks.Describe(type))]);
        if (mode != editModeSlot) SetEditMode(mode);
    }

    private void Select(PlayerInstance? player)
    {
        Tiles.respondToHovers = player == null;
        if (player == null) ShowAllPlayers();
        else
        {
            Tiles.KillHover();
            editModeSlot = EDIT_NONE;
            // A new selection starts at the type's first mask, not at the number chosen for the
            // former player.
            foreach (var masks in _masks) masks.Choose(player.BasePlayer.Type, 0);
        }
        Scene.playerSelection.SetSelection(Scene.playerWrangler.Get(player));
        _typePanel?.Refresh();
        ShowTiles();
    }

    private static void ShowViews(bool shown)
    {
        foreach (var view in Scene.Views) ShowView(view.PlayerInstance, shown);
        Scene.ball.Object.SetActive(shown);
    }

    private static void ShowView(PlayerInstance? player, bool shown)
    {
        var view = Scene.playerWrangler.Get(player);
        view?.Object.SetActive(shown);
        view?.nameController?.Object.SetActive(shown);
    }

    /// <summary>Puts a player on any tile where no team-mate stands. An opponent there loses the ball to him.</summary>
    public void DebugTeleport(PlayerInstance player, int x, int y)
    {
        EngineLog.Info($"Trying debug teleportation of {player.MatchCode} to {x}, {y}...");
        var (match, tile) = (MatchDirector.match, new FPoint(x, y));
        if (x < 0 || y < 0 || x >= match.Rules.FieldWidth || y >= match.Rules.FieldLength) EngineLog.Error("Out of bounds!");
        else if (match.getPlayerPosAt(player.MatchTeamID, x, y) != null) EngineLog.Error("Can't overlap with team players");
        else
        {
            (player.Position, player.VisX, player.VisY) = (tile, x, y);
            player.ResetAction();
            // A carrier takes the ball along. Otherwise he gets it only from a holder on the new
            // tile; a loose ball there stays loose.
            if (player.BallPossesion) match.BallPosition = tile;
            else if (match.BallPosition == tile && match.PlayerWithBall != null) match.PlayerWithBall = player;
            // Rules and teams are untouched, so the changing part is enough. Mask edits that are
            // still unsent leave dirty set.
            PushState(false);
            ShowTiles();
        }
    }
}
