/*
 * Checks that the three crowd loops fade into each other as the ball moves between the ends of the
 * pitch. MoveBall tells the scene the ball's row, then compares each loop's volume with the frame
 * before.
 */
namespace Zendria.Client.MatchScene.Tests;

public sealed class CrowdMoodTests
{
    [Fact]
    public void The_crowds_loops_rise_from_silence_and_die_down_once()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.TurnStaging);
        game.Host.Step(90);
        var (scene, loops) = (SceneFixture.Scene, SceneFixture.Scene.stadiumInfo.crowdAmbianceSource);
        Assert.Equal([true, false, false], loops.Select(static loop => loop.IsPlaying));

        // The home side attacks towards row 0.
        MoveBall(row: 0);
        Assert.Equal([false, false, true], loops.Select(static loop => loop.IsPlaying));
        MoveBall(row: 6);
        // By now row 6 has been played through too, so the fades are also checked for a ball in
        // midfield.
        MoveBall(row: 15);
        Assert.Equal([true, false, false], loops.Select(static loop => loop.IsPlaying));

        void MoveBall(int row)
        {
            scene.UpdateAudienceExcitement(4, row, SceneFixture.Match.GetPlayer(0, 1), null);
            var before = loops.Select(static loop => loop.Volume).ToList();
            // Longer than any loop needs.
            for (var frame = 0; frame < 180; frame++)
            {
                game.Host.Step();
                for (var level = 0; level < loops.Count; level++)
                {
                    var change = loops[level].Volume - before[level];
                    // The loop of the current excitement may only rise and the others only fall,
                    // by 0.02 a frame at most. A change of 0.5 thus takes at least 25 frames.
                    Assert.InRange(level == scene.audienceExcitement ? change : -change, 0, 0.02f);
                    before[level] = loops[level].Volume;
                }
            }
        }
    }
}
