namespace Zendria.Client.MatchScene.Control.Planning;

// No press stays without an answer, also when it comes too soon.
public sealed partial class TurnPanelController
{
    // END TURN was pressed, and waits until that can't have been meant for what the button said before.
    private bool _isPressed;
    private PlayerInstance? _selected;

    /// <summary>By key.</summary>
    public void Press()
    {
        if (submitShield.IsUp) busyAnswer.Poke();
        else OnSubmit();
    }

    /// <summary>Whoever takes a penalty has to choose a spot first. All others needn't press again.</summary>
    public void TakeEarlyPress()
    {
        // A lesson tells when to go on.
        if (!IsAsked || Scene.TutorialActive) return;
        if (!TakesPenalty) (_isPressed, _selected) = (true, playerSelection.SelectedPlayerInstance);
        else if (pnlHint.IsOpen) pnlHint.Pulse();
    }

    private void CarryOutEarlyPress()
    {
        // Whoever chooses somebody now goes on planning.
        _isPressed &= IsAsked && playerSelection.SelectedPlayerInstance == _selected;
        if (!_isPressed || submitShield.IsUp) return;
        _isPressed = false;
        OnSubmit();
    }
}
