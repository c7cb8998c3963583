/*
 * Holds the cameras, templates, panels, sounds and labels that the rest of MatchDirector works
 * with. A getter with Need hands out a non-null type from a field that starts as null, so the
 * layout has to set it before the first read. The parts declared nullable may be missing, and
 * their readers must check. Helpers such as Orders, Taps and Popups are built once from these
 * parts, so setting a part later doesn't build them again.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Stickers;
using Zendria.Client.Tutorial;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// The scene's layout sets them.
public sealed partial class MatchDirector
{
    public PlayerSelectionManager playerSelection { get => Need(field); set; }
    public ActionPathsManager actionPaths { get => Need(field); set; }
    public PlayerWrangler playerWrangler { get => Need(field); set; }
    public BallController ball { get => Need(field); set; }
    public TileManager tileManager { get => Need(field); set; }
    public AudienceController audienceController { get => Need(field); set; }
    /// <summary>
    /// PreviewOrder needs it Enabled and with a Target before it offers an order.
    /// </summary>
    public PitchPointer viewScroller { get => Need(field); set; }
    public InGameEditor editorComponent { get => Need(field); set; }

    /// <summary>While it runs, it leads the player: the scene takes no orders on its own.</summary>
    public TutorialRunner? tutRunner { get; set; }

    public CameraRig cameraController { get => Need(field); set; }
    public CameraManager cameraManager { get => Need(field); set; }
    /// <summary>
    /// Popups are shown through this one while currentCamera is still null.
    /// </summary>
    public Camera mainCamera { get => Need(field); set; }
    public Camera introCamera { get => Need(field); set; }
    /// <summary>
    /// Its object must carry a BallFollower, which Replay is built with.
    /// </summary>
    public Camera replayCamera { get => Need(field); set; }
    /// <summary>
    /// An EndShot on its object is optional; without one the camera is switched to, but no shot
    /// begins.
    /// </summary>
    public Camera endCamera { get => Need(field); set; }
    /// <summary>
    /// Takes the place of mainCamera in staging, playback and recorded turns while
    /// match.PenaltyMode holds.
    /// </summary>
    public Camera penaltyCamera { get => Need(field); set; }

    public Template tileObjectTemplate { get => Need(field); set; }
    public Template popupTemplate { get => Need(field); set; }
    public Template? flyingEmoTemplate { get; set; }
    public SceneObject objTilesContainer { get => Need(field); set; }
    public SceneObject objPlayersContainer { get => Need(field); set; }
    public SceneObject playerNamesContainer { get => Need(field); set; }
    public SceneObject popupContainer { get => Need(field); set; }

    /// <summary>
    /// CelebrateGoal sets Scorer before it starts the animation, and BeginEnd stops it, as the
    /// match may end on a goal.
    /// </summary>
    public GoalSplashAnimator goalSplash { get => Need(field); set; }
    public GroundText txtHomeGoal { get => Need(field); set; }
    public GroundText txtAwayGoal { get => Need(field); set; }
    public MeshRenderer homeGroundCrest { get => Need(field); set; }
    public MeshRenderer awayGroundCrest { get => Need(field); set; }

    /// <summary>An arrow on the pitch that shows the user where to attack.</summary>
    public MeshRenderer attackDirectionRenderer { get => Need(field); set; }

    public SceneLight? sun { get; set; }

    public GameSoundContainer sounds { get => Need(field); set; }
    /// <summary>
    /// Plays the whistle at kick-off; the sounds of a turn's start and a replay's start go through
    /// UIManager.GUIAudio instead.
    /// </summary>
    public AudioSource gameAudioSource { get => Need(field); set; }
    public AudioSource homeAudioSource { get => Need(field); set; }
    public AudioSource awayAudioSource { get => Need(field); set; }

    // In front of the pitch.

    public Canvas myCanvas { get => Need(field); set; }

    /// <summary>Everything of a match that is played or followed live.</summary>
    public SceneObject gameplayUI { get => Need(field); set; }

    /// <summary>The controls of a match that is watched from a file.</summary>
    public SceneObject replayUI { get => Need(field); set; }

    /// <summary>
    /// Handed with playTurnButton to RecordingControls when there is a replay to prepare.
    /// </summary>
    public Slider seekBar { get => Need(field); set; }

    public CustomButton playTurnButton { get => Need(field); set; }

    /// <summary>The scoreboards, left and right.</summary>
    public TeamSemaphoreController[] semaphores { get => Need(field); set; }

    /// <summary>
    /// Its gameTimeChoreo may be null; MoveHud then moves the announcer alone.
    /// </summary>
    public GameTimeController gameTimePanel { get => Need(field); set; }
    /// <summary>
    /// Set length before SetText, as BeginIntro does: rules.IntroTime for the intro, 2 for staging,
    /// playback and the time after a goal.
    /// </summary>
    public AnnouncerController announcer { get => Need(field); set; }
    public TurnPanelController turnPanel { get => Need(field); set; }
    public PlayerHUD playerHUD { get => Need(field); set; }

    /// <summary>
    /// Hidden on a change to a state other than MatchOver, and for a recorded turn if it is open.
    /// </summary>
    public Shutter statsPanel { get => Need(field); set; }
    public IReadOnlyList<MatchStatBar> statBars { get => Need(field); set; }

    public Shutter chatBoxShutter { get => Need(field); set; }
    public InputField chatBoxInput { get => Need(field); set; }
    public Sprite? icoChat { get; set; }
    public RuntimeStickers runtimeStickers { get => Need(field); set; }
    public EmoteSender emoteSender { get => Need(field); set; }
    public Texture? emoUnknown { get; set; }

    public Shutter waitingText { get => Need(field); set; }
    public Shutter btnWaitingLeave { get => Need(field); set; }
    public Shutter menuShutter { get => Need(field); set; }
    public Shutter optionsShutter { get => Need(field); set; }
    public Shutter reportShutter { get => Need(field); set; }
    public Shutter shootoutConfirmation { get => Need(field); set; }
    public Shutter rematchConfirmation { get => Need(field); set; }
    public AnnouncerController othersAnswer { get => Need(field); set; }
    /// <summary>
    /// Shown when a goal's replay has a turn to play, and hidden by Undress.
    /// </summary>
    public Shutter instantReplayPanel { get => Need(field); set; }
    public Shutter connectionProblemsPanel { get => Need(field); set; }

    public Label lblMenuDebug { get => Need(field); set; }
    public Label lblFPSDebug { get => Need(field); set; }
    public Label lblDebug1 { get => Need(field); set; }
    public Label lblDebug2 { get => Need(field); set; }
    public Label lblDebug3 { get => Need(field); set; }
}
