namespace Zendria.Engine.Ui;

/// <summary>Gives an element one form in a tall window and another in a wide one, whenever the window changes its shape.</summary>
public sealed class WindowForm : Component
{
    private bool? _isWide;

    /// <summary>Hears whether the window is wide.</summary>
    internal Action<bool> Take { get; set; } = static _ => { };

    protected override void OnRunningChanged(bool running)
    {
        if (running) Follow();
    }

    protected override void OnFrame() => Follow();

    internal void Follow()
    {
        if (_isWide == App.Graphics.IsWide) return;
        _isWide = App.Graphics.IsWide;
        Take(_isWide.Value);
    }
}
