/*
 * Adds experience up to a cap and raises the level as long as the next threshold is met. The
 * thresholds double from level to level by way of LongPow.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    public const int MaxLevel = 30;
    public const long MaxExperience = 6_000_000_000_000;

    public static long LongPow(long x, int n)
    {
        if (n <= 0)
            return 1;

        // Odd powers split off one factor and even ones square the half: 2^5 = 2 * (2^2)^2 = 32.
        if (n % 2 == 1)
            return unchecked(x * LongPow(x, n - 1));

        var half = LongPow(x, n / 2);
        return unchecked(half * half);
    }

    /// <summary>
    /// Level 2 needs 5000 and level 3 needs 10000. Level 30 needs about 1.34 trillion, so
    /// MaxExperience leaves it within reach.
    /// </summary>
    public static long ExperienceForLevel(int level) => level < 2 ? 0 : unchecked(5000 * LongPow(2, level - 2));

    /// <summary>Levels are never lost.</summary>
    public static (long NewXP, int NewLevel) UpdateExperience(long prevXP, long addedXP, int prevLevel)
    {
        var newXP = Math.Min(prevXP + addedXP, MaxExperience);
        var newLevel = prevLevel;
        // Several levels can be gained at once: level 1 with 11000 points passes 5000 and 10000
        // and ends at 3.
        while (newLevel < MaxLevel && newXP >= ExperienceForLevel(newLevel + 1))
            newLevel++;

        return (newXP, Math.Min(newLevel, MaxLevel));
    }
}
