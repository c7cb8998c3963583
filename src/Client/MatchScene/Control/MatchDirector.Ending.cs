/*
 * Announces how the match ended and handles each way out of it. The announcements read the
 * client's end or abort state and leave the show to ResultShow. OnManualLeave asks the client to
 * leave and lets the scene follow later, while OnLeaveGame stops the client and closes the curtain
 * at once. Both go through Depart first, which marks the loss of the connection as expected and
 * sends the analytics.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Analytics;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// How the match ended, for the user and for the crowd.
public sealed partial class MatchDirector
{
    private ResultShow Result => field ??= new(announcer, stadiumInfo, audienceController, Crowd);

    public void ShowEndAnnouncement()
    {
        EngineLog.Info($"End announcement! Shootout mode = {match.PenaltyShootoutMode}, done = {match.PenaltyShootoutDone}");
        var end = Client.EndState;
        // Winners are team indices: 0 for home, 1 for away. An end state that is neither a win nor
        // a draw gets no text, but the final sound is played all the same.
        if (end is EndStateType.HomeWon or EndStateType.AwayWon) AnnounceWinner(end == EndStateType.HomeWon ? 0 : 1);
        else if (end == EndStateType.Draw) AnnounceDraw();
        gameAudioSource.PlayOnce(sounds.matchOver);
        // Again: the last turn may have been missing from the statistics until now.
        if (!match.PenaltyShootoutMode) ShowStats();
    }

    public void ShowAbortAnnouncement() => announcer.SetText(AbortTexts.Explain(Client.AbortState, match), true);

    private void AnnounceWinner(int winner)
    {
        UpdateSemaphores();
        Result.ShowWinner(winner, winner == 0 ? homeTeam : awayTeam);
        Celebrations.ShowMoods(this, winner);
    }

    private void AnnounceDraw()
    {
        // Brought up to date before the result is shown beside them.
        UpdateSemaphores();
        Result.ShowDraw();
        // There must be another side to agree with, and a spectator has no say.
        if (IsOnline && !SpectatorMode) Prompts.Ask(Client);
    }

    // Every way out ends behind the closed curtain.

    private MatchExit Exit => field ??= new(App);

    private MatchAnalytics Analytics => field ??= new(App.Clock);

    public void PushMatchStartAnalytics() => MatchAnalytics.PushStart(netClient);

    public void PushMatchEndAnalytics() => Analytics.PushEnd(netClient);

    public void PushMatchAbortedAnalytics() => Analytics.PushAborted(netClient);

    /// <summary>The menu's way out. The match is told first; the scene ends when that is through.</summary>
    public void OnManualLeave()
    {
        // Stands before the check, so it counts even if the curtain is moving and the rest is
        // skipped.
        Deadline.BringForward(0);
        if (UIManager.Fader.IsAnimating) return;
        // Before the client is told, so that a connection lost in answer to it is already expected
        // and brings up no message.
        Depart();
        netClient?.InitiateLeave();
        menuShutter.Hide();
    }

    public void OnWaitingLeave() => OnLeaveGame();

    /// <summary>Leaves at once.</summary>
    public void OnLeaveGame()
    {
        // Before the client is stopped, because Depart still reads its state and passes it to the
        // analytics.
        Depart();
        Exit.StopClient();
        Exit.FadeOut();
    }

    public void SwitchToFrontEnd(object? data) => Exit.ShowFrontEnd();

    public void TerminateApp(object? data) => Exit.Quit();

    private MatchPause Pause => field ??= new(App.Clock);

    protected override void OnAppPause(bool paused) => Pause.Follow(paused);

    private void Depart()
    {
        (_expectConnectionLoss, _active) = (true, false);
        // Without a client this is true as well: only a match that has reached MatchOver counts as
        // not interrupted.
        GameBootstrapper.lastInterrupted = netClient is not { State: MatchState.MatchOver };
        // An aborted match is reported as such; everything else, even with no client, as an end.
        if (netClient is { State: MatchState.MatchAborted }) PushMatchAbortedAnalytics();
        else PushMatchEndAnalytics();
    }
}
