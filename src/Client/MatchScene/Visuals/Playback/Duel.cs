using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Somebody takes the ball from the other side, in the middle of a step.</summary>
/// <param name="Owner">Who had the ball last, or kicked it.</param>
/// <param name="Loser">The owner, or whoever waited for his pass and was beaten to it.</param>
/// <param name="Begins">Seconds into the turn from which nothing else is told, and until when.</param>
public sealed record Duel(int Step, MatchCode Winner, MatchCode Owner, MatchCode Loser, float Begins, float Ends)
{
    /// <summary>Seconds into the turn.</summary>
    public float Contact => ContactOf(Step);

    /// <summary>The two stand foot to foot; otherwise the ball was still on its way.</summary>
    public bool IsClose { get; init; }

    public static float ContactOf(int step) => (step + 0.5f) * TurnResult.SecondsPerStep;

    public bool Has(MatchCode player) => player == Winner || player == Owner || player == Loser;
}
