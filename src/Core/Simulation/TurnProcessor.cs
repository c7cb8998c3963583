using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

/// <summary>
/// Resolves a turn. The same match and plans always give the same result: there is no chance in it, no clock and
/// no state of its own.
/// </summary>
public static class TurnProcessor
{
    /// <param name="updateMatch">Also applies the result to the match.</param>
    public static TurnResult Process(MatchSnapshot match, Logger? log, bool updateMatch) =>
        new ProcessorContext(match).Process(log ?? new DummyLogger(), updateMatch);

    /// <summary>Pays the home side for the seconds that it left on the clock.</summary>
    public static bool HandleHomeSubmit(MatchSnapshot match, int remainingSeconds, bool awaySubmitted)
    {
        match.AwardPowerupPts(0, remainingSeconds);
        match.HomeTurnTime = remainingSeconds;
        return true;
    }

    /// <inheritdoc cref="HandleHomeSubmit"/>
    public static bool HandleAwaySubmit(MatchSnapshot match, int remainingSeconds, bool homeSubmitted)
    {
        match.AwardPowerupPts(1, remainingSeconds);
        match.AwayTurnTime = remainingSeconds;
        return true;
    }

    public sealed class DummyLogger : Logger
    {
        public void log(string message)
        {
        }
    }
}
