/*
 * Tests the divisions screen, both as a plain ladder and as the animated climb at the end of a
 * season. What it does depends on the dictionary given to PushPanel: start and target name the
 * divisions, animate lets the ladder move and message puts a dialog in front. SeasonScreens
 * supplies the game and turns seconds into steps, while Wreathed tells at which division the user
 * is shown.
 */
using Zendria.Client.FrontEnd.Divisions;

namespace Zendria.Client.FrontEnd.Tests.Divisions;

public sealed class LadderTests : IDisposable
{
    private readonly SeasonScreens _screens = new();

    private static DivisionsPanel Ladder => SeasonScreens.Find<DivisionsPanel>();

    public void Dispose() => _screens.Dispose();

    /// <summary>
    /// From 0 to 1 counts as a promotion and from 2 to 1 as a demotion, so the larger Id is the
    /// better division.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "Promoted!", QAEv.DivisionPromotion)]
    [InlineData(2, 1, "Relegated", QAEv.DivisionDemotion)]
    public void The_season_is_announced_before_the_ladder_moves(int from, int to, string announcement, QAEv report)
    {
        Open(from, to);
        _screens.Wait(3);
        // Three seconds pass and the wreath still hangs at the old division: nothing moves until
        // the dialog is confirmed.
        Assert.Equal((true, from, false), (UIManager.DialogMgr.DialogActive, Wreathed, SeasonScreens.CanContinue(Ladder)));
        UIManager.DialogMgr.ConfirmDialog(UIManager.DialogMgr.ActiveDialogUID);
        _screens.Wait(4.5f);
        // The wreath has arrived, but input stays blocked until the rest of the animation is over.
        Assert.Equal((true, to, announcement), (SeasonScreens.IsBlocked, Wreathed, SeasonScreens.Read(Ladder, "Announcement")));
        _screens.Wait(5);
        Assert.Equal((false, true), (SeasonScreens.IsBlocked, SeasonScreens.CanContinue(Ladder)));
        var (change, data) = Assert.Single(_screens.Reports);
        Assert.Equal((report, from, to), (change, data["fromDivision"], data["toDivision"]));
        Ladder.OnContinue();
        _screens.Wait(1);
        Assert.Equal("play", SeasonScreens.Shown);
    }

    /// <summary>
    /// Either start equals target, or start is -2, which is no rung. One second after the message
    /// the user can go on, whereas a real climb still blocks him after 4.5.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(-2, 1)]
    public void Without_a_way_to_go_the_message_is_all(int from, int to)
    {
        Open(from, to);
        _screens.Wait(1);
        UIManager.DialogMgr.ConfirmDialog(UIManager.DialogMgr.ActiveDialogUID);
        _screens.Wait(1);
        Assert.Equal((false, true), (SeasonScreens.IsBlocked, SeasonScreens.CanContinue(Ladder)));
    }

    [Fact]
    public void A_climb_that_is_left_blocks_nothing_and_leaves_no_trace()
    {
        UIManager.PushPanel("divisions");
        _screens.Wait(1);
        Ladder.HandleBack();
        _screens.Wait(1);
        // Without message there is no dialog, so the climb runs at once and can be left in the
        // middle.
        UIManager.PushPanel("divisions", new Dictionary<string, object?> { ["start"] = 0, ["target"] = 1, ["animate"] = true });
        _screens.Wait(2);
        Assert.True(SeasonScreens.IsBlocked);
        Ladder.HandleBack();
        _screens.Wait(1);
        Assert.Equal((false, "play"), (SeasonScreens.IsBlocked, SeasonScreens.Shown));
        UIManager.PushPanel("divisions");
        _screens.Wait(1);
        // The wreath stands at the user's own division and not at 0, where the abandoned climb
        // began.
        Assert.Equal(1, Wreathed);
    }

    [Fact]
    public void The_plain_ladder_shows_where_the_user_stands()
    {
        UIManager.PushPanel("divisions");
        _screens.Wait(1);
        var rungs = Ladder.divList.ItemControllers.Cast<DivisionController>().ToList();
        Assert.Equal("6 5 4 3 2 1", string.Join(' ', rungs.Select(static rung => rung.idText.Text)));
        Assert.Equal(1, Wreathed);
        Assert.Equal(3, Ladder.divList.GetClosestRowForVerticalPosition(Ladder.divList.myScroller!.VerticalPosition));
    }

    /// <summary>The division whose rung wears the wreath.</summary>
    private static int Wreathed => Ladder.divList.ItemControllers.Cast<DivisionController>().Single(static rung => rung.leftLaurel.Enabled).MyItem.Id;

    private static void Open(int from, int to) =>
        UIManager.PushPanel("divisions", new Dictionary<string, object?> { ["start"] = from, ["target"] = to, ["animate"] = true, ["message"] = true });
}
