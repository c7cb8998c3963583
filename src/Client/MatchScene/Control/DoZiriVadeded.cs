using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services;
using Zendria.Client.Ui;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control;

/// <summary>
/// The controller of a match scene. It builds the scene from the match client's snapshot, follows the match through
/// its states, is the scene's one clock, and tells everything else in the scene what happens.
/// </summary>
public sealed partial class DoZiriVadeded : Component, IMatchSceneController
{
    /// <summary>Of the talk with the backend.</summary>
    private const int ProtocolVersion = 23;

    private static DoZiriVadeded? s_instance;

    // Known from the first moment on: parts of the scene subscribe to the events while it is built.
    public DoZiriVadeded() => s_instance = this;

    /// <summary>None outside a match scene.</summary>
    public static DoZiriVadeded? Instance => s_instance.OrNone();

    /// <summary>For those who live in a match scene only.</summary>
    public static DoZiriVadeded Current => Instance ?? throw new InvalidOperationException("There is no match scene.");

    /// <summary>After the launcher and before the views: they show what this has just decided.</summary>
    public override int Order => -40;

    protected override void OnCreated()
    {
        // The last match may have been left in the middle of a replay or with a power-up in hand.
        (timescale, postGoal, GroundTileData.rainbow) = (1, false, false);
        // Until this match's client is there, nobody must take the last one's state for it.
        netClient = null;
        GamePrefs.CheckSettings();
        s_rules = GameBootstrapper.initRules;
        GameBootstrapper.netClientEventListener = this;
        playerSelection.selectionChanged += OnPlayerSelectionChange;
        playerSelection.hoverChanged += OnPlayerHoverChange;
    }

    protected override void OnFirstFrame()
    {
        _frameStart = App.Clock.RealTime;
        lblMenuDebug.Text = $"{UIManager.Branch}/{UIManager.BuildID} | {ProtocolVersion} | OFFLINE/DEBUG";
    }

    protected override void OnDestroyed()
    {
        EventSystem.Of(App).SendsNavigation = true;
        foreach (var crest in _crests) crest?.Dispose();
    }
}
