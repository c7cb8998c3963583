/*
 * Turns the bytes of a mask into points where particles may start. SetMask keeps what Read
 * returns, and EmitParticle picks a point and has Place spread it over the emission area. When
 * Read rejects a mask the points are null, and particles start from the plain area again.
 */
namespace Zendria.Client.Ui.Effects;

public sealed partial class Confetti
{
    private (byte X, byte Y, float Size)[]? _maskPoints;
    private int _maskWidth;
    private int _maskHeight;

    /// <summary>Particles begin at the points of a mask that is spread over the emission area; none takes it away.</summary>
    public void SetMask(ConfettiMask? mask)
    {
        _maskPoints = mask == null ? null : Read(mask);
        if (mask != null && _maskPoints != null) EngineLog.Info($"Mask {mask.Name} set!");
    }

    private (byte X, byte Y, float Size)[]? Read(ConfettiMask mask)
    {
        var bytes = mask.Bytes;
        // Width and height take two bytes, then each point takes three for x, y and size, so 8
        // bytes hold two points.
        if (bytes.Length < 2 || (bytes.Length - 2) % 3 != 0)
        {
            EngineLog.Error($"Invalid size for Confetti binary mask ({mask.Name})");
            return null;
        }
        (_maskWidth, _maskHeight) = (bytes[0], bytes[1]);
        var points = new (byte X, byte Y, float Size)[(bytes.Length - 2) / 3];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = (bytes[2 + i * 3], bytes[3 + i * 3]);
            if (x >= _maskWidth || y >= _maskHeight)
            {
                EngineLog.Error($"Coordinate out of bounds ({x}, {y}) for Confetti binary mask ({mask.Name})");
                return null;
            }
            points[i] = (x, y, bytes[4 + i * 3] / 255f);
        }
        return points;
    }

    private (Vector2 Position, float Size) Place((byte X, byte Y, float Size) point)
    {
        // A random spot within the cell hides the grid: x 0 of 10 lands between -0.5 and -0.4.
        var x = (point.X + random.NextSingle()) / _maskWidth - 0.5f;
        var y = (point.Y + random.NextSingle()) / _maskHeight - 0.5f;
        return (emissionCenter + emissionArea * new Vector2(x, -y), point.Size);
    }
}
