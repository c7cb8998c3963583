namespace Zendria.Client.MatchScene.Control;

// Decoration looks the same to both players: the same salt in the same turn of a match gives the same number.
public sealed partial class DoZiriVadeded
{
    /// <summary>From the lowest value to just below the highest.</summary>
    public static int DetRandomRange(int min, int max, int salt) => min + DetHash(salt) % (max - min);

    /// <summary>In a thousand steps.</summary>
    public static float DetRandomRange(float min, float max, int salt) => min + (max - min) * (DetHash(salt) % 1000 / 1000f);

    /// <summary>From 0 to 0.99, in steps of a hundredth.</summary>
    public static float DetRandom01(int salt) => DetHash(salt) % 100 / 100f;

    private static int DetHash(int salt) => CosmeticRandom.Hash(netClient?.Seed ?? 0, s_match?.TurnID ?? 0, salt);
}
