/*
 * Checks the players' name labels: who is named, which labels give way to others or to the pitch,
 * and how power-ups are announced. Most tests arrange the players before a still scene is built,
 * step until the labels have settled and then measure them with the helpers at the end. The
 * power-up test plays a real turn with two clients instead, because the announcement belongs to a
 * turn being played. A label counts as seen or gone by the alpha of its plate.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Recordings;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class NameLabelTests
{
    /// <summary>
    /// The place in the team, the same for both sides, of the player that several tests pick out.
    /// </summary>
    private const int Defender = 3;

    /// <summary>At the kick-off, and with a crowd round the ball, in a wide and in a tall window.</summary>
    [Theory]
    [InlineData(1600, 900, null)]
    [InlineData(540, 960, null)]
    [InlineData(1600, 900, "4,5 3,4 5,4 4,9 4,15 4,4 3,5 5,3 4,3 4,0")]
    [InlineData(540, 960, "4,5 3,4 5,4 4,9 4,15 4,4 3,5 5,3 4,3 4,0")]
    public void Everybody_shows_his_kind_and_whether_he_can_use_his_power_up(int width, int height, string? cells)
    {
        using var game = new HudFixture(prepare: match =>
        {
            // Without cells the players stay where the kick-off put them.
            if (cells != null) Place(match, cells);
            (match.HomePts, match.AwayPts) = (100, 0);
        });
        // The window changes first, so that the two seconds let the labels settle in its new
        // shape.
        game.Host.Resize(width, height);
        game.Step(2);
        Assert.All(Labels, static label => Assert.True(IsSeen(label) && label is { txtTypeTag.IsRunning: true, icoPowerup.IsRunning: true }, label.txtPlayerName.Text));
        var (rich, poor) = (LabelOf(0, Defender), LabelOf(1, Defender));
        // With 100 points the home player can pay for his power-up, with none the away player
        // can't; the icon's colour has to tell.
        Assert.Equal((rich.powerupCanActivate, poor.powerupCannotActivate), (rich.icoPowerup.Color, poor.icoPowerup.Color));
    }

    [Fact]
    public void In_a_crowd_no_label_lies_on_another_and_the_selected_players_name_stays()
    {
        using var game = new HudFixture(prepare: static match =>
        {
            // Fills the columns 3 to 5 from row 6 on, with the sides taking turns. For i = 4 that
            // is the home side's player 2 on 4,7, so the selected one stands amid the others.
            for (var i = 0; i < 10; i++) match.GetPlayer(i % 2, i / 2)!.Position = new FPoint(3 + i % 3, 6 + i / 3);
        });
        HudFixture.Scene.SelectPlayer(HudFixture.Match.GetPlayer(0, 2));
        game.Step(2);
        var selected = LabelOf(0, 2);
        Assert.True(selected.txtPlayerName.Enabled);
        // Labels that have faded out may overlap, so they are left out of the comparison.
        var shown = Labels.Where(static label => AlphaOf(label) > 0.1f).ToList();
        Assert.Contains(selected, shown);
        // Skipping the first i + 1 labels compares each pair once, and none with itself.
        foreach (var (a, b) in shown.SelectMany((a, i) => shown.Skip(i + 1).Select(b => (a, b))))
        {
            // Two plates are clear of each other if their places differ by more than half their
            // summed sizes on one axis. Plates of 100 by 30 need more than 100 sideways or more
            // than 30 in height.
            var (away, room) = (Vector2.Abs(PlaceOf(a) - PlaceOf(b)), (SizeOf(a) + SizeOf(b)) / 2);
            Assert.True(away.X > room.X || away.Y > room.Y, $"{a.txtPlayerName.Text} and {b.txtPlayerName.Text}");
        }
    }

    [Fact]
    public void Whoever_has_the_ball_is_named_even_in_a_crowd()
    {
        using var game = new HudFixture(prepare: static match =>
        {
            for (var i = 0; i < 10; i++) match.GetPlayer(i % 2, i / 2)!.Position = new FPoint(3 + i % 3, 6 + i / 3);
            // The same crowd as for the selected player, but here it is the ball that earns him
            // his name.
            match.PlayerWithBall = match.GetPlayer(0, 2);
        });
        game.Step(2);
        var holder = LabelOf(0, 2);
        Assert.True(holder.txtPlayerName.Enabled && IsSeen(holder));
    }

    /// <summary>In a tall and in a wide window.</summary>
    [Theory]
    [InlineData(475, 845, "5,5 2,7 6,7 4,12 4,15 5,5 4,7 1,8 6,12 4,0", 0)]
    [InlineData(1408, 792, "4,7 2,8 6,8 4,9 4,15 4,9 2,6 6,7 4,3 4,0", 3)]
    public void Who_shares_a_tile_with_the_opponent_who_has_the_ball_is_named_and_so_is_he(int width, int height, string cells, int own)
    {
        using var game = new HudFixture(prepare: match =>
        {
            Place(match, cells);
            // The away side's player 0 is the sixth cell. In the first case that is 5,5, shared
            // with the home side's player 0; in the second 4,9, shared with player 3.
            match.PlayerWithBall = match.GetPlayer(1, 0);
            // A fixed name keeps the text on his label the same in each run.
            match.PlayerWithBall!.BasePlayer.Name = "Emery";
        });
        game.Host.Resize(width, height);
        game.Step(2);
        Assert.All([LabelOf(0, own), LabelOf(1, 0)], static label => Assert.True(IsSeen(label) && label.txtPlayerName.Enabled, label.txtPlayerName.Text));
    }

    [Fact]
    public void In_a_wide_window_the_chosen_players_name_leaves_the_tiles_behind_him_free()
    {
        using var game = new HudFixture(prepare: static match => match.GetPlayer(0, Defender)!.Position = new FPoint(2, 11));
        game.Host.Resize(1600, 900);
        // With nobody selected the label has to be visible first, which shows that choosing him is
        // what makes it fade.
        HudFixture.Scene.SelectPlayer(null);
        game.Step(2);
        Assert.True(IsSeen(LabelOf(0, Defender)));
        HudFixture.Scene.SelectPlayer(HudFixture.Match.GetPlayer(0, Defender));
        game.Step(2);
        Assert.True(AlphaOf(LabelOf(0, Defender)) < 0.1f);
    }

    [Fact]
    public void While_a_turn_plays_a_name_leaves_its_place_to_what_happens_there()
    {
        using var game = new HudFixture(MatchState.TurnPlayback);
        game.Step(1);
        var label = LabelOf(0, 2);
        // The word is put right where the name is, so one of them has to give way.
        HudFixture.Scene.CreatePopup(label.Player!.nameDisplay.Transform.Position, "Interception", false, 0);
        game.Step(0.6f);
        // The popup just made is the last child of its container.
        var word = HudFixture.Scene.popupContainer.Children[^1].Rect.AnchoredPosition;
        var isGone = AlphaOf(label) < 0.1f;
        // The label's place is at its lower edge, so half its height is added to reach the middle.
        var middle = PlaceOf(label) + new Vector2(0, SizeOf(label).Y / 2);
        // Either the name has faded or its middle is more than 38 plus half its height away from
        // the word.
        Assert.True(isGone || Math.Abs(middle.Y - word.Y) > 38 + SizeOf(label).Y / 2, $"{middle} {word}");
    }

    [Fact]
    public void Power_ups_at_work_side_by_side_are_both_named()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        // The positions and points go into each copy of the match, so that the clients and the
        // simulation start from the same situation.
        foreach (var match in GameBootstrapper.MatchCopies)
            for (var team = 0; team < 2; team++)
            {
                // Both stand in column 2, in rows 7 and 8, so their announcements come close to
                // each other.
                match.GetPlayer(team, Defender)!.Position = new FPoint(2, 7 + team);
                (match.HomePts, match.AwayPts) = (100, 100);
            }
        // Each client gives and submits the orders of its own side, which the turn needs before it
        // can play.
        foreach (var (client, team) in new[] { (GameBootstrapper.netClient!, 0), (GameBootstrapper.otherClient!, 1) })
        {
            var defender = client.CurrentMatch!.GetPlayer(team, Defender)!;
            defender.ActivatePowerup();
            defender.EnqueueMoveTo(3, defender.PosY, -1);
            RecordingControls.SubmitOrders(client, client.CurrentMatch, team);
        }
        game.Until(MatchState.TurnPlayback);
        game.Host.Step(20);
        var (mine, others) = (LabelOf(0, Defender).powerupActiveText.Object, LabelOf(1, Defender).powerupActiveText.Object);
        Assert.True(mine.ActiveInHierarchy && others.ActiveInHierarchy);
        var away = Vector3.Abs(mine.Transform.Position - others.Transform.Position);
        var room = mine.Parent!.Parent!.Rect.SizeDelta * mine.Parent.Parent.Transform.Scale.X;
        // Here edges may touch: a distance equal to the plate's width or height is enough.
        Assert.True(away.X >= room.X || away.Y >= room.Y, $"{away} {room}");
        // Whoever is told of by the same name isn't named twice.
        var label = LabelOf(0, Defender);
        // The popup's word is the power-up's name without its exclamation mark, and TellOf ties it
        // to the player. His own announcement has to close, while the other player's stays open.
        HudFixture.Scene.CreatePopup(Vector3.Zero, label.powerupActiveText.Text.TrimEnd('!'), false, 0).TellOf(label.Player!, default);
        game.Host.Step(20);
        var other = LabelOf(1, Defender);
        Assert.Equal((false, true), (label.powerupActiveShutter.IsOpen, other.powerupActiveShutter.IsOpen));
        // Whoever leaves the picture and comes back isn't named again.
        var camera = other.myCamera;
        // A camera far away takes the player out of the picture without moving him or disturbing
        // the turn.
        other.myCamera = HudFixture.Scene.Object.Scene.Add("Elsewhere").AddComponent<Camera>(static elsewhere => elsewhere.Transform.Position = new Vector3(500, 0, -100));
        game.Host.StepUntil(() => !other.powerupActiveShutter.IsOpen, 20);
        other.myCamera = camera;
        game.Host.Step(5);
        // Five frames after the old camera is back, the announcement must still be closed.
        Assert.False(other.powerupActiveShutter.IsOpen);
    }

    private static IEnumerable<PlayerNameLabelController> Labels => HudFixture.Scene.playerWrangler.allMgrs.Select(static view => view!.nameController!);

    /// <summary>
    /// Above 0.9 a label is seen, below 0.1 it is gone; one caught in the middle of a fade is
    /// neither.
    /// </summary>
    private static bool IsSeen(PlayerNameLabelController label) => AlphaOf(label) > 0.9f;

    private static float AlphaOf(PlayerNameLabelController label) => label.backgroundPanel.Object.GetComponent<CanvasGroup>()!.Alpha;

    private static void Place(MatchSnapshot match, string cells)
    {
        // The first five cells are the home side's, the next five the away side's. The column is a
        // single digit and the rest after the comma is the row: "4,15" as the fifth cell puts the
        // home side's player 4 on column 4, row 15.
        foreach (var (i, cell) in cells.Split(' ').Index()) match.GetPlayer(i / 5, i % 5)!.Position = new FPoint(cell[0] - '0', int.Parse(cell[2..]));
    }

    private static Vector2 SizeOf(PlayerNameLabelController label)
    {
        var plate = label.backgroundPanel.Object;
        // The plate's own size doesn't contain the scales of the label and of the plate's parent,
        // so both are multiplied in.
        return plate.Rect.SizeDelta * label.Transform.LocalScale.X * plate.Parent!.Transform.LocalScale.X;
    }

    private static Vector2 PlaceOf(PlayerNameLabelController label) => label.Object.Rect.AnchoredPosition;

    /// <summary>
    /// A missing view or label ends the test with a clear message instead of a null further on.
    /// </summary>
    private static PlayerNameLabelController LabelOf(int team, int player) =>
        HudFixture.Scene.playerWrangler.Get(team, player)?.nameController ?? throw new InvalidOperationException("No label.");
}
