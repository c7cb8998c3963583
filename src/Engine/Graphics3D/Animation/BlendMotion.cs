namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Looping clips spread over a plane, mixed by where two parameters point. The clips keep step with each other, so a
/// turn from forwards to sideways doesn't stumble. Beyond the farthest clip they quicken: longer ways, faster feet.
/// </summary>
public sealed class BlendMotion : Motion
{
    private readonly string _x;
    private readonly string _y;
    private readonly (string Clip, Vector2 At)[] _points;
    private readonly float _farthest;

    public BlendMotion(string x, string y, params (string Clip, float X, float Y)[] points)
    {
        (_x, _y, Loops) = (x, y, true);
        _points = points.Select(point => (point.Clip, new Vector2(point.X, point.Y))).ToArray();
        _farthest = _points.Max(point => point.At.Length());
    }

    internal override float Length(MotionContext context)
    {
        var (sum, length) = (0f, 0f);
        var target = Target(context);
        for (var i = 0; i < _points.Length; i++)
        {
            var weight = WeightOf(i, target);
            sum += weight;
            length += weight * context.Clip(_points[i].Clip).Length;
        }

        return length / sum / Math.Max(target.Length() / _farthest, 1);
    }

    internal override void Sample(MotionContext context, float phase, Span<BonePose> result)
    {
        var target = Target(context);
        var sum = 0f;
        for (var i = 0; i < _points.Length; i++)
        {
            var weight = WeightOf(i, target);
            if (weight <= 0) continue;
            sum += weight;
            var clip = context.Clip(_points[i].Clip);
            if (sum == weight) clip.Sample(phase, result);
            else Add(clip, phase, weight / sum, context.Scratch, result);
        }
    }

    private static void Add(AnimationClip clip, float phase, float share, Span<BonePose> scratch, Span<BonePose> result)
    {
        clip.Sample(phase, scratch);
        for (var bone = 0; bone < result.Length; bone++)
            result[bone] = BonePose.Blend(result[bone], scratch[bone], share);
    }

    private Vector2 Target(MotionContext context) => new(context.Value(_x), context.Value(_y));

    /// <summary>A point's weight falls to zero on the way to each of the other points.</summary>
    private float WeightOf(int point, Vector2 target)
    {
        var origin = _points[point].At;
        var weight = 1f;
        for (var other = 0; other < _points.Length; other++)
        {
            if (other == point) continue;
            var way = _points[other].At - origin;
            weight = Math.Min(weight, 1f - Vector2.Dot(target - origin, way) / way.LengthSquared());
        }

        return Math.Max(weight, 0f);
    }
}
