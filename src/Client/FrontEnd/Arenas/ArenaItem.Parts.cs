using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Arenas;

// What the card is made of. Its layout sets them.
public sealed partial class ArenaItem
{
    /// <summary>Behind everything, in the arena's colour. It stays behind when the card flies to another screen.</summary>
    public Shutter backFrameShutter { get => Need(field); set; }

    public Panel BackFrame { get => Need(field); set; }

    /// <summary>Picture, title and what is at stake.</summary>
    public CanvasGroup arenaOpacity { get => Need(field); set; }

    public RectTransform arenaTransform { get => Need(field); set; }

    public Image arenaIcon { get => Need(field); set; }

    /// <summary>One of the user's own team, who has been here before.</summary>
    public Image Player { get => Need(field); set; }

    public Label arenaFullTitle { get => Need(field); set; }

    public Shutter lockIcon { get => Need(field); set; }

    public SceneObject friendlyPanel { get => Need(field); set; }

    public SceneObject competitivePanel { get => Need(field); set; }

    /// <summary>What the rating still lacks.</summary>
    public Label progressText { get => Need(field); set; }

    public Shutter? progressShutter { get; set; }

    public Label txtRatingWin { get => Need(field); set; }

    public Label txtRatingLose { get => Need(field); set; }

    public Label txtWinPrize { get => Need(field); set; }

    public Label txtEntryFee { get => Need(field); set; }

    public SceneObject EntryFee { get => Need(field); set; }

    /// <summary>Beside an entry fee; a free arena has none.</summary>
    public Image feeCoin { get => Need(field); set; }

    public Button btnArenaIcon { get => Need(field); set; }

    public Button btnPlay { get => Need(field); set; }

    public SceneObject buttonGlow { get => Need(field); set; }

    public CanvasGroup buttonOpacity { get => Need(field); set; }

    public Shutter buttonShutter { get => Need(field); set; }

    /// <summary>The hint for a press on a locked card.</summary>
    public SecurityBouncer bouncer { get => Need(field); set; }
}
