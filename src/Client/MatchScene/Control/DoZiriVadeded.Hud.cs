using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.Ui;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control;

// The parts of the scene in front of the pitch. The scene's layout sets them.
public sealed partial class DoZiriVadeded
{
    public Canvas myCanvas { get => Need(field); set; }

    /// <summary>Everything of a match that is played or followed live.</summary>
    public SceneObject gameplayUI { get => Need(field); set; }

    /// <summary>The controls of a match that is watched from a file.</summary>
    public SceneObject replayUI { get => Need(field); set; }

    public SceneObject playerNamesContainer { get => Need(field); set; }

    public SceneObject popupContainer { get => Need(field); set; }

    public Template popupTemplate { get => Need(field); set; }

    public Template? flyingEmoTemplate { get; set; }

    public RuntimeStickers runtimeStickers { get => Need(field); set; }

    public EmoteSender emoteSender { get => Need(field); set; }

    public Texture? emoUnknown { get; set; }

    public Sprite? icoChat { get; set; }

    /// <summary>Left and right.</summary>
    public TeamSemaphoreController[] semaphores { get => Need(field); set; }

    public GameTimeController gameTimePanel { get => Need(field); set; }

    public AnnouncerController announcer { get => Need(field); set; }

    public TurnPanelController turnPanel { get => Need(field); set; }

    public PlayerHUD playerHUD { get => Need(field); set; }

    public Shutter statsPanel { get => Need(field); set; }

    /// <summary>Falls for a user who has won.</summary>
    public Confetti winnerConfetti { get => Need(field); set; }

    public IReadOnlyList<MatchStatBar> statBars { get => Need(field); set; }

    public Shutter chatBoxShutter { get => Need(field); set; }

    public InputField chatBoxInput { get => Need(field); set; }

    public Shutter waitingText { get => Need(field); set; }

    public Shutter btnWaitingLeave { get => Need(field); set; }

    public Shutter menuShutter { get => Need(field); set; }

    public Shutter optionsShutter { get => Need(field); set; }

    public Shutter reportShutter { get => Need(field); set; }

    public Shutter shootoutConfirmation { get => Need(field); set; }

    public Shutter rematchConfirmation { get => Need(field); set; }

    public Shutter instantReplayPanel { get => Need(field); set; }

    public Shutter connectionProblemsPanel { get => Need(field); set; }

    public Slider seekBar { get => Need(field); set; }

    public Label lblMenuDebug { get => Need(field); set; }

    public Label lblFPSDebug { get => Need(field); set; }

    public Label lblDebug1 { get => Need(field); set; }

    public Label lblDebug2 { get => Need(field); set; }

    public Label lblDebug3 { get => Need(field); set; }

    /// <summary>The scoreboard of a side, wherever it stands.</summary>
    public TeamSemaphoreController? HomeSemaphore => semaphores.FirstOrDefault(static board => board.MySide == UserSide.Home);

    public TeamSemaphoreController? AwaySemaphore => semaphores.FirstOrDefault(static board => board.MySide == UserSide.Away);
}
