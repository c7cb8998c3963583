/*
 * Turns a skinned model's vertices into shadow capsules that ride on its bones. Collect sorts the
 * vertices by bone, then the private Fit takes their mean as the centre, asks FindAxis for the
 * long direction and measures along and across it.
 */
namespace Zendria.Engine.Graphics3D;

/// <summary>Finds for each bone the capsule that its vertices fill.</summary>
internal static class ShadowFitter
{
    public static ShadowCapsule[] Fit(Model model)
    {
        var points = new List<Vector3>[model.Skeleton?.Count ?? 0];
        for (var bone = 0; bone < points.Length; bone++) points[bone] = [];
        foreach (var part in model.Parts) Collect(part.Mesh, points);
        // The index is paired with its list before filtering, so a capsule keeps its bone's number
        // when earlier bones are dropped for having three points or fewer.
        return points.Select((own, bone) => (own, bone)).Where(pair => pair.own.Count > 3)
            .Select(pair => Fit(pair.own, pair.bone)).ToArray();
    }

    private static void Collect(Mesh mesh, List<Vector3>[] points)
    {
        if (mesh.Skin is not { } skin) return;
        for (var vertex = 0; vertex < mesh.Vertices.Length; vertex++)
        {
            for (var slot = vertex * 4; slot < vertex * 4 + 4; slot++)
            {
                // A vertex counts for each bone that holds it strongly enough, so it can be in
                // several lists.
                if (skin.Weights[slot] > 100) points[skin.Bones[slot]].Add(mesh.Vertices[vertex]);
            }
        }
    }

    private static ShadowCapsule Fit(List<Vector3> points, int bone)
    {
        var centre = points.Aggregate(Vector3.Zero, (sum, point) => sum + point) / points.Count;
        var axis = FindAxis(points, centre);
        var along = points.Select(point => Vector3.Dot(point - centre, axis)).ToArray();
        var aside = points.Select((point, i) => (point - centre - axis * along[i]).Length()).Order().ToArray();
        // Four fifths of the way up the sorted distances, so that a few outliers don't swell the
        // capsule: of 10 points, the ninth smallest.
        var radius = aside[aside.Length * 4 / 5];
        var (start, end) = (along.Min() + radius, along.Max() - radius);
        // The ends were drawn in by the radius to leave room for the round caps: -1 to 1 with
        // radius 0.3 gives -0.7 to 0.7. With -0.2 to 0.2 and radius 0.5 they cross, and both
        // become 0, a ball.
        if (start > end) start = end = (start + end) / 2;
        return new ShadowCapsule(centre + axis * start, centre + axis * end, radius, bone);
    }

    /// <summary>The direction in which the points spread most.</summary>
    private static Vector3 FindAxis(List<Vector3> points, Vector3 centre)
    {
        var axis = Vector3.Normalize(new Vector3(0.5f, 0.7f, 0.5f));
        for (var round = 0; round < 12; round++)
        {
            // Power iteration: weighting each offset by its share along the axis turns the axis
            // towards the widest spread.
            var next = points.Aggregate(Vector3.Zero, (sum, point) => sum + (point - centre) * Vector3.Dot(point - centre, axis));
            // With no spread along the axis, normalizing would give NaN, so the last good axis
            // stays.
            if (next.LengthSquared() < 1e-12f) break;
            axis = Vector3.Normalize(next);
        }

        return axis;
    }
}
