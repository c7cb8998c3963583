namespace Zendria.Gallery.Screens.Start;

/// <summary>Stands in for the log-in, and leads on at once.</summary>
internal sealed class Entrance : ManagedPanel
{
    private Action? _leave;

    public static void AddTo(UIManager hub, Action leave) => hub.AddScreen<Entrance>("login", layer: 1)._leave = leave;

    public static void AddTo(UIManager hub, string first, IReadOnlyDictionary<string, object?>? data = null) =>
        AddTo(hub, () => UIManager.SwitchToPanel(first, data));

    protected override void OnFirstFrame() => _leave?.Invoke();
}
