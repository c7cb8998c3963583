namespace Zendria.Bench.Lines;

/// <summary>Leaves out of a broken evening whatever its first failure doesn't need: ever smaller pieces of the plan.</summary>
internal sealed class Shortener(Crew crew, int seed)
{
    /// <returns>The shortest evening that is still broken in the same way, or the whole one if it isn't broken.</returns>
    public Outcome Run()
    {
        var whole = Play([]);
        if (whole.Problems is not [{ Kind: var kind }, ..]) return whole;
        var parts = Enumerable.Range(0, PlanMaker.Draw(seed).Parts.Count).ToList();
        var kept = parts;
        for (var size = (kept.Count + 1) / 2; size > 0;)
        {
            var needless = FindNeedless(kind, kept.Chunk(size).Select(piece => parts.Except(kept.Except(piece))));
            if (needless.Count == 0)
            {
                size /= 2;
                continue;
            }
            // What can go by itself may still need each other.
            var all = needless.SelectMany(static piece => piece).Distinct().ToList();
            kept = [.. parts.Except(needless.Count == 1 || FindNeedless(kind, [all]).Count > 0 ? all : needless[0])];
        }
        return Play([.. parts.Except(kept)]);
    }

    private Outcome Play(IReadOnlyList<int> leftOut)
    {
        Outcome? played = null;
        crew.Play([new(seed, leftOut)], (_, outcome) => played = outcome);
        return played!;
    }

    /// <returns>Those without which the same is still broken.</returns>
    private List<IReadOnlyList<int>> FindNeedless(string kind, IEnumerable<IEnumerable<int>> pieces)
    {
        List<IReadOnlyList<int>> needless = [];
        crew.Play(pieces.Select(piece => new Crew.Order(seed, [.. piece])), (order, outcome) =>
        {
            if (outcome.Problems.Any(problem => problem.Kind == kind)) needless.Add(order.LeftOut);
        });
        return needless;
    }
}
