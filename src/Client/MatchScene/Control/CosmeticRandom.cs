namespace Zendria.Client.MatchScene.Control;

/// <summary>Chance that only decorates: both players of a match get the same numbers.</summary>
public static class CosmeticRandom
{
    /// <summary>Never negative.</summary>
    public static int Hash(int seed, int turn, int salt)
    {
        unchecked
        {
            var turnSeed = seed * turn >> 1;
            var mixed = salt + ((salt + 331) * turnSeed >> 1);
            return (int)(Util.hash((uint)mixed) & int.MaxValue);
        }
    }
}
