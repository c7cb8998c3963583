/*
 * Checks how many pictures a second are drawn, depending on who draws them and what the app is
 * doing, and how a driver's name tells a processor from a graphics card. Words in the situation
 * text switch the matching flags on the host.
 */
namespace Zendria.Engine.Tests.Hosting;

public sealed class PictureRateTests
{
    [Theory]
    // With a graphics card it is always what the app wants.
    [InlineData("card", 60, 60)]
    [InlineData("card, behind", 60, 60)]
    [InlineData("card", 20, 20)]
    [InlineData("card, hurried", 60, 20)]
    [InlineData("processor", 60, 30)]
    [InlineData("processor", 20, 20)]
    [InlineData("processor, hurried", 60, 20)]
    [InlineData("processor, behind", 60, 15)]
    [InlineData("processor, behind, pointed at", 60, 30)]
    [InlineData("processor, behind, match", 60, 30)]
    [InlineData("processor, behind, match", 20, 20)]
    public void Fewer_pictures_are_drawn_where_they_cost_the_processor_much(string situation, int wanted, int rate)
    {
        using var host = new HeadlessHost();
        var (app, display) = (host.App, host.App.Graphics);
        (display.IsDrawnByProcessor, display.MayRest) = (situation.Contains("processor"), !situation.Contains("match"));
        (app.HasFocus, app.IsHurried) = (!situation.Contains("behind"), situation.Contains("hurried"));
        display.TargetFrameRate = wanted;
        // The rate is a ceiling, so a wanted 20 stays 20 beside a limit of 30. Hurry gives 20 with
        // either kind of drawing; being behind lowers only the processor's rate, unless the window
        // is pointed at or may not rest.
        Assert.Equal(rate, PictureRate.Choose(app, situation.Contains("pointed at")));
    }

    /// <summary>
    /// Case does not matter, and the telling word may stand anywhere in the name. An empty name
    /// counts as a card.
    /// </summary>
    [Theory]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", true)]
    [InlineData("virgl (LLVMPIPE (LLVM 15.0.6, 256 bits))", true)]
    [InlineData("D3D12 (Microsoft Basic Render Driver)", true)]
    [InlineData("Apple Software Renderer", true)]
    // Its name tells of a compiler, too.
    [InlineData("AMD Radeon RX 580 Series (polaris10, LLVM 15.0.6, DRM 3.49)", false)]
    [InlineData("Mesa Intel(R) UHD Graphics 620 (KBL GT2)", false)]
    [InlineData("", false)]
    public void The_drivers_name_tells_who_draws(string name, bool isProcessor) => Assert.Equal(isProcessor, ProcessorDriver.IsNamed(name));
}
