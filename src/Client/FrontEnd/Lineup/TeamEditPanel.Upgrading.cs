/*
 * Sends the selected player's upgrade to the session and, when the reply reports success, redraws
 * him on the pitch, his card and the line-up; a failed reply only brings up a message.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Lineup;

public sealed partial class TeamEditPanel
{
    /// <summary>No price and no question: the answer tells what came of it.</summary>
    public void OnUpgrade()
    {
        if (activePlayer is not { } player) return;
        Session.UpgradePlayer(player, UIManager.DialogMgr.AwaitReply(LocMan.Get("LINEUP_UPGRADING"), response =>
        {
            if (response.success) ShowUpgrade();
            else UIManager.DialogMgr.ShowMessageBox(ErrorText.ExplainOr(LocMan.Get("LINEUP_UPGRADE_FAIL"), response.message));
        }));
    }

    private void ShowUpgrade()
    {
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LINEUP_UPGRADE_OK"), LocMan.Get("LINEUP_UPGRADE_CONFIRM"));
        // Read anew when the reply comes, not carried over from the request: if nobody is selected
        // by then, only the line-up is refreshed.
        if (activePlayer is { } player)
        {
            UpdatePlayer(player, texture: true, model: true);
            infoController.SetPlayer(player, Need(myTeam), Need(myFormation));
        }
        RefreshLineup();
    }
}
