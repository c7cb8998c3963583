using System.Collections.Concurrent;

namespace Zendria.Bench.Lines;

/// <summary>Shares evenings out among processes.</summary>
/// <param name="processes">Each takes a core and half a gigabyte.</param>
/// <param name="showsAll">Whole evenings, and not only what went before a problem.</param>
internal sealed class Crew(int processes, bool showsAll) : IDisposable
{
    private readonly List<LinesWorker> _workers = [.. Enumerable.Range(0, processes).Select(_ => new LinesWorker(showsAll))];

    /// <param name="take">Gets the outcomes one by one, as they come.</param>
    public void Play(IEnumerable<Order> evenings, Action<Order, Outcome> take)
    {
        var (next, gate) = (new ConcurrentQueue<Order>(evenings), new Lock());
        Task.WaitAll(_workers.Select(async worker =>
        {
            while (next.TryDequeue(out var order))
            {
                var outcome = await worker.Play(order);
                lock (gate) take(order, outcome);
            }
        }));
    }

    public void Dispose() => _workers.ForEach(static worker => worker.Dispose());

    /// <param name="LeftOut">Which parts of the seed's plan don't happen.</param>
    internal sealed record Order(int Seed, IReadOnlyList<int> LeftOut);
}
