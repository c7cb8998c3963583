/*
 * Asks the colliders of the current app's world for their distance along the ray and collects the
 * hits in a new list.
 */
namespace Zendria.Engine.Graphics3D;

public static class Picking
{
    /// <summary>Everything that a ray hits within a distance, nearest first.</summary>
    public static List<RayHit> RaycastAll(Ray ray, float maxDistance)
    {
        var hits = new List<RayHit>();
        foreach (var collider in World3D.Of(GameApp.Current).Colliders.All)
        {
            if (collider.Hit(ray) is { } distance && distance <= maxDistance)
                hits.Add(new RayHit(collider, distance, ray.PointAt(distance)));
        }

        // This sort isn't stable: hits at equal distances come in no fixed order.
        hits.Sort((a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }
}
