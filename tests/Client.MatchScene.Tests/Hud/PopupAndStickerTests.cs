/*
 * Checks the short texts that rise over the pitch, the flying stickers and the picker that sends
 * stickers, all inside a running match scene. A test builds a HudFixture first, because
 * HudFixture.Scene, Match and Client are static and are read right after it. It then creates a
 * popup or sticker, lets simulated seconds pass with game.Step and measures where the thing stands
 * or whether it is gone. Steps add up within a test, so a changed wait shifts the later ones too.
 * Fly at the end makes the stickers for two of the tests.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class PopupAndStickerTests
{
    [Fact]
    public void Popups_tell_more_about_ones_own_team_and_leave_nothing_behind()
    {
        using var game = new HudFixture();
        // The same two-line text is asked for three times. A user on the home side gets both lines
        // and the glow for team 0, but just "Tackle" without a glow for team 1. A spectator has no
        // team of his own and gets the full form even for team 1.
        foreach (var (side, team, text, glows) in new[]
        {
            (UserSide.Home, 0, "Tackle\n+30 XP", true), (UserSide.Home, 1, "Tackle", false), (UserSide.Spectator, 1, "Tackle\n+30 XP", true),
        })
        {
            MatchDirector.MySide = side;
            HudFixture.Scene.CreatePopup(4, 8, true, "Tackle\n+30 XP", true, team);
            var popup = HudFixture.Scene.popupContainer.Children[^1].GetComponent<PopupController>()!;
            Assert.Equal((text, glows, 1.5f), (popup.myText?.Text, popup.glowing, popup.startingPos.Y));
        }
        // None of the three popups was told to go, so an empty container after 2.1 seconds shows
        // that they remove themselves.
        game.Step(2.1f);
        Assert.Empty(HudFixture.Scene.popupContainer.Children);
    }

    [Fact]
    public void A_text_from_the_far_goal_stays_below_the_boards()
    {
        using var game = new HudFixture();
        HudFixture.Scene.SwitchToCamera(HudFixture.Scene.mainCamera);
        // The camera gets a full second for a move of 0.1, so that the popup is placed under a
        // view that has come to rest.
        HudFixture.Scene.cameraController.MoveToTarget(new Vector3(0, 0, -3), 0.1f);
        game.Step(1);
        HudFixture.Scene.CreatePopup(4, 0, true, "Save!", false, 1);
        game.Step(0.6f);
        var text = HudFixture.Scene.popupContainer.Children[^1].GetComponent<PopupController>()!;
        // The anchored position is the middle of the text, so 30 units times its scale are added
        // to reach the upper edge. Heights count from the middle of the canvas: on one 900 units
        // high the edge may lie at 450 - 130 = 320 at most.
        var top = text.Object.Rect.AnchoredPosition.Y + 30 * text.Transform.LocalScale.Y;
        Assert.InRange(top, 0, HudFixture.Scene.myCanvas.Size.Y / 2 - 130);
    }

    [Fact]
    public void Two_words_at_once_stand_below_each_other()
    {
        using var game = new HudFixture();
        HudFixture.Scene.SwitchToCamera(HudFixture.Scene.mainCamera);
        var (first, second) = (HudFixture.Scene.CreatePopup(4, 8, true, "Kick", false, 0), HudFixture.Scene.CreatePopup(4, 8, true, "Short pass", false, 0));
        game.Step(0.6f);
        // Both popups were made for the same tile. A positive gap means that the second stands
        // lower, and 0.8 to 1.1 text heights mean that they neither overlap much nor drift apart.
        var gap = first.Object.Rect.AnchoredPosition.Y - second.Object.Rect.AnchoredPosition.Y;
        Assert.InRange(gap, first.myText!.PreferredHeight * 0.8f, first.myText.PreferredHeight * 1.1f);
    }

    /// <summary>In a tall window a crowd can leave no room for them: then at least the ball is seen.</summary>
    [Theory]
    [InlineData(1600, 900, 10)]
    [InlineData(560, 996, 0)]
    public void What_ended_a_turn_hides_neither_ball_nor_players_while_the_next_one_is_planned(int width, int height, int players)
    {
        using var game = new HudFixture();
        game.Host.Resize(width, height);
        var scene = HudFixture.Scene;
        scene.SwitchToCamera(scene.mainCamera);
        game.Step(1);
        var words = scene.CreatePopup(4, 8, true, "Save!", false, 1);
        words.TellOf(scene.playerWrangler.Get(HudFixture.Match.PlayerWithBall)!, scene.teamColors[1], "Both there: ball changes teams");
        game.Step(1.5f);
        var area = words.Object.FindDeepChild("Frame")!.Rect.WorldArea;
        // An area without size would contain no point and let the checks below pass for nothing,
        // so a real width is demanded first.
        Assert.InRange(area.Width, 100, width);
        // Ten players and the ball are tested at the ground, at 0.7 and at 1.2 above it, which
        // makes 33 points in the wide window. In the tall one Take(0) drops the players and the
        // three points of the ball remain.
        foreach (var place in scene.playerWrangler.allMgrs.Take(players).Select(static view => view!.Transform.Position).Append(scene.ball.Transform.Position))
        foreach (var part in (float[])[0, 0.7f, 1.2f])
            Assert.False(area.Contains(scene.mainCamera.WorldToScreen(place + part * Vector3.UnitY)));
    }

    /// <summary>Beyond the crowd before his goal they would seem to be about somebody else.</summary>
    [Fact]
    public void What_a_goalkeeper_did_is_told_beside_him()
    {
        using var game = new HudFixture(prepare: static match =>
        {
            // Three opponents go to row 1, straight before the goal tile (4, 0) where the popup is
            // made. Text that kept clear of them by moving past the row would end up far from the
            // goalkeeper.
            foreach (var (player, x, y) in new[] { (0, 3, 1), (1, 4, 1), (2, 5, 1) }) match.GetPlayer(0, player)!.Position = new FPoint(x, y);
        });
        game.Host.Resize(1600, 900);
        var scene = HudFixture.Scene;
        scene.SwitchToCamera(scene.mainCamera);
        game.Step(1);
        var keeper = scene.playerWrangler.Get(HudFixture.Match.GetPlayer(1, 4))!;
        var words = scene.CreatePopup(4, 0, true, "Save!", false, 1);
        words.TellOf(keeper, scene.teamColors[1], "Met on the same tile");
        game.Step(1.5f);
        var area = words.Object.FindDeepChild("Frame")!.Rect.WorldArea;
        var feet = scene.mainCamera.WorldToScreen(keeper.Transform.Position);
        Assert.InRange(area.Width, 100, 400);
        // Clamping the feet to the frame gives the frame's nearest point, so this is the distance
        // from the feet to its edge, and 0 when they lie inside. With a frame ending at x = 700
        // and feet at 760 on the same height it is 60.
        Assert.InRange(Vector2.Distance(Vector2.Clamp(feet, area.Min, area.Max), feet), 0, 130);
    }

    [Fact]
    public void Words_about_nobody_leave_ball_and_players_when_planning_begins()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        game.Host.Resize(1600, 900);
        var scene = HudFixture.Scene;
        scene.SwitchToCamera(scene.mainCamera);
        game.Step(1);
        var place = HudFixture.Match.GetPlayer(0, 2)!.Position;
        // Team -1 stands for nobody, and TellOf is not called, so these words have no player to
        // stay beside.
        var words = scene.CreatePopup(place.X, place.Y, true, "Nobody's ball!", false, -1);
        words.speed = 4;
        game.Step(0.5f);
        // The words are already up when planning begins. It is this change of state, not their
        // creation, that has to move them out of the way.
        HudFixture.Client.State = MatchState.TurnStaging;
        game.Step(1.5f);
        // The area is built from the label's preferred size and scale around its anchored middle,
        // in canvas units. The points below are brought into the same units: the viewport runs
        // from 0 to 1, so 0.75 across a canvas 1600 wide becomes (0.75 - 0.5) * 1600 = 400.
        var size = new Vector2(words.myText!.PreferredWidth, words.myText.PreferredHeight) * words.Transform.LocalScale.X;
        var area = new Rect(words.Object.Rect.AnchoredPosition - size / 2, size);
        Assert.InRange(area.Width, 100, 400);
        foreach (var seen in scene.playerWrangler.allMgrs.Select(static view => view!.Transform.Position).Append(scene.ball.Transform.Position))
        foreach (var part in (float[])[0, 0.7f, 1.2f])
            Assert.False(area.Contains((scene.mainCamera.WorldToViewport(seen + part * Vector3.UnitY) - new Vector2(0.5f)) * words.canvasRect!.Rect.Size));
    }

    [Fact]
    public void A_sticker_keeps_its_first_frame_then_runs_to_its_last_and_is_gone()
    {
        using var game = new HudFixture();
        var sticker = Fly("cmon");
        // Frames are quarters of a sheet whose y grows upwards, so y = 0.75 is the top row.
        // FrameAt moves the clock on, which puts the three checks at 0.25, 0.3 and 1.6 seconds:
        // first frame, second frame, then the first cell of the bottom row.
        Assert.Equal(new Rect(0, 0.75f, 0.25f, 0.25f), FrameAt(0.25f));
        Assert.Equal(new Rect(0.25f, 0.75f, 0.25f, 0.25f), FrameAt(0.05f));
        Assert.Equal(new Rect(0, 0, 0.25f, 0.25f), FrameAt(1.3f));
        game.Step(4);
        Assert.True(sticker.IsDestroyed);

        Rect? FrameAt(float seconds)
        {
            game.Step(seconds);
            return sticker.myIcon?.UvRect;
        }
    }

    [Fact]
    public void An_unknown_sticker_stands_still_and_goes_too()
    {
        using var game = new HudFixture();
        var sticker = Fly("from-the-future");
        game.Step(2.8f);
        // Without a known sticker the icon shows its whole texture instead of one cell. The scale
        // is rounded to one decimal, as it need not be exactly 1.2 at this moment.
        Assert.Equal((new Rect(0, 0, 1, 1), 1.2f), (sticker.myIcon!.UvRect, MathF.Round(sticker.Transform.LocalScale.X, 1)));
        game.Step(3);
        Assert.True(sticker.IsDestroyed);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Stickers_run_out_and_those_that_are_missing_are_not_offered()
    {
        using var game = new HudFixture();
        var (scene, sender) = (HudFixture.Scene, HudFixture.Scene.emoteSender);
        Assert.Equal(17, sender.stickerList.Count);
        // Four cases at once: one left, none left, a tag that no sticker has, and -1. The list
        // below shows that zero and the unknown tag are dropped, while -1 is offered like a
        // sticker without a limit.
        HudFixture.Client.SetStickerCounts(new Dictionary<string, int> { ["qov"] = 1, ["wtf"] = 0, ["nobody-knows"] = 3, ["cmon"] = -1 });
        var qov = scene.runtimeStickers.Get("qov")!;
        (qov.Countable, qov.Count) = (true, 1);
        // The counts must be in place before Init, and the rows are read after the picker has been
        // opened and has had a moment to fill.
        sender.Init();
        sender.OnClick();
        game.Step(0.1f);
        var rows = sender.stickerList.ItemControllers.Cast<StickerButton>().ToList();
        Assert.Equal(["qov", "cmon"], rows.Select(static row => row.MyItem.Tag));
        for (var i = 0; i < 3; i++)
        {
            rows[0].OnClick();
            rows[1].OnClick();
        }
        // Three clicks on a single "qov" send it once, leave its count at 0 rather than -2 and
        // disable its button. "cmon" goes out three times and stays usable, which gives the 4 sent
        // in all.
        Assert.Equal((0, "0", false, true), (qov.Count, rows[0].countText.Text, rows[0].button.Interactable, rows[1].button.Interactable));
        Assert.Equal(4, scene.emotesSent);
    }

    [Fact]
    public void However_long_the_stickers_button_is_held_it_opens_and_closes_the_picker()
    {
        using var game = new HudFixture();
        var (sender, input) = (HudFixture.Scene.emoteSender, game.Host.App.Input);
        sender.parentShutter.InstantShow();
        // Until the curtain is open.
        game.Step(2);
        // The button is held for a whole second and released for another. One long press must
        // count as one toggle, so the first opens the picker and the second closes it.
        foreach (var opens in (ReadOnlySpan<bool>)[true, false])
        {
            input.Move(GalleryScript.MiddleOf(sender.parentShutter.Object));
            input.Press(MouseButton.Left);
            game.Step(1);
            input.Release(MouseButton.Left);
            game.Step(1);
            Assert.Equal(opens, sender.emoticonsPanel.IsOpen);
        }
    }

    private static FlyingEmoticonController Fly(string tag)
    {
        // The copy hangs under the canvas and gets its sticker before any time passes, so its
        // first step already knows what to show. For an unknown tag the lookup finds no such
        // sticker, which one test relies on.
        var sticker = HudFixture.Scene.flyingEmoTemplate!.Instantiate<FlyingEmoticonController>(HudFixture.Scene.myCanvas.Object);
        sticker.mySticker = HudFixture.Scene.runtimeStickers.Get(tag);
        sticker.Transform.LocalPosition = Vector3.Zero;
        return sticker;
    }
}
