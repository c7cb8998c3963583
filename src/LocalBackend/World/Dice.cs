namespace Zendria.LocalBackend.World;

/// <summary>Chance that comes out the same whenever it is asked for, so that nothing simulated has to be stored or run.</summary>
public sealed class Dice(int seed)
{
    /// <summary>From 0 up to 1, by what is drawn and for whom or when.</summary>
    public double Roll(string what, params ReadOnlySpan<long> of)
    {
        var bits = Util.hash((uint)seed);
        foreach (var letter in what) bits = Util.hash(bits ^ letter);
        foreach (var number in of) bits = Util.hash(Util.hash(bits ^ (uint)number) ^ (uint)(number >> 32));
        return bits / (uint.MaxValue + 1.0);
    }
}
