/*
 * Turns the sampled ribbon into an arrow by moving pairs that Fill has already placed. Their
 * number and triangles stay, so pairs gathered on one spot only leave empty triangles. ShapeTail
 * runs within the sampling loop, ShapeHead once after it, as it measures from finished middles.
 */
namespace Zendria.Client.Foundation;

// The arrow's texture holds the tail on the left, the head on the right and the body between. Tail and head
// must keep their length, or they look stretched: samples in their way are moved aside.
internal sealed partial class PathRibbon
{
    /// <summary>
    /// Needs rising m: later samples join pair 1, which is set from the moved pair 0. With width 2
    /// and length 2, these lie at -1 and 1 along the path.
    /// </summary>
    private void ShapeTail(int m, Vector3 point, Vector3 direction, float length)
    {
        if (m == 0)
        {
            _positions[0] -= direction * _width / 2;
            _positions[1] -= direction * _width / 2;
        }
        else if (m == 1 && _samplesPerStep > 1)
        {
            _positions[2] = _positions[0] + (direction * length);
            _positions[3] = _positions[1] + (direction * length);
        }
        else if (m > 1 && Vector3.Distance(point, _points[0]) < length - (_width / 2))
        {
            _positions[2 * m] = _positions[2];
            _positions[(2 * m) + 1] = _positions[3];
        }
    }

    private void ShapeHead(float tail, float head)
    {
        // Two pairs after the body stay reserved for the head's start and its tip.
        var bodyEnd = Pairs - 3;
        while (bodyEnd > 0 && Vector3.Distance(Middle(bodyEnd), _points[^1]) < _width) bodyEnd--;

        // Too short for a head: the direction below needs a pair before bodyEnd.
        if (bodyEnd < 1) return;

        var end = Middle(Pairs - 1);
        var direction = Normalise(end - Middle(bodyEnd - 1));
        var side = Normalise(Vector3.Cross(direction, _up));
        var tip = bodyEnd + 2;
        SetPair(bodyEnd + 1, end - (direction * _width * head), side);
        SetPair(tip, end, side);
        SetTexture(bodyEnd, tail / 2, 1 - (head / 2));
        for (var m = tip + 1; m < Pairs; m++)
        {
            SetPair(m, end, side);
            SetU(m, 1);
            _normals[2 * m] = _normals[2 * tip];
            _normals[(2 * m) + 1] = _normals[(2 * tip) + 1];
        }
    }

    private void SetTexture(int bodyEnd, float tailEnd, float headStart)
    {
        SetU(0, 0);
        SetU(1, tailEnd);
        for (var m = 2; m <= bodyEnd; m++) SetU(m, float.Lerp(tailEnd, headStart, BodyPart(m, bodyEnd)));

        SetU(bodyEnd + 1, headStart);
        SetU(bodyEnd + 2, 1);
    }

    /// <summary>
    /// Separate cases keep the divisors above zero. With bodyEnd 8, pairs 2 and 3 give 0, 5 gives
    /// 0.5, 7 and 8 give 1.
    /// </summary>
    private static float BodyPart(int m, int bodyEnd) => bodyEnd switch
    {
        2 => 0.5f,
        3 or 4 => (m - 2f) / (bodyEnd - 2),
        _ => Math.Clamp((m - 3f) / (bodyEnd - 4), 0, 1),
    };
}
