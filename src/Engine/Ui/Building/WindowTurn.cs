namespace Zendria.Engine.Ui;

/// <summary>Arranges elements at once, and anew whenever the window turns wide or tall: for what halves don't do by themselves.</summary>
public sealed class WindowTurn : Component
{
    private Action<bool>? _arrange;
    private bool _isWide;

    // Before stacks lay what has changed.
    public override int Order => -1;

    internal void Start(Action<bool> arrange)
    {
        _arrange = arrange;
        Arrange();
    }

    // It may have turned while they were hidden.
    protected override void OnRunningChanged(bool running)
    {
        if (running) Follow();
    }

    protected override void OnAfterFrame() => Follow();

    private void Follow()
    {
        if (_isWide != App.Graphics.IsWide) Arrange();
    }

    private void Arrange()
    {
        _isWide = App.Graphics.IsWide;
        _arrange?.Invoke(_isWide);
    }
}
