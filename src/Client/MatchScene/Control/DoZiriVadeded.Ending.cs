using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// How the match ended, for the user and for the crowd.
public sealed partial class DoZiriVadeded
{
    public void ShowEndAnnouncement()
    {
        EngineLog.Info($"End announcement! Shootout mode = {match.PenaltyShootoutMode}, done = {match.PenaltyShootoutDone}");
        var end = Client.EndState;
        if (end is EndStateType.HomeWon or EndStateType.AwayWon) AnnounceWinner(end == EndStateType.HomeWon ? 0 : 1);
        else if (end == EndStateType.Draw) AnnounceDraw();
        gameAudioSource.PlayOnce(sounds.matchOver);
        // Again: the last turn may have been missing from the statistics until now.
        if (!match.PenaltyShootoutMode) ShowStats();
    }

    public void ShowAbortAnnouncement() => announcer.SetText(
        Client.AbortState switch
        {
            AbortReason.HomeTimedOut => LocMan.Format("GAME_USER_TIMED_OUT", homeTeam.Name),
            AbortReason.AwayTimedOut => LocMan.Format("GAME_USER_TIMED_OUT", awayTeam.Name),
            AbortReason.BothTimedOut => LocMan.Get("GAME_BOTH_PLAYERS_TIMED_OUT"),
            AbortReason.HomeDisconnected => LocMan.Format("GAME_USER_DISCONNECTED", homeTeam.Name),
            AbortReason.AwayDisconnected => LocMan.Format("GAME_USER_DISCONNECTED", awayTeam.Name),
            AbortReason.HomeInvalidTurn => LocMan.Format("GAME_USER_SENT_INVALID_TURN", homeTeam.Name),
            AbortReason.AwayInvalidTurn => LocMan.Format("GAME_USER_SENT_INVALID_TURN", awayTeam.Name),
            AbortReason.InternalError => LocMan.Get("GAME_INTERNAL_SERVER_ERROR"),
            _ => LocMan.Get("GAME_UNKNOWN_ERROR"),
        }, true);

    private void AnnounceWinner(int winner)
    {
        if (!ActivePlayerMode) Announce(LocMan.Format("GAME_SPEC_PLAYER_WINS", (winner == 0 ? homeTeam : awayTeam).Name));
        else if (winner == MyTeamID)
        {
            Announce(LocMan.Get("GAME_END_YOU_WON"));
            winnerConfetti.Object.SetActive(true);
            Excite(2);
            audienceController.CheerMix(true, true, 15, 0.3f, 3, 2, 1, 0.5f, 0.75f);
            stadiumInfo.React(stadiumInfo.crowdReactionWin);
        }
        else
        {
            Announce(LocMan.Get("GAME_END_YOU_LOST"));
            Excite(0);
            stadiumInfo.React(stadiumInfo.crowdReactionLose);
        }
        AnimationSetup.ShowMoods(this, winner);
    }

    private void AnnounceDraw()
    {
        Announce(LocMan.Get("GAME_END_DRAW"));
        Excite(1);
        if (!IsOnline || SpectatorMode) return;
        if (opponentShootoutAnswer == Answer.Unknown) shootoutConfirmation.Show();
        else if (opponentShootoutAnswer == Answer.No) OfferRematch();
    }

    private void Announce(string text)
    {
        UpdateSemaphores();
        announcer.SetText(text, true);
    }

    private void Excite(int level)
    {
        var before = audienceExcitement;
        audienceExcitement = level;
        applyAudienceExcitement(before);
    }
}
