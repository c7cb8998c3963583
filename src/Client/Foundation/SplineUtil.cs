/*
 * Adds curves, ribbons and a tile distance to Util. The float, Vector2 and Vector3 forms of both
 * interpolations widen their values to Vector4, so each formula exists once and ends in Evaluate.
 * The curve runs from y1 at mu 0 to y2 at mu 1, while y0 and y3 only bend it. ReticulateSpline
 * leaves the geometry to PathRibbon, and measurePath works on whole tiles without any curve.
 */
namespace Zendria.Client.Foundation;

/// <summary>The curve operations of <see cref="Util"/>.</summary>
public static class SplineUtil
{
    private const int LongestPath = 100;

    private static readonly (int X, int Y)[] s_directions =
        [(0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1)];

    extension(Util)
    {
        // The number fills all four components, which then come out alike, so X is the answer.
        public static float CubicInterpolate(float y0, float y1, float y2, float y3, float mu) =>
            Util.CubicInterpolate(new Vector4(y0), new Vector4(y1), new Vector4(y2), new Vector4(y3), mu).X;

        public static Vector2 CubicInterpolate(Vector2 y0, Vector2 y1, Vector2 y2, Vector2 y3, float mu) =>
            Util.CubicInterpolate(y0.AsVector4(), y1.AsVector4(), y2.AsVector4(), y3.AsVector4(), mu).AsVector2();

        public static Vector3 CubicInterpolate(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu) =>
            Util.CubicInterpolate(y0.AsVector4(), y1.AsVector4(), y2.AsVector4(), y3.AsVector4(), mu).AsVector3();

        public static Vector4 CubicInterpolate(Vector4 y0, Vector4 y1, Vector4 y2, Vector4 y3, float mu)
        {
            // For 0, 1, 2, 3 the factors are 2, -3, 2 and 1. At mu 0.5 that gives 0.25 - 0.75 + 1
            // + 1 = 1.5, halfway between y1 and y2.
            var a0 = y3 - y2 - y0 + y1;
            return Evaluate(a0, y0 - y1 - a0, y2 - y0, y1, mu);
        }

        public static float CatmullRomInterpolate(float y0, float y1, float y2, float y3, float mu) =>
            Util.CatmullRomInterpolate(new Vector4(y0), new Vector4(y1), new Vector4(y2), new Vector4(y3), mu).X;

        public static Vector2 CatmullRomInterpolate(Vector2 y0, Vector2 y1, Vector2 y2, Vector2 y3, float mu) =>
            Util.CatmullRomInterpolate(y0.AsVector4(), y1.AsVector4(), y2.AsVector4(), y3.AsVector4(), mu).AsVector2();

        public static Vector3 CatmullRomInterpolate(Vector3 y0, Vector3 y1, Vector3 y2, Vector3 y3, float mu) =>
            Util.CatmullRomInterpolate(y0.AsVector4(), y1.AsVector4(), y2.AsVector4(), y3.AsVector4(), mu).AsVector3();

        // The slope at y1 is half of y2 - y0, and at y2 half of y3 - y1, so neighbouring pieces of
        // a curve join without a kink.
        public static Vector4 CatmullRomInterpolate(Vector4 y0, Vector4 y1, Vector4 y2, Vector4 y3, float mu) => Evaluate(
            (-0.5f * y0) + (1.5f * y1) - (1.5f * y2) + (0.5f * y3),
            y0 - (2.5f * y1) + (2 * y2) - (0.5f * y3),
            (-0.5f * y0) + (0.5f * y2),
            y1,
            mu);

        /// <summary>A Catmull-Rom curve from p1 to p2 whose outer points may repeat its ends.</summary>
        public static Vector3 endpointCatmull(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float f)
        {
            // A repeated end would flatten the slope there, so a point a quarter of the way beyond
            // it stands in. With p0 = p1 = (0, 0, 0) and p2 = (4, 0, 0), before becomes (-1, 0,
            // 0). The limit of 0.1 is a squared distance, about 0.32 units.
            var lead = 0.25f * (p2 - p1);
            var before = Vector3.DistanceSquared(p0, p1) < 0.1f ? p1 - lead : p0;
            var after = Vector3.DistanceSquared(p3, p2) < 0.1f ? p2 + lead : p3;
            return Util.CatmullRomInterpolate(before, p1, p2, after, f);
        }

        /// <summary>Lays a flat ribbon along a path, as an arrow if wanted. Refills the given mesh.</summary>
        /// <param name="startU">Length of the arrow's tail, in widths.</param>
        /// <param name="endU">Length of the arrow's head, in widths.</param>
        public static Mesh ReticulateSpline(
            IReadOnlyList<Vector3> points, int ptsPerStep, Vector3 up, float width,
            bool arrowMode, float startU, float endU, Mesh? mesh)
        {
            mesh ??= new Mesh();
            // Without arrowMode, startU and endU have no effect.
            new PathRibbon(points, ptsPerStep, up, width).Fill(mesh, arrowMode ? (startU, endU) : null);
            return mesh;
        }

        /// <summary>How many tiles apart two tiles lie, walking to the nearest neighbour each time; at most 100.</summary>
        public static int measurePath(int startX, int startY, int endX, int endY)
        {
            var (x, y) = (startX, startY);
            for (var steps = 0; steps < LongestPath; steps++)
            {
                if (x == endX && y == endY) return steps;

                // Goes diagonally until one axis is level, then straight. From (0, 0) to (5, 2) it
                // passes (1, 1), (2, 2), (3, 2) and (4, 2), which makes 5 steps, the larger of
                // both differences.
                var (dx, dy) = s_directions.MinBy(d => SquaredDistance(x + d.X, y + d.Y));
                (x, y) = (x + dx, y + dy);
            }

            return LongestPath;

            // Multiplied as long, because the square of a difference above 46340 no longer fits an
            // int.
            long SquaredDistance(int atX, int atY) =>
                ((long)(endX - atX) * (endX - atX)) + ((long)(endY - atY) * (endY - atY));
        }
    }

    private static Vector4 Evaluate(Vector4 a0, Vector4 a1, Vector4 a2, Vector4 a3, float mu) =>
        (((((a0 * mu) + a1) * mu) + a2) * mu) + a3;
}
