/*
 * Finishes the pending save and, if Finish returns true, logs the line-up: the kinds in the first
 * five slots, numbered from 1, and the places of the middle three.
 */
namespace Zendria.Client.FrontEnd.Lineup;

public sealed partial class TeamEditPanel
{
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
            if (slot is >= 1 and <= 3) report[$"team.player{slot + 1}.pos"] = spot.X + spot.Y * Need(myRules).FieldWidth;
        }
        return report;
    }
}
