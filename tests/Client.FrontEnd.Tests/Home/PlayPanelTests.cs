/*
 * Checks the home screen with its carousel of arenas, the news about divisions and arenas, and the
 * list of matches to watch. Show switches to the panel and lets 60 steps pass. The tests then
 * change the session's score, wallet or group, and either send the matching event or come back to
 * the panel, since these are the moments at which it looks again. Where another screen ought to
 * open, UIManager's current panel or the data handed to that screen tells whether it did.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Home.LiveMatches;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial.Steps;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Tests.Home;

/// <summary>The user has 412 points of 418 at best: he has reached the third arena (250) but not the fourth (500).</summary>
public sealed class PlayPanelTests : IDisposable
{
    private readonly Fixture _game = new();

    private static PlayPanel Home => UIManager.FindPanel<PlayPanel>("play")!;

    /// <summary>
    /// Its Data stays null until the screen is opened with arguments, which is how the tests see
    /// whether a division was announced.
    /// </summary>
    private static TestScreen Divisions => (TestScreen)UIManager.instance!.panels["divisions"];

    private VorizaUserScore Score => _game.Session.MyGlobalScore!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void An_arena_once_reached_stays_open_and_a_locked_one_says_what_is_missing()
    {
        // The best score of 418 keeps the third arena open although 210 is below its 250. What is
        // missing is counted from the present score: 500 - 210 = 290.
        Score.Rating = 210;
        Show();
        Assert.Equal([false, false, false, true, true], Enumerable.Range(1, 5).Select(number => Card(number).lockIcon.Object.ActiveSelf));
        Assert.EndsWith(" 290", Card(4).progressText.Text, StringComparison.Ordinal);
        Card(4).OnPlayClick();
        _game.Host.Step(60);
        Assert.Same(Home, UIManager.instance?.CurrentPanel);
        // A refused press must not leave the flag down, or no arena could be entered afterwards.
        Assert.True(PlayPanel.canStartArena);
    }

    [Fact]
    public void Cards_follow_the_wallet()
    {
        Show();
        // Leaves exactly 30 coins, which pays for the first two arenas but not for the third. The
        // 100 added below make 130, enough for that one too.
        _game.Session.Wallet.Subtract(Wallet.CurrencyType.COIN, _game.Session.Wallet.Soft - 30);
        Home.HandleMasterClientEvent(new(MasterClient.ClientEventType.WalletRefresh));
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(number => Card(number).btnPlay.Interactable));
        Assert.Equal(new Color(1, 0.25f, 0.25f), Card(3).txtEntryFee.Color);
        _game.Session.Wallet.Add(Wallet.CurrencyType.COIN, 100);
        Home.HandleMasterClientEvent(new(MasterClient.ClientEventType.WalletRefresh));
        Assert.True(Card(3).btnPlay.Interactable);
    }

    [Fact]
    public void Two_quick_presses_enter_one_arena_and_the_carousel_comes_back_to_it()
    {
        Show();
        // It only peeks in at the edge, and comes to the middle first.
        Card(2).OnPlayClick();
        _game.Host.Step(60);
        Assert.Same(Home, UIManager.instance!.CurrentPanel);
        Card(2).OnPlayClick();
        // No step lies between the two presses, so the second comes while the first is still being
        // carried out and must be ignored.
        Card(3).OnPlayClick();
        _game.Host.Step(60);
        Assert.Same(Card(2).MyItem, ((MatchmakingPanel)UIManager.instance!.CurrentPanel!).arenaItem.MyItem);
        Assert.Equal(2, SettingsManager.Instance["frontEnd.lastArena"].AsInt);
        // Moves the carousel away behind the other screen, so that index 2 afterwards can't simply
        // be where it was left.
        Home.arenaCarousel.ScrollTo(0);
        UIManager.PopPanel();
        _game.Host.Step(60);
        Assert.Equal(2, Home.arenaCarousel.GetClosestItemIndexForCurrentPosition());
    }

    [Fact]
    public void A_new_group_is_announced_once_but_not_the_first()
    {
        Show();
        // The first group has nothing before it to compare with, so showing the panel opens no
        // news.
        Assert.Null(Divisions.Data);
        // Opens when the former group closes, which makes it a later season and therefore news.
        _game.Session.MyGroup = new Group { Id = "spring-8", DivisionId = 2, OpeningTime = _game.Session.MyGroup!.ClosingTime };
        // A guide is heard out first.
        var guide = UIManager.instance!.tutorialRunner;
        // While the guide runs, neither the event nor a new visit may announce the group, and it
        // must not count as announced either: once the guide is abandoned, the next event still
        // brings it.
        guide.Play(new() { steps = { new PauseStep(1000) } });
        Home.HandleMasterClientEvent(new(MasterClient.ClientEventType.GroupChanged));
        _game.Host.Step(60);
        Show();
        Assert.Null(Divisions.Data);
        guide.Abandon();
        Home.HandleMasterClientEvent(new(MasterClient.ClientEventType.GroupChanged));
        _game.Host.Step(60);
        Assert.Equal((1, 2), (Divisions.Data?["start"], Divisions.Data?["target"]));
        UIManager.PopPanel();
        _game.Host.Step(60);
        // Coming back shows the panel anew, and the same group must not be announced again.
        Assert.Same(Home, UIManager.instance?.CurrentPanel);
    }

    /// <summary>Where his other team is, he has a higher division and more arenas.</summary>
    [Fact]
    public void On_another_server_the_user_neither_falls_nor_stands_before_a_locked_arena()
    {
        Show();
        NamedServer.Address = new Uri("http://host/");
        // With 418 points at best the fifth arena is locked here, so the remembered 5 gives way to
        // 3, the highest that is open.
        SettingsManager.Instance["frontEnd.lastArena"].AsInt = 5;
        // The division differs but the opening time is the same, so this must not be taken for a
        // new season.
        _game.Session.MyGroup = new Group { Id = "theirs", DivisionId = 0, OpeningTime = _game.Session.MyGroup!.OpeningTime };
        Show();
        Assert.Same(Home, UIManager.instance?.CurrentPanel);
        Assert.Equal(3, Home.arenaCarousel.GetClosestItemIndexForCurrentPosition());
    }

    [Fact]
    public void A_clock_that_is_put_back_begins_no_season()
    {
        var spring = new DateTime(2030, 3, 1, 0, 0, 0, DateTimeKind.Utc);
        // A group is compared with the one seen last, not with the latest ever seen. Day 3 is the
        // first and no news; day 0 is earlier and no news, but is remembered; day 3 is then later
        // than day 0 and is announced.
        foreach (var (day, isNews) in (ReadOnlySpan<(int, bool)>)[(3, false), (0, false), (3, true)])
        {
            _game.Session.MyGroup = new Group { Id = $"day-{day}", DivisionId = 1, OpeningTime = spring.AddDays(day) };
            Show();
            Assert.Equal(isNews, UIManager.instance?.CurrentPanel != Home);
            // The next turn has to start from the home screen again.
            if (isNews) UIManager.PopPanel();
            _game.Host.Step(60);
        }
    }

    [Fact]
    public void Without_a_group_the_user_is_a_rookie_and_at_home()
    {
        _game.Session.MyGroup = null;
        StaticData.introMode = true;
        Show();
        Assert.Same(Home, UIManager.instance?.CurrentPanel);
        Assert.Contains("33%", Home.mascotPrompt.promptText.Text, StringComparison.Ordinal);
        Home.mascotPrompt.OnOK();
        Assert.Empty(_game.Host.Errors);
    }

    /// <summary>
    /// Arenas count from 0 here, while Card counts from 1: the arena at 500 points is 3 here and
    /// Card(4) above. 499 is one short and gives -1, for nothing due. With 2000 several arenas are
    /// reached at once, and the highest, 4, is due.
    /// </summary>
    [Theory]
    [InlineData(418, -1)]
    [InlineData(499, -1)]
    [InlineData(500, 3)]
    [InlineData(2000, 4)]
    public void An_arena_reached_meanwhile_is_due(int best, int due)
    {
        Show();
        // The score changes while another screen covers the panel, so it is the return that has to
        // notice it.
        UIManager.PushPanel("friendly-arena");
        _game.Host.Step(60);
        Score.MaxRating = best;
        UIManager.PopPanel();
        _game.Host.Step(60);
        Assert.Equal((2, due), (PlayPanel.lastUnlockedArena, PlayPanel.arenaUnlock));
    }

    /// <summary>
    /// The number before the dash picks the picture and is pressed into 1 to 5: 99 becomes 5 and 0
    /// becomes 1. A look without a number gets the first.
    /// </summary>
    [Theory]
    [InlineData("03-concrete-stadium", "03-concrete-stadium")]
    [InlineData("99-x", "05-grass-stadium")]
    [InlineData("0-x", "01-mud-stadium")]
    [InlineData("grass", "01-mud-stadium")]
    public void Matches_of_others_can_be_watched_from_their_stadiums(string look, string picture)
    {
        _game.Session.AddMatch("Kim", null, 2, 0, look);
        Show();
        Home.HandleMasterClientEvent(new(MasterClient.ClientEventType.ActiveMatchesReload));
        var row = Home.Object.GetComponentsInChildren<StadiumList>(true).Single().ItemControllers.Cast<MatchStadiumController>().Single();
        Assert.EndsWith(picture, row.stadiumIcon.Texture?.Name, StringComparison.Ordinal);
        Assert.Contains("(none)", row.Object.GetComponentsInChildren<Label>(true).Select(static label => label.Text));
        row.OnClick();
        _game.Host.Step(40);
        // A click on the row only asks; the match is watched after the answer Yes.
        UIManager.DialogMgr.OnQuestionBoxYes();
        Assert.Equal("match-0", _game.Session.WatchedMatch);
    }

    [Fact]
    public void An_invitation_names_its_sender() => Assert.EndsWith("/qzx?invitedBy=robin", PlayPanel.CreateAndDisplayLongLink().AbsoluteUri, StringComparison.Ordinal);

    /// <summary>
    /// The factor isn't cut off at 1: the same 7500 points are half a level above the start of
    /// level 2, and one and a half above that of level 1.
    /// </summary>
    [Fact]
    public void Experience_counts_from_the_last_level() => Assert.Equal((0.5f, 1.5f), (PlayPanel.calcXPFactor(7500, 2), PlayPanel.calcXPFactor(7500, 1)));

    /// <summary>
    /// Takes the carousel's own index, in which the first arena is 1.
    /// </summary>
    private static ArenaItem Card(int number) => (ArenaItem)Home.arenaCarousel.ItemControllers[number];

    private void Show()
    {
        UIManager.SwitchToPanel("play");
        _game.Host.Step(60);
    }

    private sealed class Fixture : SignedInFixture
    {
        /// <summary>
        /// Only the matchmaking and home panels are real here. The others are bare TestScreens,
        /// there so that navigation has a target.
        /// </summary>
        public Fixture() : base(static (scene, _) => HubLayout.BuildFrontEnd(scene, static hub =>
        {
            foreach (var name in new[] { "login", "divisions", "friendly-arena" }) hub.AddScreen<TestScreen>(name, layer: 1);
            hub.AddScreen<MatchmakingPanel>("matchmaking", layer: 1);
            hub.AddScreen<PlayPanel>("play", index: 2);
        })) => Host.Step();
    }
}
