/*
 * Runs the line-up editor in a headless host and checks selection, swaps, drags, the camera, the
 * strip of tiles and what is saved on leaving. Some tests call the editor directly through the
 * fixture's Choose, Swap and Carry, which settle the screen before they return; others move the
 * pointer and press keys on the host, and step frames so that the input is taken in. The pitch
 * counts rows over the whole field, where the own half is y 8 to 15, while the formation counts
 * the own half from 0. Tests that move the pointer open the fader and settle first.
 */
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Tests.Team;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Icons;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.Lineup;

public sealed class LineupTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case starts with its own
    /// screens, session and count of saves, and Dispose ends them.
    /// </summary>
    private readonly LineupFixture _lineup = new();

    /// <summary>
    /// Looked up anew at each use, because the current panel changes between steps; null while
    /// there is no manager or no panel.
    /// </summary>
    private static ManagedPanel? Shown => UIManager.instance?.CurrentPanel;

    public void Dispose() => _lineup.Dispose();

    [Fact]
    public void Only_a_changed_lineup_is_saved_and_only_once()
    {
        // Three things that end where they began: a selection, a swap that is cancelled, and a
        // drag to row 3, which is outside the own half and so is refused. Leaving must find
        // nothing to save.
        _lineup.Choose("Yuki");
        _lineup.Editor.OnStartSwap();
        _lineup.Editor.OnCancelSwap();
        _lineup.Carry("Yuki", new FPoint(2, 3));
        _lineup.Leave();
        Assert.Equal(0, _lineup.Session.Saves);

        // Leaving switched to the team screen, so the editor has to be shown again before it can
        // be used.
        _lineup.Screens.Show();
        _lineup.Swap("Yuki", "Theo");
        _lineup.Leave();
        Assert.Equal(1, _lineup.Session.Saves);
        var (what, data) = Assert.Single(_lineup.Screens.Reports);
        // Index 1 was Yuki's place and is Theo's after the swap. The report counts players from
        // one, so index 1 is "player2" there.
        var spot = _lineup.Formation.GetPlayerPosition(1)!;
        Assert.Equal((QAEv.LineupEdited, 9), (what, data.Count));
        // The position is a single number, counted along rows of nine: a spot at (2, 4) would be
        // reported as 2 + 4 * 9 = 38.
        Assert.Equal((_lineup["Theo"].Type.ID, spot.X + spot.Y * 9), (data["team.player2.type"], data["team.player2.pos"]));
    }

    [Fact]
    public void A_name_is_saved_once_it_is_typed()
    {
        var host = _lineup.Screens.Host;
        _lineup.Choose("Yuki");
        _lineup.Editor.infoController.txtPlayerName.Focus();
        // Typing and waiting must save nothing; the name reaches the team, with exactly one save,
        // when Enter ends the input.
        host.App.Input.Type("Finnegan");
        host.Step(120);
        Assert.Equal(0, _lineup.Session.Saves);
        host.Press(Key.Enter);
        host.Step(120);
        Assert.Equal(("Finnegan", 1), (_lineup.Session.Team.GetPlayer(1)?.Name, _lineup.Session.Saves));
    }

    [Theory]
    [InlineData("Yuki")]
    [InlineData("Theo")]
    public void The_editor_opens_with_the_card_of_whom_it_was_opened_for(string name)
    {
        // The fixture already shows the editor, so it is left first and then opened with a player
        // as its argument. Yuki stands for those on the pitch, Theo for those on the bench.
        _lineup.Leave();
        _lineup.Screens.Show(new Dictionary<string, object?> { [TeamEditPanel.KEY_Player] = _lineup[name] });
        Assert.Equal((name, true), (_lineup.Editor.activePlayer?.Name, _lineup.Editor.infoController.myShutter.IsOpen));
    }

    [Fact]
    public void Escape_closes_the_card_before_the_screen_and_the_button_leaves_at_once()
    {
        _lineup.Choose("Theo");
        // The first Escape is used up by the open card and the editor stays; the second finds no
        // card and goes back to the team.
        _lineup.Screens.Host.Press(Key.Escape);
        _lineup.Screens.Settle();
        Assert.Equal((_lineup.Editor, false), (Shown, _lineup.Editor.infoController.myShutter.IsOpen));
        _lineup.Screens.Host.Press(Key.Escape);
        _lineup.Screens.Settle();
        Assert.Equal(_lineup.Screens["team"], Shown);

        _lineup.Screens.Show();
        _lineup.Choose("Theo");
        // Opens the details too, so that the back button has the most to close, and must still
        // leave with a single click.
        _lineup.Editor.ShowDetails(_lineup.Editor.activePlayer);
        _lineup.Editor.Object.GetComponentsInChildren<Button>().First(static button => button.Object.Name == IconSet.Back.Name).Click();
        _lineup.Screens.Settle();
        Assert.Equal(_lineup.Screens["team"], Shown);

        // Nothing is left open that it could close first.
        _lineup.Screens.Show();
        _lineup.Screens.Host.Press(Key.Escape);
        _lineup.Screens.Settle();
        Assert.Equal(_lineup.Screens["team"], Shown);
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1280, 960)]
    public void In_a_wide_window_the_own_half_lies_beside_the_card_with_its_goal_at_the_left(int width, int height)
    {
        _lineup.Screens.Host.Resize(width, height);
        _lineup.Choose("Yuki");
        var card = _lineup.Editor.infoController.Object.Rect.WorldArea;
        var strip = _lineup.Tiles[0].Object.Rect.WorldArea;
        // Row 15 is the goal line of the own half and row 8 its far end, so a smaller X for row 15
        // means that the goal is at the left.
        Assert.True(See(4, 15).X < See(4, 8).X);
        // If the four corner tiles are left of the card, past the strip and inside the window, the
        // half between them is visible as well.
        foreach (var corner in new[] { See(0, 8), See(8, 8), See(0, 15), See(8, 15) })
            Assert.True(corner.X > 0 && corner.X < card.Min.X && corner.Y > strip.Max.Y && corner.Y < height, $"{corner}");

        Vector2 See(int x, int y) => _lineup.Editor.sceneCamera.WorldToScreen(_lineup.Editor.tileManager.FieldToWorldCoords(x, y));
    }

    [Theory]
    [InlineData("Yuki", "Drew", true, "Drew")]
    [InlineData("Yuki", "Theo", true, "Theo")]
    [InlineData("Theo", "Yuki", true, "Theo")]
    [InlineData("Sam", "Kit", true, "Kit")]
    [InlineData("Yuki", "Sam", false, "Yuki")]
    [InlineData("Theo", "Ravi", false, "Theo")]
    public void Players_change_places_where_both_may_stand(string chosen, string partner, bool works, string shown)
    {
        // Taken before the swap, since the swap changes the formation. Whoever is on the bench has
        // no spot, so Yuki (a) and Theo (null) must end as null and a. For Theo and Ravi both are
        // null before and after, and only the box and the shown name tell that the swap was
        // refused.
        var (a, b) = (Spot(chosen), Spot(partner));
        _lineup.Swap(chosen, partner);
        // A box appears just when the swap is refused. CloseBox also takes it away, so that it
        // isn't in the way of what follows.
        Assert.Equal(!works, _lineup.CloseBox());
        Assert.Equal(works ? (b, a) : (a, b), (Spot(chosen), Spot(partner)));
        // After a swap the card shows the partner if both were on the pitch, or the one who came
        // on from the bench; after a refusal it stays with the one chosen first.
        Assert.Equal(shown, _lineup.Editor.activePlayer?.Name);
        if (works) Assert.Equal(shown, _lineup.Editor.playerSelection.SelectedPlayerInstance?.BasePlayer.Name);

        FPoint? Spot(string name) => _lineup.Formation.GetPlayerPosition(_lineup[name])?.Coordinate;
    }

    [Fact]
    public void A_keeper_without_a_substitute_stays()
    {
        // Kit is the only keeper on the bench. The line-up has to be refreshed after he is
        // removed, as the editor was built while he was still there.
        _lineup.Session.Team.RemovePlayer(_lineup["Kit"]);
        _lineup.Editor.RefreshLineup();
        _lineup.Screens.Settle();
        _lineup.Choose("Sam");
        _lineup.Editor.OnStartSwap();
        Assert.True(_lineup.CloseBox());
        // The swap must not even begin, so no tile may be inviting a partner.
        Assert.All(_lineup.Tiles, tile => Assert.False(tile.swapAnim));
    }

    [Theory]
    [InlineData(2, 12, true)]
    [InlineData(2, 3, false)]
    [InlineData(4, 8, false)]
    [InlineData(4, 15, false)]
    public void A_carried_player_stays_where_he_may_stand(int x, int y, bool works)
    {
        // Kept before the drag, because a refused drop has to bring him back to exactly this tile.
        var start = _lineup.ViewOf("Yuki").PlayerInstance!.Position;
        // The drag passes (3, 11) in each case, but only the tile where he is let go may decide:
        // (2, 12) holds, while (2, 3) lies in the other half.
        _lineup.Carry("Yuki", new FPoint(3, 11), new FPoint(x, y));
        var view = _lineup.ViewOf("Yuki");
        var place = works ? new FPoint(x, y) : start;
        Assert.Equal(place, view.PlayerInstance!.Position);
        // The view counts over the whole field and the formation from the own half, eight rows
        // less: (2, 12) on the pitch is (2, 4) in the formation.
        Assert.Equal(new FPoint(place.X, place.Y - 8), _lineup.Formation.GetPlayerPosition(_lineup["Yuki"])!.Coordinate);
        // The figure itself must stand on the tile as well, not where the drag left it.
        Assert.Equal(_lineup.Editor.tileManager.FieldToWorldCoords(place.X, place.Y), view.Transform.LocalPosition);
    }

    [Fact]
    public void A_press_takes_hold_of_a_player_whoever_was_selected_before_but_changes_nobody_by_itself()
    {
        _lineup.Choose("Yuki");
        // Only the press, without a selection after it: outside a swap it moves the choice from
        // Yuki to Drew, but during a swap it must not, or Blake would become the chosen one
        // instead of the partner.
        Press("Drew");
        Assert.Equal("Drew", _lineup.Editor.activePlayer?.Name);
        _lineup.Editor.OnStartSwap();
        Press("Blake");
        Assert.Equal("Drew", _lineup.Editor.activePlayer?.Name);

        void Press(string name) => _lineup.Editor.ProcessPointerDown(_lineup.ViewOf(name).PlayerInstance, true, 0, 0);
    }

    [Fact]
    public void One_drag_chooses_a_player_and_carries_him_however_fast_it_is()
    {
        var host = _lineup.Screens.Host;
        UIManager.Fader.Open();
        _lineup.Screens.Settle();
        // Somebody else is chosen first, so that Yuki as the selected player later proves that the
        // drag itself chose him.
        _lineup.Choose("Drew");
        var start = _lineup.ViewOf("Yuki").PlayerInstance!.Position;
        host.App.Input.Move(PlaceOf("Yuki"));
        host.Step();
        host.App.Input.Press(MouseButton.Left);
        host.Step();
        // A single jump of the pointer, 30% of the window's width past Blake, with no frames in
        // between. The drag must belong to whoever was under the press, not to whoever is under
        // the pointer when the movement is noticed.
        host.App.Input.Move(PlaceOf("Blake") + new Vector2(host.App.Graphics.Size.X * 0.3f, 0));
        host.Step(2);
        Assert.Equal("Yuki", _lineup.Editor.playerSelection.SelectedPlayerInstance?.BasePlayer.Name);
        Assert.True(_lineup.Editor.IsMovingPlayer);
        host.App.Input.Release(MouseButton.Left);
        _lineup.Screens.Settle();
        Assert.Equal("Yuki", _lineup.Editor.activePlayer?.Name);
        // Where he lands depends on the projection, so the test only asks that he isn't where he
        // was.
        Assert.NotEqual(start, _lineup.ViewOf("Yuki").PlayerInstance!.Position);
    }

    /// <summary>He can't be carried, so the release chooses once more.</summary>
    [Fact]
    public void A_press_at_the_keepers_edge_takes_whom_the_pointer_shows_and_so_does_its_release()
    {
        var (host, selection) = (_lineup.Screens.Host, _lineup.Editor.playerSelection);
        UIManager.Fader.Open();
        _lineup.Screens.Settle();
        var middle = PlaceOf("Sam");
        // Comes nearer from 40 pixels beside the keeper's middle, one pixel a round, until a press
        // selects somebody. In the rounds before that the hovered player may be null, and then
        // press and release must select nobody either. If no round hits, the check for Sam after
        // the loop fails.
        for (var beside = 40; beside > 0 && !selection.HasSelection; beside--)
        {
            host.App.Input.Move(middle + new Vector2(beside, 0));
            // Or it would be a double click.
            host.Step(40);
            var shown = selection.HoveredPlayerInstance;
            host.App.Input.Press(MouseButton.Left);
            host.Step();
            Assert.Same(shown, selection.SelectedPlayerInstance);
            host.App.Input.Release(MouseButton.Left);
            host.Step();
            Assert.Same(shown, selection.SelectedPlayerInstance);
        }
        Assert.Equal("Sam", selection.SelectedPlayerInstance?.BasePlayer.Name);
        // While the pointer rests on him, his tiles stay.
        var changes = 0;
        // Subscribed only after the loop, so that the changes made by moving the pointer aren't
        // counted, just those while it rests.
        selection.hoverChanged += _ => changes++;
        host.Step(10);
        Assert.Equal(0, changes);
    }

    [Theory]
    [InlineData("Yuki", 0, true, false)]
    [InlineData("Sam", 0, false, true)]
    [InlineData("Blake", 2.5f, false, false)]
    public void Whoever_is_carried_from_the_bench_takes_the_place_of_the_one_he_is_let_go_on(string partner, float beside, bool works, bool isTold)
    {
        // Three ends of the same drag: on Yuki, Theo takes his place; on Sam it is refused with a
        // box, since Theo is no keeper; 2.5 units beside Blake nothing happens and nothing is
        // said.
        var host = _lineup.Screens.Host;
        UIManager.Fader.Open();
        _lineup.Screens.Settle();
        _lineup.Choose("Theo");
        // Theo waits on the bench and has no place on the pitch, so the drag begins at the middle
        // of his tile in the strip.
        var card = _lineup.Tiles.First(tile => tile.MyItem.teamPlayer == _lineup["Theo"]).Object;
        host.App.Input.Move(GalleryScript.MiddleOf(card));
        host.Step();
        host.App.Input.Press(MouseButton.Left);
        host.Step();
        host.App.Input.Move(PlaceOf(partner, beside));
        host.Step(2);
        host.App.Input.Release(MouseButton.Left);
        host.Step();
        Assert.Equal(isTold, _lineup.CloseBox());
        // Exactly one of the two is in the formation in each case: Theo if it worked, otherwise
        // the partner who was there before.
        Assert.Equal((works, !works), (_lineup.Formation.IsPlayerInFormation(_lineup["Theo"]), _lineup.Formation.IsPlayerInFormation(_lineup[partner])));
        Assert.Equal("Theo", _lineup.Editor.activePlayer?.Name);
    }

    [Theory]
    [InlineData("Yuki")]
    [InlineData("Theo")]
    public void Escape_sends_whoever_is_being_carried_back_to_his_place(string name)
    {
        var host = _lineup.Screens.Host;
        UIManager.Fader.Open();
        _lineup.Screens.Settle();
        _lineup.Choose(name);
        // Yuki's place is compared in both cases: as the carried one he must return to it, and
        // while Theo is carried he must not be moved from it.
        var yuki = _lineup.ViewOf("Yuki");
        var start = yuki.PlayerInstance!.Position;
        host.App.Input.Move(name == "Yuki" ? PlaceOf(name) : GalleryScript.MiddleOf(_lineup.Tiles.First(tile => tile.MyItem.teamPlayer == _lineup[name]).Object));
        host.Step();
        host.App.Input.Press(MouseButton.Left);
        host.Step();
        host.App.Input.Move(PlaceOf("Blake"));
        host.Step(2);
        Assert.True(_lineup.Editor.IsMovingPlayer);
        // Escape comes while the button is still down over Blake. The release after it must not
        // count as a drop, or Blake would lose his place.
        host.Press(Key.Escape);
        host.App.Input.Release(MouseButton.Left);
        host.Step();
        Assert.Equal((start, name), (yuki.PlayerInstance.Position, _lineup.Editor.activePlayer?.Name));
        Assert.True(_lineup.Formation.IsPlayerInFormation(_lineup["Blake"]));
        Assert.Empty(host.Errors);
    }

    /// <summary>
    /// Aims 0.3 units above the figure's origin. The sideways offset is added in the world before
    /// the projection, so it is in units of the pitch and not in pixels.
    /// </summary>
    private Vector2 PlaceOf(string name, float beside = 0) =>
        _lineup.Editor.sceneCamera.WorldToScreen(_lineup.ViewOf(name).Transform.Position + new Vector3(beside, 0.3f, 0));

    [Theory]
    [InlineData("Yuki")]
    [InlineData("Theo")]
    public void A_tap_on_the_grass_ends_a_swap_and_closes_the_card(string name)
    {
        _lineup.Choose(name);
        _lineup.Editor.OnStartSwap();
        // Null is a tap that hit no player. It must end the swap too, or choosing Drew below would
        // be taken as naming a partner.
        _lineup.Editor.ProcessSelection(null, true, 0, 0);
        _lineup.Screens.Settle();
        Assert.Equal((null, false), (_lineup.Editor.activePlayer, _lineup.Editor.infoController.myShutter.IsOpen));
        Assert.All(_lineup.Tiles, tile => Assert.False(tile.swapAnim));
        _lineup.Choose("Drew");
        Assert.Equal("Drew", _lineup.Editor.activePlayer?.Name);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_drag_can_choose_players_again()
    {
        _lineup.Choose("Yuki");
        var start = _lineup.ViewOf("Yuki").PlayerInstance!.Position;
        // The drag is started by hand, as Carry would also end it; here the screen is left while
        // Yuki is still held over (3, 12).
        _lineup.Editor.SpecialDragStart(0, 0);
        _lineup.Editor.SpecialDragTile(3, 12);
        _lineup.Leave();
        _lineup.Screens.Show();
        Assert.Equal(start, _lineup.ViewOf("Yuki").PlayerInstance!.Position);
        _lineup.Editor.ProcessSelection(_lineup.ViewOf("Drew").PlayerInstance, true, 0, 0);
        _lineup.Screens.Settle();
        Assert.Equal("Drew", _lineup.Editor.activePlayer?.Name);
    }

    [Fact]
    public void Who_is_tapped_while_the_card_moves_is_shown_after_it()
    {
        // SetSelection is called directly, because Choose would settle the screen and the card
        // would no longer be moving. Drew's selection must wait until the shutter is done, and not
        // be lost.
        _lineup.Editor.SetSelection(_lineup["Yuki"]);
        _lineup.Screens.Host.Step(3);
        Assert.True(_lineup.Editor.infoController.myShutter.IsTransitioning);
        _lineup.Editor.SetSelection(_lineup["Drew"]);
        Assert.Equal("Yuki", _lineup.Editor.activePlayer?.Name);
        _lineup.Screens.Settle();
        Assert.Equal("Drew", _lineup.Editor.activePlayer?.Name);
    }

    [Fact]
    public void Whoever_comes_back_sees_his_whole_half_and_the_wheel_scrolls_the_strip_that_it_is_on()
    {
        var (host, camera) = (_lineup.Screens.Host, _lineup.Editor.camController);
        // The distance at opening, which the camera must have again on return, whatever was zoomed
        // in between.
        var far = camera.distance;
        UIManager.Fader.Open();
        _lineup.Screens.Settle();
        // A tenth of the way down the pointer is over the strip, so the wheel must leave the
        // camera alone; in the middle it is over the pitch and zooms in as far as it goes.
        Turn(0.1f);
        Assert.Equal(far, camera.distance);
        Turn(0.5f);
        Assert.Equal(camera.distanceMin, camera.distance);
        _lineup.Leave();
        Assert.False(_lineup.Editor.sceneCamera.Enabled);
        _lineup.Screens.Show();
        Assert.Equal(far, camera.distance);

        void Turn(float height)
        {
            var size = host.App.Graphics.Size;
            host.App.Input.Move(new Vector2(size.X / 2, size.Y * height));
            // The pointer needs a frame at its new place before the wheel turns, since that place
            // decides who gets the scrolling.
            host.Step();
            host.App.Input.Scroll(100);
            host.Step();
        }
    }

    [Fact]
    public void A_pitch_that_was_built_ahead_has_players_when_it_is_shown()
    {
        // Builds its own screens, with the editor initialized before it is shown, which the
        // fixture doesn't do.
        using var screens = new TeamScreens<TeamEditPanel>(static screen => screen.Initialize(true, true));
        screens.Screen.SetSelection(screens.Session.Team.Players[1]);
        screens.Settle();
        Assert.True(screens.Screen.playerSelection.HasSelection);
        Assert.Empty(screens.Host.Errors);
    }

    [Fact]
    public void A_team_that_was_read_anew_is_the_one_that_changes()
    {
        _lineup.Leave();
        // Reads the team from its own text, so the content is equal and only the objects can
        // differ. The fixture looks players up by name at each use, so Assert.Same fails if the
        // editor still holds a player from before.
        _lineup.Session.Team.DeserializeFromJSON(_lineup.Session.Team.SerializeToJSON());
        _lineup.Screens.Show();
        _lineup.Choose("Yuki");
        Assert.Same(_lineup["Yuki"], _lineup.Editor.activePlayer);
        _lineup.Editor.infoController.txtPlayerName.Text = "Finnegan";
        _lineup.Editor.infoController.OnNameEdited();
        Assert.Equal("Finnegan", _lineup.Session.Team.GetPlayer(1)?.Name);
    }

    [Fact]
    public void The_strip_shows_the_pitch_the_bench_and_what_is_still_to_be_collected()
    {
        Assert.Equal(
            ["Mika", "Yuki", "Drew", "Blake", "Sam", "Theo", "Ravi", "Ole Gunderson", "Kit", "Poacher", "Playmaker", "Runner", "Sweeper keeper"],
            _lineup.Tiles.Select(static tile => tile.lblName.Text));
        Assert.Equal(5, _lineup.Tiles.Count(static tile => tile.inLineup));
        // Five on the pitch and four on the bench make nine tiles; the four after them are still
        // being collected, and can be upgraded from 10/10 on.
        Assert.Equal(
            [("7/10", false), ("10/10", true), ("10/10+", true), ("2/10", false)],
            _lineup.Tiles.Skip(9).Select(static tile => (tile.progressionText.Text, tile.upgradeable)));
    }
}
