using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

/// <summary>
/// The controller of a match scene. It builds the scene from the match client's snapshot, follows the match through
/// its states, is the scene's one clock, and tells everything else in the scene what happens.
/// </summary>
/// <remarks>Its first name was DoZiriVadeded.</remarks>
public sealed partial class MatchDirector : Component, IMatchSceneController
{
    private static MatchDirector? s_instance;

    // Known from the first moment on: parts of the scene subscribe to the events while it is built.
    public MatchDirector() => s_instance = this;

    /// <summary>None outside a match scene.</summary>
    public static MatchDirector? Instance => s_instance.OrNone();

    /// <summary>For those who live in a match scene only.</summary>
    public static MatchDirector Current => Instance ?? throw new InvalidOperationException("There is no match scene.");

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

    protected override void OnDestroyed()
    {
        EventSystem.Of(App).SendsNavigation = true;
        // Whatever remembers the controller keeps the whole match: pitch, kits and faces.
        if (s_instance == this) s_instance = null;
    }

    // What is known about the match. It outlives the scene: the front end still asks how the match went.

    public static readonly Color TRANSPARENT_WHITE = new(1, 1, 1, 0);

    private static GameRules? s_rules;
    private static MatchSnapshot? s_match;
    private static UserSide s_mySide = UserSide.Uninitialized;

    /// <summary>Whose match this scene shows. The launcher may have that of the next match already.</summary>
    public static GenericNetworkClient? netClient { get; private set; }

    public static GameRules rules => Need(s_rules);

    /// <summary>The snapshot that the scene shows. See <see cref="HasMatch"/>.</summary>
    public static MatchSnapshot match => Need(s_match);

    public static bool HasMatch => s_match != null;

    public static UserTeam homeTeam => match.HomeTeam;

    public static UserTeam awayTeam => match.AwayTeam;

    /// <summary>1, or slower during the replay of a goal.</summary>
    public static float timescale { get; set; } = 1;

    /// <summary>The goal of this turn was shown.</summary>
    public static bool postGoal { get; set; }

    public static UserSide MySide
    {
        get => s_mySide;
        set
        {
            if (s_mySide == value) return;
            s_mySide = value;
            if (Instance is { } scene) Tell(scene.sideChanged, value);
        }
    }

    public static bool IsHome => MySide == UserSide.Home;

    public static bool IsAway => MySide == UserSide.Away;

    public static bool SpectatorMode => MySide == UserSide.Spectator;

    /// <summary>The user controls a team.</summary>
    public static bool ActivePlayerMode => IsHome || IsAway;

    /// <summary>0 home, 1 away, -1 for everybody else.</summary>
    public static int MyTeamID => ActivePlayerMode ? (int)MySide : -1;

    /// <summary>Whoever has no side sees the match as the home side does.</summary>
    public static bool EffectiveHomeSide => !IsAway;

    public static bool EffectiveAwaySide => IsAway;

    public static MatchState State => Instance == null ? MatchState.NotStarted : netClient?.State ?? MatchState.NotStarted;

    public static bool ReplayMode => GameBootstrapper.ReplayMode;

    /// <summary>This side has answered to the current state.</summary>
    public static bool SubmittedThisTurn => netClient is { SubmittedThisTurn: true };

    public float Timescale => timescale;

    public bool TutorialActive => tutRunner is { Running: true };

    public bool IsMySide(int team) => MyTeamID >= 0 && MyTeamID == team;

    // What the scene's parts read of the controller.

    public StadiumInfo stadiumInfo { get => Need(field); private set; }

    /// <summary>By column and row.</summary>
    public GroundTileData[][] tiles { get; private set; } = [];

    /// <summary>By team; the shirt's colours, or plain ones when both sides would look alike.</summary>
    public TeamColors[] teamColors { get; private set; } = new TeamColors[2];

    public Color homePrimaryColor => teamColors[0].Primary;

    public Color homeSecondaryColor => teamColors[0].Secondary;

    public Color homeContrastColor => teamColors[0].Contrast;

    public Color awayPrimaryColor => teamColors[1].Primary;

    public Color awaySecondaryColor => teamColors[1].Secondary;

    public Color awayContrastColor => teamColors[1].Contrast;

    /// <summary>The view was turned round for an away user.</summary>
    public bool flippedSides { get; private set; }
}
