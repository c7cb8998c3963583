using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Hud;

// What the scoreboard is made of. The layout sets it.
public sealed partial class TeamSemaphoreController
{
    /// <summary>Stands on the left of the screen.</summary>
    public bool leftAlign { get; set; }

    /// <summary>Marks the user's own side.</summary>
    public SceneObject backGlow { get => Need(field); set; }

    /// <summary>Says so, too.</summary>
    public SceneObject ownSign { get => Need(field); set; }

    public Graphic backgroundFiller { get => Need(field); set; }

    public RawImage? crestImage { get; set; }

    public Label teamName { get => Need(field); set; }

    public Label userName { get => Need(field); set; }

    public Label scoreDisplay { get => Need(field); set; }

    /// <summary>The whole bar of power-up points.</summary>
    public SceneObject powerupSlider { get => Need(field); set; }

    /// <summary>Of the same bar.</summary>
    public Pokable powerupPoke { get => Need(field); set; }

    public FlashyBar powerupBar { get => Need(field); set; }

    public Label xpText { get => Need(field); set; }

    public PlayerLineupList? lineupList { get; set; }

    public Shutter shootoutShutter { get => Need(field); set; }

    /// <summary>One for each kick that a side takes in a round.</summary>
    public IReadOnlyList<Graphic> shootoutDots { get; set; } = [];

    public Shutter scoreShutter { get => Need(field); set; }

    public Shutter gameplayHUD { get => Need(field); set; }

    public Shutter lineupShutter { get => Need(field); set; }

    public Choreographer choreographer { get => Need(field); set; }

    public Color xpDefaultColor { get; set; } = Color.White;
}
