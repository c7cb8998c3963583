using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

// The layout sets them.
public sealed partial class PlayerHUD
{
    /// <summary>The whole panel.</summary>
    public Shutter myShutter { get => Need(field); set; }

    public PlayerSelectionManager playerSelection { get => Need(field); set; }

    public TileManager tileManager { get => Need(field); set; }

    /// <summary>For players without the ball.</summary>
    public Shutter pnlMoveOnly { get => Need(field); set; }

    /// <summary>Says what they can be told.</summary>
    public Label lblOnly { get => Need(field); set; }

    public Image onlyIcon { get => Need(field); set; }

    /// <summary>Holds the <see cref="kickSwitch"/>.</summary>
    public Shutter pnlMoveKick { get => Need(field); set; }

    public KickSwitch kickSwitch { get => Need(field); set; }

    /// <summary>Its side for kicks.</summary>
    public Button kickButton { get => Need(field); set; }

    public Shutter cancelShutter { get => Need(field); set; }

    /// <summary>Tells what would be cancelled.</summary>
    public Image cancelIcon { get => Need(field); set; }

    public Sprite? icoMove { get; set; }

    public Sprite? icoKick { get; set; }

    public Shutter powerupShutter { get => Need(field); set; }

    /// <summary>Shown while the power-up is armed or planned.</summary>
    public Graphic puGlow { get => Need(field); set; }

    public Image puIcon { get => Need(field); set; }

    public Graphic puCostBack { get => Need(field); set; }

    public Label puCostText { get => Need(field); set; }

    public Label puName { get => Need(field); set; }

    /// <summary>What it does, or why it can't be used.</summary>
    public Label puInfo { get => Need(field); set; }

    public Button btnActivatePowerup { get => Need(field); set; }
}
