using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>What whoever wants to leave a running match is asked: he reads what it costs.</summary>
public static class LeaveQuestion
{
    public static string Text => LocMan.Get(GameBootstrapper.netClient switch
    {
        _ when GameBootstrapper.tutorial => "GAME_LEAVE_TRAINING",
        _ when GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.LocalPractice => "GAME_LEAVE_PRACTICE",
        // Only a match in which a turn was played counts.
        VorizaNetworkClient { State: <= MatchState.TurnStaging, CurrentMatch: null or { TurnID: 0 } } => "GAME_LEAVE_EARLY",
        _ => "GAME_LEAVE_CONFIRM",
    });

    /// <param name="leave">For whoever still wants to.</param>
    public static void Ask(Action leave) => UIManager.DialogMgr.ShowQuestionBox(Text, (_, answer, _, _) =>
    {
        if (answer == DialogManager.DialogResult.Yes) leave();
    });
}
