using Zendria.Client.FrontEnd;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.DevTools;

/// <summary>Tries coins that fly within a screen, and an element that flies to the next one.</summary>
public sealed class DummyPanel : ManagedPanel
{
    public DezozTransfer dezozTransfer { get => Need(field); set; }

    public RectTransform transferSrc { get => Need(field); set; }

    public RectTransform transferDst { get => Need(field); set; }

    public SceneObject transitionSrc { get => Need(field); set; }

    public SceneObject transitionDst { get => Need(field); set; }

    public void OnButtonClick() =>
        dezozTransfer.StartTransfer(transferSrc, transferDst, transferDst.Object.GetComponent<Image>(), 50, 7, 1, false, 0);

    public void OnSecondButtonClick()
    {
        EngineLog.Info("Second button click!");
        UIManager.PushTransitionalItem(transitionSrc, transitionDst);
        UIManager.PushPanel("dummy2");
    }

    protected override void InternalAwake()
    {
        var frame = Object.AddFrame("Animations");
        frame.Back.Clicked += static () => UIManager.PopPanel();
        transferSrc = frame.Body.AddIcon(IconSet.Chest).At(Anchor.TopLeft, 0, -20, 180, 180).Object.Rect;
        transferDst = frame.Body.AddIcon(IconSet.Coin).At(Anchor.TopRight, 0, -20, 120, 120).Object.Rect;
        transitionSrc = frame.Body.AddIcon(IconSet.Trophy).At(Anchor.Top, 0, -420, 200, 200).Object;
        dezozTransfer = frame.Body.AddCoinTransfer("Coins");
        var buttons = frame.Body.AddRow("Buttons").At(Anchor.Bottom, 0, 40, 672, 120);
        buttons.AddCustomButton("Coins", "Let coins fly", Theme.Buttons.Prize, OnButtonClick);
        buttons.AddCustomButton("Next", "Next screen", Theme.Buttons.Play, OnSecondButtonClick);
        transitionDst = Need(UIManager.FindPanel<DummyPanel2>("dummy2")).Goal;
    }
}
