/*
 * Checks the curve, tile-distance and ribbon-mesh helpers of `Util` against results worked out by
 * hand. The ribbon tests build their input through `Ribbon`, which lays points one unit apart
 * along X. A ribbon's vertices come in pairs, the even index on the +Z edge and the odd one on the
 * -Z edge, so the tests read one edge by stepping two vertices at a time.
 */
using Zendria.Client.Foundation;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.Tests.Foundation;

public sealed class SplineTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.5f, 1.5f)]
    [InlineData(1, 2)]
    public void Curves_pass_through_the_middle_points(float mu, float expected)
    {
        Assert.Equal(expected, Util.CubicInterpolate(0, 1, 2, 3, mu));
        Assert.Equal(new Vector3(expected), Util.CatmullRomInterpolate(
            Vector3.Zero, Vector3.One, new Vector3(2), new Vector3(3), mu));
        Assert.Equal(new Vector3(mu, 0, 0), Util.endpointCatmull(
            Vector3.Zero, Vector3.Zero, Vector3.UnitX, Vector3.UnitX, mu));
    }

    /// <summary>
    /// An offset of (3, 1) gives 3, so a diagonal step covers both axes at once. A distance of 300
    /// gives 100, where the count stops.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, 1, 3)]
    [InlineData(2, 2, 2, 2, 0)]
    [InlineData(0, 0, 300, 0, 100)]
    public void Tiles_are_measured_in_steps(int x, int y, int toX, int toY, int steps) =>
        Assert.Equal(steps, Util.measurePath(x, y, toX, toY));

    [Fact]
    public void A_plain_ribbon_lies_flat_along_its_path()
    {
        var mesh = Ribbon(2, false);
        // The path runs along X with Y up, so the width of 0.5 is split into 0.25 on either side
        // in Z.
        Assert.Equal([new Vector3(0, 0, 0.25f), new Vector3(0, 0, -0.25f)], mesh.Vertices[..2]);
        // One segment of 4 samples has 5 cross-sections of 2 vertices, hence 10.
        Assert.Equal(10, mesh.Vertices.Length);
        Assert.All(mesh.Normals, normal => Assert.Equal(Vector3.UnitY, normal));
        Assert.Equal(new Vector2(0.5f, 1), mesh.Uv[^1]);
        // The six leading zeros are two triangles without area. The first quad follows from index
        // 6, as 0, 2, 3 and 1, 0, 3.
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 2, 3, 1, 0, 3], mesh.Triangles[..12]);
    }

    [Fact]
    public void An_arrow_keeps_its_tail_and_head_in_shape()
    {
        var mesh = Ribbon(3, true);
        // The tail starts at -0.25, half the width before the first point, and the last two pairs
        // share x = 2, the last point.
        float[] x = [-0.25f, 0.2f, 0.4531f, 0.7324f, 1, 1.2676f, 1.525f, 2, 2];
        float[] u = [0, 0.45f, 0.45f, 0.45f, 0.525f, 0.525f, 0.525f, 1, 1];
        Assert.Equal(x.Length * 2, mesh.Vertices.Length);
        for (var pair = 0; pair < x.Length; pair++)
        {
            Assert.Equal(x[pair], mesh.Vertices[2 * pair].X, 0.0001f);
            Assert.Equal(0.25f, mesh.Vertices[2 * pair].Z, 0.0001f);
            Assert.Equal(-0.25f, mesh.Vertices[(2 * pair) + 1].Z, 0.0001f);
            Assert.Equal(u[pair], mesh.Uv[2 * pair].X, 0.0001f);
        }
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(2, 3)]
    [InlineData(2, 7)]
    [InlineData(3, 2)]
    [InlineData(5, 4)]
    public void The_texture_of_an_arrow_never_runs_backwards(int points, int samples)
    {
        var u = Ribbon(points, true, samples).Uv.Where((_, i) => i % 2 == 0).Select(uv => uv.X).ToArray();
        // NaN sorts before the numbers in .NET, so one at the front would pass the order check
        // below.
        Assert.DoesNotContain(float.NaN, u);
        Assert.Equal(u.Order(), u);
    }

    [Fact]
    public void A_ribbon_refills_the_mesh_it_is_given()
    {
        var mesh = Ribbon(3, true);
        // The arrow left 18 vertices in the mesh. This plain ribbon needs 10, so a leftover would
        // show in the length.
        Assert.Same(mesh, Util.ReticulateSpline([Vector3.Zero, Vector3.UnitX], 4, Vector3.UnitY, 0.5f, false, 0, 0, mesh));
        Assert.Equal(10, mesh.Vertices.Length);
    }

    private static Mesh Ribbon(int points, bool arrow, int samples = 4) => Util.ReticulateSpline(
        [.. Enumerable.Range(0, points).Select(x => new Vector3(x, 0, 0))],
        samples, Vector3.UnitY, 0.5f, arrow, 0.9f, 0.95f, null);
}
