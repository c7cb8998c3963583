/*
 * Turns players' orders into JSON and takes a submitted set of orders back in. A submission is
 * applied entry by entry to the live players while their former orders are collected, then checked
 * for validity and cost. Unless both steps succeed, the collected orders are applied again, and
 * that also happens when an exception passes through.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    public JArray SerializeActionsToJSON(bool doHome, bool doAway)
    {
        var wanted = AllPlayers.Where(player => player.MatchTeamID == 0 ? doHome : doAway);
        return new JArray(wanted.Select(player => new JObject
        {
            ["mid"] = player.MatchCode.ToString(),
            ["action"] = player.SerializeAction(),
        }));
    }

    /// <summary>Takes a submission over as a whole. If any of it is refused, everybody keeps his old orders.</summary>
    public bool DeserializeActionsFromJSON(JArray array, bool allowHome, bool allowAway)
    {
        var oldOrders = new Dictionary<PlayerInstance, PlayerAction>();
        var accepted = false;
        try
        {
            // The check runs after the whole array is applied, because it reads the new orders
            // from the players themselves. An empty array passes and changes nothing.
            accepted = ApplySubmission(array, allowHome, allowAway, oldOrders) && AreAffordableAndValid(oldOrders.Keys);
            return accepted;
        }
        finally
        {
            if (!accepted)
                Restore(oldOrders);
        }
    }

    private static void Restore(Dictionary<PlayerInstance, PlayerAction> orders)
    {
        foreach (var (player, action) in orders)
            player.ApplyAction(action);
    }

    private bool ApplySubmission(
        JArray array, bool allowHome, bool allowAway, Dictionary<PlayerInstance, PlayerAction> oldOrders)
    {
        foreach (var element in array)
        {
            if (element is not JObject entry
                || !entry.HasKey("mid")
                || entry["action"] is not JObject order
                || GetPlayerByMatchCode(entry.StrValue("mid")) is not { } player
                || !(player.MatchTeamID == 0 ? allowHome : allowAway))
            {
                return false;
            }

            var action = new PlayerAction(order);
            // Recorded before the new order is applied, so Restore has something to go back to. A
            // player named twice makes Add throw here, before his second order is applied, and the
            // first recording is what gets restored.
            oldOrders.Add(player, new PlayerAction(player.Action));
            player.ApplyAction(action);
        }

        return true;
    }

    private bool AreAffordableAndValid(IEnumerable<PlayerInstance> players)
    {
        Span<int> costs = [0, 0];
        foreach (var player in players)
        {
            if (!IsActionValid(player))
                return false;

            // A turn asks for the points whether power-ups are enabled or not.
            costs[player.MatchTeamID] += player.Action.Powerup.Cost;
            // The sum runs per side: with 5 points, two power-ups of 3 pass at 3 and fail at 6.
            if (costs[player.MatchTeamID] > _powerupPts[player.MatchTeamID])
                return false;
        }

        return true;
    }
}
