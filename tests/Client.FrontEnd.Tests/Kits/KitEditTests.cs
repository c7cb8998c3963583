/*
 * Checks the kit editor: choosing designs and colors for a part, when the team is saved, and the
 * way through the store for a design that isn't owned. Press opens a part by the name of its
 * button, which zooms in and fills the list; Back sends Escape, which first zooms out and, pressed
 * again, leaves the screen. The tests compare the team's slot data with what the controls show,
 * and count saves and reports in the session. Opening a part takes time, so most steps must settle
 * before the list is read.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Tests.Team;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Input;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Kits;

public sealed class KitEditTests : IDisposable
{
    private readonly TeamScreens<KitEditPanel> _screens = new();

    private NuCustomizationController Editor => _screens.Screen.Object.GetComponentInChildren<NuCustomizationController>(includeInactive: true)!;

    /// <summary>
    /// A snapshot of the list for the part that is open now; it has to be read again after another
    /// part is opened or the order may have changed.
    /// </summary>
    private List<CustItemController> Rows => Editor.custList.ItemControllers.Cast<CustItemController>().ToList();

    private CustomizationInstance.SlotData Shirt => _screens.Session.Team.Customization!.getSlotData("jersey-shirt", "jersey-primary")!;

    public void Dispose() => _screens.Dispose();

    [Fact]
    public void A_change_is_saved_once_when_the_screen_is_left()
    {
        Press("jersey-shirt");
        // Neither locked nor chosen already, so that the click is a real change and doesn't lead
        // to the store.
        var design = Rows.First(row => !row.locked && !row.selected);
        design.OnClick();
        Assert.Equal(design.MyItem.Tag, Shirt.ChosenNodeTag);
        Assert.Equal(0, _screens.Session.Saves);

        // The first Back only leaves the part, so the team screen has been handed nothing yet; the
        // second leaves the editor.
        Back();
        Assert.Null(_screens["team"].Data);
        Back();
        Assert.NotNull(_screens["team"].Data);
        Assert.Equal(1, _screens.Session.Saves);
        // One save brings two reports, as the kits of the players and of the goalkeeper are
        // reported separately.
        Assert.Equal([QAEv.PlayerKitEdited, QAEv.GoalkeeperKitEdited], _screens.Reports.Select(report => report.Event));
        var data = _screens.Reports[0].Data;
        Assert.Equal((design.MyItem.Tag, Shirt.getColorTag("secondary")), (data["kit.player.shirt.id"], data["kit.player.shirt.col1"]));
        Assert.Equal(10, data.Count);

        _screens.Show();
        // Once is enough here, because no part has been opened.
        Back();
        Assert.Equal(1, _screens.Session.Saves);
    }

    [Fact]
    public void Changes_are_saved_a_second_after_the_last_touch_and_reported_when_the_screen_is_left()
    {
        var input = _screens.Host.App.Input;
        Press("jersey-shirt");
        Choose(0);
        _screens.Host.Step(50);
        // Starts the wait anew: 50 steps later 100 have passed since the first choice and nothing
        // is saved, and after 20 more, 70 since the second, the save is there.
        Choose(1);
        AssertSaved(50, 0);
        AssertSaved(20, 1);

        // He holds a wheel, and may turn it on.
        input.Press(MouseButton.Left);
        // With the button held down even 120 steps bring no save. The wait runs from the release.
        Choose(0);
        AssertSaved(120, 1);
        input.Release(MouseButton.Left);
        AssertSaved(70, 2);

        // A save that isn't possible stays due, so a single step is enough once it is allowed
        // again.
        _screens.Session.CanSaveTeam = false;
        Choose(1);
        AssertSaved(120, 2);
        _screens.Session.CanSaveTeam = true;
        AssertSaved(1, 3);

        // Leaves by switching panels instead of pressing Back, and directly after a choice, so the
        // save can't have come from the wait. Reports have been held back through all the saves
        // before.
        Choose(0);
        Assert.Empty(_screens.Reports);
        UIManager.SwitchToPanel("team");
        AssertSaved(120, 4);
        Assert.Equal([QAEv.PlayerKitEdited, QAEv.GoalkeeperKitEdited], _screens.Reports.Select(report => report.Event));

        // Counts among the unlocked rows. The calls alternate between 0 and 1, so each one chooses
        // something new.
        void Choose(int design) => Rows.Where(static row => !row.locked).ElementAt(design).OnClick();

        void AssertSaved(int steps, int times)
        {
            _screens.Host.Step(steps);
            Assert.Equal(times, _screens.Session.Saves);
        }
    }

    [Fact]
    public void A_change_is_saved_also_when_a_friends_match_begins()
    {
        Press("jersey-shirt");
        Rows.First(row => !row.locked && !row.selected).OnClick();
        var scenes = _screens.Host.App.Scenes;
        // The match may take any of the stadium looks, each with a scene index of its own, so an
        // empty scene is registered for each of them.
        for (var look = 0; look < StadiumLook.All.Count; look++) scenes.Register(StaticData.GAMEPLAY_SCENE_ID + look, static _ => { });
        UIManager.instance!.StartDebugMatch();
        _screens.Host.StepUntil(() => scenes.ActiveIndex >= StaticData.GAMEPLAY_SCENE_ID);
        Assert.Equal(1, _screens.Session.Saves);
    }

    [Fact]
    public void Back_does_nothing_while_the_camera_moves()
    {
        // Doesn't settle, so Escape arrives while the camera is still on its way and must be
        // ignored.
        Press("jersey-socks", settle: false);
        _screens.Host.Press(Key.Escape);
        _screens.Settle();
        Assert.True(_screens.Screen.IsZoomedIn);
    }

    [Fact]
    public void What_is_owned_comes_first_and_what_was_bought_is_chosen()
    {
        Press("jersey-shirt");
        var firstLocked = Rows.FindIndex(row => row.locked);
        // Proves that there are rows of both kinds; FindIndex would give -1 if nothing were
        // locked.
        Assert.InRange(firstLocked, 1, Rows.Count - 1);
        Assert.All(Rows.Skip(firstLocked), row => Assert.True(row.locked));

        var wanted = Rows[^1].MyItem;
        // Nothing of its kind is for sale.
        Rows[^1].OnClick();
        // Same kind but another design: the click leads to the list of what is for sale. Coming
        // back without having bought leaves the shirt as it was.
        Sell("another", "sash");
        Rows[^1].OnClick();
        _screens.Settle();
        Assert.Equal("BUY", _screens["store-list"].Data?["title"]);
        UIManager.PopPanel();
        _screens.Settle();
        Assert.NotEqual(wanted.Tag, Shirt.ChosenNodeTag);

        // Now the very design is for sale, so the click goes straight to its own page.
        Sell("this", wanted.Tag);
        Rows[^1].OnClick();
        _screens.Settle();
        Assert.Equal(wanted.Tag, (_screens["store-item"].Data?["item"] as VorizaItem)?.MetaData["tag"]);
        // The purchase arrives while the store covers the editor. It is on the return that the
        // design is put on, with the shirt still open.
        _screens.Session.Inventory.ProcessUserItem(SampleSession.Own(wanted), newPurchase: true);
        UIManager.PopPanel();
        _screens.Settle();
        Assert.Equal(wanted.Tag, Shirt.ChosenNodeTag);
        Assert.True(_screens.Screen.IsZoomedIn);
    }

    [Fact]
    public void A_wheel_that_is_left_open_keeps_to_its_own_part()
    {
        var socks = _screens.Session.Team.Customization!.getSlotData("jersey-socks", "jersey-primary")!;
        var (shirtColor, sockColor) = (Shirt.getColorTag("primary"), socks.getColorTag("primary"));
        Press("jersey-shirt");
        var wheel = Editor.colorPicker1;
        wheel.resetTo(wheel.selection + 3);
        // Touched and given a few steps, so that the wheel is open when Back is pressed. Its color
        // belongs to the shirt and must not pass to the socks, which use the same wheel next.
        wheel.OnPointerDown(new());
        _screens.Host.Step(9);
        Assert.True(wheel.IsOpen);
        Back();
        Assert.NotEqual(shirtColor, Shirt.getColorTag("primary"));
        Press("jersey-socks");
        Assert.True(Editor.nodePanel.IsOpen);
        Assert.Equal(sockColor, socks.getColorTag("primary"));
    }

    [Fact]
    public void A_design_of_one_color_has_one_wheel()
    {
        Press("jersey-shorts");
        Rows.Single(row => row.MyItem.Tag == "plain").OnClick();
        Assert.Equal((true, false), (Editor.colorPicker1.Object.ActiveSelf, Editor.colorPicker2.Object.ActiveSelf));
    }

    [Fact]
    public void A_wide_window_shows_all_colors_below_the_designs()
    {
        _screens.Host.Resize(1600, 900);
        Press("jersey-shirt");
        // Index 1 is the second color, the one that colorPicker2 turns on a narrow window.
        var board = Editor.colorBoards[1];
        var colors = board.Object.GetComponentsInChildren<Button>();
        Assert.Equal(Editor.colorPicker2.colorOptions.Count, colors.Count);
        // Three further on, wrapped round so that the index stays within the palette.
        var chosen = (Editor.colorPicker2.selection + 3) % colors.Count;
        colors[chosen].Click();
        _screens.Settle();
        Assert.Equal(Shirt.BaseSlot.getColorSlot(1)!.Palette!.Colors[chosen].Tag, Shirt.getColorTag("secondary"));
        Assert.True(Editor.nodePanel.IsOpen);
        // Y grows upwards, so the lower edge of the list has to lie above the upper edge of the
        // board.
        Assert.True(Editor.custList.Object.Rect.WorldArea.Min.Y > board.Object.Rect.WorldArea.Max.Y);

        // The narrow window goes back to wheels: the board stops, and the wheel must stand on the
        // color chosen on the board.
        _screens.Host.Resize(540, 960);
        _screens.Settle();
        Assert.Equal((chosen, false), (Editor.colorPicker2.selection, board.IsRunning));
    }

    /// <summary>
    /// With settle false the caller gets control back while the part is still being opened.
    /// </summary>
    private void Press(string part, bool settle = true)
    {
        var button = _screens.Screen.Object.GetComponentsInChildren<Button>().First(button => button.Object.Name == part);
        button.Click();
        if (settle) _screens.Settle();
    }

    private void Back()
    {
        _screens.Host.Press(Key.Escape);
        _screens.Settle();
    }

    /// <summary>
    /// Puts a shirt design on sale in the store. The tag decides how the editor finds it: equal to
    /// a locked row's tag it is that design, otherwise merely another of the same kind.
    /// </summary>
    private void Sell(string id, string tag) => _screens.Session.Store.Put(new VorizaMarketItem
    {
        Id = id, CategoryId = "jersey-shirts",
        Items = [new VorizaItemCount { Count = 1, Item = SampleSession.Own(ResourceNode.FromJSON(new JObject
        {
            ["type"] = "switchable-type", ["switchableType"] = "jersey-shirts", ["tag"] = tag, ["name"] = tag, ["resType"] = "Texture",
        }, "")!).Item }],
    });
}
