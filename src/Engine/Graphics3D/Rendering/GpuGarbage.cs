using System.Collections.Concurrent;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Things on the graphics card may only be freed by the thread that draws. Whoever loses one (a finalizer, for
/// example) leaves the work here.
/// </summary>
internal static class GpuGarbage
{
    private static readonly ConcurrentQueue<Action> s_waiting = new();

    public static void Add(Action free) => s_waiting.Enqueue(free);

    public static void Collect()
    {
        while (s_waiting.TryDequeue(out var free)) free();
    }
}
