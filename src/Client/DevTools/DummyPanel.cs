using Zendria.Client.Ui.Effects;

namespace Zendria.Client.DevTools;

/// <summary>Tries coins that fly within a screen, and an element that flies to the next one.</summary>
public sealed class DummyPanel : ManagedPanel
{
    public DezozTransfer dezozTransfer => View.Coins;

    public RectTransform transferSrc => View.Chest.Object.Rect;

    public RectTransform transferDst => View.Coin.Object.Rect;

    public SceneObject transitionSrc => View.Trophy;

    public static SceneObject transitionDst => Need(UIManager.FindPanel<DummyPanel2>("dummy2")).Goal;

    private DummyView View => field ??= new(this);

    // Built only for those who come here.
    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => _ = View;

    public void OnButtonClick() => dezozTransfer.StartTransfer(transferSrc, transferDst, View.Coin, 50, 7, 1, false, 0);

    public void OnSecondButtonClick()
    {
        EngineLog.Info("Second button click!");
        UIManager.PushTransitionalItem(transitionSrc, transitionDst);
        UIManager.PushPanel("dummy2");
    }
}
