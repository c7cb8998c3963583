using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Shop;

internal static class StoreFraming
{
    /// <summary>What a wide window has above the button that buys.</summary>
    public const float WideRoom = 930;

    /// <summary>A screen's frame with the purse at the right of the heading.</summary>
    public static ScreenFrame AddStoreFrame(this SceneObject screen, string title, bool hasTabs = false)
    {
        var frame = screen.AddFrame(title, hasTabs);
        MoneyButtonController.AddTo(frame.Head);
        frame.Title.Align = TextAlign.Left;
        frame.Title.Fill(hasTabs ? 4 : 100, 16, MoneyButtonController.Width + 22, 20);
        return frame;
    }

    /// <summary>In a wide window all headings end with the purse, which leads to the store. In a tall one, only those where money is spent do.</summary>
    public static void AddWidePurse(this SceneObject head)
    {
        var purse = MoneyButtonController.AddTo(head).Object;
        purse.AddComponent<CustomButton>().Clicked += PlayPanel.OnMoney;
        head.WhenTurned(purse.SetActive);
    }

    /// <summary>Below whatever is for sale.</summary>
    public static BuyButtonController AddBuyButton(this ScreenFrame frame)
    {
        var button = frame.Body.AddGroup("Buy").AddComponent<BuyButtonController>();
        button.Object.Rect.MostWidth = ScreenFrame.ColumnWidth;
        button.Object.WhenTurned(isWide => button.Row((isWide ? WideRoom : PlayerDetailsView.Height) + 36, BuyButtonView.Height));
        return button;
    }
}
