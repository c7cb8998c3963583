/*
 * Plays the group table's animation after a match and checks the score, the places and when the
 * way on opens. FinishMatch switches to the group screen with the match's result, and the tests
 * then wait to a chosen moment and read the rows. The group's stored rating already includes the
 * match, so the screen starts from the rating less the delta and counts up or down to it. Most
 * waits are tuned to the length of the phases: a longer animation needs longer waits here.
 */
using Zendria.Client.Foundation;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Tests.Divisions;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Tests.Standings;

public sealed class StandingsTests : IDisposable
{
    private const string Me = "robin";

    private readonly SeasonScreens _screens = new();

    private static GroupPanel Standings => SeasonScreens.Find<GroupPanel>();

    /// <summary>
    /// Built anew on each call, so it reflects the rows at that moment.
    /// </summary>
    private static List<GroupScoreItem> Rows => [.. Standings.scoresList.ItemControllers.Cast<GroupScoreItem>()];

    /// <summary>
    /// Separator rows have no item, hence the null check. Single fails if the user is missing or
    /// listed twice.
    /// </summary>
    private static GroupScoreItem Mine => Rows.Single(static row => row.MyItem?.UserId == Me);

    private VorizaUserScore MyScore => _screens.Session.MyGroup!.UserScores!.Find(static score => score.UserId == Me)!;

    public void Dispose() => _screens.Dispose();

    [Fact]
    public void After_a_win_the_name_climbs_and_the_others_make_way()
    {
        FinishMatch(320);
        _screens.Wait(0.5f);
        Assert.Equal((12, "+320", "905", true, false), (Mine.myRank, Badge, Mine.txtScore.Text, SeasonScreens.IsBlocked, SeasonScreens.CanContinue(Standings)));
        _screens.Wait(4);
        // The points have been handed over, 905 + 320 = 1,225, but the other rows haven't moved
        // yet.
        Assert.Equal(("+0", "1,225"), (Badge, Mine.txtScore.Text));
        Assert.All(Rows, static row => Assert.True(row == Mine || row.nametagTransform.AnchoredPosition.Y == 0));
        _screens.Wait(1.5f);
        Assert.Equal((false, true), (SeasonScreens.IsBlocked, SeasonScreens.CanContinue(Standings)));
        // From place 12 to place 5.
        Assert.Equal("7 places up!", SeasonScreens.Read(Standings, "Climbed"));
        // One row each, but for the one that jumps over the separator; the user passes all eight places.
        Assert.Equal(
            [0, 0, 0, 0, -1, -1, -1, -1, -2, -1, -1, -1, 8, 0],
            Rows.Take(14).Select(static row => MathF.Round(row.nametagTransform.AnchoredPosition.Y / Standings.scoresList.itemSize.Y)));
        _screens.Host.Resize(1600, 900);
        _screens.Wait(0.1f);
        Assert.Equal(AreaOf("News").Max.Y, AreaOf("Table").Min.Y, 1f);

        static Rect AreaOf(string name) => Standings.Object.FindDeepChild(name)!.Rect.WorldArea;
    }

    [Fact]
    public void The_climber_tells_his_place_until_he_lands_and_the_others_make_way()
    {
        FinishMatch(320);
        // Rows[4] is the row at the fifth place, where he lands. It must stay put while he is on
        // his way.
        _screens.Wait(0.5f);
        // Until he leaves, his row tells it.
        var (badge, covered) = (Mine.PlaceBadge, Rows[4]);
        Assert.False(badge.ActiveSelf);
        _screens.Wait(1);
        List<string> places = [];
        // Steps of 0.02 s are short enough to catch every place he passes. A text is added only
        // when it differs from the last, and the loop ends when the badge goes dark on landing.
        for (; badge.ActiveSelf; _screens.Wait(0.02f))
        {
            if (places.LastOrDefault() != Mine.PlaceText.Text) places.Add(Mine.PlaceText.Text);
            Assert.Equal(0, covered.nametagTransform.AnchoredPosition.Y);
        }
        Assert.Equal(["12", "11", "10", "9", "8", "7", "6", "5"], places);
        _screens.Wait(0.2f);
        Assert.InRange(covered.nametagTransform.AnchoredPosition.Y, -200, -covered.Object.Rect.Rect.Height);
    }

    [Fact]
    public void A_loss_never_takes_more_than_there_was()
    {
        // The rating after the match is -20, so the count starts at -20 + 50 = 30. It stops at 0,
        // and the badge therefore says -30 instead of -50.
        MyScore.Rating = -20;
        FinishMatch(-50);
        _screens.Wait(0.5f);
        Assert.Equal(("-30", "30"), (Badge, Mine.txtScore.Text));
        _screens.Wait(5.5f);
        Assert.Equal(("0", true), (Mine.txtScore.Text, SeasonScreens.CanContinue(Standings)));
    }

    [Theory]
    [InlineData(0, Me)]
    [InlineData(20, "nobody")]
    public void Without_anything_to_count_the_way_on_is_open(int delta, string user)
    {
        // Either the delta is 0 or the highlighted user isn't in the table; in both cases there is
        // nothing to animate.
        FinishMatch(delta, user);
        _screens.Wait(1);
        Assert.Equal((false, true), (SeasonScreens.IsBlocked, SeasonScreens.CanContinue(Standings)));
    }

    [Fact]
    public void A_climb_that_is_left_blocks_nothing_and_is_over_on_return()
    {
        FinishMatch(320);
        _screens.Wait(2);
        // Leaves in the middle of the climb. On return the row must already be in its final place,
        // without an offset.
        UIManager.PushPanel("divisions");
        _screens.Wait(1);
        Assert.False(SeasonScreens.IsBlocked);
        UIManager.PopPanel();
        _screens.Wait(1);
        Assert.Equal((5, 0, true), (Mine.myRank, Mine.nametagTransform.AnchoredPosition.Y, SeasonScreens.CanContinue(Standings)));
    }

    [Theory]
    [InlineData(-1, "divisions")]
    [InlineData(1, "play")]
    public void Rookies_see_no_end_of_the_round_and_go_on_to_the_ladder(int division, string next)
    {
        // Set before the screen opens. A negative division hides the end of the round and sends
        // the user on to the divisions.
        _screens.Session.MyGroup!.DivisionId = division;
        FinishMatch(0);
        _screens.Wait(1);
        Assert.Equal(division >= 0, Standings.Object.GetComponentsInChildren<Label>().Exists(static label => label.Text == LocMan.Get("SCORES_LEAGUE_ENDS_IN")));
        Standings.OnContinue();
        _screens.Wait(1);
        Assert.Equal(next, SeasonScreens.Shown);
    }

    private static string? Badge => SeasonScreens.Read(Standings, "Number");

    private static void FinishMatch(int delta, string user = Me)
    {
        // The highlighted user is static state that the rows read, so it is set before the panel
        // is shown.
        GroupScoreItem.HighlightedID = user;
        UIManager.SwitchToPanel("group-scores", new Dictionary<string, object?> { ["delta"] = delta, ["wins"] = delta > 0 ? 1 : 0, ["matches"] = 1, ["animate"] = true });
    }
}
