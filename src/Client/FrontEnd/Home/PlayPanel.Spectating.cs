using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Home;

public sealed partial class PlayPanel
{
    /// <summary>For the rows of matches that are being played.</summary>
    public static void NotifyMIPClick(MatchInProgress match) =>
        UIManager.DialogMgr.ShowQuestionBox(
            LocMan.Format("PLAY_SPECTATE_NOW_QUESTION", match.homePlayer?.Username ?? "", match.awayPlayer?.Username ?? ""),
            LocMan.Get("DLG_YES"), LocMan.Get("DLG_NO"), SpectateResponseHandler, forwardedData: match);

    private static void SpectateResponseHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.Yes || forwardedData is not MatchInProgress match) return;
        UIManager.DialogMgr.CancelAll();
        UIManager.DialogMgr.ShowSpinnerBox(LocMan.Get("PLAY_JOINING_MATCH"));
        Session.StartSpectatingMatchClient(match.matchGID);
    }

    /// <summary>How far the way to the next level is behind the user; above 1 beyond it.</summary>
    public static float calcXPFactor(long xp, int level)
    {
        var start = GameRules.ExperienceForLevel(level);
        return (float)(xp - start) / (GameRules.ExperienceForLevel(level + 1) - start);
    }
}
