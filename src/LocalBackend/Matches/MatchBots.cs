/*
 * Turns a bot type into the AI that plays it; Hard and Crazy use the normal mode with added
 * chances of 10 and 25 percent.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;

namespace Zendria.LocalBackend.Matches;

/// <summary>How persons play.</summary>
internal static class MatchBots
{
    /// <summary>
    /// A type without a case of its own doesn't fail, but plays the normal mode.
    /// </summary>
    public static AIPlayer Create(BotType type) => type switch
    {
        BotType.Losing => new PersonAI(NormalAI.PlayMode.Losing),
        BotType.Hard => Cheating(10),
        BotType.Crazy => Cheating(25),
        _ => new PersonAI(NormalAI.PlayMode.Normal),
    };

    /// <param name="chance">In percent, for each kind of decision.</param>
    private static PersonAI Cheating(double chance) => new(NormalAI.PlayMode.Normal, new(chance, chance, chance, chance, chance));
}
