/*
 * Tells handlers when the pointer enters or leaves. The hit object and all its ancestors count as
 * hovered, so moving between two children of one parent sends that parent nothing.
 */
namespace Zendria.Engine.Ui;

public sealed partial class EventSystem
{
    private List<SceneObject> _hovered = [];
    private List<SceneObject> _before = [];

    private void UpdateHover(SceneObject? hit)
    {
        (_before, _hovered) = (_hovered, _before);
        // After the swap this still holds the chain from two updates ago.
        _hovered.Clear();
        for (var node = hit; node != null; node = node.Parent) _hovered.Add(node);
        foreach (var node in _before)
            if (!_hovered.Contains(node)) Dispatch.Tell<IPointerHover, PointerEvent>(node, _hover, static (handler, e) => handler.OnPointerExit(e));
        foreach (var node in _hovered)
            if (!_before.Contains(node)) Dispatch.Tell<IPointerHover, PointerEvent>(node, _hover, static (handler, e) => handler.OnPointerEnter(e));
    }
}
