/*
 * Decides in each frame which hint hangs over the bar, whether the next player is offered, and
 * what count the action button shows. OnFrame calls Guide after ShowButton, which matters:
 * IsPlanning reads the spinner that ShowButton has just set. Guide asks PenaltyHint and
 * IsHintFree, has WriteHint fill the panel before it opens, and touches the count only when it
 * differs from _shownCount.
 */
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Paths;

namespace Zendria.Client.MatchScene.Control.Planning;

// What to do now: a hint as long as nothing is planned, then how many players have their orders.
public sealed partial class TurnPanelController
{
    /// <summary>
    /// Has to stay above s_firstHint, which copies it: static initializers run in the order of the
    /// text.
    /// </summary>
    private static readonly TextStyle s_planHint = Theme.Texts.Caption with { Size = 24 };

    // The clock runs already, and a newcomer's eyes are on the pitch.
    private static readonly TextStyle s_firstHint = s_planHint with { Size = 28, Color = Theme.Colors.Sun };

    private static readonly TextStyle s_penaltyHint = Theme.Texts.Caption with { Size = 36 };

    private static readonly Vector2 s_hintSize = new(540, 60), s_wideHintSize = new(338, 84);

    // In a tall window it stands beside the stickers' button. In a wide one it is where the panels of a chosen player come.
    private static readonly Vector2
        s_tallHint = new(44, TurnPanelLayout.StripBottom + 38),
        s_wideHint = new(-(TurnBar.Width + s_wideHintSize.X) / 2, TurnPanelLayout.Edge + TurnPanelLayout.Height / 2);

    /// <summary>
    /// Starts at -1, the count Guide uses for "not planning", so the labels stay as they were built
    /// until planning begins.
    /// </summary>
    private int _shownCount = -1;

    private bool IsPlanning => !submitSpinner.IsSpinning && IsAsked && !MatchDirector.match.PenaltyMode;

    private static bool IsAsked =>
        MatchDirector.State == MatchState.TurnStaging && MatchDirector.ActivePlayerMode && !MatchDirector.SubmittedThisTurn;

    private static bool TakesPenalty => MatchDirector.match is { PenaltyMode: true, PenaltyTeam: var team } && team == MatchDirector.MyTeamID;

    private static string? PenaltyHint() =>
        !IsAsked || !MatchDirector.match.PenaltyMode ? null : TakesPenalty ? "GAME_PENALTY_CHOOSE_SHOT" : "GAME_PENALTY_CHOOSE_DIVE";

    // Whoever stands there is to be seen and tapped.
    private bool IsHintFree()
    {
        // Only the tall place can cover a figure, and without a camera there is nothing to
        // compare.
        if (App.Graphics.IsWide || Scene.currentCamera is not { } camera) return true;
        var canvas = Scene.myCanvas;
        // s_tallHint is the hint's middle, measured from the middle of the bottom edge. On a
        // canvas 1080 wide the corner is (44 + 540 - 270, 152 - 30) = (314, 122).
        var corner = s_tallHint + new Vector2(canvas.Size.X / 2, 0) - s_hintSize / 2;
        var hint = new Rect(corner * canvas.ScaleFactor, s_hintSize * canvas.ScaleFactor);
        return !Scene.Views.Any(view => hint.Overlaps(camera.SeeFigure(view.Feet)));
    }

    private void WriteHint(string? penalty)
    {
        lblHint.Text = penalty == null ? PlanHint.Choose(App.Graphics.IsWide) : LocMan.Get(penalty);
        lblHint.Style = penalty != null ? s_penaltyHint : MatchDirector.match.TurnID == 0 ? s_firstHint : s_planHint;
        (pnlHint.Object.Rect.AnchoredPosition, pnlHint.Object.Rect.SizeDelta) =
            App.Graphics.IsWide ? (s_wideHint, s_wideHintSize) : (s_tallHint, penalty == null ? s_hintSize : new Vector2(540, 84));
    }

    private void Guide()
    {
        var count = IsPlanning ? Scene.myPlayers.Count(PlannedOrder.IsGivenTo) : -1;
        var penalty = PenaltyHint();
        // IsHintFree comes last because it looks at the figures on the pitch, which is needless
        // once another condition has failed.
        var isLost = count >= 0 && PlanHint.IsNeeded(count) && playerSelection.NoSelection && !Scene.TutorialActive && IsHintFree();
        var needsHint = (penalty != null || isLost) && !Scene.emoteSender.emoticonsPanel.IsShown;
        // Written again in each frame while needed, so that it follows a turned window or a
        // penalty.
        if (needsHint) WriteHint(penalty);
        if (needsHint && !pnlHint.IsOpen) pnlHint.Show();
        else if (!needsHint && pnlHint.IsOpen) pnlHint.Hide();
        OfferNext(IsAsked && penalty == null);
        if (count == _shownCount) return;
        _shownCount = count;
        lblPlanned.Text = count < 0 ? "" : LocMan.Format("GAME_TURN_PLANNED", count, Scene.myPlayers.Length);
        // Moves the button's text up by 12 to make room for the count below, and back to the
        // middle without one.
        lblSubmit.Object.Rect.AnchoredPosition = lblSubmit.Object.Rect.AnchoredPosition with { Y = count < 0 ? 0 : 12 };
    }

    private void OfferNext(bool offered)
    {
        if (offered == btnNextPlayer.IsOpen) return;
        if (offered) btnNextPlayer.Show();
        else btnNextPlayer.Hide();
    }
}
