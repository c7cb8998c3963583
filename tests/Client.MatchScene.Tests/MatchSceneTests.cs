/*
 * Runs whole matches in the real scene and checks how input, chat, network events and window size
 * act together. A SceneFixture starts the match, game.Until waits for a state, and Host.Step
 * advances frames so that curtains and menus finish moving before the next press. Input goes in as
 * real keys and clicks where focus or covering matters, and as direct calls on the scene
 * elsewhere. Several values, such as MatchDirector.netClient and timescale, are static, which is
 * why one test starts two matches in a row.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Input;
using Zendria.Gallery.Shell;

namespace Zendria.Client.MatchScene.Tests;

public sealed class MatchSceneTests
{
    [Fact]
    public void Cells_and_the_world_fit_each_other()
    {
        using var game = new SceneFixture();
        var scene = SceneFixture.Scene;
        // A column becomes x = column - 4 and a row becomes z = 7.5 - row, so the middle of the
        // pitch is the world's origin. Cell (8, 15) gives (4, 0, -7.5).
        Assert.Equal(new Vector3(-4, 0, 7.5f), scene.FieldToWorldCoords(new FPoint(0, 0)));
        Assert.Equal(new Vector3(4, 0, -7.5f), scene.FieldToWorldCoords(8, 15));
        Assert.Equal(new Vector2(4.5f, 7.5f), scene.WorldToFieldCoords(0.5f, 0, 0));
        // The way there and back keeps fractions and rows outside the pitch: (2.25, -3) becomes x
        // = -1.75 and z = 10.5 and returns unchanged, neither rounded nor clamped.
        Assert.Equal(new Vector2(2.25f, -3), scene.WorldToFieldCoords(scene.FieldToWorldCoords(2.25f, -3)));
    }

    [Fact]
    public void Leaving_in_the_middle_stops_the_match_once()
    {
        // Opened before the match to catch its lines from the start. It is also disposed after the
        // match, as using declarations end in reverse order.
        using var log = new LogLines();
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        // Kept in a variable because the check below comes after the scene has been left.
        var user = MatchDirector.netClient!;
        // Until the curtain is open.
        game.Host.Step(90);
        SceneFixture.Scene.OnLeaveGame();
        // The lost connection is reported while the curtain closes.
        game.Host.Step(5);
        // Leaving and the lost connection that follows from it could both stop the client. A
        // single line shows that the second one found it stopped.
        Assert.Single(log.Lines, static line => line.Contains("Home|] Stopping match client"));
        game.Host.StepUntil(() => game.Host.App.Scenes.ActiveIndex == 0);
        Assert.True(user.ZombieMode && GameBootstrapper.lastInterrupted);
        // Leaving may report that the match was aborted, but nothing else. The check also passes
        // if no error was logged.
        Assert.All(game.Host.Errors, static error => Assert.Equal("MATCH ABORTED: HomeDisconnected", error.Text));
    }

    [Theory]
    [InlineData(false, 60, 60)]
    [InlineData(true, 20, 30)]
    public void Where_the_processor_draws_a_turn_is_planned_with_fewer_pictures(bool isDrawnByProcessor, int atRest, int inMotion)
    {
        using var game = new SceneFixture();
        var (app, display) = (game.Host.App, game.Host.App.Graphics);
        (app.Platform.IsPhone, display.IsDrawnByProcessor) = (false, isDrawnByProcessor);
        SceneFixture.Scene.UpdatePowersave();
        game.Until(MatchState.TurnStaging);
        // Long enough without input for the display to settle at its resting rate. The pointer's
        // movement then raises it within one frame, and 100 quiet frames bring it back.
        game.Host.Step(400);
        Assert.Equal(atRest, display.TargetFrameRate);
        app.Input.Move(new Vector2(100, 100));
        game.Host.Step();
        Assert.Equal(inMotion, display.TargetFrameRate);
        game.Host.Step(100);
        Assert.Equal(atRest, display.TargetFrameRate);
        MatchDirector.netClient!.Submit();
        game.Until(MatchState.TurnPlayback);
        game.Host.Step();
        // In playback the picture changes without any input, so the full rate applies and resting
        // is forbidden.
        Assert.Equal((inMotion, false), (display.TargetFrameRate, display.MayRest));
    }

    [Fact]
    public void A_launch_that_fails_is_told_and_leads_back()
    {
        // An online launch can't succeed in this set-up. The failure has to reach the user as a
        // dialog, and closing that dialog leads back to scene 0.
        using var game = new SceneFixture(GameBootstrapper.LaunchMode.InfrastructureNetwork);
        game.Host.StepUntil(static () => UIManager.instance != null && UIManager.DialogMgr.DialogActive);
        game.Host.Step(60);
        UIManager.DialogMgr.CancelAll();
        game.Host.StepUntil(() => game.Host.App.Scenes.ActiveIndex == 0);
        Assert.All(game.Host.Errors, static error => Assert.Contains("couldn't be launched", error.Text));
    }

    [Fact]
    public void The_next_match_begins_at_full_speed_and_without_a_power_up()
    {
        // This match exists just to leave a slow clock and a power-up's colours behind in static
        // fields. The using statement ends it before the next line.
        using (var game = new SceneFixture()) (MatchDirector.timescale, GroundTileData.rainbow) = (0.33f, true);
        Assert.Null(MatchDirector.Instance);
        Assert.Equal(MatchState.NotStarted, MatchDirector.State);
        using var next = new SceneFixture();
        // Starting the next match has to put both fields back, since they belong to no instance.
        Assert.Equal((1, false), (MatchDirector.timescale, GroundTileData.rainbow));
    }

    [Fact]
    public void A_chat_message_is_sent_once_and_never_too_long()
    {
        using var log = new LogLines();
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var scene = SceneFixture.Scene;
        // Blank text, one letter too many and a text with spaces around it. The first two must not
        // be sent, and the third goes out trimmed.
        foreach (var text in new[] { "  ", new string('x', 161), " hello " })
        {
            scene.OnChatShow();
            // Lifts the input field's own limit, so that all 161 letters reach the scene and its
            // check is the one tested.
            scene.chatBoxInput.Limit = 0;
            scene.chatBoxInput.SetText(text, false);
            game.Host.Press(Key.Enter);
            // Whoever has sent nothing goes on typing.
            Assert.Equal(text != " hello ", scene.chatBoxInput.IsFocused);
            // Sends again right after Enter. For "hello" this must add nothing, as the single line
            // in the log shows.
            scene.OnChatBoxSend();
        }
        Assert.Equal(["[CHAT >] hello"], log.Lines.Where(static line => line.Contains("CHAT >")).Select(static line => line[line.IndexOf("[CHAT", StringComparison.Ordinal)..]));
    }

    /// <summary>
    /// The first is valid JSON with a list where a name belongs, the second is no JSON at all.
    /// </summary>
    [Theory]
    [InlineData("{\"sender-username\":[1]}")]
    [InlineData("nonsense")]
    public void A_broken_message_does_not_hold_back_the_next_one(string message)
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var heard = new List<string>();
        SceneFixture.Scene.gameClientEvent += args => heard.Add(args.message);
        SceneFixture.Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.ChatReceived, message));
        // The raw message still reaches listeners, so the failed reading of it did not break off
        // the handling of the event.
        Assert.Equal([message], heard);
    }

    [Fact]
    public void An_opponent_who_declines_the_shoot_out_closes_the_users_prompt()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        var scene = SceneFixture.Scene;
        // Shown directly, without a draw, because only its closing matters here. The rematch
        // answer is stored too, although that question was never asked.
        scene.shootoutConfirmation.Show();
        scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.PenaltyShootoutResponse, "No"));
        scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.RematchResponse, "Yes"));
        game.Host.Step(60);
        Assert.Equal((Answer.No, Answer.Yes, false), (scene.opponentShootoutAnswer, scene.opponentRematchAnswer, scene.shootoutConfirmation.IsOpen));
    }

    [Fact]
    public void Keys_belong_to_the_menu_while_it_is_open()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(200);
        var (menu, emotes) = (SceneFixture.Scene.menuShutter, SceneFixture.Scene.emoteSender);
        emotes.OnClick();
        game.Host.Press(Key.Escape);
        // The first Escape closes the open sticker picker and leaves the menu alone. The next one,
        // with nothing else open, opens the menu.
        Assert.Equal((false, false), (menu.IsOpen, emotes.IsOpen));
        game.Host.Press(Key.Escape);
        Assert.True(menu.IsOpen);
        game.Host.Press(Key.Space);
        game.Host.Step(60);
        game.Host.Press(Key.Tab);
        // Tab goes to the menu's first button instead of a player on the pitch, and the Space
        // before it submitted nothing.
        Assert.Equal(menu.Object.GetComponentInChildren<Button>(), EventSystem.Of(game.Host.App).Selected);
        Assert.False(MatchDirector.SubmittedThisTurn);
        SceneFixture.Scene.OnOptions();
        game.Host.Step(60);
        var colours = SceneFixture.Scene.optionsShutter.Object.GetComponentInChildren<Dropdown>()!;
        colours.Select();
        colours.Open();
        game.Host.Press(Key.Escape);
        // Escape works from the inside out: this press closes the list of the dropdown, the next
        // one the options, and the one after that the menu.
        Assert.Equal((false, true), (colours.IsOpen, SceneFixture.Scene.optionsShutter.IsOpen));
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        Assert.False(menu.IsOpen);
        game.Host.Press(Key.Space);
        game.Host.Step(60);
        game.Host.Press(Key.Space);
        Assert.True(MatchDirector.SubmittedThisTurn);
        Assert.False(menu.IsOpen);
    }

    [Fact]
    public void A_double_click_that_closes_the_menu_means_nothing_on_the_pitch()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(200);
        var scene = SceneFixture.Scene;
        game.Host.Press(Key.Tab);
        var selected = scene.playerSelection.SelectedPlayerInstance;
        game.Host.Press(Key.Escape);
        game.Host.Step(30);
        // The position is taken while the menu is open, since the second click has to hit the same
        // spot when the menu is already on its way out.
        var resume = GalleryScript.MiddleOf(scene.menuShutter.Object.FindDeepChild("Resume")!);
        for (var press = 0; press < 2; press++) game.Host.ClickAt(resume);
        game.Host.Step(30);
        Assert.False(scene.menuShutter.IsOpen);
        // Without this, two missing selections would be equal and the last check would pass for
        // nothing.
        Assert.NotNull(selected);
        Assert.Equal(selected, scene.playerSelection.SelectedPlayerInstance);
    }

    [Fact]
    public void Both_scoreboards_stay_in_a_window_that_turns_while_the_teams_come_out()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        game.Host.Resize(1600, 900);
        game.Host.Step(60);
        // The window was turned wide during the entrance, so a board that kept a target from the
        // old width could stop outside 0 to 1600.
        Assert.All(SceneFixture.Scene.semaphores, static board => Assert.True(board.Object.Rect.WorldArea is { Min.X: >= 0, Max.X: <= 1600 }));
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1000, 900)]
    public void In_a_wide_window_a_message_covers_neither_score_nor_clock(int width, int height)
    {
        using var game = new SceneFixture();
        game.Host.Resize(width, height);
        game.Until(MatchState.TurnStaging);
        game.Host.Step(60);
        SceneFixture.Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.ChatReceived, """{"sender-username": "Marta", "message": "Good game"}"""));
        game.Host.Step(60);
        var banner = game.Host.App.Scenes.Active.FindPath("/Interface/Banners/Banner")!.Rect;
        // This message has to stand right of the rightmost board, inside the window and at least
        // 100 wide. The one from the home side further down goes left of the leftmost board
        // instead.
        Assert.InRange(banner.WorldArea.Min.X, SceneFixture.Scene.semaphores.Max(static board => board.Object.Rect.WorldArea.Max.X), width);
        Assert.InRange(banner.WorldArea.Max.X, banner.WorldArea.Min.X + 100, width);
        // What comes from the left side stands there.
        SceneFixture.Scene.handleNetClientEvent(new(GenericNetworkClient.ClientEventType.ChatReceived, """{"sender-type": "home", "message": "Thanks"}"""));
        game.Host.Step(240);
        Assert.InRange(banner.WorldArea.Max.X, banner.WorldArea.Min.X + 100, SceneFixture.Scene.semaphores.Min(static board => board.Object.Rect.WorldArea.Min.X));
        // The banner is still up when the window becomes narrow, so it has to be placed anew and
        // not only when the next message comes.
        game.Host.Resize(540, 960);
        game.Host.Step(2);
        Assert.True(banner.WorldArea is { Min.X: >= 0, Max.X: <= 540 }, $"{banner.WorldArea}");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_that_comes_too_late_for_SKIP_leaves_time_to_give_orders(bool isKey)
    {
        using var game = new SceneFixture();
        var scene = SceneFixture.Scene;
        game.Until(MatchState.Intro);
        // Submitting during the intro is what SKIP does. The press after it stands for a user who
        // wanted to skip as well and was too slow.
        MatchDirector.netClient?.Submit();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(90);
        Press();
        Assert.False(MatchDirector.SubmittedThisTurn);
        scene.OnNextPlayer();
        game.Host.Step(30);
        // Any tile offered to the selected player will do, and First fails loudly if none is. The
        // order given with it is what makes the same press count afterwards.
        var target = scene.tiles.SelectMany(static column => column).First(tile => scene.tileManager.IsOffered(tile.Cell));
        scene.SelectGroundTile(target.posX, target.posY);
        game.Host.Step(2);
        Press();
        Assert.True(MatchDirector.SubmittedThisTurn);

        void Press()
        {
            if (isKey) game.Host.Press(Key.Space);
            else game.Host.ClickAt(GalleryScript.MiddleOf(scene.turnPanel.submitButton.Object));
        }
    }

    [Fact]
    public void Whoever_opens_the_chat_writes_into_it_and_moves_nothing_else()
    {
        using var log = new LogLines();
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(90);
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        var scene = SceneFixture.Scene;
        EventSystem.Click(scene.menuShutter.Object.FindDeepChild("Chat")!);
        var angle = scene.cameraController.nextAngle;
        foreach (var key in new[] { Key.E, Key.Space, Key.E })
        {
            // Text and key press are separate inputs, as on a real keyboard. Both are sent, so
            // that the letter reaches the chat while the key has its chance to trigger something
            // on the pitch.
            game.Host.App.Input.Type(key == Key.E ? "e" : " ");
            game.Host.Press(key);
        }
        Assert.Equal((angle, false), (scene.cameraController.nextAngle, MatchDirector.SubmittedThisTurn));
        game.Host.Press(Key.Enter);
        // The typed "e", space and "e" arrive whole, so the space was neither swallowed nor used
        // to end the turn.
        Assert.Contains(log.Lines, static line => line.EndsWith("[CHAT >] e e", StringComparison.Ordinal));
        game.Host.Step(60);
        Assert.False(scene.chatBoxShutter.IsOpen || scene.menuShutter.IsOpen);
    }

    [Fact]
    public void The_open_chat_loses_no_letter_when_the_turn_ends_or_something_else_is_pressed()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(90);
        var scene = SceneFixture.Scene;
        var typed = "";
        scene.OnChatShow();
        // Leaves one second for the turn, so that it ends while the loop is typing and the change
        // of state falls between two letters.
        MatchDirector.netClient!.SetStateTime(1);
        while (MatchDirector.State == MatchState.TurnStaging) Type();
        // Presses something outside the chat. The letter after it must still arrive, so the field
        // may not lose its focus to the button.
        game.Host.ClickAt(GalleryScript.MiddleOf(scene.turnPanel.submitButton.Object));
        Type();
        game.Host.ClickAt(GalleryScript.MiddleOf(scene.chatBoxInput.Object));
        // A click into the field may put the caret in the middle of the text. End brings it back,
        // so that the next letter is appended and the comparison holds.
        game.Host.Press(Key.End);
        Type();
        Assert.Equal(typed, scene.chatBoxInput.Text);
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        // Escape closes the chat and is used up by that; it must not open the menu as well.
        Assert.False(scene.chatBoxShutter.IsOpen || scene.menuShutter.IsOpen);

        void Type()
        {
            // Letters run from a to z and begin again: with 26 already typed, 26 % 26 = 0 gives
            // "a". Neighbours always differ, so a lost or doubled letter shows in the comparison.
            var letter = $"{(char)('a' + typed.Length % 26)}";
            typed += letter;
            game.Host.App.Input.Type(letter);
            game.Host.Step();
        }
    }
}
