using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control.Planning;

public sealed partial class TurnPanelController
{
    private static readonly Color s_soon = Theme.Colors.Sun;
    private static readonly Color s_now = Color.Hex(0xFF4A3D);

    // Flat, so that nobody tries to press it.
    private static readonly ButtonStyle s_waiting = new(Theme.Panels.Glass, Theme.Panels.Glass);

    // To be noticed by whoever looks at the pitch.
    private static readonly ButtonStyle s_question = new(Theme.Colors.Sun, Theme.Colors.SunDeep);

    // Seconds that a press on the button may still have been meant for what it said before. Nobody leaves before he has seen
    // how the match went, and what he is asked.
    private const float EndSurprise = 2, QuestionSurprise = 4;

    private int _lastSpectatorsCount;

    protected override void OnFrame()
    {
        if (MatchDirector.netClient is not { } client) return;
        if (client.SpectatorsCount != _lastSpectatorsCount) ShowSpectators(client.SpectatorsCount);
        ShowQuestion();
        ShowButton(client.CurrentStateStatus);
        Guide();
        if (lblTurnTime.IsRunning && HasCountdown(client.State)) CountDown(client.StateTimeRemaining);
    }

    private static bool IsAskedAfterMatch => Scene.shootoutConfirmation.IsOpen || Scene.rematchConfirmation.IsOpen;

    private static bool HasCountdown(MatchState state) => state is
        MatchState.Intro or MatchState.TurnStaging or MatchState.PostGoal or MatchState.MatchOver or MatchState.MatchAborted;

    private void ShowSpectators(int count)
    {
        (_lastSpectatorsCount, lblSpectatorsCount.Text) = (count, $"{count}");
        if (count > 0) spectatorsPanel.Show();
        else spectatorsPanel.Hide();
    }

    private void ShowButton(GenericNetworkClient.StateStatus status)
    {
        var waits = MatchDirector.SubmittedThisTurn || MatchDirector.State == MatchState.TurnPlayback || OnlyWatches && !HasLostBall;
        submitShield.Length = ChooseSurprise();
        busyAnswer.Enabled = waits || submitShield.IsUp;
        // After the match a question has the green button, and this one is just the way out.
        submitButton.Style = waits || submitShield.IsUp ? s_waiting : _asks ? s_question : IsAskedAfterMatch ? Theme.Buttons.Normal : Theme.Buttons.Play;
        submitSpinner.spinSpeed = status switch
        {
            GenericNetworkClient.StateStatus.ResponseSent => 1000,
            GenericNetworkClient.StateStatus.ResponseConfirmed => 100,
            _ => 200,
        };
        lblWaiting.Text = waits ? LocMan.Get(ReasonToWait(MatchDirector.State, status)) : "";
        // Comes when the other text has all but gone: they stand on the same place.
        lblWaiting.Color = Color.White.WithAlpha(Math.Max(1 - 4 * lblSubmit.Color.A, 0));
        if (waits == submitSpinner.IsSpinning) return;
        if (waits) submitSpinner.StartSpinning();
        else submitSpinner.StopSpinning();
    }

    private static float ChooseSurprise() => MatchDirector.State switch
    {
        >= MatchState.MatchOver => Scene.shootoutConfirmation.IsOpen ? QuestionSurprise : EndSurprise,
        // Or nobody learns how the goal fell.
        MatchState.Intro or MatchState.PostGoal => EndSurprise,
        // Choosing a spot shoots at once. Without one, only the end of the time does, right at the goalkeeper.
        _ when IsAsked && TakesPenalty && !HasOrders => float.PositiveInfinity,
        _ => 0,
    };

    // Who is through with a state waits for the opponent, who may have gone for good.
    private static string ReasonToWait(MatchState state, GenericNetworkClient.StateStatus status) => state switch
    {
        MatchState.TurnStaging when OnlyWatches => "GAME_SPEC_TURN_WAIT",
        _ when OnlyWatches => "GAME_TURN_WATCH",
        MatchState.TurnStaging when MatchDirector.netClient is { StateTimeRemaining: > 0 } => "GAME_TURN_WAIT",
        MatchState.TurnPlayback when status == GenericNetworkClient.StateStatus.WaitingForMyResponse => "GAME_TURN_WATCH",
        _ when status == GenericNetworkClient.StateStatus.ResponseConfirmed && state < MatchState.MatchOver => "GAME_WAITING",
        _ => "GAME_TURN_MOMENT",
    };

    private void CountDown(int seconds)
    {
        lblTurnTime.Text = $"{seconds}";
        if (seconds == 0)
        {
            pnlTurnTime.Hide();
            return;
        }
        var isUrgent = !OnlyWatches && !MatchDirector.SubmittedThisTurn
            && (MatchDirector.State == MatchState.TurnStaging || Scene.shootoutConfirmation.IsShown);
        var color = !isUrgent || seconds > 10 ? Color.White : seconds > 5 ? s_soon : s_now;
        if (color == s_now && lblTurnTime.Color != s_now) Alarm();
        lblTurnTime.Color = color;
        if (turnTimeGlow.Animating != (color == s_now)) turnTimeGlow.Animating = color == s_now;
    }

    private void Alarm()
    {
        Scene.gameAudioSource.PlayOnce(sndTurnNearEnd);
        turnTimeGlow.Object.GetComponent<Image>()?.Color = s_now;
    }
}
