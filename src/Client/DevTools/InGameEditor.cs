using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>
/// Lies over a local match and changes its players, rules and state while the timers stand still. What it changes is
/// the match that the scene shows; the server and the other side get it from there.
/// </summary>
public sealed partial class InGameEditor : Component
{
    // The panels of both sides, with the edit modes between them.
    private const int GuiWidth = 940;

    // Below the panels, in canvas units.
    private const float BannerTop = 570;

    // What is wrong takes some lines, and time to read them.
    private const int LongText = 60, LongTextSeconds = 8;

    private float _usualBannerTop;

    private PlayerTypePanel? _typePanel;
    private MatchPanels? _matchPanels;
    private SaveSlots? _slots;
    private RulesFile? _rulesFile;
    private TileSelectors? _selectors;

    /// <summary>Hidden while the editor is open.</summary>
    public IReadOnlyList<SceneObject> gameplayUI { get; set; } = [];

    /// <summary>It stays open when the match can't be played with its changes.</summary>
    public bool Active
    {
        get => Object.ActiveSelf;
        set
        {
            if (value == Active) return;
            if (value) Open();
            else if (!dirty || PushState(true)) Close();
        }
    }

    /// <summary>The server and the other side don't know of all changes yet.</summary>
    public bool dirty { get; set; }

    internal static PlayerManager? Selected => Scene.playerSelection.SelectedPlayer;

    private static MatchDirector Scene => MatchDirector.Current;

    private static TileManager Tiles => Scene.tileManager;

    internal static void Notify(string text) => UIManager.Notifications.ShowNotification(text, timeout: text.Length > LongText ? LongTextSeconds : 0);

    protected override void OnCreated()
    {
        _masks = [new EditedMoves(Tiles), new EditedKicks(Tiles)];
        (_typePanel, _matchPanels) = (new PlayerTypePanel(this, _masks), new MatchPanels(this));
        (_slots, _rulesFile) = (new SaveSlots(this), new RulesFile());
        _selectors = new TileSelectors(Object);
    }

    protected override void OnRunningChanged(bool running)
    {
        var gui = ToolGui.Of(App);
        gui.LeastWidth = running ? GuiWidth : 1;
        if (running) gui.Passing += ShowPanels;
        else gui.Passing -= ShowPanels;
    }

    private void Open()
    {
        ClearSelection();
        foreach (var panel in gameplayUI) panel.SetActive(false);
        (_usualBannerTop, UIManager.Notifications.height) = (UIManager.Notifications.height, BannerTop);
        Object.SetActive(true);
        Scene.viewScroller.selectionListener = this;
        Scene.viewScroller.selectionPriority = PitchPointer.SelectionPriorityMode.AllEqual;
        (Tiles.autoShowMove, Tiles.autoShowKick, Tiles.useRuleExclusions) = (true, true, false);
        _typePanel?.Refresh();
        _matchPanels?.Refresh();
        GameBootstrapper.netServer?.pauseTimers();
    }

    private void Close()
    {
        ShowAllPlayers();
        ClearSelection();
        Object.SetActive(false);
        foreach (var panel in gameplayUI) panel.SetActive(true);
        UIManager.Notifications.height = _usualBannerTop;
        Scene.viewScroller.selectionListener = Scene;
        Scene.viewScroller.PreferPlayers(MatchDirector.MyTeamID);
        Tiles.autoShowMove = true;
        Tiles.autoShowKick = false;
        Tiles.respondToHovers = true;
        Tiles.useRuleExclusions = true;
        GameBootstrapper.netServer?.resumeTimers();
    }

    private static void ClearSelection()
    {
        Scene.playerSelection.SetSelection(null);
        Scene.playerSelection.SetHover(null);
    }

    private void ShowPanels(ToolGui gui)
    {
        ShowPointer(gui);
        if (Selected is { PlayerInstance: { } player } view)
        {
            ShowEditModes(gui, player.BasePlayer.Type);
            _typePanel?.Show(gui, view, player);
            // The user would be offered what the server refuses.
            dirty |= gui.HasChanged;
        }
        else _matchPanels?.Show(gui);
        // A button may have closed the editor.
        if (!Active) return;
        _slots?.Show(gui);
        _rulesFile?.Show(gui);
    }

    private static void ShowPointer(ToolGui gui)
    {
        var scroller = Scene.viewScroller;
        var hovered = Scene.playerSelection.HoveredPlayerInstance;
        if (!scroller.HasTile && hovered == null) return;
        var tile = $"TILE: {(scroller.HasTile ? scroller.Tile : "N/A")}";
        var corner = gui.Pointer + new Vector2(25);
        if (hovered == null) gui.Box(new Rect(corner.X, corner.Y, 100, 30), tile);
        else gui.Box(new Rect(corner.X, corner.Y, 200, 50), $"{tile}\nPLAYER: {hovered.MatchCode} | {hovered.BasePlayer.Type.Tag}");
    }
}
