using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Audio;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control;

// The parts of the scene on the pitch. The scene's layout sets them.
public sealed partial class DoZiriVadeded
{
    public PlayerSelectionManager playerSelection { get => Need(field); set; }

    public ActionPathsManager actionPaths { get => Need(field); set; }

    public PlayerWrangler playerWrangler { get => Need(field); set; }

    public BallController ball { get => Need(field); set; }

    public TileManager tileManager { get => Need(field); set; }

    public AudienceController audienceController { get => Need(field); set; }

    public ZiZezoriDivodivova cameraController { get => Need(field); set; }

    public DuRariRororado viewScroller { get => Need(field); set; }

    public CameraManager cameraManager { get => Need(field); set; }

    /// <summary>None as long as the scene can't be edited.</summary>
    public IMatchEditor? editorComponent { get; set; }

    /// <summary>None as long as there is no tutorial.</summary>
    public IMatchTutorial? tutRunner { get; set; }

    public Template tileObjectTemplate { get => Need(field); set; }

    public SceneObject objTilesContainer { get => Need(field); set; }

    public SceneObject objPlayersContainer { get => Need(field); set; }

    public Camera mainCamera { get => Need(field); set; }

    public Camera introCamera { get => Need(field); set; }

    public Camera replayCamera { get => Need(field); set; }

    public Camera endCamera { get => Need(field); set; }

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

    public AudioSource homeAudioSource { get => Need(field); set; }

    public AudioSource awayAudioSource { get => Need(field); set; }

    /// <summary>Of the ball's marker and trail when the user's own side has it.</summary>
    public Color goodPossesion { get; set; } = Color.Hex(0x3FE07A);

    public Color badPossesion { get; set; } = Color.Hex(0xFF5A4A);
}
