using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Effects;

/// <summary>Gives way when it's pressed and hops back. For what leads nowhere, but is too lively to stay deaf.</summary>
public sealed class Pokable : Component, IPointerPress
{
    private const float Damping = 4, Speed = 16, Length = 1;

    private float _age = Length;

    public event Action? Poked;

    /// <summary>A button that answers for itself as long as it can be used.</summary>
    public Control? StandsInFor { get; set; }

    private bool IsNeeded => StandsInFor is not { Interactable: true };

    /// <summary>The smaller it is, the further it gives way, or nobody would see it.</summary>
    private float Depth => Math.Clamp(32 / Object.Rect.Rect.Size.X, 0.08f, 0.24f);

    public void OnPointerDown(PointerEvent press)
    {
        if (IsNeeded) GiveWay();
    }

    public void OnPointerUp(PointerEvent release)
    {
        if (IsNeeded && release is { Button: MouseButton.Left, IsDragging: false }) Poked?.Invoke();
    }

    public void Poke()
    {
        GiveWay();
        Poked?.Invoke();
    }

    // It may be needed at its right size before it runs again.
    protected override void OnRunningChanged(bool running)
    {
        if (_age >= Length) return;
        _age = Length;
        Transform.LocalScale = Vector3.One;
    }

    private void GiveWay()
    {
        _age = 0;
        UIManager.PlayHover();
    }

    // At rest, its size is anybody's.
    protected override void OnFrame()
    {
        if (_age >= Length) return;
        _age += App.Clock.Delta;
        // It swings like jelly: once is easily missed.
        var size = _age >= Length ? 1 : 1 - Depth * MathF.Exp(-Damping * _age) * MathF.Cos(Speed * _age);
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
