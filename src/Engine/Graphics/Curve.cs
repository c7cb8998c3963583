namespace Zendria.Engine.Graphics;

/// <summary>A smooth curve through points, in order of time. It keeps its end values outside of them.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] _points;
    private readonly float[] _slopes;

    /// <summary>Runs smoothly through the points and never beyond them, except where they themselves do.</summary>
    public Curve(params (float Time, float Value)[] points) : this(points, SmoothSlopes(points))
    {
    }

    private Curve((float Time, float Value)[] points, float[] slopes)
    {
        if (points.Length == 0) throw new ArgumentException("A curve needs a point.", nameof(points));
        _points = points;
        _slopes = slopes;
    }

    public static Curve Linear(float from = 0, float to = 1) => new([(0, from), (1, to)], [to - from, to - from]);

    /// <summary>Starts and ends at rest.</summary>
    public static Curve Ease(float from = 0, float to = 1) => new([(0, from), (1, to)], [0, 0]);

    public float Evaluate(float time)
    {
        if (!(time > _points[0].Time)) return _points[0].Value;
        if (time >= _points[^1].Time) return _points[^1].Value;
        var i = 1;
        while (_points[i].Time <= time) i++;
        return Between(i - 1, time);
    }

    private float Between(int i, float time)
    {
        var (from, to) = (_points[i], _points[i + 1]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var rest = 1 - t;
        return from.Value * (1 + 2 * t) * rest * rest + to.Value * t * t * (3 - 2 * t)
            + span * (_slopes[i] * t * rest * rest - _slopes[i + 1] * t * t * rest);
    }

    // Peaks and ends are flat, other points lean like the harmonic mean of both sides: no overshoot of its own.
    private static float[] SmoothSlopes((float Time, float Value)[] points)
    {
        var slopes = new float[points.Length];
        for (var i = 1; i < points.Length - 1; i++)
        {
            var before = (points[i].Value - points[i - 1].Value) / (points[i].Time - points[i - 1].Time);
            var after = (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time);
            slopes[i] = before * after > 0 ? 2 * before * after / (before + after) : 0;
        }
        return slopes;
    }
}
