/*
 * Logs what both kits look like, one event for the players' set and one for the goalkeeper's, but
 * only when Saver.Finish() returns true and a session exists.
 */
namespace Zendria.Client.FrontEnd.Kits;

public sealed partial class KitEditPanel
{
    private void Save()
    {
        if (!Saver.Finish() || Session is not { } session) return;
        var look = session.TeamManager.Team.Customization;
        Qovlytics.Log(QAEv.PlayerKitEdited, Describe("kit.player.", s_sets[0]));
        Qovlytics.Log(QAEv.GoalkeeperKitEdited, Describe("kit.keeper.", s_sets[1]));

        OrderedDictionary<string, object> Describe(string prefix, string set)
        {
            var report = new OrderedDictionary<string, object> { ["client.userId"] = session.UserID };
            foreach (var part in KitPart.All)
            {
                // A missing look or slot leaves this null. Its keys are still added, with empty
                // texts, so every report has the same keys.
                var slot = look?.getSlotData(part.Slot, set);
                // Relies on each slot beginning with "jersey-": "jersey-shirt" becomes
                // "kit.player.shirt".
                var key = prefix + part.Slot["jersey-".Length..];
                report.Add(key + ".id", slot?.ChosenNodeTag ?? "");
                report.Add(key + ".col0", slot?.getColorTag("primary") ?? "");
                if (part == KitPart.Shirt) report.Add(key + ".col1", slot?.getColorTag("secondary") ?? "");
            }
            return report;
        }
    }
}
