using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>Tab goes to the control at the right, or else below; with Shift it goes back.</summary>
public sealed class GUITabNav : KeyNavigator
{
    protected override void React(InputState input)
    {
        if (!input.WasPressed(Key.Tab) || Events.IsSelecting || Events.Selected is not { } selected) return;
        var ahead = input.Shift ? -1 : 1;
        GoTo(selected.FindNeighbour(Vector2.UnitX * ahead) ?? selected.FindNeighbour(-Vector2.UnitY * ahead));
    }
}
