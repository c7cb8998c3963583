namespace Zendria.Client.MatchScene.Control.Planning;

// What to do now: a hint as long as nothing is planned, then how many players have their orders.
public sealed partial class TurnPanelController
{
    private static readonly TextStyle s_planHint = Theme.Texts.Caption with { Size = 24 };
    private static readonly TextStyle s_penaltyHint = Theme.Texts.Caption with { Size = 36 };

    private int _shownCount = -1;

    private bool IsPlanning => !submitSpinner.IsSpinning && IsAsked && !DoZiriVadeded.match.PenaltyMode;

    private static bool IsAsked =>
        DoZiriVadeded.State == MatchState.TurnStaging && DoZiriVadeded.ActivePlayerMode && !DoZiriVadeded.SubmittedThisTurn;

    internal static bool HasOrder(PlayerInstance player) => !player.IsIdle || player.Action.PowerupID >= 1;

    private static string? PenaltyHint() =>
        !IsAsked || !DoZiriVadeded.match.PenaltyMode ? null
        : DoZiriVadeded.match.PenaltyTeam == DoZiriVadeded.MyTeamID ? "GAME_PENALTY_CHOOSE_SHOT" : "GAME_PENALTY_CHOOSE_DIVE";

    private void WriteHint(string? penalty)
    {
        // The training leaves more time.
        lblHint.Text = penalty == null && DoZiriVadeded.match.TurnID == 0
            ? LocMan.Format("GAME_PLAN_HINT_FIRST", DoZiriVadeded.match.Rules.TurnTime)
            : LocMan.Get(penalty ?? "GAME_PLAN_HINT");
        lblHint.Style = penalty == null ? s_planHint : s_penaltyHint;
        pnlHint.Object.Rect.AnchoredPosition = pnlHint.Object.Rect.AnchoredPosition with { X = 44 };
        pnlHint.Object.Rect.SizeDelta = penalty == null ? new Vector2(540, 60) : new Vector2(540, 84);
    }

    private void Guide()
    {
        var count = IsPlanning ? Scene.myPlayers.Count(HasOrder) : -1;
        var penalty = PenaltyHint();
        var needsHint = (penalty != null || count == 0 && playerSelection.NoSelection && !Scene.TutorialActive) && !Scene.emoteSender.emoticonsPanel.IsShown;
        if (needsHint) WriteHint(penalty);
        if (needsHint && !pnlHint.IsOpen) pnlHint.Show();
        else if (!needsHint && pnlHint.IsOpen) pnlHint.Hide();
        if (count == _shownCount) return;
        _shownCount = count;
        lblPlanned.Text = count < 0 ? "" : LocMan.Format("GAME_TURN_PLANNED", count, Scene.myPlayers.Length);
        lblSubmit.Object.Rect.AnchoredPosition = lblSubmit.Object.Rect.AnchoredPosition with { Y = count < 0 ? 0 : 12 };
    }
}
