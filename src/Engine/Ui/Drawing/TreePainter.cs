/*
 * Walks the tree depth first: an object's enabled graphics in component order, then its children.
 * Alpha, interactability and clip travel down in the one shared context, and each object puts them
 * back for its siblings. Under a mask the children are drawn once for the middle and again for
 * each fading strip in sight.
 */
namespace Zendria.Engine.Ui;

/// <summary>Draws a flat tree: each element over its parent and its earlier siblings.</summary>
internal sealed class TreePainter(DrawContext context) : IDisposable
{
    public PictureCache Pictures => context.Pictures;

    public void Draw(SceneObject root, SKCanvas canvas, int width, int height)
    {
        context.Begin(canvas, width, height);
        Draw(root);
    }

    public void Dispose() => context.Dispose();

    private void Draw(SceneObject node)
    {
        // An inactive object, or one without a RectTransform, hides its whole subtree.
        if (!node.ActiveSelf || node.Transform is not RectTransform transform) return;
        var (alpha, interactable, clip) = (context.Alpha, context.Interactable, context.Clip);
        // A mask acts on the children only, not on this object's graphics; of several enabled ones
        // the last counts.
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
            // The failed graphic may have left its own matrix set, which would displace what is
            // drawn next.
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
        // Split and Clip read the matrix and box of this object from the context.
        context.Enter(transform);
        var state = context.Canvas.Save();
        var (middle, above, below, left, right) = mask.Split(context);
        if (mask.Clip(context))
        {
            DrawPart(children, middle);
            DrawStrip(children, above, Vector2.UnitY);
            DrawStrip(children, below, -Vector2.UnitY);
            DrawStrip(children, left, -Vector2.UnitX);
            DrawStrip(children, right, Vector2.UnitX);
        }
        // Takes back the canvas clip; the context's own clip, which the mask also narrowed, is put
        // back at the end of Draw.
        context.Canvas.RestoreToCount(state);
    }

    // A layer of its own only for the strips: one for the whole view would take far longer.
    private void DrawStrip(IReadOnlyList<SceneObject> children, SKRect strip, Vector2 outwards)
    {
        if (!strip.IntersectsWith(context.Clip)) return;
        var state = context.Canvas.SaveLayer(strip, null);
        DrawPart(children, strip);
        // Fading multiplies the alpha already in the layer, so it must follow the children and
        // precede the restore. Without the layer it would also wipe out what lies behind the
        // strip.
        Mask.Fade(context.Canvas, strip, outwards);
        context.Canvas.RestoreToCount(state);
    }

    private void DrawPart(IReadOnlyList<SceneObject> children, SKRect part)
    {
        var clip = context.Clip;
        // Graphics test themselves against this clip, so those outside the part are skipped before
        // they paint.
        context.Clip = SKRect.Intersect(clip, part);
        if (!context.Clip.IsEmpty)
        {
            var state = context.Canvas.Save();
            context.Canvas.ClipRect(part);
            for (var i = 0; i < children.Count; i++) Draw(children[i]);
            context.Canvas.RestoreToCount(state);
        }
        context.Clip = clip;
    }
}
