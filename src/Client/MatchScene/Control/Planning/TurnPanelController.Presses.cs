using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.MatchScene.Control.Planning;

// A press may have been meant for what the button said before, such as SKIP. Where it would give a turn away, it only asks.
public sealed partial class TurnPanelController
{
    /// <summary>Seconds. Whoever presses again so soon hasn't read the question.</summary>
    private const float Reading = 1;

    // Seconds. If the press that asks follows another so soon, he still drums on a replay, perhaps slowly.
    private const float Drumming = 2;

    private bool _asks;
    private float _pause;
    private PressTime _lastPress;

    private static bool HasOrders => Scene.myPlayers.Any(PlannedOrder.IsGivenTo);

    // A lesson tells when to press.
    private static bool WouldWasteTurn => IsAsked && !HasOrders && !Scene.TutorialActive;

    /// <summary>By key, or on the button.</summary>
    /// <param name="counts">False while there is nothing to end or to skip.</param>
    public void Press(bool counts = true)
    {
        if (!_asks) _pause = _lastPress.IsYounger(App.Clock, Drumming) ? Drumming : Reading;
        var agrees = _asks && !_lastPress.IsYounger(App.Clock, _pause);
        _lastPress = PressTime.Now(App.Clock);
        if (!counts) return;
        if (submitShield.IsUp) busyAnswer.Poke();
        else if (agrees || !WouldWasteTurn) OnSubmit();
        else Ask();
    }

    /// <summary>Whoever takes a penalty has to choose a spot.</summary>
    public void PointAtSpots()
    {
        if (IsAsked && TakesPenalty && pnlHint.IsOpen) pnlHint.Pulse();
    }

    private void Ask()
    {
        _asks = true;
        lblQuestion.Text = LocMan.Get(MatchDirector.match.PenaltyMode ? "GAME_ASK_STAY" : "GAME_ASK_END_TURN");
        UIManager.PlayClick();
        pnlQuestion.Pulse();
    }

    private void ShowQuestion()
    {
        _asks &= WouldWasteTurn;
        if (_asks != pnlQuestion.IsOpen)
        {
            if (_asks) pnlQuestion.Show();
            else pnlQuestion.InstantHide();
        }
        lblSubmit.Enabled = lblPlanned.Enabled = skipIcon.Enabled = !_asks;
    }
}
