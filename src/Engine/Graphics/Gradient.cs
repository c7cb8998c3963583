/*
 * Evaluate finds the first stop later than the time and mixes it with the one before; outside the
 * stops the nearest end's colour holds, so at least one stop is needed.
 */
namespace Zendria.Engine.Graphics;

/// <summary>Colours along 0 to 1, in order of time, mixed evenly between.</summary>
public sealed class Gradient(params (float Time, Color Color)[] stops)
{
    public Color Evaluate(float time)
    {
        for (var i = 0; i < stops.Length; i++)
        {
            if (time >= stops[i].Time) continue;
            if (i == 0) return stops[0].Color;
            var (from, to) = (stops[i - 1], stops[i]);
            // The divisor is above 0 even where stops share a time, as from.Time <= time <
            // to.Time. Between stops at 0.2 and 0.6, time 0.3 gives 0.25.
            return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
        }
        return stops[^1].Color;
    }
}
