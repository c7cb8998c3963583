using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;

namespace Zendria.LocalBackend.Bots;

/// <summary>How bots play.</summary>
internal static class BotSkills
{
    /// <summary>From this rating on a bot of normal strength plays as well as he ever will.</summary>
    private const int FullRating = 500;

    /// <param name="bot">His number.</param>
    /// <param name="rating">Beginners meet beginners.</param>
    /// <param name="random">For repeatable matches.</param>
    public static AIPlayer Create(BotType type, int bot, int rating, Random? random = null) => new OpponentAI(SkillOf(type, rating), bot, random);

    private static OpponentSkill SkillOf(BotType type, int rating) => type switch
    {
        BotType.Losing => new() { Mode = NormalAI.PlayMode.Losing, Ideas = 5 },
        BotType.Hard => new() { Ideas = 25, Error = 10, Empathy = 5 },
        BotType.Crazy => new() { Ideas = 40, Empathy = 15 },
        _ => new() { Ideas = 10, Error = 20 + (100 * (FullRating - Math.Clamp(rating, 0, FullRating)) / FullRating) },
    };
}
