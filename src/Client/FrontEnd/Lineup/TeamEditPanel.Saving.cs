/*
 * Upgrades the active player through the session, and closes a save with a report of the line-up.
 * An upgrade changes the view, the card and the strip after a successful answer; a failed one just
 * shows a message.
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
        if (activePlayer is { } player)
        {
            // On the pitch his view is reloaded; for somebody from the bench no view matches, and
            // the card and the strip alone change.
            UpdatePlayer(player, texture: true, model: true);
            infoController.SetPlayer(player, Need(myTeam), Need(myFormation));
        }
        RefreshLineup();
    }

    private void Save()
    {
        if (Saver.Finish()) Qovlytics.Log(QAEv.LineupEdited, Report());
    }

    private Dictionary<string, object> Report()
    {
        var report = new Dictionary<string, object> { ["client.userId"] = Session.UserID };
        for (var slot = 0; slot < 5; slot++)
        {
            if (myFormation?.GetPlayerPosition(slot) is not { Player: { } player } spot) continue;
            report[$"team.player{slot + 1}.type"] = player.Type.ID;
            // Tiles are numbered row by row: with a width of 9, X 4 and Y 2 give 4 + 2 * 9 = 22.
            if (slot is >= 1 and <= 3) report[$"team.player{slot + 1}.pos"] = spot.X + spot.Y * Need(myRules).FieldWidth;
        }
        return report;
    }
}
