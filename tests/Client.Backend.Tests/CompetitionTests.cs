/*
 * Checks leagues, the world ranking, seasons and the wallet through client sessions on a live
 * backend. What would take hours of play is written straight into the database, and the client
 * then has to ask for it, since such a change sends no news by itself. The constructor gives the
 * accounts a known sum, and AwaitCoins is how the tests wait until a wallet shows what they
 * expect.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Tests;

public sealed class CompetitionTests : IDisposable
{
    private const int Rich = 10_000;

    private readonly LiveFixture _live = new();

    public CompetitionTests()
    {
        // Reaches only the accounts that exist now. A guest added later has his own starting
        // coins, so tests read his wallet first.
        _live.Backend.Change("UPDATE accounts SET coins = @Rich", ("@Rich", Rich));
        Me.RequestWalletReload();
        AwaitCoins(Me, Rich);
    }

    private MasterClient Me => _live.Session;

    public void Dispose() => _live.Dispose();

    [Fact]
    public void A_league_is_opened_joined_and_won()
    {
        var wish = new VorizaPrivateLeague
        {
            LeagueName = "Rainy Sunday Cup", RegistrationToken = "umbrella", MaxPlayers = 5, ParticipationFee = [VorizaMoneyValue.MakeCoins(100)],
            RegistrationDurationMs = 60_000, LeagueDurationMs = 3_600_000,
        };
        Assert.True(_live.Ask(handler => Me.CreateLeague(wish, handler)).success);
        var league = Me.PrivateLeagues.MyLeagues.Last.Id;
        Assert.True(Me.PrivateLeagues.PrivateLeagues[league].Protected);
        // The founder pays the price of the league, which depends on the whole wish and not only
        // on the fee.
        AwaitCoins(Me, Rich - LeaguePrice.CalculateLeaguePrice(wish));

        var other = _live.AddGuest();
        _live.Ask(handler => other.RequestPrivateLeaguesReload(handler));
        Assert.True(other.PrivateLeagues.PrivateLeagues[league].Protected);
        var coins = other.Wallet.Soft;
        // A wrong token must neither let him in nor cost anything. That the wallet ends at exactly
        // 100 less shows that only the second try was paid.
        Assert.False(_live.Ask(handler => other.JoinLeague(league, "sunshine", handler)).success);
        Assert.False(other.PrivateLeagues.IsUserIn(league));
        Assert.True(_live.Ask(handler => other.JoinLeague(league, "umbrella", handler)).success);
        Assert.True(other.PrivateLeagues.IsUserIn(league));
        AwaitCoins(other, coins - 100);

        // Moves the end of registration and of play into the past, so that the league is over
        // without waiting its minute and hour.
        _live.Backend.Change("UPDATE leagues SET registration_to = 1, ends_at = registration_from + 2 WHERE id = @league", ("@league", league));
        // Puts Me ahead of the other member, so that he comes first in the table and has a prize
        // to collect.
        _live.Backend.Change("UPDATE league_members SET points = 99 WHERE account = @me", ("@me", Me.UserID));
        Assert.Equal(Me.UserID, ((List<VorizaUserScore>)_live.Ask(handler => Me.GetLeagueScoreboard(league, handler)).responseData!)[0].UserId);
        Assert.True(((VorizaPrivateLeague)_live.Ask(handler => Me.GetLeague(league, handler)).responseData!).IsFinished);
        // Read again just before collecting, because the price of the league has changed the sum
        // since the start.
        coins = Me.Wallet.Soft;
        var rewards = (CollectLeagueRewards.Rewards)_live.Ask(handler => Me.CollectLeagueRewards(league, handler)).responseData!;
        Assert.Equal(coins + (int)VorizaMoneyValue.GetCoinCount(rewards.money), Me.Wallet.Soft);
        Assert.Equal(rewards.items[0].Count, Me.Inventory[rewards.items[0].ItemId].Count);
        // Rewards are paid once; a second try fails, but leaving the league still works
        // afterwards.
        Assert.False(_live.Ask(handler => Me.CollectLeagueRewards(league, handler)).success);
        Assert.True(_live.Ask(handler => Me.LeaveLeague(league, handler)).success);
        Assert.False(Me.PrivateLeagues.IsUserIn(league));
    }

    [Fact]
    public void The_user_stands_last_in_a_table_that_he_isnt_good_enough_for()
    {
        _live.TakeEvents();
        _live.Ask(handler => Me.RequestScoreboardReload(handler));
        Assert.Equal([MasterClient.ClientEventType.ScoreboardReload], _live.TakeEvents());
        Assert.Equal((Me.UserID, Me.Metagame.MyGlobalOrdinal), (Me.Scoreboard[^1].UserId, Me.Scoreboard[^1].Ordinal));
        // His row is added below the best ones. Were he simply the next of them, his place would
        // equal the number of rows; a greater one shows that others between are left out.
        Assert.True(Me.Metagame.MyGlobalOrdinal > Me.Scoreboard.Count);
        _live.Backend.Change("UPDATE accounts SET rating = 9999 WHERE id = @me", ("@me", Me.UserID));
        _live.Ask(handler => Me.RequestScoreboardReload(handler));
        // Such a rating beats the bots as well: TopBots keeps the best rating of the day as first
        // seen, so they don't rise along with him.
        Assert.Equal(1, Me.Metagame.MyGlobalOrdinal);
    }

    [Fact]
    public void A_season_that_was_won_leads_up_and_brings_a_pack()
    {
        var (before, packs) = (Me.MyGroup!.Id, Me.CardSlots.SpecialCardPacks.Count);
        // Setting the round back by one makes this a season that is over, and the coins make him
        // its winner. The refresh below then has to settle it.
        _live.Backend.Change("UPDATE groups SET round = round - 1, coins = 99999, matches = 9 WHERE account = @me", ("@me", Me.UserID));
        _live.TakeEvents();
        Assert.True(_live.Ask(handler => Me.RefreshGroup(handler)).success);
        Assert.Contains(MasterClient.ClientEventType.GroupChanged, _live.TakeEvents());
        Assert.Equal((1, before), (Me.MyDivision?.Id, Me.MyAccount!.PreviousGroupId));
        // Awaited rather than checked at once, since the pack may reach the client after the
        // answer about the group.
        _live.Await(() => Me.CardSlots.SpecialCardPacks.Count == packs + 1);
    }

    [Fact]
    public void News_that_were_written_while_the_clock_was_ahead_hold_no_money_back()
    {
        // The time is in milliseconds and lies decades ahead. A client that took it for the age of
        // its wallet would drop every later answer as outdated.
        _live.Backend.Change("INSERT INTO events (account, type, text, sent_at) VALUES (@me, 'group-status-update', '', 4000000000000)", ("@me", Me.UserID));
        _live.Listen(Me);
        Assert.Contains(MasterClient.ClientEventType.GroupStatusUpdate, _live.TakeEvents());
        // Lets a wallet reload that the news may have started come to its end, so that the 5 coins
        // have to arrive through the reload asked for below.
        _live.Wait(1);
        _live.Await(() => !Me.Requests.IsRequestPending(RequestTypes.WalletReload));
        _live.Backend.Change("UPDATE accounts SET coins = 5");
        Me.RequestWalletReload();
        AwaitCoins(Me, 5);
    }

    private void AwaitCoins(MasterClient session, int coins) => _live.Await(() => session.Wallet.Soft == coins);
}
