using SkiaSharp;
using Zendria.Engine.Scenes;

namespace Zendria.Engine.Ui;

/// <summary>Draws a flat tree: each element over its parent and its earlier siblings.</summary>
internal sealed class TreePainter(DrawContext context)
{
    public void Draw(SceneObject node)
    {
        if (!node.ActiveSelf || node.Transform is not RectTransform transform) return;
        var (alpha, interactable, clip) = (context.Alpha, context.Interactable, context.Clip);
        Mask? mask = null;
        // The group counts for the object's own graphics too, whichever was added first.
        if (node.GetComponent<CanvasGroup>() is { Enabled: true } group) group.Apply(context);
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            switch (components[i])
            {
                case Graphic graphic: DrawOne(graphic, transform); break;
                case Mask found: mask = found; break;
            }
        }
        if (context.Alpha > 0) DrawChildren(node, transform, mask);
        (context.Alpha, context.Interactable, context.Clip) = (alpha, interactable, clip);
    }

    private void DrawOne(Graphic graphic, RectTransform transform)
    {
        context.Enter(transform);
        try
        {
            graphic.Draw(context);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            context.Canvas.ResetMatrix();
        }
    }

    private void DrawChildren(SceneObject node, RectTransform transform, Mask? mask)
    {
        var children = node.Children;
        if (children.Count == 0) return;
        if (mask == null)
        {
            for (var i = 0; i < children.Count; i++) Draw(children[i]);
            return;
        }
        context.Enter(transform);
        var state = context.Canvas.Save();
        if (mask.Clip(context))
            for (var i = 0; i < children.Count; i++) Draw(children[i]);
        context.Canvas.RestoreToCount(state);
    }
}
