using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Planning;

// The layout sets them.
public sealed partial class TurnPanelController
{
    public PlayerSelectionManager playerSelection { get => Need(field); set; }

    /// <summary>On the action button.</summary>
    public ButtonSpinner submitSpinner { get => Need(field); set; }

    public CustomButton btnMenu { get => Need(field); set; }

    public CustomButton submitButton { get => Need(field); set; }

    /// <summary>Of the button, while pressing it does nothing.</summary>
    public Pokable busyAnswer { get => Need(field); set; }

    /// <summary>Up as long as the button's new meaning may have taken the user by surprise.</summary>
    public PressShield submitShield { get => Need(field); set; }

    public Label lblSubmit { get => Need(field); set; }

    /// <summary>What the button waits for.</summary>
    public Label lblWaiting { get => Need(field); set; }

    /// <summary>How many players have their orders.</summary>
    public Label lblPlanned { get => Need(field); set; }

    /// <summary>Stands on the button instead of what it does.</summary>
    public Shutter pnlQuestion { get => Need(field); set; }

    public Label lblQuestion { get => Need(field); set; }

    /// <summary>For those who haven't begun to plan.</summary>
    public Shutter pnlHint { get => Need(field); set; }

    public Label lblHint { get => Need(field); set; }

    public Image skipIcon { get => Need(field); set; }

    public Shutter pnlTurnTime { get => Need(field); set; }

    /// <summary>What the countdown counts.</summary>
    public Label lblState { get => Need(field); set; }

    public Label lblTurnTime { get => Need(field); set; }

    public AlphaPulser turnTimeGlow { get => Need(field); set; }

    public Shutter btnNextPlayer { get => Need(field); set; }

    /// <summary>The opponent is ready.</summary>
    public Shutter otherPlayerSubmitted { get => Need(field); set; }

    public Shutter spectatorsPanel { get => Need(field); set; }

    public Label lblSpectatorsCount { get => Need(field); set; }

    public AudioClip? sndSubmitTurn { get; set; }

    public AudioClip? sndTurnNearEnd { get; set; }
}
