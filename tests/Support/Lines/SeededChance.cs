using System.Reflection;

namespace Zendria.Support.Lines;

/// <summary>
/// Lets <see cref="Random.Shared"/> go on from a seed, for the thread that calls this. The framework knows no way to do so, and games and
/// backend draw from nothing else.
/// </summary>
public static class SeededChance
{
    private const BindingFlags Hidden = BindingFlags.Static | BindingFlags.Instance | BindingFlags.NonPublic;

    private static readonly FieldInfo s_ofThread = typeof(Random).GetNestedType("ThreadSafeRandom", Hidden)!.GetField("t_random", Hidden)!;
    private static readonly FieldInfo[] s_state = [.. Enumerable.Range(0, 4).Select(static i => s_ofThread.FieldType.GetField($"_s{i}", Hidden)!)];

    public static void Begin(params ReadOnlySpan<long> seed)
    {
        // The thread has its own only once it has drawn.
        Random.Shared.Next();
        var own = s_ofThread.GetValue(null);
        foreach (var part in s_state) part.SetValue(own, (ulong)Mix([.. seed, part.MetadataToken]));
    }

    /// <summary>The same for the same numbers, and else as if it was drawn.</summary>
    public static long Mix(params ReadOnlySpan<long> numbers)
    {
        var mixed = 0x9E3779B97F4A7C15;
        foreach (var number in numbers)
        {
            mixed = (mixed ^ (ulong)number) + 0x9E3779B97F4A7C15;
            mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
            mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
            mixed ^= mixed >> 31;
        }
        return (long)mixed;
    }
}
