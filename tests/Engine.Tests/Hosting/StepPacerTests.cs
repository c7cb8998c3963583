/*
 * Checks with simulated picture times how many fixed game steps StepPacer.Take hands out per
 * picture.
 */
namespace Zendria.Engine.Tests.Hosting;

public sealed class StepPacerTests
{
    [Theory]
    [InlineData(60, 60)]
    [InlineData(144, 60)]
    [InlineData(30, 60)]
    [InlineData(13, 60)]
    [InlineData(6, 30)]
    public void The_game_keeps_its_pace_down_to_five_steps_a_picture(int pictures, int steps)
    {
        var pacer = new StepPacer();
        var taken = 0;
        for (var i = 0; i < pictures; i++) taken += pacer.Take(1.0 / pictures);
        // The loop plays one second in total, and rounding in 1.0 / pictures may leave the last
        // step still owed.
        Assert.InRange(taken, steps - 1, steps);
    }

    [Fact]
    public void A_screen_near_the_games_pace_gets_one_step_per_picture()
    {
        var pacer = new StepPacer();
        for (var i = 0; i < 600; i++) Assert.Equal(1, pacer.Take(1 / 60.0 + 0.0012 * Math.Sin(i)));
    }
}
