using Zendria.Core.Simulation.Replays;

namespace Zendria.Gallery.Match;

public static class SampleReplay
{
    /// <summary>A recorded match that was played to its end.</summary>
    public static ReplayDecoder Open() => new(Path.Combine(AppContext.BaseDirectory, "Samples", "finished.zuvo"));
}
