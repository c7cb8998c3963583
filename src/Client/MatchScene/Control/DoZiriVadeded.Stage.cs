/*
 * Holds the cameras, renderers, sounds and managers that the controller's other methods work with.
 * Setters store what the layout assigns, and getters pass it through Need, so a part has to be set
 * before it is read. PaintCrests is the one step that acts on them: it makes both team crests and
 * hands them to the scoreboards and the grass.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Tutorial;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// The parts of the scene on the pitch. The scene's layout sets them.
public sealed partial class DoZiriVadeded
{
    public PlayerSelectionManager playerSelection { get => Need(field); set; }

    /// <summary>
    /// A drawn path does not follow its order by itself: call UpdateActionFor after changing a
    /// player's action.
    /// </summary>
    public ActionPathsManager actionPaths { get => Need(field); set; }

    /// <summary>
    /// Keeps its own reference to the match, which SwapSides must replace together with the tile
    /// manager's.
    /// </summary>
    public PlayerWrangler playerWrangler { get => Need(field); set; }

    public BallController ball { get => Need(field); set; }

    public TileManager tileManager { get => Need(field); set; }

    public AudienceController audienceController { get => Need(field); set; }

    public ZiZezoriDivodivova cameraController { get => Need(field); set; }

    /// <summary>
    /// Its selection priority depends on the user's side, so SwapSides sets it anew.
    /// </summary>
    public DuRariRororado viewScroller { get => Need(field); set; }

    public CameraManager cameraManager { get => Need(field); set; }

    public InGameEditor editorComponent { get => Need(field); set; }

    /// <summary>While it runs, it leads the player: the scene takes no orders on its own.</summary>
    public TutorialRunner? tutRunner { get; set; }

    public Template tileObjectTemplate { get => Need(field); set; }

    public SceneObject objTilesContainer { get => Need(field); set; }

    public SceneObject objPlayersContainer { get => Need(field); set; }

    /// <summary>
    /// The camera for ordinary turns. Player names are switched back on by reloadPrefs only while
    /// it runs.
    /// </summary>
    public Camera mainCamera { get => Need(field); set; }

    public Camera introCamera { get => Need(field); set; }

    public Camera replayCamera { get => Need(field); set; }

    public Camera endCamera { get => Need(field); set; }

    /// <summary>
    /// Staging switches to this one instead of the main camera whenever the match is in penalty
    /// mode.
    /// </summary>
    public Camera penaltyCamera { get => Need(field); set; }

    public GoalSplashAnimator goalSplash { get => Need(field); set; }

    public GroundText txtHomeGoal { get => Need(field); set; }

    public GroundText txtAwayGoal { get => Need(field); set; }

    public MeshRenderer homeGroundCrest { get => Need(field); set; }

    public MeshRenderer awayGroundCrest { get => Need(field); set; }

    /// <summary>An arrow on the pitch that shows the user where to attack.</summary>
    public MeshRenderer attackDirectionRenderer { get => Need(field); set; }

    public GameSoundContainer sounds { get => Need(field); set; }

    public AudioSource gameAudioSource { get => Need(field); set; }

    /// <summary>
    /// Carries the home team's footsteps, which keep the source they first got; a later assignment
    /// does not reach them.
    /// </summary>
    public AudioSource homeAudioSource { get => Need(field); set; }

    public AudioSource awayAudioSource { get => Need(field); set; }

    /// <summary>
    /// Follows the user's side: DyePossession hands the ball's glow the colours again when sides
    /// are swapped.
    /// </summary>
    public Color goodPossesion => BallGlow.Good;

    public Color badPossesion => BallGlow.Bad;

    /// <summary>
    /// Built on first read from the three renderers, so all of them must be set by then.
    /// </summary>
    private GrassSigns Signs => field ??= new(homeGroundCrest, awayGroundCrest, attackDirectionRenderer);

    /// <summary>
    /// Needs both teams and the scoreboards in place. Each call adds another TeamCrests component
    /// to the scene object.
    /// </summary>
    private void PaintCrests()
    {
        var crests = Object.AddComponent<TeamCrests>();
        crests.Paint(homeTeam, awayTeam);
        // A board without a crest image is skipped.
        foreach (var board in semaphores) board.crestImage?.Texture = board.MySide == UserSide.Home ? crests.Home : crests.Away;
        Signs.TakeCrests(crests.Home, crests.Away);
    }
}
