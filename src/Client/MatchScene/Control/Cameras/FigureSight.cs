/*
 * Measures figures on the screen by projecting a few points around them and taking the smallest
 * upright rectangle that holds the results; the overloads for a figure and for a place both end in
 * the one for points.
 */
namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>What somebody or something on the grass takes of the screen, in pixels.</summary>
internal static class FigureSight
{
    extension(Camera camera)
    {
        public Rect SeeFigure(Vector3 feet) => camera.See(feet, UnmovedLens.HalfWidth, UnmovedLens.HeadHeight);

        // Four corners on the ground and one point above their middle: a pyramid, not a box.
        public Rect See(Vector3 place, float halfWidth, float height) => camera.See(
            place + new Vector3(-halfWidth, 0, -halfWidth), place + new Vector3(halfWidth, 0, -halfWidth),
            place + new Vector3(-halfWidth, 0, halfWidth), place + new Vector3(halfWidth, 0, halfWidth), place + new Vector3(0, height, 0));

        public Rect See(params ReadOnlySpan<Vector3> points)
        {
            // Starts inside out, so that the first point sets both corners.
            var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var point in points)
            {
                var seen = camera.WorldToScreen(point);
                (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
            }
            return new Rect(low, high - low);
        }
    }
}
