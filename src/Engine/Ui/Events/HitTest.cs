/*
 * Walks a canvas tree depth first, each node before its children, so hits gather in drawing order
 * with the topmost last. FindAll passes one list through the canvases and reverses it at the end.
 * Collect drops a whole branch at an inactive node, a closed group or a missed mask, and Contains
 * does the geometry.
 */
namespace Zendria.Engine.Ui;

/// <summary>Finds the graphics under a point, in drawing order.</summary>
internal static class HitTest
{
    public static void Collect(SceneObject node, Vector2 point, List<SceneObject> hits)
    {
        if (!node.ActiveSelf || node.Transform is not RectTransform transform) return;
        // Whoever presses where something has faded out means what he sees there.
        if (node.GetComponent<CanvasGroup>() is { Enabled: true } group && (!group.CatchesPointer || group.Alpha <= 0)) return;
        bool? inside = null;
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            switch (components[i])
            {
                case Graphic { CatchesPointer: true }:
                    // The sieve is asked before its node is added, so the last entry is still what
                    // lies below it.
                    if ((inside ??= Contains(transform, point)) && Catches(node, point, hits)) hits.Add(node);
                    break;
                case Mask:
                    if (!(inside ??= Contains(transform, point))) return;
                    break;
            }
        }
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) Collect(children[i], point, hits);
    }

    private static bool Catches(SceneObject node, Vector2 point, List<SceneObject> below) =>
        node.GetComponent<IPointerSieve>() is not { } sieve || sieve.Catches(point, below.Count > 0 ? below[^1] : null);

    public static bool Contains(RectTransform transform, Vector2 point)
    {
        var rect = transform.Rect;
        var world = transform.Matrix;
        var offset = point - new Vector2(world.M41, world.M42);
        var area = world.M11 * world.M22 - world.M12 * world.M21;
        // Without area there is no inverse. Scaled by 2 with the origin at 100, x = 110 gives 10 *
        // 2 / 4 = 5.
        if (area == 0) return false;
        var local = new Vector2(offset.X * world.M22 - offset.Y * world.M21, offset.Y * world.M11 - offset.X * world.M12) / area;
        return rect.Contains(local);
    }
}
