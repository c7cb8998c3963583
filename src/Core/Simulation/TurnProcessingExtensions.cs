namespace Zendria.Core.Simulation;

public static class TurnProcessingExtensions
{
    public static bool IsKicking(this KickMode mode) => mode is KickMode.Low or KickMode.High;

    public static bool IsNotKicking(this KickMode mode) => mode == KickMode.No;

    /// <summary>One byte that tells how many items follow. More than it can say is a failure, not a wrong number.</summary>
    internal static void PutCount(this ByteBuffer bb, int count)
    {
        if (count > 254)
            throw new InvalidOperationException($"A binary form can't hold {count} items in one list.");
        bb.PutByteSpec(count);
    }

    internal static void PutPoint(this ByteBuffer bb, FPoint point)
    {
        bb.PutByteSpec(point.X);
        bb.PutByteSpec(point.Y);
    }

    internal static FPoint ReadPoint(this ByteBuffer bb) => new(bb.ReadByteSpec(), bb.ReadByteSpec());
}
