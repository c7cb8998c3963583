/*
 * Checks the score tables of a season: how they are split into zones, what the rows show, and
 * which group they show when it changes. The first test calls ZoneTable.Build directly; the others
 * open a panel in SeasonScreens, wait a second and read its row controllers. What a test changes
 * in the session is mostly done in the callback given to SeasonScreens, so that it is in place
 * before a panel opens. GroupScoreItem.HighlightedID is static, so tests that depend on it set it
 * themselves or through the panel's data.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Tests.Divisions;
using Zendria.Core.Customization;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Tests.Standings;

public sealed class TableTests
{
    [Theory]
    [InlineData(10, 30, 20, true, "+++|.....|--")]
    [InlineData(10, 0, 20, true, "........|--")]
    [InlineData(10, 30, 0, true, "+++|.......")]
    [InlineData(10, 10, 20, true, "+|.......|--")]
    [InlineData(10, 10, 20, false, "+.......|--")]
    [InlineData(1, 33, 20, true, "+")]
    [InlineData(0, 33, 20, true, "")]
    public void Zones_are_separated(int count, int up, int down, bool separatesLeader, string rows)
    {
        // Counts are percentages: of 10 users, 30 and 20 give three up and two down. With 10 up,
        // only the leader rises, and separatesLeader decides whether a separator follows him. A
        // lone user gets none, and an empty group gives an empty table.
        var division = new Division { PromotionCount = up, RelegationCount = down };
        var table = ZoneTable.Build([.. Enumerable.Range(0, count).Select(static i => new VorizaUserScore { UserId = $"{i}" })], division, separatesLeader);
        var lastUp = Group.GetFirstPromotedIndex(up, count);
        var firstDown = Group.GetFirstRelegatedIndex(down, count);
        // Each user's id is his index, so it can be parsed back to find his zone; a null entry is
        // a separator. Promotion is tested first, which is why the single user of a group reads as
        // '+'.
        Assert.Equal(rows, string.Concat(table.Select(score => score is null ? '|' : int.Parse(score.UserId) is var i && i <= lastUp ? '+' : i >= firstDown ? '-' : '.')));
    }

    [Fact]
    public void Rows_show_their_zone_and_whose_they_are()
    {
        using var screens = new SeasonScreens();
        UIManager.PushPanel("new-scores");
        screens.Wait(1);
        var rows = SeasonScreens.Find<NuScoresPanel>().scoresList.ItemControllers.Cast<GroupScoreItem>().ToList();
        Assert.Equal([5], rows.Where(static row => row.isHighlighted).Select(static row => row.myRank));
        // Nine of thirty go up, six go down, and each zone has its separator.
        Assert.Equal([.. Enumerable.Range(0, 9), .. Enumerable.Range(26, 6)], rows.Where(static row => row.rankBackground.Enabled).Select(static row => row.MyIndex));
        Assert.Equal(("Promotion zone", "Relegation zone"), (rows[9].separatorText.Text, rows[25].separatorText.Text));

        rows[2].OnClick();
        screens.Wait(1);
        Assert.Equal("user-profile", SeasonScreens.Shown);
    }

    [Fact]
    public void A_crest_that_somebody_has_changed_is_the_new_one()
    {
        var look = "";
        using var screens = new SeasonScreens(session =>
        {
            var (user, crest) = (session.MyGroup!.UserScores![3].User!, session.Team.Customization!);
            // An older copy of the user, with the team's present crest, is stored so that it
            // doesn't run out. The row must prefer the group's newer record to it.
            session.Users.Put(new SimpleUser { UserID = user.UserID, Customizations = crest.ToCompactText() }, DateTime.MaxValue);
            // Going through the compact text makes a separate crest, so randomising it leaves the
            // team's own alone. The parsed form is cleared below so that the new text gets read.
            var changed = CustomizationInstance.TeamFromCompactText(crest.ToCompactText(), CustomizationManager.Instance!)!;
            changed.randomize();
            (user.ParsedCustomizations, user.Customizations) = (null, look = changed.ToCompactText());
        });
        UIManager.PushPanel("new-scores");
        screens.Wait(1);
        var row = (GroupScoreItem)SeasonScreens.Find<NuScoresPanel>().scoresList.ItemControllers[3];
        Assert.Equal(look, row.crestDisplay.CrestData!.ToCompactText());
    }

    [Fact]
    public void A_user_without_a_record_is_left_out()
    {
        using var screens = new SeasonScreens(static session => session.MyGroup!.UserScores![3].User = null);
        UIManager.PushPanel("new-scores");
        screens.Wait(1);
        // The row keeps its place in the list and is only switched off, so the indices of the
        // others don't shift.
        Assert.False(SeasonScreens.Find<NuScoresPanel>().scoresList.ItemControllers[3].Object.ActiveSelf);
    }

    [Fact]
    public void The_own_place_in_the_world_follows_a_gap()
    {
        using var screens = new SeasonScreens();
        UIManager.PushPanel("global-scores");
        screens.Wait(1);
        var rows = SeasonScreens.Find<GlobalScoresPanel>().scoresList.ItemControllers.Cast<GroupScoreItem>().ToList();
        // Twenty of the best, a row of dots at index 20, and then the user himself at place 57.
        Assert.Equal((22, true, 57), (rows.Count, rows[20].threeDots.ActiveSelf, rows[21].myRank));
        Assert.DoesNotContain(rows, static row => row.rankBackground.Enabled);
    }

    [Theory]
    [InlineData("scores")]
    [InlineData("global-scores")]
    public void The_list_of_the_best_opens_at_the_own_place_and_keeps_it_in_sight(string name)
    {
        using var screens = new SeasonScreens();
        GroupScoreItem.HighlightedID = screens.Session.UserID;
        UIManager.PushPanel(name);
        screens.Wait(1);
        // A vertical position of 0 is the lower end of the list.
        var scroller = UIManager.instance!.panels[name].Object.GetComponentInChildren<ScrollView>()!;
        // He comes last.
        Assert.Equal(0, scroller.VerticalPosition, 0.01f);
        // Wide and then tall: the length of the visible part changes both times, and the list must
        // stay at its lower end.
        foreach (var (width, height) in new[] { (1600, 900), (540, 960) })
        {
            screens.Host.Resize(width, height);
            screens.Wait(0.1f);
            Assert.Equal(0, scroller.VerticalPosition, 0.01f);
        }
    }

    [Fact]
    public void A_silent_backend_is_asked_once_a_visit()
    {
        using var screens = new SeasonScreens(static session => session.Scoreboard.Clear());
        // Taken before the visit, so requests made while the screens were built don't count.
        var before = screens.Session.ScoreboardRequests;
        UIManager.PushPanel("global-scores");
        screens.Wait(1);
        // Three failed answers must not lead to a new request, or a backend that is down would be
        // asked without end.
        for (var i = 0; i < 3; i++) screens.Session.Answer(false);
        Assert.Equal(before + 1, screens.Session.ScoreboardRequests);
    }

    [Fact]
    public void Without_a_group_every_screen_of_the_season_opens()
    {
        using var screens = new SeasonScreens(static session => session.MyGroup = null);
        foreach (var name in new[] { "new-scores", "group-scores", "divisions" })
        {
            UIManager.PushPanel(name);
            screens.Wait(1);
            Assert.Equal(name, SeasonScreens.Shown);
        }
    }

    [Fact]
    public void Whoever_looks_at_his_table_when_a_season_begins_sees_the_new_one()
    {
        using var screens = new SeasonScreens();
        UIManager.PushPanel("new-scores");
        screens.Wait(1);
        // Rows must be there first, otherwise the empty table at the end would prove nothing.
        Assert.NotEqual(0, SeasonScreens.Find<NuScoresPanel>().scoresList.Count);
        screens.Session.MyGroup = new Group { Id = "next", DivisionId = 3, UserScores = [] };
        StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.GroupChanged));
        screens.Wait(1);
        Assert.Equal(0, SeasonScreens.Find<NuScoresPanel>().scoresList.Count);
    }

    [Fact]
    public void Whoever_comes_back_to_his_table_after_a_season_began_sees_the_new_one()
    {
        using var screens = new SeasonScreens();
        // The old group is handed over as the panel's data, which the panel still has on return.
        // It must nevertheless show the session's new group, though no event announces it here.
        UIManager.PushPanel("new-scores", new Dictionary<string, object?> { ["group"] = screens.Session.MyGroup });
        screens.Wait(1);
        UIManager.PushPanel("global-scores");
        screens.Wait(1);
        screens.Session.MyGroup = new Group { Id = "next", DivisionId = 3, UserScores = [] };
        UIManager.PopPanel();
        screens.Wait(1);
        Assert.Equal(("new-scores", 0), (SeasonScreens.Shown, SeasonScreens.Find<NuScoresPanel>().scoresList.Count));
    }

    [Fact]
    public void News_of_another_group_change_nothing()
    {
        using var screens = new SeasonScreens();
        UIManager.PushPanel("new-scores", new Dictionary<string, object?> { ["group"] = new Group { Id = "other", DivisionId = 3, UserScores = [] }, ["highlight"] = "somebody" });
        screens.Wait(1);
        var table = SeasonScreens.Find<NuScoresPanel>();
        // The event is given straight to the panel, which reports it as handled. Another group's
        // table is open, so the user's own group and highlight must not take its place.
        Assert.True(table.HandleMasterClientEvent(new(MasterClient.ClientEventType.RefreshGroup)));
        Assert.Equal((0, "somebody"), (table.scoresList.Count, GroupScoreItem.HighlightedID));
    }
}
