using System.Collections;
using Zendria.Client.Customization;
using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Hud;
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

    public ActionPathsManager actionPaths { get => Need(field); set; }

    public PlayerWrangler playerWrangler { get => Need(field); set; }

    public BallController ball { get => Need(field); set; }

    public TileManager tileManager { get => Need(field); set; }

    public AudienceController audienceController { get => Need(field); set; }

    public ZiZezoriDivodivova cameraController { get => Need(field); set; }

    public DuRariRororado viewScroller { get => Need(field); set; }

    public CameraManager cameraManager { get => Need(field); set; }

    public InGameEditor editorComponent { get => Need(field); set; }

    /// <summary>While it runs, it leads the player: the scene takes no orders on its own.</summary>
    public TutorialRunner? tutRunner { get; set; }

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

    // What appears on the grass for a moment: both crests at kick-off, and where to attack at each turn.

    private const float CrestSeconds = 3;
    private const float ArrowSeconds = 2;
    private const float ArrowHeight = 0.11f;

    private bool _groundCrestsActive;
    private float _groundCrestsPhase;
    private bool _directionActive;
    private float _directionPhase;

    private void ShowGroundCrests()
    {
        (_groundCrestsActive, _groundCrestsPhase) = (true, 1);
        SetCrests(true);
    }

    private void FadeGroundCrests()
    {
        if (!_groundCrestsActive) return;
        _groundCrestsPhase -= App.Clock.Delta / CrestSeconds;
        _groundCrestsActive = _groundCrestsPhase > 0;
        SetCrests(_groundCrestsActive);
    }

    private void SetCrests(bool shown)
    {
        foreach (var crest in (ReadOnlySpan<Engine.Graphics3D.MeshRenderer>)[homeGroundCrest, awayGroundCrest])
        {
            // A team without a crest has nothing to show.
            crest.Object.SetActive(shown && cameraMode != CameraMode.Penalty && crest.Material.MainTexture != null);
            crest.Material.Color = Color.White.WithAlpha(0.5f * _groundCrestsPhase);
        }
    }

    private void StartDirectionArrow()
    {
        (_directionActive, _directionPhase) = (true, 0);
        attackDirectionRenderer.Material.Color = TRANSPARENT_WHITE;
        attackDirectionRenderer.Transform.LocalRotation = Angles.About(Vector3.UnitY, IsHome ? 0 : 180);
        attackDirectionRenderer.Object.SetActive(true);
    }

    private void MoveDirectionArrow()
    {
        if (!_directionActive) return;
        _directionPhase += App.Clock.Delta / ArrowSeconds;
        _directionActive = _directionPhase < 1 && cameraMode != CameraMode.Penalty;
        attackDirectionRenderer.Object.SetActive(_directionActive);
        var way = Theme.Motions.Smooth(_directionPhase);
        var share = EffectiveHomeSide ? float.Lerp(0.8f, 0.2f, way) : float.Lerp(0.2f, 0.8f, way);
        var place = FieldToWorldCoords(rules.FieldWidth / 2, share * rules.FieldLength);
        attackDirectionRenderer.Transform.LocalPosition = place with { Y = ArrowHeight };
        attackDirectionRenderer.Material.Color = new Color(0, 1, 0, 0.25f * MathF.Sin(MathF.PI * way));
    }

    // Crests and kits are painted before the curtain opens; then the painters rest.

    private PaintedTexture?[] _crests = [];

    private void PaintCrests()
    {
        var (home, away) = (PaintCrest(homeTeam), PaintCrest(awayTeam));
        _crests = [home, away];
        foreach (var board in semaphores) board.crestImage?.Texture = board.MySide == UserSide.Home ? home : away;
        (homeGroundCrest.Material.MainTexture, awayGroundCrest.Material.MainTexture) = (home, away);
        SetCrests(false);
    }

    /// <returns>None for a team without a look of its own.</returns>
    private static PaintedTexture? PaintCrest(UserTeam team)
    {
        var painter = new CrestPainter { myTeam = team };
        painter.redraw();
        return painter.crestTexture;
    }

    private IEnumerator WaitForPainters()
    {
        // A crest is painted at once.
        Log("Crest rendering is done");
        Log("Starting jersey rendering...");
        while (Views.Any(static view => view.custController is { ready: false })) yield return null;
        Log("Jersey rendering is done");
        Log("Performing cleanup...");
        CrestRenderer.Instance?.ClearCache();
        CrestRenderer.Instance?.Object.SetActive(false);
        JerseyRenderer.Instance?.ClearCache();
        JerseyRenderer.Instance?.Object.SetActive(false);
        Log("Cleanup done");
    }
}
