using Zendria.Client.Services.Localisation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control.Planning;

// What to do now: a hint as long as nothing is planned, then how many players have their orders.
public sealed partial class TurnPanelController
{
    private int _shownCount = -1;

    private bool IsPlanning => !submitSpinner.IsSpinning && DoZiriVadeded.State == MatchState.TurnStaging
        && DoZiriVadeded.ActivePlayerMode && !DoZiriVadeded.SubmittedThisTurn && !DoZiriVadeded.match.PenaltyMode;

    internal static bool HasOrder(PlayerInstance player) => !player.IsIdle || player.Action.PowerupID >= 1;

    private void Guide()
    {
        var count = IsPlanning ? Scene.myPlayers.Count(HasOrder) : -1;
        var needsHint = count == 0 && playerSelection.NoSelection;
        if (needsHint && !pnlHint.IsOpen) pnlHint.Show();
        else if (!needsHint && pnlHint.IsOpen) pnlHint.Hide();
        if (count == _shownCount) return;
        _shownCount = count;
        lblPlanned.Text = count < 0 ? "" : LocMan.Format("GAME_TURN_PLANNED", count, Scene.myPlayers.Length);
        lblSubmit.Object.Rect.AnchoredPosition = lblSubmit.Object.Rect.AnchoredPosition with { Y = count < 0 ? 0 : 12 };
    }
}
