/*
 * Plays random legal turns from seeded matches and checks that they are deterministic. One test
 * processes each turn twice and sends its result through binary and JSON, expecting identical
 * bytes, and it records which turn types and events occurred. The other plays matches first in
 * sequence and then on four threads, and compares the final state hashes.
 */
using Newtonsoft.Json;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation;

public sealed class RandomTurnTests
{
    /// <summary>
    /// Both sets collect over the 4000 turns of the first test, which then uses them to prove that
    /// the random play covered enough.
    /// </summary>
    private readonly HashSet<TurnResultType> _types = [];
    private readonly HashSet<GameplayEventType> _kinds = [];

    public RandomTurnTests() => KickOff.RegisterEmptyCustomization();

    [Fact]
    public void Every_legal_turn_ends_and_gives_the_same_bytes_everywhere()
    {
        // Seeds 0, 4, 8 and so on build the match with 11 instead of 5.
        for (var seed = 0; seed < 80; seed++)
            PlayMatch(new RandomMatch(seed, seed % 4 == 0 ? 11 : 5), turns: 50);

        // The turns are worth something only when they show the whole game.
        Assert.Equal(5, _types.Count);
        Assert.Empty(Enum.GetValues<GameplayEventType>().Except(_kinds).Except(
            [GameplayEventType.None, GameplayEventType.DoublePass, GameplayEventType.Dribble]));
    }

    /// <summary>Each has its own rules, and the players' power-ups come from the default ones.</summary>
    [Fact]
    public void Matches_on_four_threads_end_as_they_do_alone()
    {
        var alone = Enumerable.Range(0, 80).Select(PlayToHash).ToArray();
        var together = new int[alone.Length];
        Exception? failure = null;
        // Thread 0 takes seeds 0, 4, 8 and thread 1 takes 1, 5, 9, so no two threads write the
        // same slot and the array needs no lock.
        var threads = Enumerable.Range(0, 4).Select(first => new Thread(() =>
        {
            // An exception that left the thread would end the whole test process, so it is kept
            // and asserted after the joins.
            try
            {
                for (var seed = first; seed < alone.Length; seed += 4) together[seed] = PlayToHash(seed);
            }
            catch (Exception e)
            {
                failure = e;
            }
        })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Assert.Null(failure);
        Assert.Equal(alone, together);
    }

    private static int PlayToHash(int seed)
    {
        var random = new RandomMatch(seed);
        for (var turn = 0; turn < 20; turn++)
        {
            random.PlanTurn();
            TurnProcessor.Process(random.Match, null, true);
        }
        return random.Match.GetStateHash();
    }

    private void PlayMatch(RandomMatch random, int turns)
    {
        for (; turns > 0; turns--)
        {
            random.PlanTurn();
            // The copy must be taken after planning and before processing, so that it holds the
            // same orders and the same starting state.
            var twin = random.Copy();
            // With false the match stays as it was until ApplyTo; PlayToHash passes true and needs
            // no such call.
            var turn = TurnProcessor.Process(random.Match, null, false);
            Assert.InRange(turn.Length, 1, 254);
            CheckBytes(turn, twin);

            turn.ApplyTo(random.Match);
            // A loose ball passes this check; a held one must lie on its holder's tile.
            Assert.True(random.Match.PlayerWithBall is not { } holder || holder.Position == random.Match.BallPosition);
            _types.Add(turn.Type);
            _kinds.UnionWith(turn.Events.SelectMany(step => step).Select(gameplayEvent => gameplayEvent.EventType));
        }
    }

    private static void CheckBytes(TurnResult turn, MatchSnapshot twin)
    {
        var bytes = BytesOf(turn);
        Assert.Equal(bytes, BytesOf(TurnProcessor.Process(twin, null, false)));
        // The twin is still in its state before the turn, because it too was processed with false,
        // so it can serve to read both formats back.
        Assert.Equal(bytes, BytesOf(new TurnResult(twin, bytes.Rewind())));
        var json = turn.SerializeToJSON().ToString(Formatting.None);
        Assert.Equal(bytes, BytesOf(new TurnResult(twin, JsonText.ParseObject(json))));
    }

    private static ByteBuffer BytesOf(TurnResult turn) => turn.SerializeToBinary(new ByteBuffer());
}
