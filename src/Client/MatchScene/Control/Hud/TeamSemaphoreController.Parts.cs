using Zendria.Client.Ui;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

// What the scoreboard is made of. The layout sets it.
public sealed partial class TeamSemaphoreController
{
    /// <summary>Stands on the left of the screen.</summary>
    public bool leftAlign { get; set; }

    /// <summary>Marks the user's own side.</summary>
    public SceneObject backGlow { get; set; } = null!;

    public Graphic backgroundFiller { get; set; } = null!;

    public RawImage? crestImage { get; set; }

    public Label teamName { get; set; } = null!;

    public Label userName { get; set; } = null!;

    public Label scoreDisplay { get; set; } = null!;

    /// <summary>The whole bar of power-up points.</summary>
    public SceneObject powerupSlider { get; set; } = null!;

    public FlashyBar powerupBar { get; set; } = null!;

    public Label xpText { get; set; } = null!;

    public PlayerLineupList? lineupList { get; set; }

    public Shutter shootoutShutter { get; set; } = null!;

    /// <summary>One for each kick that a side takes in a round.</summary>
    public IReadOnlyList<Graphic> shootoutDots { get; set; } = [];

    public Shutter scoreShutter { get; set; } = null!;

    public Shutter gameplayHUD { get; set; } = null!;

    public Shutter lineupShutter { get; set; } = null!;

    public Choreographer choreographer { get; set; } = null!;

    public Color xpDefaultColor { get; set; } = Color.White;
}
