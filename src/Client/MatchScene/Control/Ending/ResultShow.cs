/*
 * Tells how the match ended through the announcer, the crowd's mood and, after a win or a defeat,
 * the stadium. ShowWinner picks between a neutral message and the private win and defeat paths.
 * The texts are set as indefinite, so the banner keeps them and AnnouncerLayout sizes them as a
 * result.
 */
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Crowd;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>How the match went, for the user and for the crowd.</summary>
internal sealed class ResultShow(AnnouncerController announcer, StadiumInfo stadium, AudienceController audience, CrowdMood mood)
{
    public void ShowDraw()
    {
        announcer.SetText(LocMan.Get("GAME_END_DRAW"), true);
        mood.Excite(1);
    }

    /// <param name="winner">0 home, 1 away.</param>
    public void ShowWinner(int winner, UserTeam team)
    {
        // Checked first, so that MyTeamID counts only in ActivePlayerMode. Otherwise the team is
        // named, and neither the mood nor the stands are touched.
        if (!MatchDirector.ActivePlayerMode) announcer.SetText(LocMan.Format("GAME_SPEC_PLAYER_WINS", team.Name), true);
        else if (winner == MatchDirector.MyTeamID) ShowVictory();
        else ShowDefeat();
    }

    private void ShowVictory()
    {
        announcer.SetText(LocMan.Get("GAME_END_YOU_WON"), true);
        mood.Excite(2);
        audience.CheerMix(true, true, 15, 0.3f, AudienceController.STAND_UP_STATE, AudienceController.HANDS_UP_STATE, AudienceController.APPLAUD_STATE, 0.5f, 0.75f);
        stadium.React(stadium.crowdReactionWin);
    }

    private void ShowDefeat()
    {
        announcer.SetText(LocMan.Get("GAME_END_YOU_LOST"), true);
        mood.Excite(0);
        stadium.React(stadium.crowdReactionLose);
    }
}
