namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    private readonly List<TransitioningItem> _transitionalItems = [];
    private bool _transitioningItems;

    /// <summary>How far the current screen has left; 1 when it isn't leaving.</summary>
    public static float TransitionPhase => instance?.CurrentPanel?.Tab is { IsHiding: true } tab ? tab.AnimationPhase : 1;

    /// <summary>In the next switch, the source flies to the place of the target. To be called just before the switch.</summary>
    public static void PushTransitionalItem(SceneObject source, SceneObject target) =>
        instance?._transitionalItems.Add(new TransitioningItem(source, target));

    /// <summary>Puts every flying element back where it came from and shows the targets in their place.</summary>
    public void FinishTransitionalItems()
    {
        if (!_transitioningItems) return;
        foreach (var item in _transitionalItems) item.PutBack();
        _transitionalItems.Clear();
        transitionBridge?.SetActive(false);
        _transitioningItems = false;
    }

    private void StartTransitionalItems()
    {
        if (_transitionalItems.Count == 0 || transitionBridge is not { } bridge) return;
        foreach (var item in _transitionalItems) item.LiftTo(bridge);
        bridge.SetActive(true);
        _transitioningItems = true;
    }

    private void UpdateTransitionalItems()
    {
        if (!_transitioningItems) return;
        var phase = TransitionPhase;
        if (phase >= 1 && _queuedPanel is null && CurrentPanel?.Tab.Animating != true)
        {
            FinishTransitionalItems();
            return;
        }
        var share = Theme.Motions.Smooth(phase);
        foreach (var item in _transitionalItems) item.Move(share);
    }
}
