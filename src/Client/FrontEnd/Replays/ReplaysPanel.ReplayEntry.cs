using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.FrontEnd.Replays;

public sealed partial class ReplaysPanel
{
    /// <summary>A recorded match, ready to be watched. They stand in the order in which they were played.</summary>
    public sealed class ReplayEntry(string fileName, ReplayDecoder replay) : IComparable<ReplayEntry>
    {
        public string FileName { get; } = fileName;

        public ReplayDecoder Replay { get; } = replay;

        /// <summary>When it began, in local time.</summary>
        public DateTime Timestamp { get; } = replay.MatchStartTimeLocal;

        public string HomeUsername { get; } = replay.HomeClient.Username;

        public string AwayUsername { get; } = replay.AwayClient.Username;

        public int HomeScore { get; } = replay.EndHomeScore;

        public int AwayScore { get; } = replay.EndAwayScore;

        public int TurnCount { get; } = replay.TurnCount;

        public int CompareTo(ReplayEntry? other) => Timestamp.CompareTo(other?.Timestamp ?? default);
    }
}
