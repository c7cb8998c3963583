using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>A place to press that nobody sees or hears, and that the keys pass over.</summary>
public sealed class HiddenButton : Component, IPointerClick
{
    public event Action? Clicked;

    public void OnPointerClick(PointerEvent click)
    {
        if (click.Button == MouseButton.Left) Clicked?.Invoke();
    }
}
