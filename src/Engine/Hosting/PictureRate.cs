namespace Zendria.Engine.Hosting;

/// <summary>Tells how many pictures a second are worth drawing.</summary>
internal static class PictureRate
{
    private const int Hurried = 20, Unused = 15;

    /// <param name="app">What is drawn.</param>
    /// <param name="isPointedAt">The mouse is over the window, whichever has the focus.</param>
    public static int Choose(GameApp app, bool isPointedAt)
    {
        var display = app.Graphics;
        var rate = app.IsHurried ? Math.Min(Hurried, display.TargetFrameRate) : display.TargetFrameRate;
        var isUnused = display is { IsDrawnByProcessor: true, MayRest: true } && !app.HasFocus && !isPointedAt;
        return isUnused ? Math.Min(Unused, rate) : rate;
    }
}
