/*
 * Turns a stored League into the records that the client reads: a short one for lists and a whole
 * one for a single league. The stored row gives names, times and fees, while free places, pot,
 * prizes, winners and who is online are worked out from the world on each call. Nothing is cached
 * here, so a record shows the moment at which it was built.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Leagues;

/// <summary>Shows leagues as the client knows them.</summary>
public sealed class LeagueRecords(GameWorld world)
{
    /// <summary>
    /// Play opens the moment registration closes, so RegistrationTo fills two fields. The passcode
    /// itself stays here; the client learns only whether there is one.
    /// </summary>
    public List<SimplePrivateLeague> Summaries(List<League> leagues) => leagues.ConvertAll(league => new SimplePrivateLeague
    {
        Id = league.Id,
        LeagueName = league.Name,
        Description = league.Texts,
        LeagueLogoUrl = "",
        Protected = league.Passcode != "",
        MaxPlayers = league.Players,
        AvailablePlaces = world.LeagueRegister.CountFreePlaces(league),
        RegistrationAvailableFrom = league.RegistrationFrom.ToUtc(),
        RegistrationAvailableTo = league.RegistrationTo.ToUtc(),
        OpenedFrom = league.RegistrationTo.ToUtc(),
        OpenedTo = league.EndsAt.ToUtc(),
    });

    /// <summary>
    /// A league without a creator belongs to the house: it shows the host's name with an empty user
    /// id, and its matches show coins for a win. Leagues of users show 0 there. The pot comes from
    /// LeaguePrizes, not from the row, because bots' fees are added in users' leagues: with 1000 in
    /// the row, a fee of 200, two bots and BotFees of 300, it is 1000 + min(300, 400) = 1300.
    /// </summary>
    public VorizaPrivateLeague Whole(League league)
    {
        var (shares, data) = (new LeagueShares(league.Cut), world.Data.League);
        var members = world.LeagueTables.Members(league);
        // Place is 0 until the league is settled, so a running league has no winners. ToDictionary
        // throws if two members share a place, so places 1 to 3 must be unique.
        var winners = members.Where(member => member.Place is >= 1 and <= 3).ToDictionary(member => member.Place);
        return new()
        {
            Id = league.Id,
            LeagueName = league.Name,
            Description = league.Texts,
            CreatedBy = league.Creator is null ? new() { UserID = "", Username = data.Host, Name = data.Host, LastName = "" } : User(league.Creator),
            CreatedAt = league.RegistrationFrom.ToUtc(),
            LeagueLogoUrl = "", LeagueBannerUrl = "", LeagueRewardsBanner = "",
            // Who knows it doesn't need it, and nobody else shall see it.
            RegistrationToken = "",
            RegistrationTerms = [],
            RegistrationAvailableFrom = league.RegistrationFrom.ToUtc(),
            RegistrationAvailableTo = league.RegistrationTo.ToUtc(),
            RegistrationDurationMs = league.RegistrationTo - league.RegistrationFrom,
            OpenedFrom = league.RegistrationTo.ToUtc(),
            OpenedTo = league.EndsAt.ToUtc(),
            LeagueDurationMs = league.EndsAt - league.RegistrationTo,
            RemainingTimeMs = Math.Max(0, league.EndsAt - world.Now),
            IsFinished = league.Settled,
            ParticipationFee = [VorizaMoneyValue.MakeCoins(league.Fee)],
            MaxPlayers = league.Players,
            AvailablePlaces = world.LeagueRegister.CountFreePlaces(league),
            WinnerMoneyRewards = [VorizaMoneyValue.MakeCoins(world.LeaguePrizes.Pot(league))],
            FirstPlaceRewardsPercentage = shares.First,
            SecondPlaceRewardsPercentage = shares.Second,
            ThirdPlaceRewardsPercentage = shares.Third,
            OrganizerProfitPercentage = league.Cut,
            FirstPlaceItemRewards = [world.LeaguePrizes.Stickers(league, 1)],
            SecondPlaceItemRewards = [world.LeaguePrizes.Stickers(league, 2)],
            ThirdPlaceItemRewards = [world.LeaguePrizes.Stickers(league, 3)],
            WinnerFirst = Winner(1), WinnerSecond = Winner(2), WinnerThird = Winner(3),
            RewardsCollectedFirst = HasCollected(1), RewardsCollectedSecond = HasCollected(2), RewardsCollectedThird = HasCollected(3),
            MaxMatchRewardsPerUser = data.PaidWins,
            MaxMatchesWithSameUser = data.MatchesAgainstOne,
            OnlineUsers = members.Count(member => world.Presence.IsOnline(world.Accounts.Get(member.Account))),
            Stadium = Stadium(league),
            QueueId = "", HomeOriginId = league.Id, AwayOriginId = league.Id,
            Origin = MatchMakingOrigin.PrivateLeague,
            MatchPrice = [],
            MatchMoneyRewards = [VorizaMoneyValue.MakeCoins(league.Creator is null ? data.WinCoins : 0)],
            MatchItemRewards = [],
            BotType = BotType.Normal,
        };

        // Gives null for a place that nobody holds, such as the third in a league of two.
        SimpleUser? Winner(int place) => winners.TryGetValue(place, out var member) ? User(member.Account) : null;
        // Settling marks the prizes of bots, and of a member who was alone, as collected too, so
        // true doesn't prove that somebody has fetched one.
        bool HasCollected(int place) => winners.TryGetValue(place, out var member) && member.Collected;
    }

    /// <summary>All matches of a league are played in one stadium.</summary>
    public string Stadium(League league) => world.Ladder.Arenas[(int)(world.Ladder.Arenas.Count * world.Dice.Roll("league stadium", league.Number))].Stadium;

    private SimpleUser User(string account) => world.Accounts.Summary(world.Accounts.Get(account));
}
