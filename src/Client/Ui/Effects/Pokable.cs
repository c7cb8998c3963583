using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Effects;

/// <summary>Gives way when it's pressed and hops back. For what leads nowhere, but is too lively to stay deaf.</summary>
public sealed class Pokable : Component, IPointerPress
{
    private const float Pressed = 0.84f;

    private Spring _size = new(1);

    public event Action? Poked;

    public void OnPointerDown(PointerEvent press) => GiveWay();

    public void OnPointerUp(PointerEvent release)
    {
        if (release is { Button: MouseButton.Left, IsDragging: false }) Poked?.Invoke();
    }

    public void Poke()
    {
        GiveWay();
        Poked?.Invoke();
    }

    // It may be needed at its right size before it runs again.
    protected override void OnRunningChanged(bool running)
    {
        if (_size.IsResting) return;
        _size.Jump(1);
        Transform.LocalScale = Vector3.One;
    }

    private void GiveWay()
    {
        _size.Jump(Pressed);
        _size.Target = 1;
        UIManager.PlayHover();
    }

    // At rest, its size is anybody's.
    protected override void OnFrame()
    {
        if (_size.IsResting) return;
        _size.Step(App.Clock.Delta);
        Transform.LocalScale = new Vector3(_size.Value, _size.Value, 1);
    }
}
