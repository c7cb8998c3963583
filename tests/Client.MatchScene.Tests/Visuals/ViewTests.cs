/*
 * Exercises a ring effect, the players' views and the preparation of an animation step in a
 * headless host, with no match running. A TurnSketch supplies the match, its players and scripted
 * turns, while the host supplies the active scene and its frames. Tests set up the sketch's
 * players first, since Spawn builds the views from that match, and step the host only where frames
 * matter. xUnit creates the class anew for each test, so host and sketch aren't shared between
 * tests, and Dispose ends the host.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Tests.Visuals;

/// <summary>Views without a match scene around them, as the front end's editors use them.</summary>
public sealed class ViewTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly TurnSketch _sketch = new();

    private Scene Scene => _host.App.Scenes.Active;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_pulsed_ring_swells_and_springs_back()
    {
        var ring = Scene.Add("Ring").AddComponent<RingRotator>(static ring => ring.speed = 0);
        _host.Step();
        ring.PulseRing(0.3f);
        _host.Step(6);
        Assert.Equal(1.68f, ring.scaleMod, 0.005f);
        _host.Step(29);
        Assert.NotEqual(1, ring.scaleMod);
        _host.Step();
        // The pulse lasts exactly 36 steps: after 6 it is close to 1.68, after 35 it is still off,
        // and one step later it is back. The comparison has no tolerance, so the ring must land on
        // 1 exactly and keep no remaining movement.
        Assert.Equal((1, 0), (ring.scaleMod, ring.scaleMove));
    }

    [Fact]
    public void Players_stand_on_their_cells_and_face_each_other()
    {
        var (home, away) = (_sketch.Find("H1"), _sketch.Find("A1"));
        (home.Position, away.Position) = (new FPoint(0, 0), new FPoint(8, 15));
        var wrangler = Spawn();
        // The pitch of 9 by 16 cells is centred on the origin, so x becomes x - 4 and y becomes
        // 7.5 - y. Cell (0,0) gives (-4, 7.5), and (8,15) gives (4, -7.5).
        Assert.Equal(new Vector3(-4, 0, 7.5f), wrangler.Get(home)!.Transform.LocalPosition);
        Assert.Equal(new Vector3(4, 0, -7.5f), wrangler.Get(away)!.Transform.LocalPosition);
        // The side decides the direction: home looks towards +Z, where the rows have lower
        // numbers, and away looks towards -Z.
        Assert.Equal(1, wrangler.Get(home)!.modelContainer.Transform.Forward.Z, 1e-4f);
        Assert.Equal(-1, wrangler.Get(away)!.modelContainer.Transform.Forward.Z, 1e-4f);
        Assert.Same(wrangler.Get(away), wrangler.Get(away.BasePlayer));
        // The cast picks the overload for match players, as a bare null would also fit the one for
        // base players.
        Assert.Null(wrangler.Get((PlayerInstance?)null));
    }

    [Fact]
    public void Three_players_on_a_cell_stand_around_its_middle()
    {
        foreach (var code in new[] { "H1", "H2", "A1" }) _sketch.Find(code).Position = new FPoint(4, 5);
        var wrangler = Spawn();
        // Each view is checked again once all of them exist, because its place depends on who else
        // shares the cell.
        foreach (var view in wrangler.allMgrs) view!.RecheckPosition();
        var middle = new PitchGrid(9, 16).ToWorld(4, 5);
        Assert.Equal([210, 330, 90], new[] { "H1", "H2", "A1" }.Select(code =>
        {
            var away = wrangler.Get(_sketch.Find(code))!.Transform.LocalPosition - middle;
            Assert.Equal(0.3f, away.Length(), 1e-4f);
            // Atan2 gives -180 to 180 degrees, so a full turn is added and the remainder taken:
            // -150 becomes 210, while 90 becomes 450 and then 90 again. The three expected angles
            // lie 120 degrees apart.
            return (int)MathF.Round(MathF.Atan2(away.Z, away.X) * 180 / MathF.PI + 360) % 360;
        }));
    }

    [Fact]
    public void A_view_takes_news_before_its_first_frame_and_is_ready_without_a_kit()
    {
        var wrangler = Spawn();
        // No frame has run since Spawn, so these three calls reach views that haven't been updated
        // yet and must still take effect.
        wrangler.OnSideChanged(UserSide.Home);
        wrangler.OnCameraChanged(MatchDirector.CameraMode.Main);
        wrangler.OnGamestateChanged(MatchState.Intro, MatchState.TurnStaging);
        var view = wrangler.Get(0, 0);
        Assert.True(Aura(view).Enabled);
        _host.Step(2);
        Assert.All(wrangler.allMgrs, each => Assert.True(each!.custController!.ready));
        wrangler.OnCameraChanged(MatchDirector.CameraMode.Intro);
        Assert.False(Aura(view).Enabled);
    }

    [Fact]
    public void The_marker_returns_to_the_players_own_after_a_power_up()
    {
        var own = MarkerOf("square");
        // The marker's name is set before Spawn and matches the one given to MarkerOf, which is
        // how the view can find its own pictures in markerTypes.
        _sketch.Find("H1").BasePlayer.Type.Marker = "square";
        var wrangler = Spawn();
        var view = wrangler.Get(0, 0);
        view.markerTypes = [own];
        wrangler.OnCameraChanged(MatchDirector.CameraMode.Main);
        view.AnimationTimeline = _sketch.Run("H1", "4,8 4,7! 4,6").Keys("H1", 3);
        view.AnimationTimeline.AssignIDs();
        // Keys before 1.5 carry power-up 3 and the later ones -1, so the power-up ends partway
        // through the animation. The picture is checked once on either side of that change, after
        // 5 and after 65 steps.
        view.AnimationTimeline.keyFrames.ForEach(key => key.trKeyframe!.PowerupActiveID = key.t < 1.5f ? 3 : -1);
        view.PlayTurn(0, 1);
        _host.Step(5);
        Assert.Same(view.powerupMarker.filledTexture, Aura(view).Material.MainTexture);
        _host.Step(60);
        Assert.Same(own.normalTexture, Aura(view).Material.MainTexture);
        // Playing the animation also moves the match's player, who ends on the last cell of the
        // sketch.
        Assert.Equal(new FPoint(4, 6), _sketch.Find("H1").Position);
    }

    [Fact]
    public void A_ball_that_changes_sides_in_one_step_stays_with_its_new_holder()
    {
        var (home, away) = (_sketch.Find("H1"), _sketch.Find("A1"));
        // A star marks who has the ball at that step: A1 at the start, H1 from the next one on. No
        // step between them shows a loose ball.
        var turn = _sketch.Run("H1", "4,8 4,8* 4,8*").Run("A1", "4,7* 4,7 4,7").Result();
        // The views are indexed by team and then by player, and cover both complete teams although
        // only two players are scripted.
        var views = new[] { 0, 1 }.Select(team => Enumerable.Range(0, _sketch.Match.Rules.PlayerCount)
            .Select(i => _sketch.View(_sketch.Match.GetPlayer(team, i)!)).ToArray()).ToArray();
        _sketch.Match.PlayerWithBall = away;
        AnimationSetup.setupHalfStep(0, turn, _sketch.Match.Rules, _sketch.Match, views, new BallController(), 0, 1, Color.White, Color.White);
        Assert.Same(home, _sketch.Match.PlayerWithBall);
        // Possession is kept in the match and also as a flag on each player. Both must change
        // together, or two players would claim the ball.
        Assert.Equal((true, false), (home.BallPossesion, away.BallPossesion));
    }

    private static MeshRenderer Aura(PlayerManager view) => view.auraObject.GetComponent<MeshRenderer>()!;

    private static PlayerManager.PlayerMarker MarkerOf(string name)
    {
        // Four separate textures are made, so that Assert.Same can tell which picture is shown
        // although all are a single pixel.
        var pictures = Enumerable.Range(0, 4).Select(static _ => new Engine.Graphics.Flat.PaintedTexture(1, 1)).ToArray();
        return new PlayerManager.PlayerMarker(name, pictures[0], pictures[1], pictures[2], pictures[3]);
    }

    /// <summary>
    /// Builds the views of the sketch's match in the active scene. It runs no frame, so a test can
    /// look at them or call them before their first update.
    /// </summary>
    private PlayerWrangler Spawn()
    {
        var wrangler = Scene.Add("Players").AddComponent<PlayerWrangler>();
        wrangler.SpawnTeam(_sketch.Match, wrangler.Object, null, true, true, null, 1);
        return wrangler;
    }
}
