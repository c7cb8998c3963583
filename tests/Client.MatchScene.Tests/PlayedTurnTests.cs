/*
 * Runs named gallery pages in a headless game and checks what the match scene shows when a goal,
 * save, steal or dribble decides a turn. Play loads a page and pairs its script with the host;
 * Until then steps the host and advances the script until a condition holds. What the tests read
 * afterwards is shared static state: MatchDirector and the player views behind it, so a test first
 * waits for the moment it means and only then takes its scene or views. The last two tests measure
 * whole turns through a SceneFixture and a TurnFilm instead.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Graphics3D;
using Zendria.Gallery.Match.Planning;
using Zendria.Gallery.Shell;

namespace Zendria.Client.MatchScene.Tests;

/// <summary>What a user sees of the moments that decide a turn.</summary>
public sealed class PlayedTurnTests
{
    [Fact]
    public void A_goal_counts_when_the_ball_is_seen_in_the_net()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Goal, played");
        // The pattern is false while Instance is null, so the score is read only once there is a
        // director. Asking for a running animation as well keeps a bare change of score from
        // ending the wait.
        Until(host, player, static () => MatchDirector.Instance is { currentAnim: not null } && MatchDirector.match.HomeScore == 1);
        var scene = MatchDirector.Current;
        Assert.Equal(MatchState.TurnPlayback, MatchDirector.State);
        // Half the field length is the goal line, so the ball must lie behind it by at most one
        // unit: a length of 16 would allow 8 to 9.
        Assert.InRange(scene.ball.Transform.Position.Z, MatchDirector.rules.FieldLength / 2f, MatchDirector.rules.FieldLength / 2f + 1);
        Assert.True(scene.goalSplash.pivotObject.ActiveSelf);
    }

    [Fact]
    public void A_goalkeeper_dives_to_the_ball_and_everybody_is_on_his_cell_afterwards()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Save, played");
        Until(host, player, static () => Views.Any(static view => view is { TimelineAnimating: true, Save: not null }));
        var scene = MatchDirector.Current;
        var keeper = Views.Single(static view => view.Save != null);
        // The wait runs on the keeper's own timeline, to just past the moment his save meets the
        // ball, so that the pose and the hands are compared after contact and not on the way
        // there.
        Until(host, player, () => keeper.TimelineTime > keeper.Save!.Meets + 0.2f);
        Assert.Equal(keeper.Save!.State, keeper.custController!.animator!.State!.Name);
        Assert.Equal(0, Vector3.Distance(keeper.custController.FindHands()!.Value, scene.ball.ballObject!.Transform.Position), 0.35f);

        Until(host, player, static () => MatchDirector.State == MatchState.TurnStaging);
        host.Step(60);
        // Aside is the offset at which a player is drawn away from his place. The 60 steps before
        // this give it time to shrink to nothing.
        Assert.All(Views, static view => Assert.Equal(0, view.Aside.Length(), 0.02f));
        Assert.Equal(1, MatchDirector.timescale);
    }

    [Fact]
    public void Two_on_one_cell_are_seen_beside_each_other_from_every_side()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Own kick lost, played");
        List<PlayerManager>? pair = null;
        // The pair is assigned inside the condition. Because of the && nobody is searched for
        // before staging, and the list kept is the one from the step that ended the wait.
        Until(host, player, () => MatchDirector.State == MatchState.TurnStaging && (pair = FindPair()) != null);
        var (one, other, own) = (pair![0], pair[1], pair.Single(static view => view.IsOwn));
        // A tall and a wide window are both tried, because the offset has to follow the camera's
        // right and not a fixed axis of the pitch.
        foreach (var (width, height) in new[] { (720, 1280), (1600, 900) })
        {
            host.Resize(width, height);
            host.Step(150);
            // Both offsets count here: two on one cell share a position in the match, so what
            // separates them on screen includes Aside.
            var gap = other.Transform.Position + other.Aside - one.Transform.Position - one.Aside;
            var right = MatchDirector.Current.currentCamera!.Transform.Right;
            // The dot product keeps only the part of the gap that runs across the picture; depth
            // does not count. Abs is needed because either of the two may stand on the right.
            Assert.Equal(0.52f, MathF.Abs(Vector3.Dot(gap, right)), 0.03f);
            // The signs beside them keep to where they are seen.
            Assert.Equal(PixelOf(other).X - PixelOf(one).X, SignOf(other).X - SignOf(one).X, 4f);
            // At either shoulder the pointer finds the one who is seen there.
            foreach (var shoulder in (ReadOnlySpan<float>)[-0.2f, 0.2f])
            {
                // The two are seen 0.52 apart, so the middle between them is 0.26 from each. A
                // pointer 0.2 to either side is therefore still nearer to the own player.
                host.App.Input.Move(MatchPosition.PixelOf(own.Transform.Position + own.Aside + right * shoulder + new Vector3(0, 0.5f, 0)));
                host.Step();
                Assert.True(own.Hovered);
            }
        }

        // Looks for a cell with exactly two views and returns null if there is none, which lets
        // the wait go on. Three on one cell would not count.
        static List<PlayerManager>? FindPair() =>
            Views.GroupBy(static view => view.PlayerInstance!.Position).FirstOrDefault(static cell => cell.Count() == 2)?.ToList();

        static Vector2 PixelOf(PlayerManager view) => MatchPosition.PixelOf(view.Transform.Position + view.Aside);

        static Vector3 SignOf(PlayerManager view) => view.nameController!.icoCheck.Object.Transform.Position;
    }

    [Fact]
    public void Whoever_has_no_part_in_a_steal_leaves_the_stage_and_the_balls_ring_turns_with_the_word()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Steal, played");
        Until(host, player, static () => Tells("GEV_STEAL"));
        var scene = MatchDirector.Current;
        Assert.Equal(scene.goodPossesion, scene.ball.ballObject!.Children[0].GetComponent<MeshRenderer>()!.Material.Color);
        // Leaving the stage takes time, so the distance of the extras is measured 20 steps after
        // the word appears, whereas the ring's colour must be right at once.
        host.Step(20);
        var (ball, extras) = (scene.ball.Transform.Position, Views.Where(static view => view.IsExtra).ToList());
        Assert.NotEmpty(extras);
        Assert.All(extras, view => Assert.True(Vector3.Distance(view.Transform.Position + view.Aside, ball) > 0.9f));
    }

    [Fact]
    public void Whoever_keeps_the_ball_shows_it_and_nobody_stands_in_anybody()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Turns, played");
        var word = LocMan.Get("GEV_DRIBBLE");
        // Here the popup's whole text must equal the word, while Tells compares just the first
        // line.
        Until(host, player, () => MatchDirector.Instance?.popupContainer.GetComponentsInChildren<PopupController>().Any(popup => popup.myText?.Text == word) == true);
        host.Step(10);
        Assert.True(Views.Single(static view => view.CurrentBallPossession).modelContainer.Transform.LocalPosition.Y > 0.05f);
        var places = Views.Select(static view => view.Transform.Position + view.Aside).ToList();
        // Each place is at distance 0 from itself, so Single finds one match when nobody else is
        // within 0.7 and fails as soon as there is a second.
        Assert.All(places, place => Assert.Single(places, other => Vector3.Distance(place, other) < 0.7f));
    }

    [Theory]
    [InlineData("Match/Quiet turn, played", "GEV_KEPT_BALL")]
    [InlineData("Match/Loose ball, played", "GEV_NOBODYS_BALL")]
    public void A_turn_in_which_nothing_else_happens_says_whose_the_ball_is(string page, string word)
    {
        using var host = new CleanGame();
        var player = Play(host, page);
        Until(host, player, () => Tells(word));
        Assert.Equal(MatchState.TurnPlayback, MatchDirector.State);
    }

    [Fact]
    public void Two_fights_in_a_crowd_are_told_one_after_the_other()
    {
        using var host = new CleanGame();
        var player = Play(host, "Match/Two fights, played");
        Until(host, player, static () => Tells("GEV_INTERCEPT"));
        // The winner and the time are taken in the step in which the interception is told; the
        // pause below is measured from there.
        var (won, from) = (Views.Single(static view => view.CurrentBallPossession), host.App.Clock.Time);
        // ToList fixes who was waiting. A lazy query would be evaluated again later, when these
        // players are no longer extras, and would lose them.
        var waiting = Views.Where(static view => view.IsExtra).ToList();
        Assert.False(won.IsExtra);

        // A breath, in which everybody sees who has it now.
        Until(host, player, () => waiting.Exists(static view => !view.IsExtra));
        Assert.InRange(host.App.Clock.Time - from, 0.7f, 1);
        Until(host, player, static () => Tells("GEV_STEAL"));
        Assert.Contains(waiting, view => view.CurrentBallPossession && view.MatchTeamID != won.MatchTeamID);

        // He lies on the ground, and stands again before the next plan.
        Until(host, player, () => won.modelContainer.Transform.Up.Y < 0.5f);
        Until(host, player, static () => MatchDirector.State == MatchState.TurnStaging);
        host.Step(2);
        // Up.Y is the cosine of the tilt: below 0.5 he leans more than 60 degrees, and 1 is
        // upright.
        Assert.Equal(1, won.modelContainer.Transform.Up.Y, 0.01f);
        Assert.Equal(0, won.modelContainer.Transform.LocalPosition.Length(), 0.01f);
    }

    [Fact]
    public void Nothing_jumps_on_the_pitch()
    {
        using var game = new SceneFixture(3600);
        Assert.Empty(new TurnFilm(game, 1).FindJumps(30));
    }

    /// <summary>Whoever presses at once must hit.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void The_picture_stands_still_as_soon_as_a_turn_begins(int width, int height)
    {
        using var game = new SceneFixture(3600);
        game.Host.Resize(width, height);
        var film = new TurnFilm(game, 1);
        for (var turn = 0; turn < 5; turn++) Assert.InRange(film.MeasureDrift(from: 15), 0, 0.003f);
    }

    /// <summary>
    /// Compares the first line of each popup with the localised word, so a popup with further lines
    /// below it still matches. Without a director the chain yields null, and the comparison with
    /// true makes that false.
    /// </summary>
    private static bool Tells(string word) => MatchDirector.Instance?.popupContainer.GetComponentsInChildren<PopupController>()
        .Any(popup => popup.myText?.Text.Split('\n')[0] == LocMan.Get(word)) == true;

    /// <summary>
    /// Queried anew at each use, so it needs a current scene with teams, and a test that must keep
    /// certain players has to copy them into a list.
    /// </summary>
    private static IEnumerable<PlayerManager> Views => MatchDirector.Current.playerWrangler.teamMgrs.SelectMany(static team => team);

    /// <summary>
    /// Only prepares the script; its steps are taken when Until calls Advance. An unknown page name
    /// fails here, on the first use of the page.
    /// </summary>
    private static ScriptPlayer Play(HeadlessHost host, string name)
    {
        var page = GalleryScenes.Find(name)!;
        host.App.Scenes.Load(page.Build);
        var script = new GalleryScript();
        page.Script(script);
        return new ScriptPlayer(host.App, script);
    }

    /// <summary>
    /// The script advances before the condition is asked, so the condition sees what that advance
    /// did. A plain host.Step in a test does not come through here and makes no call to Advance.
    /// </summary>
    private static void Until(HeadlessHost host, ScriptPlayer player, Func<bool> happens) => host.StepUntil(() =>
    {
        player.Advance();
        return happens();
    });
}
