namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <summary>A screen and what it was shown with.</summary>
    public sealed record PanelStackFrame(ManagedPanel Panel, IReadOnlyDictionary<string, object?>? Data);

    /// <summary>A switch that was asked for while another one was being made.</summary>
    private sealed record SwitchDelay(
        ManagedPanel? NextPanel,
        IReadOnlyDictionary<string, object?>? Data,
        bool Force,
        bool Simultaneous,
        ManagedPanel.SwitchType SwitchType);
}
