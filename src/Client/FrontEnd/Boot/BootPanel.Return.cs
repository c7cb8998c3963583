using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.FrontEnd.Boot;

// Whoever comes from a match has a session already.
public sealed partial class BootPanel
{
    private static void ReturnToFrontEnd(MasterClient session)
    {
        UIManager.Fader.InstaShowLoading();
        // A recorded match had rules of its own.
        session.ServerRules.SetAsDefault();
        var isOnline = GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.InfrastructureNetwork;
        var news = isOnline && session.PlayedMatches.Count > 0 ? CutShort.Explain(session.PlayedMatches.Last) : null;
        var next = ChooseReturn(session);
        UIManager.SwitchToPanel(next);
        LoadingPanel.SingleFrameInit(false);
        UIManager.Fader.Open();
        if (news is not null) UIManager.DialogMgr.ShowMessageBox(news);
    }

    /// <summary>After a match that changed something the user sees what he has won.</summary>
    internal static string ChooseReturn(MasterClient session)
    {
        switch (GameBootstrapper.launchMode)
        {
            case GameBootstrapper.LaunchMode.InfrastructureNetwork when session.PlayedMatches.Count > 0 && !session.HasLiveMatch:
                if (session.PlayedMatches.Last is { Origin: MatchMakingOrigin.Arena, Rewards: not null }) return "post-match";
                session.StopOldMatch();
                session.PlayedMatches.Clear();
                return "play";
            case GameBootstrapper.LaunchMode.LocalPractice when StaticData.introMode && MatchDirector.HasMatch:
                // He may have left the first one.
                if (session.PlayedMatches.ContainsKey("")) session.PlayedMatches.Remove("");
                session.PlayedMatches.Add(IntroMatch.Record(session, MatchDirector.match));
                // Whoever has left the training is no newcomer at the next start, either.
                if (FirstTimePanel.IsFor(session)) session.MarkTutorialComplete();
                return "post-match";
            default:
                return "play";
        }
    }
}
