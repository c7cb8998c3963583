using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Shop;

internal static class StoreFraming
{
    /// <summary>Of all that a page of the store shows in a wide window, with the button that buys it.</summary>
    public static readonly Vector2 WideSize = new(1364, 698);

    /// <summary>A screen's frame with the purse at the right of the heading.</summary>
    public static ScreenFrame AddStoreFrame(this SceneObject screen, string title, bool hasTabs = false)
    {
        var frame = screen.AddFrame(title, hasTabs);
        MoneyButtonController.AddTo(frame.Head);
        // The longest one has little room beside the purse of a tall window.
        (frame.Title.Align, frame.Title.SmallestSize) = (TextAlign.Left, 24);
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

    /// <summary>Where a page shows what is for sale.</summary>
    public static SceneObject AddGoods(this ScreenFrame frame) => frame.Widen().Body.AddGroup("Goods").GrowInWideWindow(WideSize.X, WideSize.Y);

    /// <summary>Below whatever is for sale, or at the lower right of its card.</summary>
    public static BuyButtonController AddBuyButton(this SceneObject goods)
    {
        var button = goods.AddGroup("Buy").AddComponent<BuyButtonController>();
        button.Object.Rect.MostWidth = ScreenFrame.ColumnWidth;
        button.Object.WhenTurned(isWide =>
        {
            if (isWide) button.Row(WideSize.Y - BuyButtonView.Height - 22, BuyButtonView.Height, Showcase.WideSide + 22, 22);
            else button.Row(PlayerDetailsView.Height + 36, BuyButtonView.Height);
        });
        return button;
    }
}
