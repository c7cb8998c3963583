/*
 * Settles finished rounds for one account. Finish looks up the newest unsettled round before the
 * current one, marks it and tells the account; if matches were played, Reward reads the final
 * table, stores the place, moves the account between divisions and gives a pack.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>What a finished round brings: another division, and a pack for the best.</summary>
public sealed class Seasons(GameWorld world)
{
    /// <summary>Settles the account's last round. Who didn't play stays where he is.</summary>
    public void Finish(Account account)
    {
        var last = world.Store.Find<GroupPlace>(
            "SELECT round, division, nr, matches FROM groups WHERE account = @Id AND settled = 0 AND round < @Current ORDER BY round DESC LIMIT 1",
            new { account.Id, world.Rounds.Current });
        if (last is null) return;
        // Older open rounds are closed along with it, and only the newest is rewarded. Since this
        // happens before Reward, a later call finds nothing and can't reward twice.
        world.Store.Execute("UPDATE groups SET settled = 1 WHERE account = @Id AND round < @Current", new { account.Id, world.Rounds.Current });
        world.Events.Tell(account.Id, MessageTypes.GroupStatusUpdate, text: "A new season has started.");
        if (last.Matches > 0) Reward(account, last);
    }

    private void Reward(Account account, GroupPlace place)
    {
        var table = world.Groups.Table(place.Round, place);
        var ordinal = table.Find(score => score.UserId == account.Id)!.Ordinal;
        world.Store.Execute("UPDATE groups SET place = @ordinal WHERE account = @Id AND round = @Round", new { ordinal, account.Id, place.Round });
        var division = world.Ladder.Divisions[place.Division];

        // The move starts from the division in which the round was played. Places count from 1 but
        // the zone indexes from 0, hence ordinal - 1 below.
        account.Division = place.Division;
        // The same two rules by which the game draws its zones.
        if (ordinal - 1 <= Group.GetFirstPromotedIndex(division.PromotionCount, table.Count)) account.Division++;
        else if (ordinal - 1 >= Group.GetFirstRelegatedIndex(division.RelegationCount, table.Count)) account.Division--;
        world.Store.Execute("UPDATE accounts SET division = @Division WHERE id = @Id", new { account.Division, account.Id });

        // Both limits are inclusive; a place outside all of them brings no pack.
        if (division.RewardLimits.Find(limit => limit.MinPosition <= ordinal && ordinal <= limit.MaxPosition) is { } reward)
            world.Packs.GiveSpecial(account.Id, reward.CardPackType, CardPackOriginEnum.GroupReward);
    }
}
