/*
 * Covers private leagues from the list to the prizes: joining, leaving, creating, claiming, and
 * when the game asks again for what it knows. Each test builds its own LeagueFixture and disposes
 * of it at the end, which also fails the test if the host has collected errors. Requests are
 * recorded in SocialCalls, or in LeagueWish for a new league, and stay open until AnswerSocial is
 * called. An answer doesn't change the stored leagues by itself, so tests that need such a change
 * make it first.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Leagues;

public sealed class LeagueTests
{
    // As the samples have them: one to join, one that is played by others, one that is over with the user as second.
    private const string Locked = "l5", Open = "l4", Own = "l0", Over = SampleLeagues.Over;

    /// <summary>
    /// Titles are rows of the same list, which is why they are read together with the ids. The user
    /// is in 4 leagues of at most 10; without a league of his own there is one kind and so no
    /// title.
    /// </summary>
    [Theory]
    [InlineData(true, "My Leagues (4/10), l0, l1, l2, l3, Other Leagues, l4, l5, l6, l7, l8")]
    [InlineData(false, "l0, l1, l2, l3, l4, l5, l6, l7, l8")]
    public void Titles_stand_only_between_two_kinds_of_leagues(bool own, string rows)
    {
        using var screens = new LeagueFixture(own);
        AssertApart();
        Assert.Equal(rows, string.Join(", ", LeagueFixture.Find<LeaguesPanel>().leagueList.ItemControllers.Select(static row => row.MyItem.title ?? row.MyItem.league!.Id)));
    }

    [Fact]
    public void The_first_own_league_moves_all_rows_together()
    {
        using var screens = new LeagueFixture(own: false);
        // The first own league brings in the titles, so rows that were already there have to move
        // down.
        screens.Session.PrivateLeagues.JoinLeague(Open);
        LeagueFixture.Find<LeaguesPanel>().RecreateList();
        AssertApart();
    }

    /// <summary>
    /// Checks that rows stand at equal distances. Tops at 0, -80 and -160 give 80 twice, hence one
    /// distinct value; a row left in its old place would add a second. Rounding takes out the small
    /// errors of floating point.
    /// </summary>
    private static void AssertApart()
    {
        var tops = LeagueFixture.Find<LeaguesPanel>().leagueList.ItemControllers.Select(static row => row.Object.Rect.AnchoredPosition.Y).ToList();
        Assert.Single(tops.Zip(tops.Skip(1), static (upper, lower) => MathF.Round(upper - lower)).Distinct());
    }

    [Fact]
    public void What_is_left_is_told_in_days_or_by_the_clock()
    {
        using var screens = new LeagueFixture();
        // Below a day the clock is shown, from a day on whole days rounded down, so 27 hours are
        // "1 day". A time that has passed reads as zero. The details panel shows the days and the
        // rest together.
        Assert.Equal("01:05:09", LeagueNameItem.SpanString(new(1, 5, 9)));
        Assert.Equal("1 day", LeagueNameItem.SpanString(new(27, 0, 0)));
        Assert.Equal("00:00:00", LeagueNameItem.SpanString(new(-2, 0, 0)));
        Assert.Equal("2 days +\n03:04:05", LeagueDetailsPanel.SpanString(new(2, 3, 4, 5)));
    }

    [Fact]
    public void A_locked_league_is_joined_with_its_passcode()
    {
        using var screens = new LeagueFixture();
        screens.Open(Locked);
        screens.Press("Join");
        // Confirms the box with nothing typed. That must be refused on the spot, and the single
        // call recorded below proves that nothing was sent for it.
        screens.Agree();
        Assert.Equal("You must enter the passcode.", LeagueFixture.Message);
        screens.Agree();
        screens.Press("Join");
        screens.Agree("umbrella");
        Assert.Equal(["join: l5 umbrella"], screens.Session.SocialCalls);
        screens.Session.AnswerSocial(success: false);
        screens.Wait();
        Assert.Equal(("You couldn't join the league:\nNo.", "Join league"), (LeagueFixture.Message, LeagueFixture.Read("Join")));
        // Without an answer the game may learn later that he is in.
        screens.Session.PrivateLeagues.SetJoined([screens.Session.PrivateLeagues.PrivateLeagues[Locked]]);
        UIManager.FindPanel<LeagueDetailsPanel>("league")!.HandleMasterClientEvent(new(MasterClient.ClientEventType.PrivateLeaguesRefresh));
        // Read throws if the element isn't visible, so this also proves that Leave has appeared in
        // place of Join.
        Assert.Equal("Leave", LeagueFixture.Read("Leave"));
    }

    [Fact]
    public void Members_can_leave_until_the_league_begins_and_when_it_is_over()
    {
        using var screens = new LeagueFixture();
        screens.Open(Over);
        screens.Press("Leave");
        screens.Agree();
        Assert.Equal([$"leave: {Over} if it is over"], screens.Session.SocialCalls);
        screens.Session.AnswerSocial(success: false);
        // Closes the message about the failure, which would otherwise still be open over the next
        // steps.
        screens.Agree();
        screens.Open(Open);
        screens.Press("Join");
        // Has to come before the answer, since the panel looks at the stored leagues when it is
        // told of the success.
        screens.Session.PrivateLeagues.JoinLeague(Open);
        screens.Session.AnswerSocial();
        screens.Wait();
        Assert.Equal(("Leave", "(Not started yet)"), (LeagueFixture.Read("Leave"), LeagueFixture.Read("Play")));
        var league = screens.Session.PrivateLeagues.PrivateLeagues[Open];
        // Registration has ended and play has begun, both a second ago. No event is sent: the open
        // panel has to notice by the clock, closing Leave and opening Play.
        league.RegistrationAvailableTo = league.OpenedFrom = CoreClock.UtcNow.AddSeconds(-1);
        screens.Wait();
        Assert.Equal(("(Leave)", "Play now"), (LeagueFixture.Read("Leave"), LeagueFixture.Read("Play")));
    }

    [Fact]
    public void What_is_known_of_a_league_is_asked_again_when_it_cant_be_true_any_more()
    {
        using var screens = new LeagueFixture();
        screens.Open(Own);
        // The details of this league are already known, so opening it sends nothing.
        Assert.Empty(screens.Session.SocialCalls);
        var league = screens.Session.PrivateLeagues.PrivateLeagues[Own];
        // The league passes from its present phase to its end in one moment, and still each
        // request goes out just once.
        league.RegistrationAvailableTo = league.OpenedFrom = league.OpenedTo = CoreClock.UtcNow;
        screens.Wait();
        Assert.Equal([$"scores: {Own}", $"league: {Own}"], screens.Session.SocialCalls);

        UIManager.PopPanel();
        screens.Wait();
        screens.Session.SocialCalls.Clear();
        // One place fewer in the list's record is enough to show that the details kept are out of
        // date, so opening the league asks again.
        screens.Session.PrivateLeagues.PrivateLeagues[Open].AvailablePlaces--;
        screens.Open(Open);
        Assert.Equal([$"scores: {Open}", $"league: {Open}"], screens.Session.SocialCalls);
    }

    [Fact]
    public void Who_stays_sees_others_come()
    {
        using var screens = new LeagueFixture();
        // 960 steps are long enough for one renewal and too short for two.
        screens.Host.Step(16 * 60);
        Assert.Equal(["leagues"], screens.Session.SocialCalls);
        screens.Session.SocialCalls.Clear();
        screens.Open(Own);
        // With the 90 steps that Open has waited this makes 990, again time for one renewal, now
        // of the scores and the league instead of the list.
        screens.Host.Step(15 * 60);
        Assert.Equal([$"scores: {Own}", $"league: {Own}"], screens.Session.SocialCalls);
        UIManager.PopPanel();
        screens.Wait();
        screens.Session.SocialCalls.Clear();
        screens.Host.Step(16 * 60);
        // Having left the league, the list renews itself again and the league no longer asks.
        Assert.Equal(["leagues"], screens.Session.SocialCalls);
    }

    [Fact]
    public void A_late_answer_about_another_league_changes_nothing()
    {
        using var screens = new LeagueFixture();
        var leagues = screens.Session.PrivateLeagues;
        var other = leagues.LeagueDetails[Over].Data;
        // With nothing known, opening a league has to ask for it and wait for the answer.
        leagues.LeagueDetails.Clear();
        screens.Open(Over);
        UIManager.PopPanel();
        screens.Wait();
        screens.Open(Own);
        // Carries the details of the first league while the second is open. Prizes still says that
        // it is loading, so nothing of the answer was taken over.
        screens.Session.AnswerSocial(data: other);
        screens.Press("Prizes");
        Assert.Equal("Loading league details...", LeagueFixture.Message);
    }

    [Fact]
    public void A_prize_is_claimed_once()
    {
        using var screens = new LeagueFixture();
        // The table is older, and has him second.
        var league = screens.Session.PrivateLeagues.LeagueDetails[Over].Data;
        (league.WinnerFirst, league.WinnerThird) = (new() { UserID = "p1" }, new() { UserID = screens.Session.UserID });
        screens.Open(Over);
        Assert.Equal("Claim prize", LeagueFixture.Read("Prizes"));
        screens.Press("Prizes");
        // The second press comes while the first claim is unanswered and must not send another.
        screens.Press("Prizes");
        Assert.Equal([$"collect: {Over}"], screens.Session.SocialCalls);
        // What has become of it, only the league can tell.
        screens.Session.AnswerSocial(success: false);
        screens.Agree();
        Assert.Equal([$"collect: {Over}", $"league: {Over}"], screens.Session.SocialCalls);
        // The question about the league fails as well, after which the prize has to be claimable
        // again.
        screens.Session.AnswerSocial(success: false);
        screens.Press("Prizes");
        // Writing and reading gives a separate copy, which takes the place of the league while the
        // claim is open. The last check reads the flag from this copy, so the claim must be noted
        // on the league stored now and not on the object it began with.
        league = RecordJson.Read<VorizaPrivateLeague>(RecordJson.Write(league));
        // The later time makes this copy newer than what is stored.
        screens.Session.PrivateLeagues.PutPrivateLeague(league, CoreClock.UtcNow.AddSeconds(1));
        screens.Session.AnswerSocial(data: new CollectLeagueRewards.Rewards([new() { ItemId = "x", Item = SampleStore.Sticker("hahaha"), Count = 3 }], []));
        screens.Wait();
        Assert.Equal("rewards", LeagueFixture.Shown);
        UIManager.PopPanel();
        screens.Wait();
        Assert.Equal(("(Prize claimed)", true), (LeagueFixture.Read("Prizes"), league.RewardsCollectedThird));
    }

    /// <summary>
    /// Players are held between 5 and 50 and the fee between 100 and 5000. Text that is no number
    /// becomes the lowest fee, and a value within the range stays as it is.
    /// </summary>
    [Theory]
    [InlineData("3", "5", "abc", "100")]
    [InlineData("51", "50", "9999", "5000")]
    [InlineData("12", "12", "250", "250")]
    public void Numbers_are_pressed_into_their_range(string players, string playersThen, string fee, string feeThen)
    {
        using var screens = new LeagueFixture();
        UIManager.PushPanel("create-league");
        screens.Wait();
        LeagueFixture.Type("Players", players);
        LeagueFixture.Type("Fee", fee);
        Assert.Equal((playersThen, feeThen), (LeagueFixture.ReadField("Players"), LeagueFixture.ReadField("Fee")));
    }

    [Fact]
    public void Who_is_in_ten_leagues_learns_it_before_he_fills_in_the_form()
    {
        using var screens = new LeagueFixture();
        var own = screens.Session.PrivateLeagues.MyLeagues;
        while (own.Count < LeaguesPanel.LEAGUES_MAX) own.Add(new() { Id = $"{own.Count}" });
        LeaguesPanel.OnCreate();
        screens.Wait();
        Assert.Equal((LocMan.Format("LEAGUE_FORM_TOO_MANY", 10), "real-leagues"), (LeagueFixture.Message, LeagueFixture.Shown));
    }

    [Fact]
    public void A_league_is_sent_as_the_form_says()
    {
        using var screens = new LeagueFixture();
        UIManager.PushPanel("create-league");
        screens.Wait();
        // Without a name the form is refused before anything is sent.
        screens.Press("Create");
        Assert.StartsWith("You need to name your league", LeagueFixture.Message);
        screens.Agree();
        LeagueFixture.Type("Name", "The Cup");
        Assert.Equal("128", LeagueFixture.Read("Price"));
        screens.Press("Create");
        var wish = screens.Session.LeagueWish!;
        // The organizer's share and the three prizes make up the whole: 10 + 54 + 22 + 14 = 100.
        Assert.Equal((10, 54, 22, 14), (wish.OrganizerProfitPercentage, wish.FirstPlaceRewardsPercentage, wish.SecondPlaceRewardsPercentage, wish.ThirdPlaceRewardsPercentage));
        // Hours are sent as milliseconds: one day to register and three days to play.
        Assert.Equal((24 * 3_600_000, 72 * 3_600_000, ""), (wish.RegistrationDurationMs, wish.LeagueDurationMs, wish.RegistrationToken));
        screens.Session.AnswerSocial(success: false);
        screens.Wait();
        // After a failure the form stays open, so it can be sent again as it is. Success leads
        // back to the list.
        Assert.Equal(("There was an error:\nNo.", "create-league"), (LeagueFixture.Message, LeagueFixture.Shown));
        screens.Agree();
        screens.Press("Create");
        screens.Session.AnswerSocial();
        screens.Wait();
        Assert.Equal("real-leagues", LeagueFixture.Shown);
    }

    [Fact]
    public void Nobody_pays_a_price_that_he_hasnt_read()
    {
        using var screens = new LeagueFixture();
        UIManager.PushPanel("create-league");
        screens.Wait();
        LeagueFixture.Type("Name", "The Cup");
        LeagueFixture.Type("Fee", "250");
        // The fee has raised the price from 128 to 308. The first press after that sends nothing,
        // so the user can see the new price; the second one is his consent to it.
        screens.Press("Create");
        Assert.Null(screens.Session.LeagueWish);
        Assert.Equal("308", LeagueFixture.Read("Price"));
        screens.Press("Create");
        Assert.NotNull(screens.Session.LeagueWish);
    }

    [Fact]
    public void Whoever_didnt_wait_for_his_new_league_stays_where_he_is()
    {
        using var screens = new LeagueFixture();
        UIManager.PushPanel("create-league");
        screens.Wait();
        LeagueFixture.Type("Name", "The Cup");
        screens.Press("Create");
        // Closes the box that waits for the answer, then the form is left while the request is
        // still open.
        UIManager.DialogMgr.CancelAll();
        UIManager.PopPanel();
        screens.Wait();
        UIManager.PushPanel("league-prizes", new Dictionary<string, object?> { [LeaguePrizesPanel.KEY_League] = screens.Session.PrivateLeagues.LeagueDetails[Over].Data });
        screens.Wait();
        // The success would lead to the list if the form were still shown. Here it must not pull
        // the user away from the prizes.
        screens.Session.AnswerSocial();
        screens.Wait();
        Assert.Equal("league-prizes", LeagueFixture.Shown);
    }

    /// <summary>
    /// The first place takes 60 percent: 600 of 1000. Of a pot of 100 that would be 60, less than
    /// the fee of 100, so the fee is paid out instead.
    /// </summary>
    [Theory]
    [InlineData(1000, "600")]
    [InlineData(100, "100")]
    public void The_first_place_pays_at_least_the_fee(int pot, string prize)
    {
        using var screens = new LeagueFixture();
        var league = screens.Session.PrivateLeagues.LeagueDetails[Over].Data;
        (league.WinnerMoneyRewards, league.ParticipationFee) = ([VorizaMoneyValue.MakeCoins(pot)], [VorizaMoneyValue.MakeCoins(100)]);
        UIManager.PushPanel("league-prizes", new Dictionary<string, object?> { [LeaguePrizesPanel.KEY_League] = league });
        screens.Wait();
        Assert.Equal(prize, LeagueFixture.Read("Coins"));
    }

    [Fact]
    public void A_poor_user_cant_open_a_league()
    {
        using var screens = new LeagueFixture();
        // Leaves 127 coins, one short of the 128 that the untouched form costs. The brackets in
        // the result mean that the button can't be pressed.
        screens.Session.Wallet.Subtract(VorizaMoneyValue.MakeCoins(screens.Session.Wallet.Soft - 127));
        UIManager.PushPanel("create-league");
        screens.Wait();
        Assert.Equal("(CREATE)", LeagueFixture.Read("Create"));
    }
}
