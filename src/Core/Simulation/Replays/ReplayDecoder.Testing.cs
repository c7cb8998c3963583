using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Replays;

public sealed partial class ReplayDecoder
{
    public static void TestFile(string fileName) => new ReplayDecoder(fileName).TestEntireMatch();

    /// <exception cref="InvalidOperationException">A turn came out in another way than it was recorded.</exception>
    public void TestEntireMatch()
    {
        for (var n = 1; n <= _turns.Count; n++)
        {
            try
            {
                SeekToTurnStart(n - 1, null);
                TestTurn();
            }
            catch (Exception exception)
            {
                throw new InvalidOperationException($"Match testing failed on turn {n} / {_turns.Count}", exception);
            }

            Log.Info($"TURN {n} / {_turns.Count} OK");
        }
    }

    /// <summary>Plays the current turn again, on a copy, and compares the results byte for byte.</summary>
    /// <exception cref="InvalidOperationException">They differ.</exception>
    public void TestTurn()
    {
        // Power-ups are looked up in the default rules, and reading the copy would change those.
        using var defaultRules = new DefaultRulesScope(Match.Rules);
        InsertActions(true, true, null);
        var copy = new MatchSnapshot(
            Match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, true).Rewind());
        var reference = new TurnResult(Match, CurrentTurn.RawResult.Rewind());
        RestorePoints(copy, reference);
        var result = TurnProcessor.Process(copy, null, true);
        SanitizeResults(result);
        SanitizeResults(reference);

        var bytes = result.SerializeToBinary(new ByteBuffer());
        if (bytes.Equals(reference.SerializeToBinary(new ByteBuffer())))
            return;

        Log.Info($"REFERENCE:\n{reference.SerializeToJSON()}");
        Log.Info($"RESULT:\n{result.SerializeToJSON()}");
        throw new InvalidOperationException(
            $"TurnResult differs for turn ID = {CurrentTurnID}!\n{CurrentTurn.RawResult.GetBase64()}\n{bytes.GetBase64()}");
    }

    /// <summary>Statistics and starting points depend on clocks that the recording does not hold.</summary>
    private static void SanitizeResults(TurnResult turn)
    {
        foreach (var stats in turn.DeltaStats)
            stats.Reset();

        Array.Clear(turn.StartPowerupPts);
    }
}
