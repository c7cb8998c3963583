/*
 * Edits a running match through simulated clicks and keys, then checks the state that the server
 * and both clients hold. The fixture starts each test with the editor open and time standing
 * still. Tests change or read the local match and compare it with GameBootstrapper.MatchCopies or
 * the server. Changes to types and masks are checked on the other copies after ToggleEditor has
 * closed the editor, while moves and points are expected there at once. Panel clicks use fixed
 * places, so they depend on the layout of the editor's panels.
 */
using Zendria.Client.DevTools;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Input;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Tests.DevTools;

/// <summary>Changes a running match as a developer does: by clicks and keys.</summary>
public sealed class InGameEditorTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the test of saved states replaces it halfway; Dispose then ends the
    /// current one.
    /// </summary>
    private EditorFixture _game = new();

    /// <summary>
    /// Looked up at each use, so it follows the match of a replaced fixture.
    /// </summary>
    private static MatchSnapshot Match => MatchDirector.match;

    private static PlayerInstance? Selected => MatchDirector.Current.playerSelection.SelectedPlayerInstance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Time_stands_still_for_everybody_until_the_match_goes_on()
    {
        var times = Times();
        _game.Host.Step(180);
        Assert.Equal(times, Times());
        _game.ToggleEditor();
        Assert.Equal((false, false), (EditorFixture.Editor.Active, MatchDirector.Current.debuggingEnabled));
        _game.Host.Step(180);
        // Each of the three clocks must have gone down, so one that still stands fails the test.
        Assert.All(times.Zip(Times()), static pair => Assert.True(pair.Second < pair.First));
        // Too late to edit: the developer gets to see the clocks.
        GameBootstrapper.netServer!.TurnTimeRemaining = 1;
        _game.Host.Step();
        _game.ToggleEditor();
        Assert.Equal((false, true), (EditorFixture.Editor.Active, MatchDirector.Current.lblDebug1.Object.ActiveSelf));
    }

    [Fact]
    public void A_click_changes_a_cell_and_its_mirror_images_and_everybody_plays_by_them()
    {
        var defender = Match.GetPlayer(0, 3)!;
        var mask = defender.BasePlayer.Type.GetMovementMask(0)!;
        _game.ClickTile(defender.Position);
        Assert.Same(defender, Selected);
        _game.RightClick();
        Assert.Equal(InGameEditor.EDIT_MOVE, EditorFixture.Editor.editModeSlot);
        // For a home player the offsets on the pitch and in the mask agree: the tile at -1, +1
        // from him is the cell at -1, +1 from the centre.
        var (x, y) = (mask.CenterX - 1, mask.CenterY + 1);
        var before = mask.GetMaskValueUL(x, y, false);
        // The value was read before this click, since a click turns 0 into 1 and 1 into 0. With
        // Shift and Alt held, the three mirror images follow.
        _game.ClickTile(new FPoint(defender.PosX - 1, defender.PosY + 1), Key.LeftShift, Key.LeftAlt);
        Assert.All(Corners(mask, x, y), value => Assert.Equal(1 - before, value));
        // Only a panel was meant.
        _game.ClickPanel(60, 100);
        Assert.All(Corners(mask, x, y), value => Assert.Equal(1 - before, value));
        _game.ToggleEditor();
        Assert.False(EditorFixture.Editor.Active);
        // Equal hashes show that the copies agree on the state, and the four cells are also read
        // from each copy's own mask.
        Assert.All(GameBootstrapper.MatchCopies, copy =>
        {
            Assert.Equal(Match.GetStateHash(), copy.GetStateHash());
            Assert.All(Corners(copy.GetPlayer(0, 3)!.BasePlayer.Type.GetMovementMask(0)!, x, y), value => Assert.Equal(1 - before, value));
        });
    }

    [Fact]
    public void Kicks_go_through_three_values_and_an_away_player_sees_his_mask_turned()
    {
        var player = Match.GetPlayer(1, 0)!;
        // He has to be moved before the click, as the place to click is worked out from his
        // position.
        MatchPosition.Arrange(static match => match.GetPlayer(1, 0)!.Position = new FPoint(2, 10));
        _game.ClickTile(player.Position);
        Assert.Same(player, Selected);
        _game.Host.Press(Key.F3);
        var mask = player.BasePlayer.Type.GetKickMask(0)!;
        var tile = new FPoint(player.PosX + 1, player.PosY + 2);
        // The mask is turned by half for the away side: the tile at +1, +2 from the player is the
        // cell at -1, -2 from the centre.
        int Value() => mask.GetMaskValueUL(mask.CenterX - 1, mask.CenterY - 2, false);
        var seen = new List<int> { Value() };
        for (var i = 0; i < 3; i++)
        {
            _game.ClickTile(tile);
            seen.Add(Value());
        }
        Assert.Equal(seen[0], seen[3]);
        // The cycle may start anywhere. Values such as 1, 2, 0, 1 pass: the first three sorted are
        // 0, 1, 2, and the fourth equals the first.
        Assert.Equal([0, 1, 2], seen.Take(3).Order());
    }

    [Fact]
    public void A_match_that_cannot_be_played_stays_in_the_editor()
    {
        var defender = Match.GetPlayer(0, 3)!;
        var type = defender.BasePlayer.Type;
        _game.ClickTile(defender.Position);
        // No way leads to the corner.
        type.SetMovementMask(0, new MatrixMask(7, 7, 0));
        // Sets a single cell in an otherwise empty mask, so no chain of cells joins it to the
        // centre.
        type.GetMovementMask(0)!.SetMaskValueUL(0, 0, 1, false);
        // The mask was changed directly and not by clicks, so the test has to mark the editor as
        // changed itself.
        EditorFixture.Editor.dirty = true;
        _game.ToggleEditor();
        Assert.True(EditorFixture.Editor.Active && MatchDirector.Current.debuggingEnabled);
        // The refused mask is 7 wide, so any other width shows that it has not reached the server.
        Assert.NotEqual(7, EditorFixture.Server.GetPlayer(0, 3)!.BasePlayer.Type.GetMovementMask(0)!.Width);
        // Once the stray cell is cleared, the same key closes the editor.
        type.GetMovementMask(0)!.SetMaskValueUL(0, 0, 0, false);
        _game.ToggleEditor();
        Assert.False(EditorFixture.Editor.Active);
    }

    [Fact]
    public void A_player_takes_the_ball_where_he_is_put_and_the_turn_is_played_from_there()
    {
        var (mover, mate, holder) = (Match.GetPlayer(0, 3)!, Match.GetPlayer(0, 0)!, Match.GetPlayer(1, 0)!);
        MatchPosition.Arrange(static match =>
        {
            match.PlayerWithBall = match.GetPlayer(1, 0);
            match.BallPosition = match.GetPlayer(1, 0)!.Position;
        });
        var start = mover.Position;
        _game.ClickTile(start);
        // With Control held a click moves the selected player. A teammate's tile is refused, but
        // the opponent's tile below is accepted and the ball changes hands.
        _game.ClickTile(mate.Position, Key.LeftControl);
        Assert.Equal(start, mover.Position);
        _game.ClickTile(holder.Position, Key.LeftControl);
        Assert.Equal((holder.Position, true), (mover.Position, mover.BallPossesion));
        Assert.All(GameBootstrapper.MatchCopies, static copy => Assert.Equal(Match.GetStateHash(), copy.GetStateHash()));
        _game.ToggleEditor();
        MatchDirector.Current.turnPanel.OnSubmit();
        _game.Host.StepUntil(static () => MatchDirector.State == MatchState.TurnPlayback);
        // The indexes are side 0, player 3 and the first point of his line, so the turn must begin
        // where he was put.
        Assert.Equal(holder.Position, MatchDirector.netClient!.LatestTurnResult!.PlayerLines[0][3][0].Position);
    }

    [Fact]
    public void Types_and_power_ups_are_chosen_with_two_clicks_and_copied_with_one()
    {
        var defender = Match.GetPlayer(0, 3)!;
        _game.ClickTile(defender.Position);
        _game.ClickPanel(100, 430);
        // The first click opens the list of power-ups, and this one picks an entry that is none.
        _game.ClickPanel(100, 460);
        Assert.False(defender.BasePlayer.Type.Powerup.IsPowerup);
        // Opening one list after the other takes one click each.
        _game.ClickPanel(100, 430);
        // The list of power-ups is still open here, yet one click must open the list of types. The
        // next click takes the first type of the rules.
        _game.ClickPanel(100, 20);
        _game.ClickPanel(100, 50);
        Assert.Same(Match.Rules.PlayerTypes[0], defender.BasePlayer.Type);
        // The type is copied first, so the copied power-up goes into the new type. Both copies get
        // tags of their own and are used by the player at once.
        _game.ClickPanel(300, 20);
        _game.ClickPanel(300, 430);
        Assert.Equal("mid0-0-01", defender.BasePlayer.Type.Tag);
        Assert.Equal("one-touch1", defender.BasePlayer.Type.Powerup.Tag);
        _game.ToggleEditor();
        Assert.All(GameBootstrapper.MatchCopies, static copy =>
            Assert.Equal("one-touch1", copy.GetPlayer(0, 3)!.BasePlayer.Type.Powerup.Tag));
    }

    [Fact]
    public void Points_times_and_scores_reach_everybody()
    {
        // Three quarters of the way.
        _game.ClickPanel(114 + 0.75f * 196, 93);
        // The bar starts at 114 and is 196 wide, so the click falls on 261, three quarters along;
        // two points either way are allowed.
        Assert.InRange(Match.HomePts, 73, 77);
        Assert.All(GameBootstrapper.MatchCopies, static copy => Assert.Equal(Match.HomePts, copy.HomePts));
        _game.Write(150, 183, "1:75:00");
        _game.ClickPanel(230, 183);
        // Kept to show that the time was not 125 before the second text, 2:05, which is 2 * 60 + 5
        // seconds.
        var left = GameBootstrapper.netServer!.MatchTimeRemaining;
        _game.Write(150, 183, "2:05");
        _game.ClickPanel(230, 183);
        // One more frame passes before the client's clock is compared with the server's.
        _game.Host.Step();
        Assert.NotEqual(125, left);
        Assert.Equal((125, 125), (GameBootstrapper.netServer.MatchTimeRemaining, MatchDirector.netClient!.GameTimeRemaining));
        _game.Write(150, 213, "7");
        _game.ClickPanel(230, 213);
        _game.ClickPanel(160, 333);
        Assert.Equal((false, 7), (EditorFixture.Editor.Active, EditorFixture.Server.HomeScore));
    }

    [Fact]
    public void A_developer_takes_over_the_other_side_and_plays_on()
    {
        _game.ClickPanel(230, 60);
        Assert.Equal((UserSide.Away, 1), (MatchDirector.MySide, MatchDirector.Current.myPlayers[0].MatchTeamID));
        _game.ClickPanel(230, 303);
        _game.ToggleEditor();
        // The orders are kept as text before the turn is played, so later changes to the actions
        // cannot alter what is expected.
        var orders = Enumerable.Range(0, 5).Select(static i => Match.GetPlayer(1, i)!.Action.ToString()).ToList();
        _game.Host.Press(Key.Space);
        _game.Host.StepUntil(static () => MatchDirector.State == MatchState.TurnPlayback);
        Assert.Equal(orders, MatchDirector.netClient!.LatestTurnResult!.Actions[1].Select(static action => action.ToString()));
        _game.Host.StepUntil(static () => MatchDirector.State != MatchState.TurnPlayback);
        Assert.Empty(_game.Host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void A_saved_state_comes_back_in_a_later_match()
    {
        _game.ClickPanel(80, 303);
        // Closing the editor passes the state on to the server, from which the expected hash and
        // orders are read below. It is opened again for saving.
        _game.ToggleEditor();
        _game.ToggleEditor();
        // Picks the second slot; the next click saves into it.
        _game.ClickPanel(92, -25);
        _game.ClickPanel(50, -65);
        // Matches a quote without a backslash before it, so the quotes within the file must be
        // escaped.
        Assert.DoesNotMatch("[^\\\\]\"", File.ReadAllText("snapshot-2-dynamic.json"));
        File.Delete("snapshot-2-dynamic.json");
        // Taken out of the settings because the loop below overwrites this slot with broken texts.
        var stored = SettingsManager.Instance["debug.saveState2"].AsString;
        var (hash, orders) = (EditorFixture.Server.GetStateHash(), Orders());
        _game.Dispose();
        _game = new EditorFixture();
        // The first text is not valid base64, the second is but holds only five bytes. Loading
        // either must not bring the saved orders.
        foreach (var text in new[] { "no state", Convert.ToBase64String([5, 0, 0, 0, 1]) })
        {
            SettingsManager.Instance["debug.saveState2"].AsString = text;
            _game.ClickPanel(92, -25);
            _game.ClickPanel(50, -100);
            Assert.NotEqual(orders, Orders());
        }
        // The good text goes into the third slot, so loading must follow the slot chosen and not
        // the one it was saved in.
        SettingsManager.Instance["debug.saveState3"].AsString = stored;
        _game.ClickPanel(127, -25);
        _game.ClickPanel(50, -100);
        Assert.Equal(orders, Orders());
        Assert.All(GameBootstrapper.MatchCopies, copy => Assert.Equal(hash, copy.GetStateHash()));
    }

    /// <summary>
    /// Reads the five home players from the server as text, so that two moments can be compared by
    /// value.
    /// </summary>
    private static List<string> Orders() => [.. Enumerable.Range(0, 5).Select(static i => $"{EditorFixture.Server.GetPlayer(0, i)!.Action}")];

    private static int[] Times() =>
        [MatchDirector.netClient!.StateTimeRemaining, GameBootstrapper.otherClient!.StateTimeRemaining, GameBootstrapper.netServer!.StateTimeRemaining];

    /// <summary>
    /// Gives a cell and its images across both middle lines. In a 7 by 7 mask, 2, 4 goes with 4, 4
    /// and 2, 2 and 4, 2. On a middle line some of the four are the same cell.
    /// </summary>
    private static int[] Corners(MatrixMask mask, int x, int y)
    {
        var (farX, farY) = (mask.Width - 1 - x, mask.Height - 1 - y);
        return [mask.GetMaskValueUL(x, y, false), mask.GetMaskValueUL(farX, y, false), mask.GetMaskValueUL(x, farY, false), mask.GetMaskValueUL(farX, farY, false)];
    }
}
