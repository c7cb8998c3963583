/*
 * Projects the casters' capsules and contact patches along the sun onto height 0 and paints them
 * into a texture, which is then multiplied onto the ground. Paint comes first, once for each
 * picture, and fills both the texture and the grid _isDark. Lay may follow for several views,
 * since nothing in either depends on a camera; it turns the marked cells into triangles, so that
 * sunlit ground costs nothing. Places run from -1 to 1 across _area in the texture and the grid
 * alike.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Paints the shadows of all casters into one picture, and lays the pieces of it that aren't empty on the ground. Seen from
/// the sun a capsule is a round-ended bar, whatever its tilt, so each needs just one rectangle; higher ones get softer edges.
/// </summary>
internal sealed class GroundShadows : IDisposable
{
    private const int Width = 640;
    private const int Height = 1024;

    // Most of the ground lies in the sun, and need not ask for shadows pixel by pixel.
    private const int Columns = 20, Rows = 32;
    private const float AboveGround = 0.001f;

    private readonly bool[] _isDark = new bool[Columns * Rows];
    private readonly List<Vector2> _pieces = [];
    private readonly StreamBuffer<Vector2> _pieceStream = new(2);
    private readonly ShaderProgram _shade = new("shade.vert", "shade.frag");
    private readonly ShaderProgram _program = new("shadow.vert", "shadow.frag");
    private readonly RenderTarget _target = new(Width, Height, withDepth: false);
    private readonly List<ShadowVertex> _vertices = [];
    /// <summary>
    /// The counts 2, 2, 4, 2 are the floats of ShadowVertex's fields in their order, so both must
    /// change together.
    /// </summary>
    private readonly StreamBuffer<ShadowVertex> _stream = new(2, 2, 4, 2);
    private Vector2 _slope;
    /// <summary>
    /// Of unit length, which Flatten and the cross products rely on.
    /// </summary>
    private Vector3 _sun;
    private Vector2 _area;

    public void Paint(IReadOnlyList<ShadowCaster> casters, Vector3 sun, Vector2 area)
    {
        (_sun, _area) = (Vector3.Normalize(sun), area);
        // How far a shadow shifts for each unit of height. A sun towards (0.38, 0.80, -0.46) gives
        // (0.475, -0.575), so a point 2 up lands 0.95 lower in X and 1.15 higher in Z. The sun's Y
        // must not be 0.
        _slope = new Vector2(_sun.X, _sun.Z) / _sun.Y;
        _vertices.Clear();
        Array.Clear(_isDark);
        for (var i = 0; i < casters.Count; i++) Add(casters[i]);

        _target.Begin();
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
        if (_vertices.Count == 0) return;
        Gl.Disable(EnableCap.DepthTest);
        Gl.Disable(EnableCap.CullFace);
        Gl.Enable(EnableCap.Blend);
        // Where shadows overlap the stronger one counts, so that crossing limbs don't add up to a
        // darker spot.
        Gl.BlendEquation(BlendEquationModeEXT.Max);
        _program.Use();
        _stream.Load(CollectionsMarshal.AsSpan(_vertices));
        Gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)_vertices.Count);
        // Later blending, in Lay and for the see-through things, expects sums again.
        Gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
    }

    /// <summary>Darkens the ground that was drawn last.</summary>
    public void Lay(in Matrix4x4 view, Vector4 color)
    {
        CollectPieces();
        if (_pieces.Count == 0) return;
        Gl.Enable(EnableCap.Blend);
        // Multiplies the ground's colour by the drawn one: white leaves it as it is, black blots
        // it out.
        Gl.BlendFunc(BlendingFactor.DstColor, BlendingFactor.Zero);
        Gl.DepthMask(false);
        _shade.Use();
        _shade.Set("viewProjection", view);
        _shade.Set("area", new Vector3(_area / 2, AboveGround));
        _shade.Set("shadeColor", color);
        Gl.BindTexture(TextureTarget.Texture2D, _target.TextureId);
        _pieceStream.Load(CollectionsMarshal.AsSpan(_pieces));
        Gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)_pieces.Count);
        Gl.DepthMask(true);
    }

    public void Dispose() => _target.Dispose();

    private void Add(ShadowCaster caster)
    {
        var world = caster.Transform.Matrix;
        var scale = caster.Transform.Scale.X;
        foreach (var capsule in caster.Capsules)
        {
            // The bone's matrix stands on the left and so applies first, then the world's. A
            // negative bone ties the capsule to the object itself.
            var place = capsule.Bone >= 0 && caster.Animator is { } animator ? animator.SkinMatrix(capsule.Bone) * world : world;
            AddCapsule(Vector3.Transform(capsule.From, place), Vector3.Transform(capsule.To, place), capsule.Radius * scale);
        }

        if (caster.ContactRadius > 0) AddContact(world.Translation, caster.ContactRadius * scale);
    }

    private void AddCapsule(Vector3 from, Vector3 to, float radius)
    {
        // The higher end decides: 0.02 on the ground, 0.12 at a height of 2.
        var softness = 0.02f + 0.05f * Math.Max(from.Y, to.Y);
        var along = Flatten(to - from);
        var length = along.Length();
        // A capsule that points at the sun has no length left to divide by. It looks round from
        // there, so one direction square to the sun is as good as another.
        along = length > 1e-4f ? along / length : Vector3.Normalize(Vector3.Cross(_sun, Vector3.UnitX));
        var across = Vector3.Cross(_sun, along);
        var reach = radius + softness;
        // The rectangle must hold the soft edge too. With length 1, radius 0.1 and softness 0.12
        // it runs from -0.22 to 1.22, and 0.22 to either side.
        AddRectangle(from, along, across, -reach, length + reach, reach, new Vector4(length, radius, radius, softness), Vector2.UnitX);
    }

    /// <summary>The dim patch below something fades as it leaves the ground.</summary>
    private void AddContact(Vector3 at, float radius)
    {
        // Full up to a height of 0.1, half at 0.35, gone from 0.6 on.
        var weight = Math.Clamp(1.2f - 2 * at.Y, 0, 1);
        AddRectangle(at with { Y = 0 }, Vector3.UnitX, Vector3.UnitZ, -radius, radius, radius,
            new Vector4(0, 0, 0, radius), Vector2.UnitY * 2 * weight);
    }

    private void AddRectangle(
        Vector3 origin, Vector3 along, Vector3 across, float start, float end, float side, Vector4 shape, Vector2 weight)
    {
        var a = Corner(start, -side);
        var b = Corner(end, -side);
        var c = Corner(end, side);
        var d = Corner(start, side);
        MarkDark(
            Vector2.Min(Vector2.Min(a.Place, b.Place), Vector2.Min(c.Place, d.Place)),
            Vector2.Max(Vector2.Max(a.Place, b.Place), Vector2.Max(c.Place, d.Place)));
        _vertices.AddRange((ReadOnlySpan<ShadowVertex>)[a, b, c, a, c, d]);

        ShadowVertex Corner(float x, float y)
        {
            var point = origin + along * x + across * y;
            // Slides the point along the sunray to height 0. What Flatten took away lay along that
            // ray, so it makes no difference here.
            var ground = new Vector2(point.X, point.Z) - _slope * point.Y;
            return new ShadowVertex(ground * 2 / _area, new Vector2(x, y), shape, weight);
        }
    }

    private void MarkDark(Vector2 low, Vector2 high)
    {
        var (left, right) = (Find(low.X, Columns), Find(high.X, Columns));
        // Both ends count, so a cell that is only touched is marked as well.
        for (var row = Find(low.Y, Rows); row <= Find(high.Y, Rows); row++) _isDark.AsSpan(row * Columns + left, right - left + 1).Fill(true);

        // With 20 columns, -1 gives 0, 0 gives 10, and 1 would give 20 but is held at 19. Shadows
        // beyond the area mark cells at its edge.
        static int Find(float place, int count) => Math.Clamp((int)((place + 1) / 2 * count), 0, count - 1);
    }

    private void CollectPieces()
    {
        _pieces.Clear();
        var size = new Vector2(2f / Columns, 2f / Rows);
        for (var i = 0; i < _isDark.Length; i++)
        {
            if (!_isDark[i]) continue;
            // Undoes MarkDark's row * Columns + column: cell 25 is column 5 of row 1, with its low
            // corner at (-0.5, -0.9375).
            var low = new Vector2(i % Columns, i / Columns) * size - Vector2.One;
            var (across, along) = (low + size with { Y = 0 }, low + size with { X = 0 });
            _pieces.AddRange((ReadOnlySpan<Vector2>)[low, low + size, along, low, across, low + size]);
        }
    }

    /// <summary>As the sun sees it: without the part that points towards it.</summary>
    private Vector3 Flatten(Vector3 way) => way - _sun * Vector3.Dot(way, _sun);

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct ShadowVertex(Vector2 Place, Vector2 Point, Vector4 Capsule, Vector2 Weight);
}
