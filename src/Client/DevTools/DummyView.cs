/*
 * Builds the content of DummyPanel in one go: a frame with chest, coin and trophy icons, a coin
 * transfer and two buttons that call back into the panel.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.DevTools;

internal sealed class DummyView
{
    public readonly Image Chest;
    public readonly Image Coin;
    public readonly SceneObject Trophy;
    public readonly DezozTransfer Coins;

    public DummyView(DummyPanel panel)
    {
        var frame = panel.Object.AddFrame("Animations");
        frame.Back.Clicked += static () => UIManager.PopPanel();
        Chest = frame.Body.AddIcon(IconSet.Chest).At(Anchor.TopLeft, 0, -20, 180, 180);
        Coin = frame.Body.AddIcon(IconSet.Coin).At(Anchor.TopRight, 0, -20, 120, 120);
        Trophy = frame.Body.AddIcon(IconSet.Trophy).At(Anchor.Top, 0, -420, 200, 200).Object;
        Coins = frame.Body.AddCoinTransfer("Coins");
        var buttons = frame.Body.AddRow("Buttons").At(Anchor.Bottom, 0, 40, 672, 120);
        // The handlers are only handed over here. A call during construction would find the
        // panel's View still null and build a second one.
        buttons.AddCustomButton("Coins", "Let coins fly", Theme.Buttons.Prize, panel.OnButtonClick);
        buttons.AddCustomButton("Next", "Next screen", Theme.Buttons.Play, panel.OnSecondButtonClick);
    }
}
