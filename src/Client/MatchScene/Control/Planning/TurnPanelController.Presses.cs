namespace Zendria.Client.MatchScene.Control.Planning;

// No press stays without an answer, also when it comes too soon.
public sealed partial class TurnPanelController
{
    /// <summary>Seconds. Who presses again so soon still means what the button said at first.</summary>
    private const float Drumming = 1.5f;

    // END TURN was pressed before anybody had an order, and waits a little: he may still choose somebody.
    private bool _isPressed;
    private PlayerInstance? _selected;
    private float _lastPress = float.MinValue;

    /// <summary>By key.</summary>
    public void Press()
    {
        if (submitShield.IsUp) busyAnswer.Poke();
        else OnSubmit();
    }

    /// <summary>Whoever takes a penalty has to choose a spot first. All others needn't press again, unless it came at once.</summary>
    public void TakeEarlyPress()
    {
        var drums = App.Clock.RealTime - _lastPress < Drumming;
        _lastPress = App.Clock.RealTime;
        // A lesson tells when to go on.
        if (!IsAsked || Scene.TutorialActive) return;
        if (TakesPenalty && pnlHint.IsOpen) pnlHint.Pulse();
        // What comes at once was meant for what the button said before.
        else if (!TakesPenalty && !submitShield.IsYounger(Surprise) && !drums) (_isPressed, _selected) = (true, playerSelection.SelectedPlayerInstance);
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
