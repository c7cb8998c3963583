namespace Zendria.Core.Foundation;

/// <summary>Small shared helpers. Those that need the engine, texts or preferences are added by the game itself.</summary>
public static partial class Util
{
    private const int MaxPackedFlags = 15;

    /// <summary>For cosmetic uses only: nothing that decides a match may draw from it.</summary>
    public static Random Rnd { get; } = Random.Shared;

    /// <summary>Up to 15 flags, flag i in bit i.</summary>
    public static short PackShort(bool[] flags, int count)
    {
        CheckFlagCount(flags, count, "Can't pack more than 15 bools in a signed short.");
        var packed = 0;
        for (var i = 0; i < count; i++)
            packed |= flags[i] ? 1 << i : 0;
        return (short)packed;
    }

    public static bool[] UnpackShort(bool[]? flags, int count, short value)
    {
        const string tooMany = "Can't unpack more than 15 bools from a signed short.";
        if (count > MaxPackedFlags)
            throw new ArgumentException(tooMany);
        flags ??= new bool[count];
        CheckFlagCount(flags, count, tooMany);
        for (var i = 0; i < count; i++)
            flags[i] = (value >> i & 1) != 0;
        return flags;
    }

    public static int mod(int x, int m) => (x % m + m) % m;

    /// <summary>Mixes the bits of a number: the same on every machine, for stable variety and state hashes.</summary>
    public static uint hash(uint x)
    {
        unchecked
        {
            x = (x ^ x >> 16) * 73244475;
            x = (x ^ x >> 16) * 73244475;
            return x ^ x >> 16;
        }
    }

    public static float WrapAngle(float degrees)
    {
        var turned = degrees + 180f;
        return Math.Clamp(turned - MathF.Floor(turned / 360f) * 360f, 0f, 360f) - 180f;
    }

    public static float RadToDeg(float angle) => angle * 57.29578f;

    public static float DegToRad(float angle) => angle * 0.017453292f;

    public static void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var k = Rnd.Next(n);
            n--;
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>The member of <typeparamref name="T"/> that has the value's name.</summary>
    public static T ReinterpretEnum<T>(Enum value) where T : struct, Enum
    {
        var name = value.ToString();
        return Enum.IsDefined(typeof(T), name)
            ? Enum.Parse<T>(name)
            : throw new ArgumentException($"{typeof(T).Name} has no member '{name}'.", nameof(value));
    }

    public static T ReinterpretEnum<T>(Enum value, T fallback) where T : struct, Enum =>
        Enum.IsDefined(typeof(T), value.ToString()) ? ReinterpretEnum<T>(value) : fallback;

    public static string ByteToHexa(byte[] bytes) => Convert.ToHexStringLower(bytes);

    private static void CheckFlagCount(bool[] flags, int count, string tooMany)
    {
        if (count > 0)
            _ = flags[count - 1];
        if (count > MaxPackedFlags)
            throw new ArgumentException(tooMany);
    }
}
