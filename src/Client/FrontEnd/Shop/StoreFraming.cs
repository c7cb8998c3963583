using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

internal static class StoreFraming
{
    /// <summary>A screen's frame with the purse at the right of the heading.</summary>
    public static ScreenFrame AddStoreFrame(this SceneObject screen, string title, bool hasTabs = false)
    {
        var frame = screen.AddFrame(title, hasTabs);
        MoneyButtonController.AddTo(frame);
        frame.Title.Align = TextAlign.Left;
        frame.Title.Fill(hasTabs ? 4 : 100, 16, MoneyButtonController.Width + 22, 20);
        return frame;
    }
}
