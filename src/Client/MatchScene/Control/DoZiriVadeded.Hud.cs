using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.Stickers;
using Zendria.Client.Ui.Effects;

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

    public Pokable chatBoxPoke { get => Need(field); set; }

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

    // Texts that float up from the pitch, and the experience that comes with them.

    private const float HeadHeight = 1.5f;

    private static readonly Color s_ownEvent = Color.Hex(0x62FF4D), s_otherEvent = Color.Hex(0xFF5040), s_neutralEvent = Color.Hex(0xFFE23C);

    /// <param name="fieldX">The cell's column.</param>
    /// <param name="fieldY">The cell's row.</param>
    /// <param name="playerBased">Begins above a player's head.</param>
    /// <param name="text">What happened. Only the side that did it sees more than the first line.</param>
    /// <param name="glowing">It earned experience.</param>
    /// <param name="team">Who did it: 0 home, 1 away, negative for nobody.</param>
    public PopupController CreatePopup(int fieldX, int fieldY, bool playerBased, string text, bool glowing, int team) =>
        CreatePopup(FieldToWorldCoords(fieldX, fieldY) + (playerBased ? Vector3.UnitY * HeadHeight : Vector3.Zero), text, glowing, team);

    public PopupController CreatePopup(Vector3 position, string text, bool glowing, int team)
    {
        var popup = popupTemplate.Instantiate<PopupController>(popupContainer);
        var (isNeutral, isOwn) = (team < 0 || !ActivePlayerMode, team == MyTeamID);
        (popup.startingPos, popup.myCamera) = (position, currentCamera ?? mainCamera);
        popup.glowing = glowing && (isNeutral || isOwn);
        popup.SetTextColor(isNeutral ? s_neutralEvent : isOwn ? s_ownEvent : s_otherEvent);
        popup.SetText(isNeutral || isOwn ? text : text.Split('\n')[0]);
        return popup;
    }

    public void AwardXP(int team, int xp) => (team == 0 ? HomeSemaphore : AwaySemaphore)?.AddXP(xp);

    public void ShowStats()
    {
        StatsTable.Fill(statBars, match, homePrimaryColor, awayPrimaryColor, flippedSides);
        statsPanel.Show();
        MoveHud("intro", "stats");
        foreach (var board in semaphores) board.PrepForStats();
    }
}
